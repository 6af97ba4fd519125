namespace Zelko.Engine;

/// <summary>Lets a small thing fall, bounce and come to rest, as a ball inside its node's collider. It does not turn the node.</summary>
public sealed class Body : Component
{
    const float SmallestRadius = 0.1f;
    const float Bounce = 0.45f;
    const float SlowestBounce = 0.6f;
    const float KeptSlide = 0.8f;
    const float RestingSpeed = 0.35f;
    const float FlatEnough = 0.8f;
    const float Gap = 0.001f;
    const int BouncesPerStep = 4;

    public bool Falls = true;
    public float Mass = 1;

    /// <summary>The share of its speed that it loses in a second, about.</summary>
    public float Drag;

    public Vector3 Velocity;

    /// <summary>A sleeping body stays where it is until it is pushed.</summary>
    public bool Asleep { get; private set; }

    static Surroundings Around => Single<Surroundings>.Instance;

    /// <summary>Lets a force act for one physics step.</summary>
    public void Push(Vector3 force)
    {
        Velocity += force * (Clock.PhysicsStep / Mass);
        Asleep = false;
    }

    public void Sleep() => (Velocity, Asleep) = (Vector3.Zero, true);

    protected override void OnEnable() => PhysicsWorld.Current.Bodies.Add(this);

    protected override void OnDisable() => PhysicsWorld.Current.Bodies.Remove(this);

    internal void Step(PhysicsWorld world, float seconds)
    {
        if (Asleep)
            return;
        if (Falls)
            Velocity.Y -= Physics.Gravity * seconds;
        Velocity /= 1 + Drag * seconds;

        var start = Ball();
        Around.Gather(start.Extent.Grown(Velocity.Length() * seconds), world.SolidLayers, Node);
        Node.Position += Fly(start, seconds) - start.Center;
    }

    Convex Ball()
    {
        if (Node.Get<ConvexCollider>()?.Posed is not { } shape)
            return Convex.Sphere(Node.Position, SmallestRadius);
        return Convex.Sphere(shape.Center, Math.Max(shape.Radius + Math.Min(shape.Half.X, shape.Half.Y), SmallestRadius));
    }

    Vector3 Fly(Convex ball, float seconds)
    {
        for (int bounce = 0; bounce < BouncesPerStep && !Asleep; bounce++)
        {
            var way = Velocity * seconds;
            if (FirstContact(ball, way) is not var (rate, _, normal))
                return ball.Center + way;
            ball = ball with { Center = ball.Center + way * rate + normal * Gap };
            seconds *= 1 - rate;
            BounceOff(normal);
        }
        return ball.Center;
    }

    // A ball that begins in contact gets no normal from the sweep, and takes the face's.
    static Contact? FirstContact(in Convex ball, Vector3 way)
    {
        Contact? first = null;
        void Consider(Contact? met, Vector3 face)
        {
            if (met is not { } contact || first?.Rate <= contact.Rate)
                return;
            var normal = contact.Rate > 0 ? contact.Normal : face;
            if (Vector3.Dot(normal, way) < 0)
                first = contact with { Normal = normal };
        }

        foreach (var triangle in Around.Triangles)
            Consider(Sweep.Against(ball, way, triangle), triangle.Normal);
        foreach (var convex in Around.Convexes)
            Consider(Sweep.Against(ball, way, convex), convex.TopFace());
        return first;
    }

    void BounceOff(Vector3 normal)
    {
        float impact = -Vector3.Dot(Velocity, normal);
        Velocity = (Velocity + normal * impact) * KeptSlide + normal * (impact > SlowestBounce ? impact * Bounce : 0);
        if (Velocity.Length() < RestingSpeed && normal.Y > FlatEnough)
            Sleep();
    }
}
