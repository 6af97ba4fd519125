using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Makes the meshes of the battlefields and of the things that missions set on them.</summary>
sealed class PlacesStep : BakeStep
{
    public override string Name => "places";

    public override string[] Sources => ["src/Content/Places", "src/Content/Sculpting", "src/Engine/Drawing/Meshes"];

    public override void Run(BakeOutput output)
    {
        IEnumerable<Func<IEnumerable<(string Path, Mesh Mesh)>>> makers =
            [MissionProps.MakeMeshes, .. Place.All.Select(place => (Func<IEnumerable<(string, Mesh)>>)(() => PlaceMeshes.Make(place)))];
        makers.AsParallel().SelectMany(make => make()).ForAll(made => output.Write(made.Path + MeshFile.Extension, MeshFile.Write(made.Mesh)));
    }
}
