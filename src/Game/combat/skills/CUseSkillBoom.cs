namespace Zelko;

/// <summary>A monster blows itself up and leaves no loot. Mode values: the moment of the explosion (0 to 1), its radius.</summary>
public sealed class CUseSkillBoom : CUseSkillOnce
{
    const int FullAttack = 100;

    /// <summary>An explosion from a monster's body that hurts its enemies by a percentage of its attack.</summary>
    public static void Explode(iGameSceneBase scene, CCharMob mob, float radius, int attackPercent) => scene.Boom(
        mob.GetBone(kBonePart.Body).Position, radius, [kSkillFunc.DmgByAtk], [attackPercent], [0],
        "Fx_Explosion_RPG", -1, null, mob, kSkillTargetLimit.Enemy);

    // No jaws have to reach whom it hurts.
    public override float UntilBlow => float.PositiveInfinity;

    public override kUseSkillStatus OnUpdate(CCharBase actor, float deltaTime)
    {
        if (actor is not CCharMob mob)
            return kUseSkillStatus.Failure;

        var status = base.OnUpdate(actor, deltaTime);
        if (status == kUseSkillStatus.Success && !mob.isDead && CGameNetManager.GetInstance().IsRoomMaster())
            mob.Vanish(escaped: false);
        return status;
    }

    protected override void Strike(CCharBase actor)
    {
        if (actor is CCharMob mob && mob.GetMobInfo() != null)
            Explode(m_GameScene, mob, ModeValue(1), FullAttack);
    }
}
