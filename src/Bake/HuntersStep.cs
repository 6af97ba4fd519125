using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Makes the meshes of all that hunters wear, wield and pick up.</summary>
sealed class HuntersStep : BakeStep
{
    public override string Name => "hunters";

    public override string[] Sources =>
        ["src/Content/Hunters", "src/Content/Weapons", "src/Content/Items", "src/Content/Sculpting", "src/Engine/Drawing/Meshes"];

    public override void Run(BakeOutput output)
    {
        WriteMeshes(output, HunterTemplates.PartFolder, Wardrobe.Names, Wardrobe.Sculpt);
        WriteMeshes(output, Armoury.Folder, Armoury.Names, Armoury.Sculpt);
        WriteMeshes(output, ItemShapes.Folder, ItemShapes.Names, ItemShapes.Sculpt);

        // A part's colours are in its mesh, so the texture that it is worn with leaves them as they are.
        byte[] white = new Texture(1, 1) { [0, 0] = Vector4.One }.ToPng();
        foreach (string part in Wardrobe.Names)
            output.Write($"{HunterTemplates.TextureFolder}{part}_m.png", white);
    }

    static void WriteMeshes(BakeOutput output, string folder, IEnumerable<string> names, Func<string, Sculpture> sculpt) =>
        names.AsParallel().ForAll(name => output.Write(folder + name + MeshFile.Extension, MeshFile.Write(sculpt(name).ToMesh())));
}
