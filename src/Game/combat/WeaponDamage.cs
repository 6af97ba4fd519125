namespace Zelko;

/// <summary>The damage of one weapon hit, with the steps that carried weapons and their projectiles share.</summary>
public readonly record struct WeaponDamage(float Amount, bool Critical)
{
    public const float BarHoldTime = 1;
    public const float BarFadeTime = 0.5f;

    /// <summary>The least a hit can do, and all that any but a blade's does to a boss's armour.</summary>
    public static readonly WeaponDamage Scratch = new(1, false);

    /// <summary>The attacker's damage with the critical roll and, if asked for, the target's weakness to the element.</summary>
    public static WeaponDamage Roll(CCharBase attacker, CCharBase target, CWeaponInfoLevel weapon, bool withElement)
    {
        float amount = attacker.CalcWeaponDamage(weapon);
        bool critical = attacker.CalcCritical(weapon) > Chance.Float(1, 100);
        if (critical)
            amount *= 1 + attacker.CalcCriticalDmg(weapon) / 100;
        if (withElement)
            amount *= 1 + weapon.GetElementValue(target.ID) / 100;
        return new WeaponDamage(amount, critical);
    }

    /// <summary>What is left after a protection in percent.</summary>
    public WeaponDamage After(float protection) => this with { Amount = Math.Max(Amount * (1 - protection / 100), Scratch.Amount) };

    public void DealToArmour(iGameSceneBase scene, CCharBase attacker, CCharBoss boss, Vector3 position)
    {
        boss.AddBlackDmg(-Amount);
        scene.AddDamageText(Amount, position, Critical);
        Report(scene, attacker, boss, Amount, toArmour: true);
    }

    /// <summary>Tells the room of a hit; every hunter reports only their own.</summary>
    public static void Report(iGameSceneBase scene, CCharBase attacker, CCharBase target, float amount, bool toArmour)
    {
        if (CGameNetManager.GetInstance().IsInRoom() && scene.IsMyself(attacker))
            CGameNetSender.GetInstance().SendMsg_BATTLE_DAMAGE_MOB(target.UID, amount, toArmour, Maths.Yaw(target.Pos - attacker.Pos));
    }

    /// <summary>The target if it is a monster that a hit can still fell, to be asked for before the hit.</summary>
    public static CCharMob? Standing(CCharBase target) => target is CCharMob { IsFelled: false } mob ? mob : null;

    /// <summary>Gives the local hunter the experience for a monster that was standing before their hit and is not any more.</summary>
    public static void RewardKill(iGameSceneBase scene, CCharBase attacker, CCharMob? standing, Vector3 position)
    {
        if (attacker is not CCharUser user || standing is not { IsFelled: true, m_bPaid: false } killed
            || killed.GetMobInfo() is not { } row)
            return;

        killed.m_bPaid = true;
        int experience = scene.m_bMutiplyGame ? MyUtils.formula_monsterexp(row.nExp, killed.Level) : row.nExp;
        experience = user.Property.Raise(experience, kProEnum.Char_IncreaseExp);
        user.AddExp(experience);
        scene.AddExpText(experience, position);
    }
}
