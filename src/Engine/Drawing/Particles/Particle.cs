namespace Zelko.Engine;

/// <summary>One living particle. A negative age means that it still waits.</summary>
struct Particle
{
    const float GrowingTime = 0.2f;
    const float ReleaseTime = 0.18f;
    const float Scatter = 0.3f;

    static readonly Vector3 Rebound = new(0.55f, -0.38f, 0.55f);

    public ParticleLayer Layer;
    public Palette Palette;
    public int SceneLayer;
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>How the effect was turned at its birth; for a held one, how it is turned now.</summary>
    public Quaternion Frame;

    /// <summary>What it tumbles about.</summary>
    public Vector3 Axis;

    public float Turned;
    public float Age;
    public float Life;
    public float Scale;

    /// <summary>A number from 0 to 1 that makes it differ from its like.</summary>
    public float Seed;

    /// <summary>For a held one: what holds it, in which of its runs, and where in its frame.</summary>
    public Emitter? Holder;

    public int Run;
    public Vector3 HeldAt;

    /// <summary>For a carried one: the node that it goes along with, where that was last, and how its root faced.</summary>
    public SceneNode? Carrier;

    public Vector3 CarriedFrom;
    public Quaternion CarriedFacing;

    /// <summary>How much of its life is gone; a held one stays young.</summary>
    public readonly float Progress => Layer.Held ? 0 : MathF.Min(1, Age / Life);

    /// <summary>1 for all but a held one that was let go, which dwindles to 0.</summary>
    public readonly float Presence => Layer.Held ? Maths.Clamp01((Life - Age) / ReleaseTime) : 1;

    public readonly float Size => Scale * (Layer.Held
        ? float.Lerp(Layer.Size.Start, Layer.Size.Peak, Maths.SmoothStep(0, GrowingTime, Age)) * Presence
        : Layer.Size.At(Progress));

    public readonly Vector3 ShadeAt(int step) => Palette[Layer.Shades[Math.Clamp(step, 0, Layer.Shades.Length - 1)]];

    /// <summary>Each shade is held for most of its step.</summary>
    public readonly Vector3 Color() => Layer.Held ? ShadeAt(0) : ColorAt(Step, heldShare: 0.72f);

    /// <summary>Where a burning body has cooled by so many shades, which run into each other there.</summary>
    public readonly Vector3 ColorCooled(float shades) => ColorAt(Step + shades, heldShare: 0);

    public void Advance(float seconds)
    {
        if (Carrier is { Alive: true, ActiveInTree: true })
            GoAlong(Carrier);

        Age += seconds;
        if (Age < 0)
            return;

        bool liesStill = Layer.Landing == Landing.Bounce && Velocity == Vector3.Zero;
        if (!liesStill)
            Turned += Layer.Spin * seconds;
        if (Layer.Held)
            Follow();
        else
            Fly(seconds);
    }

    // It turns as the whole actor does, not with the hand or the aim: those twitch, and it is already on its way.
    void GoAlong(SceneNode carrier)
    {
        var facing = carrier.Root.Rotation;
        var turn = facing * Quaternion.Conjugate(CarriedFacing);
        Position = carrier.Position + Vector3.Transform(Position - CarriedFrom, turn);
        (Velocity, Frame) = (Vector3.Transform(Velocity, turn), turn * Frame);
        (CarriedFrom, CarriedFacing) = (carrier.Position, facing);
    }

    /// <summary>How far it is through its shades. Particles run ahead or behind, so that a cluster shows several.</summary>
    readonly float Step => (Progress + (Seed - 0.5f) * Scatter) * Layer.Shades.Length;

    readonly Vector3 ColorAt(float steps, float heldShare)
    {
        int step = (int)steps;
        return Maths.Lerp(ShadeAt(step), ShadeAt(step + 1), (steps - step - heldShare) / (1 - heldShare));
    }

    void Follow()
    {
        if (Holder == null)
            return;

        if (Holder.Run != Run)
        {
            Holder = null;
            Life = Age + ReleaseTime;
            return;
        }

        Frame = Holder.Rotation;
        var circled = Frame * Quaternion.CreateFromAxisAngle(Vector3.UnitY, Layer.CirclingSpeed * Age);
        Position = Holder.Position + Vector3.Transform(HeldAt, circled);
    }

    void Fly(float seconds)
    {
        const float Sunk = 0.35f;
        const float RestingSpeed = 0.5f;
        Velocity.Y -= Layer.Gravity * seconds;
        Velocity /= 1 + Layer.Drag * seconds / MathF.Sqrt(Scale);
        Position += Velocity * seconds;
        if (Layer.Landing == Landing.Ignore || Velocity.Y >= 0)
            return;

        float floor = ParticleField.GroundBelow(Position) + Scale * Layer.Size.Peak * Sunk;
        if (Position.Y >= floor)
            return;

        Position.Y = floor;
        Velocity *= Rebound;
        if (Velocity.Y < RestingSpeed)
            Velocity = Vector3.Zero;
        if (Layer.Landing == Landing.End)
            Life = 0;
    }
}
