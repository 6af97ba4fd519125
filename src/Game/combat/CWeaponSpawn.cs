namespace Zelko;

/// <summary>A launcher: its projectile flies and hits by itself. Mode values: projectile template, launch speed.</summary>
public class CWeaponSpawn : CWeaponBase
{
    const float FarthestMark = 45;

    protected override void OnFire(CCharPlayer hunter)
    {
        if (!BeginShot(hunter))
            return;

        PlayRecoil(hunter);
        var direction = TowardCloseMonster(hunter) ?? LineOfFire(hunter, FarthestMark);
        Scene.AddSpawn(hunter.UID, (int)ModeValue(0), Row, hunter.GetShootMouse(), direction * ModeValue(1));
        ShowMuzzleBlast(hunter, direction);
        Scene.AddFireEffect(hunter.GetWeaponBackTf(), -direction, PrefabPath.fire_rocket_001_back, MuzzleEffectTime);
    }

    // At its middle: the muzzle may already be past the snout.
    Vector3? TowardCloseMonster(CCharPlayer hunter) =>
        FindMark(hunter, Aim(hunter), FarthestMark, out var mark)
        && mark.Node.Root.Get<CCharMob>() is { } mob && ArmsLength.IsBeforeMuzzle(hunter, Aim(hunter), mob)
            ? Maths.Normal(mob.GetBone(kBonePart.Body).Position - hunter.GetShootMouse())
            : null;

    protected override void PlayRunDry(CCharPlayer hunter) => CUISound.GetInstance().Play("Weapon_nobullet_rpg");
}
