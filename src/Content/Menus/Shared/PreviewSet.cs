using Zelko.Content.VillageParts;

namespace Zelko.Content;

/// <summary>What surrounds a hunter in the menus: his plinth, his light and the glow behind him. The camera is on the +z side.</summary>
static class PreviewSet
{
    const float PlinthRadius = 0.62f;

    static readonly Vector3 Amber = Colors.Rgb(0xffb648);
    static readonly Paint Slate = 0x56697a;

    /// <summary>From below, at radius 1: the foot, the brass band, the top with its brass ring.</summary>
    static readonly (float Radius, float Height)[] PlinthProfile =
        [(0.96f, -0.4f), (1, -0.2f), (0.88f, -0.14f), (0.88f, -0.05f), (0.78f, 0), (0.4f, 0), (0.34f, 0), (0, 0)];

    static readonly Paint[] PlinthPaints =
        [Slate * 0.75f, Slate * 1.1f, Paints.Brass, Slate * 1.3f, Slate * 1.1f, Paints.Brass, Slate * 1.2f];

    /// <summary>A sun from the front, an amber lamp behind his shoulder and a warm one low before him.</summary>
    public static void Light(SceneNode stage, Camera camera)
    {
        camera.Node.Add(new Atmosphere
        {
            SunDirection = Vector3.Transform(new(-0.55f, 0.72f, 0.62f), stage.Rotation),
            SunLight = new(1.2f, 1, 0.74f),
            SkyLight = new(0.34f, 0.4f, 0.52f),
            GroundLight = new(0.22f, 0.19f, 0.18f),
            RimLight = Amber * Amber * 0.4f,
            FogStart = camera.Far,
            FogEnd = camera.Far * 2,
            ShadowReach = 0,
        });
        AddLamp(new(1, 1.7f, -0.9f), range: 2.4f, intensity: 3);
        AddLamp(new(0, 0.1f, 1.6f), range: 2.2f, intensity: 0.7f);

        void AddLamp(Vector3 position, float range, float intensity) => new SceneNode("Lamp", stage) { LocalPosition = position }
            .Add(new PointLight { Color = new(Amber, 1), Range = range, Intensity = intensity });
    }

    /// <summary>Hewn stone with a brass band, held by six fangs as the menus' slabs are.</summary>
    public static SceneNode Plinth(SceneNode parent)
    {
        var model = new Sculpture();
        model.Lathe(default, PlinthProfile, 12, PlinthPaints);
        foreach (var outward in Outlines.Round(Vector3.Zero, 1, 6))
            model.Fang((outward * 0.97f) with { Y = -0.36f }, (outward * 0.95f) with { Y = 0.2f }, outward * 0.36f, 0.085f, Horny.Root);

        var floor = Shadow(parent);
        new SceneNode(nameof(Plinth), floor) { LocalScale = new(PlinthRadius) }.Add(new MeshRenderer { Mesh = model.ToMesh() });
        return floor;
    }

    public static SceneNode Shadow(SceneNode parent) => Show(nameof(Shadow), parent, [Halo.Shadow(Vector3.UnitY * -0.025f, 0.5f)]);

    /// <summary>A pool of light where a hunter of a party stands, or may come to stand.</summary>
    public static void AddMark(SceneNode stage, Vector3 position) =>
        Show("Mark", stage, [Halo.Light(Vector3.UnitY * 0.003f, 0.8f, Amber * 0.4f, Drift.Lying)]).Position = position;

    public static void AddBackdrop(SceneNode stage)
    {
        const int Rays = 7, Motes = 10;

        var heart = new Vector3(0, 1, -1.2f);
        var mote = Halo.Light(Vector3.Zero, 0.016f, Amber, Drift.Circling) with { Reach = 1.9f };
        var ray = new Halo(heart, new(0.65f, 0.09f), new(Amber * 0.1f, 0), Drift.Shining);
        Show("Backdrop", stage,
        [
            Halo.Light(heart, 1.3f, Amber * 0.26f),
            .. Enumerable.Range(0, Rays).Select(number => ray with { Angle = (number + 0.4f) / Rays }),
            .. Enumerable.Repeat(mote, Motes),
        ]);
    }

    static SceneNode Show(string name, SceneNode parent, Halo[] halos) =>
        new SceneNode(name, parent).Add(new MeshRenderer { Mesh = Halo.ToMesh(halos), SharedMaterial = new(VillageShaders.Halos) }).Node;
}
