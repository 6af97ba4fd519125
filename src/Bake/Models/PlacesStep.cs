using System.Threading.Tasks;
using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Makes the meshes of the battlefields and of the things that missions set on them.</summary>
sealed class PlacesStep : ModelStep
{
    public override string Name => "places";

    protected override string[] OwnSources => ["src/Content/Places", .. LightSources];

    public override void Run(BakeOutput output)
    {
        Parallel.ForEach(Place.All, place => WriteAll(output, PlaceMeshes.Make(place)));
        WriteAll(output, MissionProps.MakeMeshes());
    }

    static void WriteAll(BakeOutput output, IEnumerable<(string Path, Mesh Mesh)> meshes)
    {
        foreach (var (path, mesh) in meshes)
            Write(output, path, mesh);
    }
}
