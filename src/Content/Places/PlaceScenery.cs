/*
 * Turns a place's baked meshes into a tree of nodes. Build makes one node per Stratum; a stratum
 * listed in ColliderLayers becomes colliders only, and any other is drawn with one material shared
 * by its meshes. Those materials go to Lamplight together with the halos and lights, so the strata
 * must be done first. Paths rest on the collider layers that MakeNavigation masks.
 */
namespace Zelko.Content;

/// <summary>Lays a place out from its baked meshes: all that is seen, its light and air, its colliders and its paths.</summary>
public static class PlaceScenery
{
    /// <summary>A layer that only the path grid heeds.</summary>
    const int ShunnedLayer = 21;

    /// <summary>How strongly the lights shine by day where it is always dusk.</summary>
    const float LamplightAtDusk = 0.4f;

    /// <summary>
    /// Used for Stratum.Growth alone; the other strata are drawn at any distance.
    /// </summary>
    const float GrowthDistance = 30;
    /// <summary>
    /// A full turn takes 360 / 0.25 = 1440 seconds, or 24 minutes.
    /// </summary>
    const float CloudDegreesPerSecond = 0.25f;

    /// <summary>
    /// Being a key here decides that a stratum collides instead of being drawn, so listing a
    /// visible one would take it out of sight.
    /// </summary>
    static readonly Dictionary<Stratum, int> ColliderLayers = new()
    {
        [Stratum.Floor] = PhysicLayer.LayerSceneFloor,
        [Stratum.Cover] = PhysicLayer.LayerScene,
        [Stratum.Obstacles] = PhysicLayer.LayerSceneProp,
        [Stratum.Walls] = PhysicLayer.LayerSceneCollider,
        [Stratum.Shunned] = ShunnedLayer,
    };

    public static SceneNode Build(Place place)
    {
        var root = new SceneNode("Place");
        List<Material> materials = [];
        foreach (var stratum in Enum.GetValues<Stratum>())
        {
            // The node is made whether or not meshes are found; the lookups of Clouds and Stars
            // below rely on that and on its name.
            var node = new SceneNode(stratum.ToString(), root) { Layer = ColliderLayers.GetValueOrDefault(stratum) };
            var meshes = Resources.Below(PlaceMeshes.Folder(place, stratum)).Select(Resources.Mesh).OfType<Mesh>();
            if (ColliderLayers.ContainsKey(stratum))
                Collide(node, meshes);
            else
                materials.Add(Show(node, stratum, meshes));
        }

        root.Find(nameof(Stratum.Clouds))!.Add(new iRotate { m_fSpeed = CloudDegreesPerSecond });
        root.Find(nameof(Stratum.Stars))!.Active = place.HasStarsByDay;
        var air = new SceneNode("Air", root);
        air.Add(place.MakeAtmosphere());
        place.FillAir(air);
        var halos = new SceneNode("Halos", root);
        foreach (var lantern in place.Lanterns)
            new SceneNode("Halo", halos) { Position = lantern.GlassIn(place) }
                .Add(new Particles { Effect = EffectBook.Halo(Camp.Windowlight), Size = 1.3f });
        root.Add(new Lamplight
        {
            Halos = halos,
            Strength = place.HasStarsByDay ? LamplightAtDusk : 0,
            Materials = [.. materials],
            Lights = [.. place.NightLights],
        });
        root.Add(MakeNavigation()).IsSeen = place is not SkyIslands;
        return root;
    }

    /// <summary>Paths over the whole arena, round all that stands in it when they are first needed.</summary>
    public static NavigationArea MakeNavigation() => new()
    {
        Min = new(-Arena.Border - 1),
        Max = new(Arena.Border + 1),
        FloorLayers = Physics.Mask(PhysicLayer.LayerSceneFloor),
        ObstacleLayers = Physics.Mask(PhysicLayer.LayerSceneCollider, PhysicLayer.LayerBuilding, ShunnedLayer),
    };

    static void Collide(SceneNode node, IEnumerable<Mesh> meshes)
    {
        // Triangles index the vertices, so the positions must keep their order.
        foreach (var mesh in meshes)
            node.Add(new MeshCollider { Vertices = [.. mesh.Vertices.Select(vertex => vertex.Position)], Triangles = mesh.Triangles });
    }

    static Material Show(SceneNode node, Stratum stratum, IEnumerable<Mesh> meshes)
    {
        // The test for far strata comes first and wins over the other cases.
        var shader = stratum switch
        {
            _ when PlaceMeshes.IsFar(stratum) => Shaders.Backdrop,
            Stratum.Glass => Shaders.Glass,
            _ => Shaders.Lit,
        };
        // The enum's own number is the queue, so renumbering Stratum changes the order of drawing.
        var material = new Material(shader) { Queue = (int)stratum };
        foreach (var mesh in meshes)
            node.Add(new MeshRenderer
            {
                Mesh = mesh,
                SharedMaterial = material,
                Shadows = stratum == Stratum.Props ? Shadows.Still : Shadows.None,
                GivesWay = stratum is Stratum.Props or Stratum.Glass,
                MaxDistance = stratum == Stratum.Growth ? GrowthDistance : float.PositiveInfinity,
            });
        return material;
    }
}
