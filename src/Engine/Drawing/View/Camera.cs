namespace Zelko.Engine;

/// <summary>What a camera puts behind all that it draws.</summary>
public enum Clearing
{
    Sky,

    /// <summary>The camera's background colour.</summary>
    Color,

    /// <summary>The picture of the cameras before it.</summary>
    Nothing,
}

/// <summary>Draws the scene as seen along its node's forward direction.</summary>
public sealed class Camera : Component
{
    public float Near = 0.25f;
    public float Far = 330;

    /// <summary>From the lower to the upper edge, in degrees.</summary>
    public float FieldOfView = 60;

    /// <summary>An orthographic camera draws far to near by world z, then by depth, then in tree order.</summary>
    public bool Orthographic;

    /// <summary>Half of what an orthographic camera sees from bottom to top.</summary>
    public float HalfHeight = 1;

    /// <summary>One bit for each layer that is drawn.</summary>
    public int Layers = ~0;

    /// <summary>A camera of higher depth draws later. Those with a target draw before all others.</summary>
    public float Depth;

    public Clearing Clear;
    public Vector4 Background = Colors.Black;

    /// <summary>Where the picture goes instead of the screen.</summary>
    public RenderTexture? Target;

    /// <summary>For a mere backdrop: where the processor draws, the target keeps its first picture while the camera is enabled.</summary>
    public bool MayKeepPicture;

    /// <summary>The middle of a body that has to stay in sight: renderers that give way fade where they come before it.</summary>
    public Vector3? Subject;

    /// <summary>The share of its usual veil that a renderer keeps where it gives way. The veil warns whoever might walk into it.</summary>
    public float Veil = 1;

    float aspect;

    /// <summary>The enabled perspective camera that draws first on the screen.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? main = null;
            foreach (var camera in Single<Scenery>.Instance.Cameras)
                if (camera is { Alive: true, Orthographic: false, Target: null } && (main == null || camera.Depth < main.Depth))
                    main = camera;
            return main;
        }
    }

    /// <summary>Width by height. It follows the screen or the target until it is set; setting 0 goes back to that.</summary>
    public float Aspect
    {
        get => aspect > 0 ? aspect : PixelSize.X / PixelSize.Y;
        set => aspect = value;
    }

    public Vector2 PixelSize => Target == null ? new(Screen.Width, Screen.Height) : new(Target.PixelWidth, Target.PixelHeight);

    /// <summary>From the world to the -1..1 cube of the graphics card. The node's scale does not count.</summary>
    public Matrix4x4 ViewProjection => Projections.View(Node.Position, Node.Rotation) * (Orthographic
        ? Projections.Orthographic(HalfExtent(0), Near, Far)
        : Projections.Perspective(HalfExtent(1), Near, Far));

    /// <summary>Whether it has drawn into its target since it was enabled.</summary>
    internal bool HasPicture { get; set; }

    protected override void OnEnable()
    {
        HasPicture = false;
        Single<Scenery>.Instance.Cameras.Add(this);
    }

    protected override void OnDisable() => Single<Scenery>.Instance.Cameras.Remove(this);

    public bool Sees(int layer) => (Layers & 1 << layer) != 0;

    /// <summary>X and y from 0 to 1 across the picture; z is the distance before the camera, negative behind it.</summary>
    public Vector3 ToView(Vector3 world)
    {
        const float LeastDistance = 1e-5f;
        var local = Vector3.Transform(world - Node.Position, Quaternion.Conjugate(Node.Rotation));
        var extent = HalfExtent(MathF.Abs(local.Z) < LeastDistance ? LeastDistance : local.Z);
        return new((local.AsVector2() / extent + Vector2.One) / 2, local.Z);
    }

    /// <summary>As <see cref="ToView"/>, with x and y in pixels from the lower left.</summary>
    public Vector3 ToScreen(Vector3 world) => ToView(world) * new Vector3(PixelSize, 1);

    /// <summary>The point under a pixel (x, y) at the distance z before the camera.</summary>
    public Vector3 ToWorld(Vector3 screen)
    {
        var across = (screen.AsVector2() / PixelSize * 2 - Vector2.One) * HalfExtent(screen.Z);
        return Node.Position + Vector3.Transform(new Vector3(across, screen.Z), Node.Rotation);
    }

    /// <summary>The ray through a pixel, from the near plane on.</summary>
    public Ray ScreenRay(Vector2 pixel)
    {
        var origin = ToWorld(new(pixel, Near));
        return new(origin, Vector3.Normalize(ToWorld(new(pixel, Far)) - origin));
    }

    /// <summary>Half the width and height of what is seen at a distance.</summary>
    internal Vector2 HalfExtent(float distance) =>
        new Vector2(Aspect, 1) * (Orthographic ? HalfHeight : distance * MathF.Tan(float.DegreesToRadians(FieldOfView / 2)));
}
