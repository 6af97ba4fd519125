using Zelko.Content.EffectLayers;
using Zelko.Content.VillageParts;

namespace Zelko.Content;

/// <summary>What the hub's scene needs of one house.</summary>
/// <param name="Collider">The node that a ray hits, and to which the camera flies.</param>
/// <param name="Label">The point over which its name stands.</param>
public sealed record HubHouse(SceneNode Collider, SceneNode Label);

/// <summary>The pieces of the village that the hub's scene works with.</summary>
/// <param name="Crown">Hidden until the last hunt is won: then the skull over the gate wears it.</param>
public sealed record Hub(Camera_Village Camera, IReadOnlyList<HubHouse> Houses, SceneNode Crown)
{
    public HubHouse this[VillagePlace place] => Houses[(int)place];
}

/// <summary>The village as the hub: the square, the camera that turns in its middle, and the houses to click.</summary>
public static class VillageHub
{
    /// <summary>The angles at which the hub first shows its camera. The village is turned so that the gate is then in view.</summary>
    static readonly Vector3 FirstView = new(354.6f, 189.9f, 0);

    const float FieldOfView = 50, Pitch = 1.7f;

    /// <summary>For each place, in its own space: the middle of its label, and the size of the box that takes its clicks.</summary>
    static readonly (Vector3 Label, Vector3 Size)[] Targets =
    [
        (new(0, 4.3f, 1.9f), new(5.8f, 5, 6)),
        (new(0, 4.5f, 1.9f), new(5.6f, 5.4f, 6)),
        (new(0, 5.9f, 2.2f), new(7.8f, 6.8f, 6)),
        (new(0, 2.7f, 0.6f), new(6, 6.4f, 3)),
        (new(0, 4.9f, 1.75f), new(5, 6, 5.6f)),
        (new(0, 3.9f, 1.5f), new(5, 4.6f, 6)),
        (new(0, 4.3f, 1.6f), new(5, 5, 5.4f)),
    ];

    static readonly Vector3[] FlockWay = [new(-40, 29, 95), new(0, 30, 85), new(50, 31, 95), new(5, 33, 125)];

    public static Hub Build()
    {
        var square = new Square();
        var scenery = new Scenery(square, FirstView.Y);
        Beasts.Flock(scenery.Root, Silhouette(), 3, FlockWay);
        scenery.Root.SetLayerWithChildren(Scenery.Layer);
        var smith = scenery.Root.GetBelow<Striker>(inactiveToo: true)!.Node;
        smith.Get<NPC_Village>()!.spark_template = SceneNode.Template(() => AnvilSparks.Build(smith));

        return new(
            AddCamera(),
            [.. Enum.GetValues<VillagePlace>().Select(place => AddHouse(place, square[place], scenery.Root))],
            AddCrown(scenery, square[VillagePlace.Gate]));
    }

    /// <summary>Blurs the village behind these popups, as it is behind the shops.</summary>
    public static void BlurBehind(this Hub hub, IEnumerable<MenuPopup> popups)
    {
        var lens = hub.Camera.lens;
        var blurred = Scenery.AddCamera(lens.Node, lens.FieldOfView);
        Blurring.Blur(blurred, rounds: 1, darkness: default);
        lens.Node.Add(new Unfocusing { Lens = lens, Blurred = blurred.Node, Popups = [.. popups] });
    }

    /// <summary>For the flyers: one dark haze all round in place of the bright horizon's, so that they stand out before the moon.</summary>
    static Material Silhouette()
    {
        var dusk = Colors.Hex(0x3a2c58);
        return new(VillageShaders.Skyline)
        {
            ["_Horizon"] = dusk,
            ["_GlowHorizon"] = dusk,
            ["_GlowWay"] = Vector4.One,
            ["_Clearing"] = new(0, 150, 0, 0),
        };
    }

    static Camera_Village AddCamera()
    {
        var pivot = new SceneNode("Camera_Village") { Position = Vector3.UnitY * Square.EyeHeight, EulerAngles = FirstView };
        var lens = Scenery.AddCamera(pivot, FieldOfView);
        lens.Layers |= 1;
        lens.Node.Position = pivot.Position - Maths.Flat(pivot.Forward).Unit() * Square.LensBehind;
        lens.Node.EulerAngles = FirstView with { X = Pitch };
        lens.Node.Add(new Parallax { Reach = new(0.18f, 0.12f) });
        return pivot.Add(new Camera_Village
        {
            lens = lens,
            rotation_damping = 0.9f,
            angle_min = FirstView.Y - Square.Turn,
            angle_max = FirstView.Y + Square.Turn,
            border_min = FirstView.Y - Square.Turn - Square.Slack,
            border_max = FirstView.Y + Square.Turn + Square.Slack,
        });
    }

    static SceneNode AddCrown(Scenery scenery, Plot gate)
    {
        var model = new Sculpture();
        model.Placed(Gate.SkullPlacement * gate.Placement, () => Trophies.Crown(model));
        var crown = new SceneNode("Crown", scenery.Root) { Layer = Scenery.Layer, Active = false };
        crown.Add(new MeshRenderer { Mesh = model.ToMesh(), SharedMaterial = scenery.Lampless });
        return crown;
    }

    static HubHouse AddHouse(VillagePlace place, Plot plot, SceneNode village)
    {
        var (label, size) = Targets[(int)place];
        var body = new SceneNode(place.ToString(), village)
        {
            LocalPosition = plot.Foot + Vector3.UnitY * size.Y / 2,
            LocalEulerAngles = new(0, plot.Angle, 0),
        };
        body.Add(new BoxCollider { Size = size });
        return new(body, new SceneNode($"{place} Label", village) { LocalPosition = plot.Place(label) });
    }
}
