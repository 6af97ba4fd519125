namespace Zelko;

/// <summary>A blast that hits every monster in a cone. Mode values: range, full angle of the cone.</summary>
public sealed class CWeaponShotgun : CWeaponBase
{
    const float PointBlankSquared = 2;

    static readonly HitStyle s_Style = new(PrefabPath.hit_blood_big, UsesElement: false);

    public override void OnHitMob(CCharPlayer hunter, CCharMob mob, Vector3 position, Vector3 direction, string bodyPart = "") =>
        ResolveHit(hunter, mob, position, direction, "", s_Style);

    protected override void OnFire(CCharPlayer hunter)
    {
        if (!BeginShot(hunter))
            return;

        PlayRecoilWithinInterval(hunter);
        float range = ModeValue(0, EndlessRange);
        var aim = Aim(hunter);
        if (Crosshair.Meets(aim, hunter, range, RayMask.Visible, out var hit))
            Scene.AddHitEffect(hit.Point, hit.Normal, Row.nHit);
        ShowMuzzleBlast(hunter, aim.Direction);
        Sweep(hunter, range, sector: ModeValue(1));
    }

    protected override bool IsPointBlank(float reach, Vector3 offset) => offset.LengthSquared() < PointBlankSquared;

    protected override void ShowSweepImpact(CCharMob mob, Vector3 wound, Vector3 direction)
    {
        // The row's effect is a spray of pellets for walls; a body shows a single impact of the same element.
        int impact = Row.nHit switch
        {
            PrefabPath.hit_shotgun_fire => PrefabPath.hit_fire,
            PrefabPath.hit_shotgun_flash => PrefabPath.hit_flash,
            PrefabPath.hit_shotgun_ice => PrefabPath.hit_ice,
            PrefabPath.hit_shotgun_tyrant => PrefabPath.hit_tyrant,
            _ => PrefabPath.hit_normal,
        };
        Scene.AddHitEffect(wound, direction, ImpactOn(mob, impact));
        Scene.ShakeCamera(HitShakeTime, HitShakeRange);
    }
}
