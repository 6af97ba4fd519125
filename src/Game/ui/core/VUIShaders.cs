namespace Zelko;

/// <summary>The toolkit's names for the engine's shaders.</summary>
public static class VUIShaders
{
    public const string Sprite = "Mirex/Sprite";
    public const string Gray = "Mirex/VUI/VUIGrayStyle";
    public const string Rendered = "Mirex/Particle/AA_COL_DO_RT";

    public static Shader Find(string name) => name == Gray ? Shaders.GreySprite : Shaders.Sprite;
}
