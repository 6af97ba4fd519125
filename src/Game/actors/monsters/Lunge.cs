namespace Zelko;

/// <summary>
/// How a monster's body goes for whom it strikes. A blow reaches farther, and more to the side, than the jaws of one that stands still;
/// and its prey has run on since it took aim.
/// </summary>
sealed class Lunge
{
    /// <summary>In metres, and in degrees, a second.</summary>
    const float Speed = 12, TurnSpeed = 540;

    /// <summary>The body comes back with the monster's own steps and turns, or its feet would slide; without any it only creeps.</summary>
    const float CreepSpeed = 1, CreepTurnSpeed = 60;

    /// <summary>The jaws come on at this speed, to be there just as the blow lands.</summary>
    const float Approach = 7, ApproachTurn = 400;

    /// <summary>What reaches farther than so many times the jaws is no bite.</summary>
    const float LongestStretch = 2;

    /// <summary>A monster also snaps at who is a little too far away, and who has escaped the blow is seen to, by this much.</summary>
    const float Temptation = 1.3f, Miss = 0.8f;

    /// <summary>A charge strikes as soon as its prey is that far within its reach. At the very edge rounding would decide.</summary>
    const float WellWithin = 0.98f;

    /// <summary>A dive all but keeps its course.</summary>
    const float DiveTurn = 30;

    /// <summary>A giant stoops until its jaws are at a hunter's breast.</summary>
    const float BreastHeight = 1.2f, LowestStoop = 15;

    Vector3 placeWas;
    float yawWas;

    /// <summary>Down, and to the right.</summary>
    Vector2 angles;

    public bool IsUnderway { get; private set; }
    public Vector3 Way { get; private set; }
    public Quaternion Turn => Maths.Euler(angles.X, angles.Y, 0);

    public void Step(CCharMob mob, float deltaTime)
    {
        var step = mob.Pos - placeWas;
        float yaw = Maths.Yaw(mob.Dir2D), turn = Math.Abs(Maths.DeltaAngle(yawWas, yaw));
        (placeWas, yawWas) = (mob.Pos, yaw);
        IsUnderway = false;

        // The dead lie where they fell, but flat, and as their death turned them.
        if (mob.IsDown)
        {
            angles = new(Maths.MoveToward(angles.X, 0, CreepTurnSpeed * deltaTime), Maths.MoveToward(angles.Y, 0, turn));
            return;
        }

        var speed = step / deltaTime;
        if (mob.m_curTask is doUseSkillTask { NextBlow: { } blow } && AimAt(mob, AsFelt(mob, blow, speed), speed) is var (way, aim))
        {
            IsUnderway = true;
            Way = Maths.MoveToward(Way, way, Speed * deltaTime);
            angles = Maths.MoveToward(angles, aim, TurnSpeed * deltaTime);
        }
        else
        {
            Way = Maths.MoveToward(Way, Vector3.Zero, CreepSpeed * deltaTime + step.Length() / 2);
            angles = Maths.MoveToward(angles, Vector2.Zero, CreepTurnSpeed * deltaTime + turn);
        }
    }

    /// <summary>
    /// A blow hits whoever is within its reach, not only its prey. Of several the player sees it come for their own hunter,
    /// as that is the one whose pain they feel.
    /// </summary>
    static MobBlow AsFelt(CCharMob mob, MobBlow blow, Vector3 speed)
    {
        bool IsHit(CCharPlayer hunter) => !hunter.isDead && hunter.Property.GetValue(kProEnum.Invincible) <= 0
            && WillHit(mob, blow, hunter, speed);
        var victim = mob.m_GameScene?.GetPlayerEnumerator().Where(IsHit).MinBy(hunter => (!hunter.IsUser(), hunter != blow.Prey));
        return victim != null ? blow with { Prey = victim } : blow;
    }

    /// <summary>Whether the blow reaches a hunter who goes on as now.</summary>
    static bool WillHit(CCharMob mob, MobBlow blow, CCharPlayer hunter, Vector3 speed) =>
        blow.Reaches(mob, Meet(mob, blow with { Prey = hunter }, speed).Way + hunter.Velocity * Math.Max(blow.Until, 0));

    /// <summary>When the blow will fall, and the way to its prey then.</summary>
    static (float Until, Vector3 Way) Meet(CCharMob mob, MobBlow blow, Vector3 speed)
    {
        var way = Maths.Flat(blow.Prey.Pos - mob.Pos);
        float until = blow.IsCharge
            ? WayUntilNear(way, Maths.Normal(mob.Dir2D), blow.Farthest * WellWithin) / Math.Max(speed.Length(), 1)
            : blow.Until;
        return (until, way - Maths.Flat(speed * Math.Max(until, 0)));
    }

    /// <summary>How far to go straight ahead until someone is that near, or abreast if they stand farther aside.</summary>
    static float WayUntilNear(Vector3 toThem, Vector3 ahead, float distance)
    {
        float along = Vector3.Dot(toThem, ahead), aside = (toThem - ahead * along).Length();
        return Math.Max(along - MathF.Sqrt(Math.Max(distance * distance - aside * aside, 0)), 0);
    }

    /// <summary>
    /// The way by which the jaws will be short of their prey, and the turn by which they will be beside it, as far as it is time for them.
    /// </summary>
    static (Vector3 Way, Vector2 Angles)? AimAt(CCharMob mob, MobBlow blow, Vector3 speed)
    {
        var (until, toPrey) = Meet(mob, blow, speed);
        bool isBite = blow.Farthest <= LongestStretch * Footprint.BitingDistance(mob);
        if (!isBite || until < 0 || !blow.Reaches(mob, toPrey, Temptation))
            return null;

        // A dive goes straight on past who has stepped aside in time.
        if (blow is { IsDive: true, Prey: CCharPlayer hunter } && !WillHit(mob, blow, hunter, speed))
            return null;

        var (way, angles) = Reach(mob, toPrey, Math.Min(blow.Sector / 2, blow.IsDive ? DiveTurn : 180));
        float apart = Footprint.HunterRadius + (blow.Reaches(mob, toPrey) ? 0 : Miss);
        float toTurn = Math.Max(until - MobBody.Lag, 0) * ApproachTurn;
        return (Maths.MoveToward(way, Vector3.Zero, apart + until * Approach), Maths.MoveToward(angles, Vector2.Zero, toTurn));
    }

    /// <summary>How the body has to go and turn for its jaws to be at the prey.</summary>
    static (Vector3 Way, Vector2 Angles) Reach(CCharMob mob, Vector3 toPrey, float widest)
    {
        var body = mob.m_ModelEntity;
        var jaws = Vector3.Transform(mob.GetBone(kBonePart.Mouse).Position - body.Position, Quaternion.Inverse(body.Rotation));
        float length = Maths.Flat(jaws).Length();
        float stoop = Math.Clamp(MathF.Atan2(jaws.Y - BreastHeight, length) * Maths.ToDegrees, 0, LowestStoop);
        float yaw = Math.Clamp(Maths.DeltaAngle(Maths.Yaw(mob.Dir2D), Maths.Yaw(toPrey)), -widest, widest);

        // Whatever is nearest between root and jaws strikes: a dive may end past its prey.
        var ahead = Bearing.Turned(Maths.Normal(mob.Dir2D), yaw);
        return (toPrey - ahead * Math.Clamp(Vector3.Dot(toPrey, ahead), 0, length), new(stoop, yaw));
    }
}
