using Zelko.Content.VillageParts;

namespace Zelko.Content;

/// <summary>What the bake makes of the village, its rooms and the title's valley.</summary>
public static class VillageMeshes
{
    /// <summary>All meshes, by their resource paths.</summary>
    public static IEnumerable<(string Path, Mesh Mesh)> Make() =>
        Setting.All.AsParallel().SelectMany(setting => new SettingMeshes(setting).Make());
}
