namespace Zelko.Engine;

/// <summary>The places of a palette.</summary>
public enum Shade { Core, Light, Main, Deep, Smoke, Soot, Accent, Trim, Soil }

/// <summary>The few clean colours of an effect, in the order of <see cref="Shade"/>.</summary>
public sealed class Palette(params Vector3[] colors)
{
    static readonly Vector3 DarkEarth = Colors.Rgb(0x45301f);
    static readonly Vector3 Cream = Colors.Rgb(0xfff5d6);

    /// <summary>Stands for the colours of the creature at which the effect plays.</summary>
    public static readonly Palette OfBody = From(Colors.Rgb(0xc0704a));

    /// <summary>Stands for the dust of the place in which the effect plays; where the place names none, it is dry earth.</summary>
    public static readonly Palette OfGround = Of(0xf6ead0, 0xdcc49a, 0xb4926a, 0x7c5c40, 0xe8d4ae, 0xbfa27c, 0x8a7a68, 0x6a9a3a);

    public Vector3 this[Shade shade] => shade == Shade.Soil ? Soil : colors[Math.Min((int)shade, colors.Length - 1)];

    /// <summary>What lies under the ground of the place and shows in its cracks, whatever has torn them.</summary>
    static Vector3 Soil => (Atmosphere.Current?.Dust ?? OfGround).OwnSoil;

    Vector3 OwnSoil => colors.Length > (int)Shade.Soil ? colors[(int)Shade.Soil] : DarkEarth;

    public static Palette Of(params uint[] hex) => new(Array.ConvertAll(hex, Colors.Rgb));

    /// <summary>Lighter and darker steps round one main colour.</summary>
    public static Palette From(Vector3 main) => new(Cream, Vector3.Lerp(main, Cream, 0.6f), Vector3.Lerp(main, Cream, 0.2f), main * 0.66f);

    /// <summary>The colours that this palette has, or stands for, at a point.</summary>
    internal Palette At(Vector3 point)
    {
        if (this == OfBody)
            return BodyColors.Near(point);
        return this == OfGround ? Atmosphere.Current?.Dust ?? this : this;
    }
}
