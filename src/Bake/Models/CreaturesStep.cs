using System.Threading.Tasks;
using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Sculpts every creature's near and far mesh, and the black gear of the bosses.</summary>
sealed class CreaturesStep : BakeStep
{
    public override string Name => "creatures";

    public override string[] Sources =>
    [
        "src/Bake/Models/CreaturesStep.cs",
        "src/Content/Sculpting",
        "src/Content/Creatures/Bodies",
        "src/Content/Creatures/Coats",
        "src/Content/Creatures/Species",
        "src/Content/Creatures/Bestiary.cs",
        "src/Content/Creatures/Creature.cs",
        "src/Engine/Drawing/Meshes",
    ];

    public override void Run(BakeOutput output) => Parallel.ForEach(Bestiary.All, creature =>
    {
        void Write(string path, Sculpture model) => output.Write(path + MeshFile.Extension, MeshFile.Write(model.ToMesh()));

        var body = creature.Shape();
        Write(creature.NearMeshPath, body.Sculpt(far: false));
        Write(creature.FarMeshPath, body.Sculpt(far: true));
        if (creature.IsBoss)
            Write(creature.GearMeshPath, BlackGear.Sculpt(body));
    });
}
