using System.Threading.Tasks;
using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Sculpts every creature's near and far mesh, and the black gear of the bosses.</summary>
sealed class CreaturesStep : ModelStep
{
    public override string Name => "creatures";

    protected override string[] OwnSources =>
    [
        "src/Content/Creatures/Bodies",
        "src/Content/Creatures/Coats",
        "src/Content/Creatures/Species",
        "src/Content/Creatures/Bestiary.cs",
        "src/Content/Creatures/Breed.cs",
        "src/Content/Creatures/Creature.cs",
    ];

    public override void Run(BakeOutput output) => Parallel.ForEach(Bestiary.All, creature =>
    {
        var body = creature.Shape();
        Write(output, creature.NearMeshPath, body.Sculpt(far: false).ToMesh().PrepareOutline());
        Write(output, creature.FarMeshPath, body.Sculpt(far: true).ToMesh().PrepareOutline());
        if (creature.IsBoss)
            Write(output, creature.GearMeshPath, BlackGear.Sculpt(body).ToMesh());
    });
}
