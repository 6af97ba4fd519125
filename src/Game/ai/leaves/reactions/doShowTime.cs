using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A monster's entrance; a rare one shows what it is by an effect at its mouth.</summary>
public sealed class doShowTimeNode : LeafNode<doShowTimeTask>;

public sealed class doShowTimeTask : TimedTask<CCharMob>
{
    /// <summary>From this moment on the entrance counts as shown, and is not repeated when a hit cuts it short.</summary>
    const float Climax = 0.8f;

    SceneNode? m_ShowTime;

    protected override void Enter(CCharMob mob)
    {
        mob.SetCurTask(this);
        Last(mob.FadeToLoop(kAnimEnum.Mob_ShowTime));
        if (m_fTime <= 0)
            return;

        if (mob.m_Target is { Alive: true } target)
            mob.Dir2D = target.Pos - mob.Pos;
        if (AnnouncesToRoom)
            CGameNetSender.GetInstance().SendMsg_MOB_ACTION(mob.UID, (int)kAnimEnum.Mob_ShowTime);
    }

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime)
    {
        if (m_fTimeCount + deltaTime > Climax && !mob.m_bShowTime)
        {
            mob.m_bShowTime = true;
            if (mob.GetMobInfo()?.nRareType == kMobRareType.Boss)
                m_ShowTime = Effects.Attach(PrefabPath.monster_roar, mob.GetBone(kBonePart.Mouse));
        }
        return base.Update(mob, deltaTime);
    }

    protected override void Finish(CCharMob mob) => mob.m_bShowTime = true;

    protected override void Exit(CCharMob mob) => Effects.Remove(ref m_ShowTime);
}
