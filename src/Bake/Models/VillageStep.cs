using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Builds the village, its rooms and the title's valley, and bakes their light.</summary>
sealed class VillageStep : ModelStep
{
    public override string Name => "village";

    protected override string[] OwnSources =>
    [
        "src/Content/Village/Folk",
        "src/Content/Village/Houses",
        "src/Content/Village/Light",
        "src/Content/Village/Making",
        "src/Content/Village/Settings",
        "src/Content/Places/Making",
        "src/Content/Places/Props",
        "src/Content/Hunters/Outfits",
        "src/Content/Hunters/Tailoring",
        "src/Content/Hunters/HunterRig.cs",
        "src/Content/Weapons",
        "src/Content/Creatures/Bodies",
        "src/Content/Creatures/Species/ThreeHorn.cs",
    ];

    public override void Run(BakeOutput output)
    {
        foreach (var (path, mesh) in VillageMeshes.Make())
            Write(output, path, mesh);
    }
}
