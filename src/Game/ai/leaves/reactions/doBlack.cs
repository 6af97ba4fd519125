using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A boss roars while its armour flashes into being, and then begins its armoured phase.</summary>
public sealed class doBlackNode : LeafNode<doBlackTask>;

public sealed class doBlackTask : TimedTask<CCharBoss>
{
    const float FlashPeriod = 0.5f;
    const string FlashColor = "_FlashColor";

    Renderer? m_BlackGearRenderer;
    float m_fBlackGearAppearTimeCount;

    protected override void Enter(CCharBoss boss)
    {
        boss.SetCurTask(this);
        Last(boss.FadeTo(kAnimEnum.Mob_Roar));
        boss.ShowBlackGear();
        m_BlackGearRenderer = boss.m_BlackGear?.Get<Renderer>();
    }

    protected override kTreeRunStatus Update(CCharBoss boss, float deltaTime)
    {
        m_fBlackGearAppearTimeCount = Maths.Repeat(m_fBlackGearAppearTimeCount + Clock.Delta, FlashPeriod);
        SetFlash(1 - m_fBlackGearAppearTimeCount / FlashPeriod);
        return base.Update(boss, deltaTime);
    }

    protected override void Finish(CCharBoss boss)
    {
        boss.SetBlack(true, boss.m_fReadyToBlackLife);
        boss.m_bReadyToBlack = false;
    }

    protected override void Exit(CCharBoss boss) => SetFlash(0);

    void SetFlash(float alpha)
    {
        if (m_BlackGearRenderer?.Material is { } material)
            material[FlashColor] = material[FlashColor] with { W = alpha };
    }
}
