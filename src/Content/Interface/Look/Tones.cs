namespace Zelko.Content;

/// <summary>The colours of the interface, for those who paint its frames and those who lay out its screens.</summary>
public static class Tones
{
    public static readonly Vector4 Ink = Label.Ink;
    public static readonly Vector4 Deep = Colors.Hex(0x1a2d3a);
    public static readonly Vector4 Night = Colors.Hex(0x27404f);
    public static readonly Vector4 Steel = Colors.Hex(0x3b5a6c);
    public static readonly Vector4 Bone = Colors.Hex(0xf5e6c6);
    public static readonly Vector4 Ivory = Colors.Hex(0xfff6e0);
    public static readonly Vector4 Amber = Colors.Hex(0xffb32c);
    public static readonly Vector4 Ember = Colors.Hex(0xe2523a);
    public static readonly Vector4 Moss = Colors.Hex(0x6cb545);
    public static readonly Vector4 Sky = Colors.Hex(0x3fb9d3);

    /// <summary>What lies over the screen behind a popup.</summary>
    public static readonly Vector4 Dim = Colors.Hex(0x0b151c);

    // Letters on dark.
    public static readonly Vector4 Text = Colors.Hex(0xfff4dc);
    public static readonly Vector4 Mute = Colors.Hex(0xa9bfc8);
    public static readonly Vector4 Gold = Colors.Hex(0xffd27a);
    public static readonly Vector4 Good = Colors.Hex(0xa6ea62);
    public static readonly Vector4 Bad = Colors.Hex(0xff9a84);

    // Letters on bone.
    public static readonly Vector4 Brown = Colors.Hex(0x46301f);
    public static readonly Vector4 BrownMute = Colors.Hex(0x8a6b4a);

    /// <summary>The frames of cells, from rarity 1 to 6.</summary>
    public static readonly Vector4[] Rarities =
        [.. new uint[] { 0x93a3aa, 0x74b34a, 0x3f9bdc, 0x9d6bdc, 0xf59a2c, 0xe5483a }.Select(hex => Colors.Hex(hex))];

    static readonly Vector3 Sun = Colors.Rgb(0xfff3cf);
    static readonly Vector3 Shade = Colors.Rgb(0x131d33);

    /// <summary>The colour in warm light (above 0) or in cool shade (below 0), as sun and sky light the scene.</summary>
    public static Vector4 Lit(this Vector4 color, float light) =>
        new(Vector3.Lerp(color.AsVector3(), light >= 0 ? Sun : Shade, MathF.Abs(light)), color.W);

    public static Vector4 Faded(this Vector4 color, float alpha) => color with { W = alpha };
}
