using static Zelko.Engine.Surface;

namespace Zelko.Content.VillageParts;

/// <summary>The shaders of the settings whose light is baked, and of the blur behind the menus.</summary>
static class VillageShaders
{
    public static readonly Shader Lamplit = Make("Lamplit", Solid);
    public static readonly Shader LamplitGround = Make("Lamplit", Solid, "SMOOTH");
    public static readonly Shader Misty = Make("Lamplit", Solid, "MISTY");
    public static readonly Shader Skyline = Make("Skyline", Solid);
    public static readonly Shader Halos = Make("Halos", Sheet);
    public static readonly Shader Blur = Make("Blur", Solid, "BLURRING");
    public static readonly Shader Stretch = Make("Blur", Solid);

    static Shader Make(string file, Engine.Surface surface, string variant = "PLAIN") =>
        new($"Village/{file}/{variant}", $"#define {variant}\n{Read("Flicker")}{Read(file)}", surface);

    static string Read(string file)
    {
        using var reader = new StreamReader(typeof(VillageShaders).Assembly.GetManifestResourceStream(file + ".glsl")!);
        return reader.ReadToEnd();
    }
}
