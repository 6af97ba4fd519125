namespace Zelko.Content;

/// <summary>The sizes of what stands on a button, in the HUD as in the menus.</summary>
static class ButtonMeasures
{
    /// <summary>What a thumb can hit is no smaller than this, 9 mm on a tablet, though the picture may be.</summary>
    public static readonly Vector2 Thumb = new(24.5f);

    /// <summary>The size of a caption's letters, of the button's height.</summary>
    public const float CaptionShare = 0.5f;

    /// <summary>Between a sign and the caption after it.</summary>
    public const float SignGap = 2.5f;

    /// <summary>The width of a sign before letters of this size.</summary>
    public static float SignBefore(float letters) => letters / CaptionShare * 0.68f;

    /// <summary>A button for a sign alone.</summary>
    public static Vector2 Square(float width) => new(width, width - 1);

    /// <summary>The width of the sign on a button that has nothing else.</summary>
    public static float LoneSign(float width) => width * 0.6f;
}
