using System.Threading.Tasks;
using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Makes the meshes of all that hunters wear, wield and pick up.</summary>
sealed class HuntersStep : ModelStep
{
    public override string Name => "hunters";

    protected override string[] OwnSources => ["src/Content/Hunters", "src/Content/Weapons", "src/Content/Items"];

    public override void Run(BakeOutput output)
    {
        WriteMeshes(output, HunterTemplates.PartFolder, Wardrobe.Names, name => Wardrobe.Sculpt(name, far: false));
        WriteMeshes(output, HunterTemplates.FarPartFolder, Wardrobe.Names, name => Wardrobe.Sculpt(name, far: true));
        WriteMeshes(output, Armoury.Folder, Armoury.Names, Armoury.Sculpt);
        WriteMeshes(output, ItemShapes.Folder, ItemShapes.Names, name => ItemShapes.Sculpt(name).AsOneThing());

        // A part's colours are in its mesh, so the texture that it is worn with leaves them as they are.
        byte[] white = new Texture(1, 1) { [0, 0] = Vector4.One }.ToPng();
        foreach (string part in Wardrobe.Names)
            output.Write($"{HunterTemplates.TextureFolder}{part}_m.png", white);
    }

    static void WriteMeshes(BakeOutput output, string folder, IEnumerable<string> names, Func<string, Sculpture> sculpt) =>
        Parallel.ForEach(names, name => Write(output, folder + name, sculpt(name).ToMesh()));
}
