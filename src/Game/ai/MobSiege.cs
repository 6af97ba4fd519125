namespace Zelko;

/// <summary>Spreads the monsters that go for one hunter round him, instead of letting them queue up on one side.</summary>
public static class MobSiege
{
    const float Elbowroom = 1;
    const float WidestSwing = 135;
    const int PlacesPerSide = 6;
    const int Rings = 3;

    /// <summary>From this angle on, the straight way to a place would brush past the hunter.</summary>
    const float FlankingAngle = 60;
    const float FlankingDistance = 1.8f;

    /// <summary>Leads the monster's path to the nearest free place round the target, if another monster has claimed its end.</summary>
    public static void Spread(iGameSceneBase scene, CCharMob mob, Vector3 target)
    {
        var path = mob.m_ltPath;
        if (IsFree(scene, mob, path[^1]))
            return;

        var approach = Maths.Flat(path[^1] - target);
        if (FindPlace(scene, mob, target, approach) is not var (place, swing) || !Footing.FindPath(mob, place, path))
            return;

        var flank = target + Bearing.Turned(approach, swing / 2) * FlankingDistance;
        float room = Footing.PathRadius(mob);
        if (Math.Abs(swing) > FlankingAngle && Navigation.IsClear(path[^2], flank, room) && Navigation.IsClear(flank, path[^1], room))
            path.Insert(path.Count - 1, flank);
    }

    /// <summary>Looks left and right in turn, and when the ring round the target is full, along the next one out.</summary>
    static (Vector3 Place, float Swing)? FindPlace(iGameSceneBase scene, CCharMob mob, Vector3 target, Vector3 approach)
    {
        float width = 2 * Footprint.BodyRadius(mob) + Elbowroom;
        int firstSide = mob.UID % 2 == 0 ? 1 : -1;
        for (int ring = 0; ring < Rings; ring++)
        {
            float radius = approach.Length() + ring * (width - Elbowroom / 2);
            float step = width / radius * Maths.ToDegrees;
            for (int index = 0; index <= 2 * PlacesPerSide && (index + 1) / 2 * step <= WidestSwing; index++)
            {
                float swing = (index + 1) / 2 * step * (index % 2 == 0 ? -firstSide : firstSide);
                var place = target + Bearing.Turned(Maths.Normal(approach), swing) * radius;
                if (Navigation.Clearance(place) >= Footing.PathRadius(mob) && IsFree(scene, mob, place))
                    return (place, swing);
            }
        }
        return null;
    }

    /// <summary>Where a monster stands or will stand at the end of its way.</summary>
    public static Vector3 Claim(CCharMob mob) => mob is { m_curTask: doMoveToTask, m_ltPath: [.., var end] } ? end : mob.Pos;

    static bool IsFree(iGameSceneBase scene, CCharMob mob, Vector3 place)
    {
        float radius = Footprint.BodyRadius(mob);
        foreach (var other in scene.GetMobEnumerator())
        {
            if (other == mob || other.isDead)
                continue;

            float room = radius + Footprint.BodyRadius(other);
            if (Maths.Flat(Claim(other) - place).LengthSquared() < room * room)
                return false;
        }
        return true;
    }
}
