namespace Zelko;

/// <summary>A launcher: its projectile flies and hits by itself. Mode values: projectile template, launch speed.</summary>
public class CWeaponSpawn : CWeaponBase
{
    // A mark nearer to the muzzle than this would send the projectile off sideways.
    const float NearestMark = 4;
    const float FarthestMark = 50;

    protected override void OnFire(CCharPlayer hunter)
    {
        if (!BeginShot(hunter))
            return;

        PlayRecoil(hunter);
        var direction = LineOfFire(hunter);
        Scene.AddSpawn(hunter.UID, (int)ModeValue(0), Row, hunter.GetShootMouse(), direction * ModeValue(1));
        ShowMuzzleBlast(hunter, direction);
        Scene.AddFireEffect(hunter.GetWeaponBackTf(), -direction, PrefabPath.fire_rocket_001_back, MuzzleEffectTime);
    }

    /// <summary>Toward what is under the crosshair: the muzzle is well to the left of the eye, and a parallel shot would miss.</summary>
    Vector3 LineOfFire(CCharPlayer hunter)
    {
        var (aim, muzzle) = (Aim(hunter), hunter.GetShootMouse());
        float depth = Physics.Ray(aim, FarthestMark, RayMask.Visible | RayMask.Monsters, out var mark) ? mark.Distance : FarthestMark;
        float nearest = Vector3.Dot(muzzle - aim.Origin, aim.Direction) + NearestMark;
        return Maths.Normal(aim.At(Math.Max(depth, nearest)) - muzzle);
    }

    protected override void PlayRunDry(CCharPlayer hunter) => CUISound.GetInstance().Play("Weapon_nobullet_rpg");
}
