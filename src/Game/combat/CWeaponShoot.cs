namespace Zelko;

/// <summary>Crossbows and rifles: a shot hits the first thing on the aim ray at once. Mode value: range.</summary>
public sealed class CWeaponShoot : CWeaponBase
{
    const float ShortestTracer = 5;
    const float TracerLengthOfMiss = 100;

    static readonly HitStyle s_Style = new(PrefabPath.hit_blood, UsesElement: true, BarHoldTime: 3);

    public override void OnHitMob(CCharPlayer hunter, CCharMob mob, Vector3 position, Vector3 direction, string bodyPart = "")
    {
        m_GameUI?.ShootLifeBar(mob.UID);
        ResolveHit(hunter, mob, position, mob.Pos - hunter.Pos, bodyPart, s_Style);
    }

    protected override void OnFire(CCharPlayer hunter)
    {
        if (!BeginShot(hunter))
            return;

        PlayRecoil(hunter);
        var aim = Aim(hunter);
        float range = ModeValue(0, EndlessRange);
        bool landed = FindMark(hunter, aim, range, out var hit);

        // A shot into the sky is seen and heard like any other, or the weapon would seem to jam whenever it misses a flyer.
        var end = landed ? hit.Point : aim.At(Math.Min(range, TracerLengthOfMiss));
        if (Vector3.Distance(hunter.GetShootMouse(), end) > ShortestTracer)
            Scene.AddBulletTrack(hunter.GetShootMouse(), end, Row.nBullet);
        ShowMuzzleBlast(hunter, aim.Direction);

        if (landed)
            Land(hunter, hit);
    }

    void Land(CCharPlayer hunter, RayHit hit)
    {
        var part = hit.Node;
        if (part.Layer != PhysicLayer.LayerMob)
        {
            Scene.AddHitEffect(hit.Point, hit.Normal, Row.nHit);
        }
        else if (part.Root.Get<CCharMob>() is { isDead: false } mob)
        {
            Strike(hunter, mob, hit.Point, hit.Normal, part.Name);
            Scene.AddHitEffect(hit.Point, hit.Normal, ImpactOn(mob, Row.nHit));
        }
    }
}
