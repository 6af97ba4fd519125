namespace Zelko.Engine;

/// <summary>A number drawn at random between two ends.</summary>
public readonly record struct Between(float Least, float Most)
{
    internal float Draw(Random random) => Least + (Most - Least) * random.NextSingle();
}

/// <summary>How a particle is turned.</summary>
public enum Facing
{
    /// <summary>Bodies tumble, flat shapes look at the camera.</summary>
    Free,

    /// <summary>Along its flight; a held one along the effect.</summary>
    Flight,

    /// <summary>A body that looks at the camera and swings a little.</summary>
    Camera,

    /// <summary>Across the effect's forward direction.</summary>
    Effect,

    /// <summary>A flat shape that lies on the ground and follows its bumps.</summary>
    Ground,

    /// <summary>A flat shape that lies level in the air.</summary>
    Level,
}

/// <summary>What a particle does when it meets the ground.</summary>
public enum Landing { Ignore, Bounce, End }

/// <summary>Particles of one kind within an effect. Lengths are metres, times seconds, angles radians.</summary>
public sealed record ParticleLayer(ParticleForm Form)
{
    /// <summary>How many come at once when the effect starts.</summary>
    public int Count { get; init; }

    public float PerSecond { get; init; }

    /// <summary>How many come for each metre that the effect moves, which leaves no gaps behind fast things.</summary>
    public float PerMetre { get; init; }

    /// <summary>How long the steady ones keep coming.</summary>
    public float Duration { get; init; } = float.PositiveInfinity;

    /// <summary>After a burst it stays out of the next ones near by for so long, so that quick hits do not bury their target.</summary>
    public float Rest { get; init; }

    /// <summary>A held particle moves with the effect and lives as long as it emits.</summary>
    public bool Held { get; init; }

    /// <summary>Flies and ends as any other, but moves and turns with whoever the effect is on meanwhile.</summary>
    public bool Carried { get; init; }

    public Between Delay { get; init; }
    public Between Life { get; init; } = new(0.3f, 0.3f);
    public SizeCurve Size { get; init; } = new(0.1f, 0.1f, 0.1f);

    /// <summary>By what share the sizes of its particles differ either way.</summary>
    public float Unevenness { get; init; } = 0.25f;

    /// <summary>Length by width.</summary>
    public float Stretch { get; init; } = 1;

    /// <summary>A body runs through these in the course of its life; a flat shape shows the first three from its core outward.</summary>
    public Shade[] Shades { get; init; } = [Shade.Light];

    /// <summary>Of flat shapes and smoke; the strength of a light.</summary>
    public float Opacity { get; init; } = 1;

    /// <summary>Adds half of its light instead of covering. Wholly additive glow would turn lime on grass and white in the sky.</summary>
    public bool Glows { get; init; }

    /// <summary>How far a body takes the scene's light, 0 to 1; the rest shines by itself.</summary>
    public float Lit { get; init; } = 1;

    public Facing Facing { get; init; }
    public float Spin { get; init; } = 3;

    /// <summary>Where they are born: so far ahead of the effect and above it, and spread over a ball, a ring, a disc or a line.</summary>
    public float Ahead { get; init; }

    public float Above { get; init; }
    public float BallRadius { get; init; }
    public float RingRadius { get; init; }
    public float DiscRadius { get; init; }
    public float LineLength { get; init; }

    /// <summary>How much of its ring or disc a layer fills, to either side of the way ahead.</summary>
    public float Sector { get; init; } = MathF.Tau;

    /// <summary>Whether those born together keep equal angles round the effect.</summary>
    public bool Even { get; init; }

    public Between ForwardSpeed { get; init; }
    public float ForwardCone { get; init; }
    public Between UpSpeed { get; init; }
    public float UpCone { get; init; }
    public Between RightSpeed { get; init; }

    /// <summary>Away from the middle in any direction.</summary>
    public Between OutwardSpeed { get; init; }

    /// <summary>Away from the middle along the ground.</summary>
    public Between LevelSpeed { get; init; }

    /// <summary>Round the middle; for held ones in radians a second.</summary>
    public float CirclingSpeed { get; init; }

    public float Gravity { get; init; }
    public float Drag { get; init; }
    public Landing Landing { get; init; }
}
