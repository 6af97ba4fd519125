namespace Zelko;

// What a hit does to a monster, and which monsters a weapon without a ray hits.
public partial class CWeaponBase
{
    protected const float HitShakeTime = 0.2f;
    protected const float HitShakeRange = 0.1f;

    /// <summary>How far above the upper spine the line to a swept monster's wound starts.</summary>
    const float SweepHeight = 0.7f;

    protected iGameLogic? m_GameLogic;
    readonly iGameLogic.HitInfo m_HitInfo = new();
    readonly List<CCharMob> m_ltSwept = [];

    /// <summary>The points in which the hits of the fire modes differ.</summary>
    /// <param name="Blood">The effect shown at the wound.</param>
    /// <param name="UsesElement">Whether a monster's weakness to the weapon's element counts.</param>
    /// <param name="BreaksArmour">Whether an armoured boss takes the whole damage instead of one point.</param>
    /// <param name="BarHoldTime">Seconds for which the monster's life bar stays up.</param>
    protected readonly record struct HitStyle(
        int Blood, bool UsesElement, bool BreaksArmour = false, float BarHoldTime = WeaponDamage.BarHoldTime);

    /// <summary>Deals the damage of one hit; only ever called for the local hunter's own weapon.</summary>
    public virtual void OnHitMob(CCharPlayer hunter, CCharMob mob, Vector3 position, Vector3 direction, string bodyPart = "")
    {
    }

    protected void ResolveHit(CCharPlayer hunter, CCharMob mob, Vector3 position, Vector3 direction, string bodyPart, HitStyle style)
    {
        mob.SetLifeBarParam(style.BarHoldTime, WeaponDamage.BarFadeTime);
        if (mob is CCharBoss { isInBlack: true } boss)
        {
            var chip = style.BreaksArmour ? WeaponDamage.Roll(hunter, boss, Row, style.UsesElement) : WeaponDamage.Scratch;
            chip.DealToArmour(Scene, hunter, boss, position);
            return;
        }

        var damage = WeaponDamage.Roll(hunter, mob, Row, style.UsesElement).After(mob.CalcProtect(Row));
        var standing = WeaponDamage.Standing(mob);
        Scene.AddMyDamage(damage.Amount, mob.CurHP);
        mob.OnHit(-damage.Amount, Row, bodyPart);
        Scene.AddDamageText(damage.Amount, position, damage.Critical);
        Scene.AddHitEffect(position, Vector3.UnitZ, style.Blood);

        float total = RunFunctions(hunter, mob, position, direction, damage.Amount);
        WeaponDamage.Report(Scene, hunter, mob, total, toArmour: false);
        WeaponDamage.RewardKill(Scene, hunter, standing, position);
    }

    /// <summary>Runs the row's effect functions and gives all the damage of this hit, theirs included.</summary>
    float RunFunctions(CCharPlayer hunter, CCharMob mob, Vector3 position, Vector3 direction, float damage)
    {
        m_GameLogic = Scene.GetGameLogic();
        if (m_GameLogic == null)
            return damage;

        m_HitInfo.v3HitPos = position;
        m_HitInfo.v3HitDir = direction;
        m_GameLogic.CaculateFunc(hunter, mob, Row.arrFunc, Row.arrValueX, Row.arrValueY, m_HitInfo);
        m_GameLogic.ltDamageInfo.Add(damage);
        return m_GameLogic.m_fTotalDmg += damage;
    }

    /// <summary>A hit lands: damage unless the weapon is a team mate's, and the sounds in any case.</summary>
    protected void Strike(CCharPlayer hunter, CCharMob mob, Vector3 position, Vector3 direction, string bodyPart = "")
    {
        if (!m_bNetPlayerShoot)
            OnHitMob(hunter, mob, position, direction, bodyPart);

        mob.PlayAudio(kAudioEnum.HitBody);
        mob.PlayAudio(Row.nElementType switch
        {
            kWeaponElementType.Fire => "Fx_Impact_fire",
            kWeaponElementType.Thunder => "Fx_Impact_electric",
            kWeaponElementType.Ice => "Fx_Impact_freeze",
            _ => "",
        });
    }

    /// <summary>The effect given, unless the hit glances off a boss's armour.</summary>
    protected static int ImpactOn(CCharMob mob, int effectID) => mob is CCharBoss { isInBlack: true } ? PrefabPath.black_hit : effectID;

    /// <summary>Hits every living monster within the reach and the sector (full angle, none when 0), or at arm's length.</summary>
    protected void Sweep(CCharPlayer hunter, float reach, float sector)
    {
        // A kill can add and remove monsters through level events, so the victims are chosen before the first is hit.
        foreach (var mob in Scene.GetMobEnumerator())
            if (IsInSector(hunter, mob.SeenPos - hunter.Pos, reach, sector) || IsAtArmsLength(hunter, mob))
                m_ltSwept.Add(mob);

        foreach (var mob in m_ltSwept)
        {
            if (mob is not { Alive: true, isDead: false })
                continue;

            var direction = mob.SeenPos - hunter.Pos;
            var wound = mob.GetBloodPos(hunter.GetUpBodyPos() + Vector3.UnitY * SweepHeight, direction);
            ShowSweepImpact(mob, wound, direction);
            Strike(hunter, mob, wound, direction);
        }
        m_ltSwept.Clear();
    }

    protected virtual void ShowSweepImpact(CCharMob mob, Vector3 wound, Vector3 direction) =>
        Scene.AddHitEffect(wound, direction, ImpactOn(mob, Row.nHit));

    protected virtual bool IsAtArmsLength(CCharPlayer hunter, CCharMob mob) => ArmsLength.IsBeforeMuzzle(hunter, Aim(hunter), mob);

    /// <summary>Whether a monster is so close that it is hit anywhere in front of the hunter, and not only within the sector.</summary>
    protected virtual bool IsPointBlank(float reach, Vector3 offset) => reach < 2;

    bool IsInSector(CCharPlayer hunter, Vector3 offset, float reach, float sector)
    {
        if (offset.LengthSquared() > reach * reach)
            return false;
        if (sector <= 0)
            return true;

        // The eye is to the right of the hunter. All between the two counts as straight ahead, or what is near and aimed at is missed.
        var right = hunter.Node.Right;
        float lane = Math.Max(Vector3.Dot(Aim(hunter).Origin - hunter.Pos, right), 0);
        var bearing = Maths.Flat(offset) - right * Math.Clamp(Vector3.Dot(offset, right), 0, lane);
        float ahead = Vector3.Dot(hunter.Dir2D, Maths.Normal(bearing));
        return IsPointBlank(reach, offset) ? ahead > 0 : ahead >= MathF.Cos(sector / 2 * Maths.ToRadians);
    }
}
