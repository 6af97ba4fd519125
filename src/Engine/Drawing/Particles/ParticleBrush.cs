namespace Zelko.Engine;

/// <summary>What a form draws one particle with: the particle as it looks now, the view, and the triangles made so far.</summary>
sealed class ParticleBrush(TriangleList list, View view)
{
    /// <summary>Nearer to the eye than this, a particle is as good as in it.</summary>
    public const float NearestDepth = 0.3f;

    // Marks on the ground are drawn a little toward the eye, so that they neither sink into it nor cover feet.
    const float TowardEye = 0.018f;
    const float GroundLift = 0.05f;

    const float ReferenceHeight = 720;
    const float FewestPixels = 1.1f;

    /// <summary>No form reaches farther than so many times its size.</summary>
    const float Overhang = 1.6f;

    public Particle Particle;

    Vector3 across;
    Vector3 along;
    Vector3 middle;

    public TriangleList List => list;
    public View View => view;
    public ParticleLayer Layer => Particle.Layer;

    /// <summary>Its radius now.</summary>
    public float Size { get; private set; }

    /// <summary>How many pixels its reach covers; small ones are drawn with fewer triangles.</summary>
    public float Pixels { get; private set; }

    /// <summary>How far it is before the eye.</summary>
    public float Depth { get; private set; }

    public float Opacity { get; private set; }

    /// <summary>Whether it is a mark for the ground and has ground near below it.</summary>
    public bool OnGround { get; private set; }

    /// <summary>The three colours of a flat shape, from its core outward.</summary>
    public Vector3 Inner { get; private set; }

    public Vector3 Middle { get; private set; }
    public Vector3 Outer { get; private set; }

    /// <summary>A number from 0 to 1 that stays the same for the same particle and the same two numbers.</summary>
    public float Noise(int first, int second = 0)
    {
        float wave = MathF.Sin(first * 12.9898f + second * 78.233f + Particle.Seed * 37.719f) * 43758.547f;
        return wave - MathF.Floor(wave);
    }

    /// <summary>Takes up a particle; false when it cannot be seen.</summary>
    public bool Take(in Particle particle)
    {
        Depth = Vector3.Dot(particle.Position - view.Eye, view.Forward);
        bool staysWhole = particle.Layer is { Facing: Facing.Ground } or { Form: BodyForm { IsSmoke: true } };
        Size = particle.Size * (staysWhole ? 1 : ShareBeforeLens());
        float reach = Size * MathF.Max(1, particle.Layer.Stretch);
        Pixels = reach * MathF.Max(view.Viewport.Height, ReferenceHeight) / 2 / (view.HalfExtent.Y * MathF.Max(Depth, NearestDepth));
        if (Pixels < FewestPixels || !view.Sees(new Bounds(particle.Position, particle.Position).Grown(reach * Overhang)))
            return false;

        Particle = particle;
        Opacity = Layer.Opacity * particle.Presence * (1 - Maths.SmoothStep(0.5f, 1, particle.Progress));
        (Inner, Middle, Outer) = (particle.ShadeAt(0), particle.ShadeAt(1), particle.ShadeAt(2));
        LayPlane();
        return true;
    }

    /// <summary>A point in the plane of a flat shape.</summary>
    public Vector3 At(Vector2 point)
    {
        var place = middle + across * point.X + along * point.Y;
        return OnGround ? Grounded(place) : place;
    }

    public Vector3 At(float angle, float radius) => At(Polar(angle, radius));

    public Vector3 Grounded(Vector3 point) =>
        Vector3.Lerp(point with { Y = ParticleField.GroundBelow(point) + GroundLift }, view.Eye, TowardEye);

    public int Add(Vector3 position, Vector3 color, float strength = 1)
    {
        float opacity = Opacity * strength;
        return list.Add(position, Bytes4.FromUnit(new Vector4(color, Layer.Glows ? 0.5f : 1) * opacity));
    }

    /// <summary>The direction of its flight; for a held one that of the effect.</summary>
    public Vector3 Heading() => Layer.Held ? Vector3.Transform(Vector3.UnitZ, Particle.Frame)
        : Particle.Velocity.LengthSquared() > 1e-6f ? Vector3.Normalize(Particle.Velocity)
        : Vector3.UnitY;

    /// <summary>At right angles to a direction and to the line of sight.</summary>
    public Vector3 Beside(Vector3 direction)
    {
        var side = Maths.Normal(Vector3.Cross(direction, view.Eye - Particle.Position));
        return side == Vector3.Zero ? view.Right : side;
    }

    public static Vector2 Polar(float angle, float radius)
    {
        var (sine, cosine) = MathF.SinCos(angle);
        return new(cosine * radius, sine * radius);
    }

    /// <summary>As <see cref="Polar"/>, in the plane of the ground.</summary>
    public static Vector3 Level(float angle, float radius)
    {
        var point = Polar(angle, radius);
        return new(point.X, 0, point.Y);
    }

    /// <summary>What flies between the lens and its hunter dwindles, or a spark there would cover a whole beast.</summary>
    float ShareBeforeLens()
    {
        const float GoneAt = 0.3f, WholeAt = 0.75f;
        float toSubject = view.ToSubject.Length();
        return toSubject > 0 ? Maths.Rate(GoneAt, WholeAt, Depth / toSubject) : 1;
    }

    void LayPlane()
    {
        const float HighestMark = 2.5f;
        middle = Particle.Position;
        OnGround = Layer.Facing == Facing.Ground
            && MathF.Abs(middle.Y - ParticleField.GroundBelow(middle)) < MathF.Max(HighestMark, Layer.Size.Largest * Particle.Scale);
        (across, along) = Layer.Facing switch
        {
            Facing.Effect => (Vector3.Transform(Vector3.UnitX, Particle.Frame), Vector3.Transform(Vector3.UnitY, Particle.Frame)),
            Facing.Ground or Facing.Level => (Vector3.UnitX, Vector3.UnitZ),
            _ => (view.Right, view.Up),
        };

        // A flash on a body would be cut in half by it.
        if (Layer.Facing == Facing.Free)
            middle += Maths.Normal(view.Eye - middle) * MathF.Min(Size, Depth * 0.1f);
    }
}
