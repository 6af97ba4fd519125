namespace Zelko.Content;

/// <summary>The colour and finish of a face. A number such as 0xbd6a3a or a vector converts to a matte paint.</summary>
/// <param name="Pulse">How strongly a glowing face of a rigid model breathes, 0 to 1.</param>
public readonly record struct Paint(Vector3 Color, Finish Finish = Finish.Matte, float Pulse = 0)
{
    public Paint Glowing => this with { Finish = Finish.Glow };
    public Paint Glossy => this with { Finish = Finish.Gloss };

    /// <summary>For the cracks between plates of this paint.</summary>
    public Paint Cracked => this with { Finish = Finish.Crack };

    public static Paint Matte(int hex) => new(Colors.Rgb((uint)hex));

    public static Paint Gloss(int hex) => Matte(hex).Glossy;

    public static Paint Glow(int hex) => Matte(hex).Glowing;

    public static implicit operator Paint(int hex) => Matte(hex);
    public static implicit operator Paint(Vector3 color) => new(color);

    /// <summary>The same paint, darker or lighter.</summary>
    public static Paint operator *(Paint paint, float brightness) => paint with { Color = paint.Color * brightness };

    /// <summary>This paint with a share of another's colour.</summary>
    public Paint Mix(Paint other, float share) => this with { Color = Vector3.Lerp(Color, other.Color, share) };

    /// <summary>This paint a little darker or lighter by place, so that neighbouring facets differ.</summary>
    public Paint Speckled(Vector3 place, float spread = 0.1f) => this * (1 + spread * (Shaping.Hash(place) - 0.5f));

    // The generated text would print Glowing and Glossy, and theirs, without end.
    public override string ToString() => $"{Finish} {Color}";
}
