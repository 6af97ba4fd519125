namespace Zelko;

/// <summary>Lines the monsters that go for the fence up before its planks, and those that find no room there in rows behind.</summary>
public static class FenceSiege
{
    public const int Rows = 8;

    /// <summary>In melee ranges: the jaws of those behind do not reach those before them.</summary>
    const float RowDepth = 1.25f;

    /// <summary>The free place nearest to a spot, in the first row that has one.</summary>
    public static Vector3? FindPlace(iGameSceneBase scene, CCharMob mob, iBuilding fence, Vector3 spot, int rows)
    {
        for (int row = 0; row < rows; row++)
        {
            var step = fence.Node.Forward * (MeleeRange(mob) * (1 + row * RowDepth));
            var free = fence.AttackPoints.Select(point => point + step).Where(place => IsFree(scene, mob, fence, place)).ToList();
            if (free.Count > 0)
                return free.MinBy(place => Vector3.DistanceSquared(place, spot));
        }
        return null;
    }

    /// <summary>Whether a monster that faces the fence there would have nobody beside it, before it or behind it.</summary>
    static bool IsFree(iGameSceneBase scene, CCharMob mob, iBuilding fence, Vector3 place)
    {
        foreach (var other in scene.GetMobEnumerator())
            if (other != mob && !other.isDead && Meets(MobSiege.Claim(other), Footprint.BodyRadius(other), MeleeRange(other)))
                return false;

        foreach (var hunter in scene.GetPlayerEnumerator())
            if (Meets(hunter.Pos, Footprint.HunterRadius, Footprint.HunterRadius))
                return false;
        return true;

        bool Meets(Vector3 root, float radius, float reach)
        {
            var way = root - place;
            float aside = Math.Abs(Vector3.Dot(way, fence.Node.Right)), behind = Vector3.Dot(way, fence.Node.Forward);
            float width = Footprint.BodyRadius(mob);
            return aside < width + radius && behind < width + reach && -behind < MeleeRange(mob) + radius;
        }
    }

    static float MeleeRange(CCharMob mob) => mob.GetMobInfo()?.fMeleeRange ?? 0;
}
