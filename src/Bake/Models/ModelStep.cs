namespace Zelko.Bake;

/// <summary>A step that sculpts a family of meshes.</summary>
abstract class ModelStep : BakeStep
{
    /// <summary>The code that every sculpture goes through, wherever it is made.</summary>
    public static readonly string[] SculptingSources =
        ["src/Content/Sculpting", "src/Engine/Drawing/Meshes", "src/Engine/Drawing/Materials/Colors.cs", "src/Engine/Maths"];

    /// <summary>What also counts where light is baked in.</summary>
    protected static readonly string[] LightSources = ["src/Engine/Physics", "src/Engine/Drawing/View/Atmosphere.cs"];

    public sealed override string[] Sources => ["src/Bake/Models", .. SculptingSources, .. OwnSources];

    protected abstract string[] OwnSources { get; }

    protected static void Write(BakeOutput output, string path, Mesh mesh) => output.Write(path + MeshFile.Extension, MeshFile.Write(mesh));
}
