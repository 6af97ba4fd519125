namespace Zelko;

/// <summary>Lines the monsters that go for the fence up before its planks, and those that find no room there in rows behind.</summary>
public static class FenceSiege
{
    const int Rows = 8;

    /// <summary>In melee ranges: the jaws of those behind do not reach those before them.</summary>
    const float RowDepth = 1.25f;

    /// <summary>A hunter at the planks keeps a monster no farther from its place than this, and does not save them.</summary>
    const float Elbowroom = 1.2f;

    /// <summary>Whether a monster at a spot can strike the planks, or has to step only a little back or forward to do so.</summary>
    public static bool IsAtPlanks(iBuilding fence, CCharMob mob, Vector3 spot) => IsBefore(fence, spot, MeleeRange(mob));

    static bool IsBefore(iBuilding fence, Vector3 spot, float distance)
    {
        var way = spot - fence.GetNearestPoint(spot);
        float ahead = Vector3.Dot(way, fence.Node.Forward), aside = Math.Abs(Vector3.Dot(way, fence.Node.Right));
        return ahead >= 0 && ahead <= distance + Elbowroom && aside <= Elbowroom;
    }

    /// <summary>The free place nearest to a spot, in the first row that has one. Who stands as near already stays there.</summary>
    public static Vector3? FindPlace(iGameSceneBase scene, CCharMob mob, iBuilding fence, Vector3 spot, int rows = Rows)
    {
        for (int row = 0; row < rows; row++)
        {
            float distance = MeleeRange(mob) * (1 + row * RowDepth);
            if (IsBefore(fence, mob.Pos, distance))
                return mob.Pos;

            // Those who wait make room for who can get to the planks.
            var bodies = scene.GetMobEnumerator()
                .Where(other => other != mob && !other.isDead && !IsLate(other, mob))
                .Where(other => row > 0 || IsAtPlanks(fence, other, MobSiege.Claim(other)))
                .Select(other => (Root: MobSiege.Claim(other), Radius: Footprint.BodyRadius(other), Reach: MeleeRange(other)))
                .Concat(scene.GetPlayerEnumerator().Select(hunter => (hunter.Pos, Footprint.HunterRadius, Footprint.HunterRadius)))
                .ToList();
            var free = fence.AttackPoints
                .Select(point => point + fence.Node.Forward * distance)
                .Where(place => !bodies.Exists(body => IsInTheWay(body, place)))
                .ToList();
            if (free.Count > 0)
                return free.MinBy(place => Vector3.DistanceSquared(place, spot));
        }
        return null;

        // Beside, before or behind the monster, if that stood at the place and faced the fence.
        bool IsInTheWay((Vector3 Root, float Radius, float Reach) body, Vector3 place)
        {
            float aside = Math.Abs(Vector3.Dot(body.Root - place, fence.Node.Right));
            float behind = Vector3.Dot(body.Root - place, fence.Node.Forward);
            float radius = Footprint.BodyRadius(mob);
            return aside < radius + body.Radius && behind < radius + body.Reach && -behind < MeleeRange(mob) + body.Radius;
        }
    }

    /// <summary>Those who are still far from a place when another takes it will wait behind that one.</summary>
    public static void SendLatecomersBehind(iGameSceneBase scene, CCharMob mob, iBuilding fence, Vector3 place)
    {
        foreach (var other in scene.GetMobEnumerator())
        {
            float room = Footprint.BodyRadius(other) + Footprint.BodyRadius(mob);
            if (other.m_TargetBuilding == fence && IsLate(other, mob) && Maths.Flat(MobSiege.Claim(other) - place).Length() < room)
                other.m_ltPath[^1] += fence.Node.Forward * (MeleeRange(other) * RowDepth);
        }
    }

    /// <summary>Planks are not kept bare for one that is still twice as far from its place as another who wants it.</summary>
    static bool IsLate(CCharMob walker, CCharMob other)
    {
        var place = MobSiege.Claim(walker);
        return walker.FlatDistanceTo(place) > 2 * other.FlatDistanceTo(place);
    }

    static float MeleeRange(CCharMob mob) => mob.GetMobInfo()?.fMeleeRange ?? 0;
}
