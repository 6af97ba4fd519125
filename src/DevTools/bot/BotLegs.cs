namespace Zelko;

/// <summary>The bot's fingers on the four keys: of the eight ways they lead, and standing still, it takes the most inviting.</summary>
sealed class BotLegs
{
    /// <summary>How far ahead each way is judged.</summary>
    const float Stride = 2;

    const float SmallStandoff = 8;
    const float BossStandoff = 13;
    const float CrowdingWeight = 2.5f;
    const float WallWeight = 2;
    const float EscapeWeight = 4;
    const float RoomWeight = 0.12f;
    const float DodgeWeight = 1.5f;
    const float HabitWeight = 0.15f;
    const float PoolWeight = 1.5f;
    const float PoolRadius = 2.5f;

    /// <summary>Where there is less room, as amid a hot spring, no way begins.</summary>
    const float LeastRoom = 0.1f;

    /// <summary>The seconds of one spell of standing and one of walking together.</summary>
    const float SpellTime = 5;

    static readonly Vector2[] Ways =
        [new(0, 0), new(0, 1), new(1, 1), new(1, 0), new(1, -1), new(0, -1), new(-1, -1), new(-1, 0), new(-1, 1)];

    Vector3 lastDirection;

    public static bool AreForgotten(BotHabit habit) => Clock.Time % SpellTime < habit.StillShare * SpellTime;

    public static void Press(Vector2 way)
    {
        Input.Feed.Set(Key.W, way.Y > 0);
        Input.Feed.Set(Key.S, way.Y < 0);
        Input.Feed.Set(Key.D, way.X > 0);
        Input.Feed.Set(Key.A, way.X < 0);
    }

    public void Step(iGameSceneBase scene, CCharUser user, BotEyes eyes, BotErrands errands)
    {
        var (best, most) = (Vector2.Zero, float.MinValue);

        // A hunter who was thrown into a hazard makes for the nearest safe ground, and judges the ways from there.
        var foothold = Navigation.Clearance(user.Pos) > LeastRoom ? user.Pos : Navigation.Nearest(user.Pos) ?? user.Pos;
        var escape = user.FlatDirectionTo(foothold);
        foreach (var way in Ways)
        {
            var direction = DirectionOf(user, way);
            var end = Navigation.Reach(foothold, foothold + direction * Stride);
            var made = Maths.Flat(end - foothold) / Stride;
            float appeal = errands.Urgency * Vector3.Dot(made, errands.Heading)
                + HabitWeight * Vector3.Dot(made, lastDirection)
                + RoomWeight * Navigation.Clearance(end)
                + DodgeWeight * Sidestep(user, eyes.Dodged, made)
                + EscapeWeight * Vector3.Dot(direction, escape)
                - PoolWeight * Pools(scene, end)
                - WallWeight * (direction.Length() - made.Length())
                - CrowdingWeight * Crowding(scene, end, errands.Standoff);
            if (appeal > most)
                (best, most) = (way, appeal);
        }
        lastDirection = DirectionOf(user, best);
        Press(best);
    }

    static Vector3 DirectionOf(CCharUser user, Vector2 way) => Bearing.Turned(Maths.Normal(new Vector3(way.X, 0, way.Y)), user.GetYaw());

    /// <summary>How much of a step leads across the line of an attack.</summary>
    static float Sidestep(CCharUser user, CCharMob? attacker, Vector3 step) =>
        attacker == null ? 0 : Maths.OnPlane(step, user.FlatDirectionTo(attacker.Pos)).Length();

    static int Pools(iGameSceneBase scene, Vector3 place)
    {
        int count = 0;
        foreach (var node in scene.GetSceneObjectList())
            count += node.Alive && node.Get<iSceneDamage>() != null && Vector3.Distance(node.Position, place) < PoolRadius ? 1 : 0;
        return count;
    }

    /// <summary>How deep a place lies within the distances that the bot keeps from the monsters that hunt it.</summary>
    static float Crowding(iGameSceneBase scene, Vector3 place, float weaponStandoff)
    {
        float crowding = 0;
        foreach (var mob in scene.GetMobEnumerator())
        {
            if (mob.isDead || mob.MobBehavior is iBehaviorCenter.BuildingAttacker or iBehaviorCenter.Runner)
                continue;
            float standoff = Math.Min(mob.IsBoss() ? BossStandoff : SmallStandoff, weaponStandoff);
            crowding += Math.Max(standoff - Vector3.Distance(mob.Pos, place), 0) / SmallStandoff;
        }
        return crowding;
    }
}
