using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Builds the village, its rooms and the title's valley, and bakes their light.</summary>
sealed class VillageStep : ModelStep
{
    public override string Name => "village";

    protected override string[] OwnSources =>
    [
        "src/Content/Village", "src/Content/Places/Props", "src/Content/Hunters", "src/Content/Weapons", "src/Content/Creatures",
        .. LightSources,
    ];

    public override void Run(BakeOutput output)
    {
        foreach (var (path, mesh) in VillageMeshes.Make())
            Write(output, path, mesh);
    }
}
