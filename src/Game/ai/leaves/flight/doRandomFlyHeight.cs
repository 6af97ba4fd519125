using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A monster that is off a sky level's plane picks a point on it which it can fly to straight.</summary>
public sealed class doRandomFlyHeightNode() : UnSharedNode(new doRandomFlyHeightTask());

public sealed class doRandomFlyHeightTask : CharTask<CCharMob>
{
    const int Tries = 5;
    const float Range = 10;

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime)
    {
        if (m_GameScene is not { } scene)
            return kTreeRunStatus.Failture;

        for (int attempt = 0; attempt < Tries; attempt++)
        {
            var point = new Vector3(mob.Pos.X + Chance.Float(-Range, Range), scene.m_fNavPlane, mob.Pos.Z + Chance.Float(-Range, Range));

            // From the plane it goes on by paths, so it must not come down beyond their edge.
            point = (Navigation.Nearest(point, Footing.PathRadius(mob)) ?? point) with { Y = scene.m_fNavPlane };
            if (!doRandomHoverPosTask.Sees(mob, point))
                continue;

            mob.m_v3BirthPos = point;
            return kTreeRunStatus.Success;
        }

        if (scene.GetUser() is { } user && !Maths.Near(user.Pos, mob.Pos))
            mob.m_v3BirthPos = mob.Pos + Maths.Normal(user.Pos - mob.Pos) * Range;
        return kTreeRunStatus.Success;
    }
}
