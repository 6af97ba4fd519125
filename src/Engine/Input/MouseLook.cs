using System.Globalization;

namespace Zelko.Engine;

/// <summary>
/// Looking around with the mouse. The look button is the right one, and it also counts as held whenever the game begins to offer the
/// look, until the game lets go of the mouse or the window loses the focus; then a click, Escape or Enter takes it again.
/// The cursor is locked only in frames in which the game offers the look, so every menu frees it. Fingers have no use for it: in a scene
/// for them the first key or mouse button takes the mouse.
/// </summary>
public static class MouseLook
{
    /// <summary>The setting under which a player chooses another number of degrees for each count of the mouse.</summary>
    public const string SpeedSetting = "mouse";

    /// <summary>A full turn takes 23 cm at 800 counts to the inch: no lift of the hand, yet steady on a far mark.</summary>
    const float UsualDegreesPerCount = 0.05f;

    // Beyond these nobody could look round, or aim.
    const float LeastDegreesPerCount = 0.001f;
    const float MostDegreesPerCount = 2;

    /// <summary>The turn, in degrees per second, for which an axis reads 1.</summary>
    public const float AxisSpeed = 270;

    sealed class State
    {
        public bool Captured;
        public bool Offered;
        public bool WasOffered;
        public float? DegreesPerCount;
    }

    static State Own => Single<State>.Instance;

    /// <summary>The degrees that the view turns for each count of the mouse.</summary>
    public static float DegreesPerCount => Own.DegreesPerCount ??= ReadSpeed();

    // A press on a button must keep its cursor until the release, or it would never become a click.
    public static bool Held => Own.Offered && ((Own.Captured && !Picker.IsButtonPressed) || Input.Held(Key.MouseRight));

    /// <summary>Whether the last frame left the pointer free although the game offered the look.</summary>
    public static bool IsFree => Own.WasOffered && !Input.CursorLocked;

    /// <summary>The mouse's speed to the right and up. Times the frame's length it is its way again, at every frame rate.</summary>
    public static Vector2 Axes => Clock.Delta > 0 ? Input.MouseWay * DegreesPerCount / (AxisSpeed * Clock.Delta) : Vector2.Zero;

    /// <summary>To be called in every frame in which the player may look around.</summary>
    public static void Offer()
    {
        // A palm does not take the mouse from whoever has it.
        if (Input.Feed.Modal || (Input.ByFinger && !Own.Captured))
            return;

        Own.Offered = true;
        if (!Own.WasOffered)
            Own.Captured = !Input.IsAway;
        else if (Input.Down(Key.MouseLeft) || Input.Down(Key.Escape) || Input.Down(Key.Enter))
            Own.Captured = true;
    }

    /// <summary>Lets the player find a number to change in the settings.</summary>
    internal static void OfferSpeed() => Settings.Offer(SpeedSetting, UsualDegreesPerCount.ToString(CultureInfo.InvariantCulture));

    /// <summary>Frees the mouse until the player takes it by a press, or the game offers the look anew.</summary>
    public static void Release()
    {
        Own.Captured = false;
        // A look button that is still down would hold on to it.
        Input.Feed.Set(Key.MouseRight, false);
    }

    static float ReadSpeed()
    {
        if (Settings.Float(SpeedSetting) is >= LeastDegreesPerCount and <= MostDegreesPerCount and var chosen)
            return chosen;

        if (Settings.Has(SpeedSetting))
            Log.Warning($"the setting \"{SpeedSetting}\" is no number such as 0.08, and does not count: {Settings.Text(SpeedSetting)}");
        return UsualDegreesPerCount;
    }

    internal static void BeginFrame()
    {
        if (Own.WasOffered && !Own.Offered)
            Input.CursorLocked = Own.Captured = false;
        Own.WasOffered = Own.Offered;
        Own.Offered = false;
    }
}
