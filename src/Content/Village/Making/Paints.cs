/*
 * Holds the shared colours, written as red, green and blue in hex: first materials, then lights. A
 * light's colour serves both for glowing surfaces and, scaled by strength, for lamps.
 */
namespace Zelko.Content.VillageParts;

/// <summary>The stuff that the village is built of, and the colours of its lights.</summary>
static class Paints
{
    public static readonly Paint Wood = 0x8a5a34;
    public static readonly Paint DarkWood = 0x5a3a26;
    public static readonly Paint PaleWood = 0xb08050;
    public static readonly Paint Plaster = 0xe8cfa0;
    public static readonly Paint Granite = 0x8d8890;
    public static readonly Paint Iron = 0x3a3c44;
    public static readonly Paint Brass = 0xe0a838;
    public static readonly Paint Ivory = 0xf0dcb0;
    public static readonly Paint Rope = 0xc8a060;
    public static readonly Paint Soot = 0x2c2430;
    public static readonly Paint Scarlet = 0xc03a2e;

    public static readonly Paint WarmLight = 0xffa844;
    public static readonly Paint AmberLight = 0xffa030;
    public static readonly Paint FireLight = 0xff7a26;
    public static readonly Paint BlueLight = 0x38b4ff;
    /// <summary>
    /// Lights.Lantern compares its paint with this one and PinkLight to choose a flicker, so
    /// callers should pass them unscaled.
    /// </summary>
    public static readonly Paint VioletLight = 0xb858ff;
    public static readonly Paint PinkLight = 0xff58c0;
    public static readonly Paint LimeLight = 0xc8f04a;
}
