namespace Zelko;

/// <summary>A launcher: its projectile flies and hits by itself. Mode values: projectile template, launch speed.</summary>
public class CWeaponSpawn : CWeaponBase
{
    protected override void OnFire(CCharPlayer hunter)
    {
        if (!BeginShot(hunter))
            return;

        PlayRecoil(hunter);
        var direction = Aim(hunter).Direction;
        Scene.AddSpawn(hunter.UID, (int)ModeValue(0), Row, hunter.GetShootMouse(), direction * ModeValue(1));
        ShowMuzzleBlast(hunter, direction);
        Scene.AddFireEffect(hunter.GetWeaponBackTf(), -direction, PrefabPath.fire_rocket_001_back, MuzzleEffectTime);
    }

    protected override void PlayRunDry(CCharPlayer hunter) => CUISound.GetInstance().Play("Weapon_nobullet_rpg");
}
