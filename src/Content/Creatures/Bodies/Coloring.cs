namespace Zelko.Content;

/// <summary>A creature's colours: one strong hue from back to side, a pale belly, and one accent near the face.</summary>
public sealed record Coloring(Paint Back, Paint Side, Paint Belly, Paint Stripe, Paint Accent, Paint Eye)
{
    public Paint Mouth { get; init; } = 0x8a2f33;

    /// <summary>The edge of crests and sails.</summary>
    public Paint Rim { get; init; } = 0xd8382e;

    /// <summary>Scutes and studs.</summary>
    public Paint Armour { get; init; } = 0xe9cf96;
}

/// <summary>The paints of teeth, horns and claws, which all species share.</summary>
public static class Horny
{
    public static readonly Paint Ivory = 0xf3e6c4;
    public static readonly Paint Bone = 0xd9c8a0;
    public static readonly Paint Root = 0xb39a74;
    public static readonly Paint Tip = 0xfff3d6;
    public static readonly Paint Claw = 0x3b3230;
}
