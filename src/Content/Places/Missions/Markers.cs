/*
 * Builds the marker nodes for four kinds of nest and for the chest, each under a template path.
 * The models come from MissionProps by name, so the kinds passed to Nest must be keys of its table
 * of nests. Only the chest gets a collider and a beacon.
 */
namespace Zelko.Content;

/// <summary>The templates that mark where eggs lie and where they are brought.</summary>
static class Markers
{
    [Template("Artist/Model/Items/item_eggnest_forest")]
    static SceneNode ForestNest() => Nest("forest");

    [Template("Artist/Model/Items/item_eggnest_lava")]
    static SceneNode LavaNest() => Nest("lava");

    [Template("Artist/Model/Items/item_eggnest_ice")]
    static SceneNode IceNest() => Nest("ice");

    [Template("Artist/Model/Items/item_eggnest_snow")]
    static SceneNode SnowNest() => Nest("snow");

    [Template("Artist/Model/Items/item_chest")]
    static SceneNode Chest()
    {
        var marker = new SceneNode("item_chest");
        var chest = MissionProps.Model("chest", marker);
        // Paths go round this layer, since PlaceScenery.MakeNavigation counts it among the
        // obstacles.
        chest.Layer = PhysicLayer.LayerBuilding;
        chest.Add(new BoxCollider { Center = Vector3.UnitY / 2, Size = new(1.4f, 1, 0.9f) });
        Beacon.Raise(marker);
        return marker;
    }

    static SceneNode Nest(string kind)
    {
        var marker = new SceneNode("item_eggnest_" + kind);
        MissionProps.Model("nest_" + kind, marker);
        return marker;
    }
}
