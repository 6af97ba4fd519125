namespace Zelko.Engine;

/// <summary>The places of a palette.</summary>
public enum Shade { Core, Light, Main, Deep, Smoke, Soot, Accent, Trim, Soil }

/// <summary>The few clean colours of an effect, in the order of <see cref="Shade"/>.</summary>
public sealed class Palette(params Vector3[] colors)
{
    static readonly Vector3 Soil = Colors.Rgb(0x45301f);
    static readonly Vector3 Cream = Colors.Rgb(0xfff5d6);

    /// <summary>Stands for the colours of the creature at which the effect plays.</summary>
    public static readonly Palette OfBody = From(Colors.Rgb(0xc0704a));

    public Vector3 this[Shade shade] => shade == Shade.Soil ? Soil : colors[Math.Min((int)shade, colors.Length - 1)];

    public static Palette Of(params uint[] hex) => new(Array.ConvertAll(hex, Colors.Rgb));

    /// <summary>Lighter and darker steps round one main colour.</summary>
    public static Palette From(Vector3 main) => new(Cream, Vector3.Lerp(main, Cream, 0.6f), Vector3.Lerp(main, Cream, 0.2f), main * 0.66f);
}
