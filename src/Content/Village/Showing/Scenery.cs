namespace Zelko.Content.VillageParts;

/// <summary>A setting laid out from its baked meshes, with its smoke and its people, on a layer of its own.</summary>
sealed class Scenery
{
    public const int Layer = 10;

    static readonly Shades Smoke = new(0x6a5c8c, 0x9a8494);

    readonly Setting setting;
    readonly Atmosphere air;
    readonly Material solids;
    readonly Material halos = new(VillageShaders.Halos);

    /// <param name="heading">The yaw toward which the setting's middle looks.</param>
    /// <param name="shows">Whether someone who stands at a point of the setting is worth the time it takes to make his clips.</param>
    public Scenery(Setting setting, float heading = 0, Func<Vector3, bool>? shows = null)
    {
        this.setting = setting;
        Root = new(setting.Name) { EulerAngles = new(0, heading, 0) };
        air = setting.MakeAtmosphere();
        air.SunDirection = Vector3.Transform(air.SunDirection, Root.Rotation);
        air.GlowDirection = Vector3.Transform(air.GlowDirection.Unit(), Root.Rotation);
        Root.Add(air);

        solids = Hazy(setting.Haze.IsMisty ? VillageShaders.Misty : VillageShaders.Lamplit, Course.Solids);
        Lampless = new(solids) { [Shaders.LamplightName] = Vector4.Zero };
        var ground = Hazy(setting.Haze.IsMisty ? VillageShaders.Misty : VillageShaders.LamplitGround, Course.Ground);
        Root.Add(new Flickering { Materials = [solids, ground, halos] });
        Show(Course.Solids, solids);
        Show(Course.Ground, ground);
        Show(Course.Skyline, Hazy(VillageShaders.Skyline, Course.Skyline));
        Show(Course.Halos, halos);
        LetSmokeRise();
        foreach (var extra in setting.Folk.Where(extra => shows?.Invoke(extra.Foot) ?? true))
            Show(extra);
        Root.SetLayerWithChildren(Layer);
    }

    public SceneNode Root { get; }

    /// <summary>For the battles' creatures, whose meshes keep their outline where a setting's keep the lamplight.</summary>
    public Material Lampless { get; }

    /// <summary>A camera below a node that sees the setting alone.</summary>
    public static Camera AddCamera(SceneNode parent, float fieldOfView) =>
        new SceneNode("Lens", parent).Add(new Camera { FieldOfView = fieldOfView, Far = 400, Layers = 1 << Layer, Depth = -10 });

    /// <summary>Adds what a camera needs that leaves the setting's usual eyes.</summary>
    public void ShowHidden() => Show(Course.Hidden, solids);

    Material Hazy(Shader shader, Course course) => new(shader)
    {
        Queue = (int)course,
        ["_GlowWay"] = new(air.GlowDirection, setting.Haze.Narrowness),
        [Shaders.LamplightName] = new(Vertex.BrightestLamplight),
        ["_GlowFog"] = new(setting.Haze.GlowFog, 1),
        ["_Horizon"] = new(air.Horizon, 1),
        ["_GlowHorizon"] = new(Vector3.Min(air.Horizon + air.GlowColor * air.GlowStrength / 2, Vector3.One), 1),
        ["_Clearing"] = new(setting.Haze.ClearFrom, setting.Haze.ClearAt, 0, 0),
    };

    void Show(Course course, Material material)
    {
        var node = new SceneNode(course.ToString(), Root) { Layer = Layer };
        foreach (string path in Resources.Below(setting.Folder(course)))
            node.Add(new MeshRenderer { Mesh = Resources.Mesh(path), SharedMaterial = material });
    }

    void LetSmokeRise()
    {
        var wind = Vector3.Transform(new(-1, 0, 0.3f), Root.Rotation);
        foreach (var plot in setting.Plots)
            foreach (var (top, size) in plot.House.Chimneys)
                Root.Rise(
                    Root.ToWorld(plot.Place(top)),
                    Smoke,
                    new() { Height = 5 * MathF.Sqrt(size), Size = 0.62f * size, Speed = 0.085f, Opacity = 0.6f, Wind = wind });
    }

    void Show(Extra extra)
    {
        var node = extra.BringToLife();
        node.SetParent(Root, keepWorld: false);
        (node.LocalPosition, node.LocalEulerAngles, node.LocalScale) = (extra.Foot, new(0, extra.Yaw, 0), new(extra.Scale));
        var skin = node.GetBelow<SkinnedRenderer>(inactiveToo: true)!;
        (skin.Mesh, skin.FarMesh, skin.SharedMaterial) = (Resources.Mesh(setting.PathOf(extra)), null, solids);
        new SceneNode(nameof(extra.Halos), node).Add(new MeshRenderer { Mesh = Halo.ToMesh(extra.Halos), SharedMaterial = halos });
    }
}
