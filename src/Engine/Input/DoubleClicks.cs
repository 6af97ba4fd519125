namespace Zelko.Engine;

/// <summary>
/// Finds the second click of a double click: it comes before the player can have seen what the first has changed, and so cannot mean
/// what lies under the pointer now.
/// </summary>
sealed class DoubleClicks
{
    /// <summary>The seconds after a click in which the next press at its place belongs to it.</summary>
    const float DoubleClickTime = 0.45f;

    /// <summary>Whoever clicks on even so means it, and has to wait no longer than this until they pause.</summary>
    const float QuickTime = 0.25f, Pause = 1;

    /// <summary>How far a hand strays that means to rest, as a share of the screen's height.</summary>
    const float Stray = 0.02f;

    Vector2 pressedAt;
    Vector2 clickedAt;
    float sinceClick = float.PositiveInfinity;
    bool isSecond;
    bool isSeries;

    /// <summary>Follows the finger through every frame, and answers whether it ends such a click in this one.</summary>
    public bool Follow(TouchPhase? phase, Vector2 place)
    {
        // Slow frames count less than they last: the player has seen nothing in them.
        sinceClick += Clock.RealDelta;
        if (phase == TouchPhase.Began)
            Press(place);
        if (phase != TouchPhase.Ended || !IsSamePlace(place, pressedAt))
            return false;

        if (!isSecond)
            (clickedAt, sinceClick) = (place, 0);
        return isSecond;
    }

    void Press(Vector2 place)
    {
        pressedAt = place;
        bool goesOn = sinceClick < Pause && IsSamePlace(place, clickedAt);
        isSecond = goesOn && sinceClick < (isSeries ? QuickTime : DoubleClickTime);
        isSeries = goesOn && (isSeries || isSecond);
    }

    static bool IsSamePlace(Vector2 a, Vector2 b) => Vector2.Distance(a, b) <= Stray * Screen.Height;
}
