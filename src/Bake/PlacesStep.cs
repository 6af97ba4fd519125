using System.Threading.Tasks;
using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Makes the meshes of the battlefields and of the things that missions set on them.</summary>
sealed class PlacesStep : BakeStep
{
    public override string Name => "places";

    public override string[] Sources => ["src/Content/Places", "src/Content/Sculpting", "src/Engine/Drawing/Meshes"];

    public override void Run(BakeOutput output)
    {
        Parallel.ForEach(Place.All, place => Write(output, PlaceMeshes.Make(place)));
        Write(output, MissionProps.MakeMeshes());
    }

    static void Write(BakeOutput output, IEnumerable<(string Path, Mesh Mesh)> meshes)
    {
        foreach (var (path, mesh) in meshes)
            output.Write(path + MeshFile.Extension, MeshFile.Write(mesh));
    }
}
