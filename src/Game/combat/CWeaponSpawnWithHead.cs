namespace Zelko;

/// <summary>A launcher that shows its next projectile in the muzzle while it is ready. Third mode value: that model.</summary>
public sealed class CWeaponSpawnWithHead : CWeaponSpawn
{
    SceneNode? m_BulletHead;

    protected override void OnDestroy() => Effects.Remove(ref m_BulletHead);

    protected override void OnEquip(CCharPlayer hunter)
    {
        base.OnEquip(hunter);
        if (m_BulletHead is not { Alive: true })
            m_BulletHead = MountInMuzzle(hunter, (int)ModeValue(2));
        ShowHead(IsCompeleted());
    }

    protected override void OnFire(CCharPlayer hunter)
    {
        base.OnFire(hunter);
        ShowHead(false);
    }

    protected override void OnUpdate(CCharPlayer hunter, float deltaTime)
    {
        // A pull that waits for the end of a blow has taken the projectile already.
        if (IsCompeleted() && hunter.IsCanAttack())
            ShowHead(true);
        base.OnUpdate(hunter, deltaTime);
    }

    void ShowHead(bool show)
    {
        if (m_BulletHead is { Alive: true } head && head.Active != show)
            head.SetActiveWithChildren(show);
    }
}
