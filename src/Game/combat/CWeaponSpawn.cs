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
        Scene.AddSpawn(hunter.UID, (int)ModeValue(0), Row, LaunchPoint(hunter), direction * ModeValue(1));
        ShowMuzzleBlast(hunter, direction);
        Scene.AddFireEffect(hunter.GetWeaponBackTf(), -direction, PrefabPath.fire_rocket_001_back, MuzzleEffectTime);
    }

    // At its middle: the muzzle may already be past the snout.
    Vector3? TowardCloseMonster(CCharPlayer hunter) =>
        Aim(hunter) is var aim && !ArmsLength.IsIntoTheSky(aim) && FindMark(hunter, aim, FarthestMark, out var mark)
        && mark.Node.Root.Get<CCharMob>() is { } mob && ArmsLength.IsBeforeMuzzle(hunter, aim, mob)
            ? Maths.Normal(mob.GetBone(kBonePart.Body).Position - hunter.GetShootMouse())
            : null;

    // From a barrel that pokes into a rock it would fly out on the other side.
    static Vector3 LaunchPoint(CCharPlayer hunter)
    {
        var (chest, muzzle) = (hunter.GetUpBodyPos(), hunter.GetShootMouse());
        return Physics.Ray(chest, muzzle - chest, Vector3.Distance(chest, muzzle), RayMask.Visible, out var rock)
            ? Vector3.Lerp(rock.Point, chest, 0.1f)
            : muzzle;
    }

    protected override void PlayRunDry(CCharPlayer hunter) => CUISound.GetInstance().Play("Weapon_nobullet_rpg");
}
