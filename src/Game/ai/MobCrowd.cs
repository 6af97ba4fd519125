namespace Zelko;

/// <summary>Keeps the monsters of a battle out of each other and out of the hunters, and the walkers among them on the ground.</summary>
public sealed class MobCrowd
{
    const float HunterRadius = 0.4f;

    /// <summary>The share of an overlap that is undone per second: soft enough for a pack to flow, not to jitter.</summary>
    const float Stiffness = 30;
    const float LargestShare = 0.8f;
    const float FastestShove = 12;
    const float ShoulderingWeight = 8;
    const float DropSpeed = 12;

    /// <summary>Monsters further apart in height than this pass over each other.</summary>
    const float Headroom = 2;

    /// <summary>A shove that a wall stops is tried again turned by this much, so that it slides along the wall.</summary>
    const float SlideAngle = 60;
    const float GoldenAngle = 137.5f;

    // For a template that does not tell its width.
    const float RadiusPerMeleeRange = 0.3f;
    const float SmallestRadius = 0.4f;
    const float LargestRadius = 2;

    struct Member
    {
        public CCharBase Actor;
        public Vector3 Position;
        public float Radius;

        /// <summary>How readily it gives way; 0 for one that does not.</summary>
        public float Lightness;
        public Vector3 Shove;
    }

    Member[] members = new Member[16];
    int count;

    public static float BodyRadius(CCharMob mob) => mob.m_fBodyRadius > 0
        ? mob.m_fBodyRadius
        : Math.Clamp((mob.GetMobInfo()?.fMeleeRange ?? 0) * RadiusPerMeleeRange, SmallestRadius, LargestRadius);

    public static void Step(iGameSceneBase scene, float deltaTime)
    {
        var crowd = Single<MobCrowd>.Instance;
        crowd.Gather(scene, deltaTime);
        crowd.MeasureOverlaps();
        crowd.MakeRoom(deltaTime);
    }

    void Gather(iGameSceneBase scene, float deltaTime)
    {
        count = 0;
        foreach (var mob in scene.GetMobEnumerator())
        {
            if (mob is not { Alive: true, isDead: false, m_bActive: true })
                continue;

            // In the sky the trees fly their monsters back to the plane; elsewhere one that spawned in the air drops.
            if (!scene.IsSkyScene && Footing.Altitude(mob) is > 0 and var altitude && !Footing.Flies(mob))
                mob.Pos -= Vector3.UnitY * Math.Min(altitude, DropSpeed * deltaTime);

            var radius = BodyRadius(mob);
            var weight = radius * radius * (mob.m_curTask is doMoveToTask { IsShouldering: true } ? ShoulderingWeight : 1);
            Add(mob, radius, mob.m_bBumping || mob.m_bMoribund ? 0 : 1 / weight);
        }

        foreach (var hunter in scene.GetPlayerEnumerator())
            if (hunter is { Alive: true, isDead: false })
                Add(hunter, HunterRadius, 0);
    }

    void Add(CCharBase actor, float radius, float lightness)
    {
        if (count == members.Length)
            Array.Resize(ref members, count * 2);
        members[count++] = new Member { Actor = actor, Position = actor.Pos, Radius = radius, Lightness = lightness };
    }

    // A battle has some dozens of monsters, for which comparing all pairs is faster than any index.
    void MeasureOverlaps()
    {
        for (var first = 0; first < count; first++)
            for (var second = first + 1; second < count; second++)
                Part(ref members[first], ref members[second], second);
    }

    static void Part(ref Member a, ref Member b, int seed)
    {
        var offset = Maths.Flat(b.Position - a.Position);
        var room = a.Radius + b.Radius;
        if (offset.LengthSquared() >= room * room || Math.Abs(b.Position.Y - a.Position.Y) > Headroom)
            return;

        // Hunters come last in the list, and cannot push a boss about.
        var lightness = a.Lightness + b.Lightness;
        if (lightness == 0 || b.Actor is CCharPlayer && a.Actor.IsBoss())
            return;

        // Monsters that spawned on one spot fan out, in the same way on every peer.
        var apart = Maths.Near(offset, Vector3.Zero) ? Bearing.Direction(seed * GoldenAngle, 0) : Vector3.Normalize(offset);
        var overlap = apart * (room - offset.Length()) / lightness;
        a.Shove -= overlap * a.Lightness;
        b.Shove += overlap * b.Lightness;
    }

    void MakeRoom(float deltaTime)
    {
        var share = Math.Min(Stiffness * deltaTime, LargestShare);
        foreach (ref var member in members.AsSpan(0, count))
        {
            if (Maths.Near(member.Shove, Vector3.Zero))
                continue;

            var step = Maths.MoveToward(Vector3.Zero, member.Shove * share, FastestShove * deltaTime);
            if (!Footing.Step(member.Actor, step) && !Footing.Step(member.Actor, Bearing.Turned(step, SlideAngle) / 2))
                Footing.Step(member.Actor, Bearing.Turned(step, -SlideAngle) / 2);
        }
        Array.Clear(members, 0, count);
    }
}
