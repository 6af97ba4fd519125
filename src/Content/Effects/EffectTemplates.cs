using Zelko.Content.EffectLayers;
using static Zelko.PrefabPath;

namespace Zelko.Content;

/// <summary>The templates that are nothing but an effect.</summary>
static class EffectTemplates
{
    const string Folder = "Artist/Effect/";
    const string CustomFolder = "Artist/EffectCustom/";
    const string HaloFolder = "Artist/Effect/Skill/halo/";

    /// <summary>Effects that the game does not point along their forward direction, and how they are turned for it.</summary>
    static readonly Dictionary<int, Vector3> Turns = new()
    {
        [sigh] = new(-90, 0, 0),
        [slash_tail] = new(0, 180, 0),
        [stegosaurus_attackback] = new(0, 180, 0),
    };

    /// <summary>The resource id that has this path; none for a path that is not in the table.</summary>
    public static int IdOf(string path) => PrefabPathTable.All.FirstOrDefault(entry => entry.Value == path).Key;

    /// <summary>A node named as the resource, with its effect on a child.</summary>
    public static SceneNode Playing(int id)
    {
        var node = new SceneNode(Path.GetFileName(PrefabPathTable.All[id]));
        var child = new SceneNode("Particles", node) { LocalEulerAngles = Turns.GetValueOrDefault(id) };
        child.Add(new Particles { Effect = EffectBook.Of(id) });
        return node;
    }

    [Template(Folder)]
    static SceneNode? Effect(string name) => Build(IdOf(Folder + name));

    [Template(CustomFolder)]
    static SceneNode? CustomEffect(string name) => Build(IdOf(CustomFolder + name));

    [Template(HaloFolder)]
    static SceneNode? Halo(string name) =>
        EffectTable.Halos.TryGetValue(name, out var halo) ? new SceneNode(name).Add(new Particles { Effect = halo }).Node : null;

    static SceneNode? Build(int id)
    {
        if (!EffectBook.All.ContainsKey(id))
            return null;

        var node = Playing(id);
        return node;
    }
}
