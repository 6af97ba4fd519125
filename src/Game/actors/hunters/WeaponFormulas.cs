using static Zelko.kProEnum;

namespace Zelko;

/// <summary>
/// A weapon's numbers in the hands of a hunter. Three layers of attributes raise each: those for all weapons, those for melee or
/// for ranged weapons, and those for the weapon's type.
/// </summary>
public readonly struct WeaponFormulas(CProBase attributes, CWeaponInfoLevel weapon)
{
    /// <summary>No weapon fires more than ten times a second.</summary>
    public const float ShortestInterval = 0.1f;

    /// <summary>No hunter becomes immune.</summary>
    const float MostProtection = 95;

    public float Damage => Math.Max(0, Sum(All_Dmg) + (1 + Sum(All_Dmg_Rate) / 100) * weapon.fDamage);

    public float ShotInterval => Math.Max(ShortestInterval, (1 - Sum(All_Speed) / 100) * weapon.fShootSpeed);

    public float BeatBack => Sum(All_BeatBack);

    public float Critical => Sum(All_Critical) + weapon.fCritical + attributes.GetValue(kProEnum.Critical);

    public float CriticalDamage => Sum(All_CriticalDmg) + weapon.fCriticalDmg + attributes.GetValue(CriticalDmg);

    public float Protection => Math.Min(MostProtection, MyUtils.formula_armor2protect(attributes.GetValue(Protect) + Sum(All_Protect)));

    kProEnum ClassBlock => weapon.nAttackMode switch
    {
        kWeaponMode.Melee => Split1,
        >= kWeaponMode.Shoot and <= kWeaponMode.ShotGun => Split2,
        _ => None,
    };

    kProEnum TypeBlock => weapon.nType switch
    {
        kWeaponType.Crossbow => Split3,
        kWeaponType.AutoRifle => Split4,
        kWeaponType.ShotGun => Split5,
        kWeaponType.HoldGun => Split6,
        kWeaponType.Rocket => Split7,
        _ => None,
    };

    /// <summary>The three layers of one quantity, which is named by its kind for all weapons.</summary>
    float Sum(kProEnum quantity) => Term(Split0, quantity) + Term(ClassBlock, quantity) + Term(TypeBlock, quantity);

    float Term(kProEnum block, kProEnum quantity) => block == None ? 0 : Math.Max(0, attributes.GetValue(block + (quantity - Split0)));
}
