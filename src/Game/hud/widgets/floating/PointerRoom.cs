namespace Zelko;

/// <summary>Places the pointers of one frame: off the panels, the hunter and each other. In pixels from the centre.</summary>
public sealed class PointerRoom
{
    // In units.
    const float Radius = 13;
    const float LongestSlide = 220, LongestWayRound = 400;
    static readonly Vector2 Life = new(172, 87), TeamMate = new(115, 33), Toast = new(124, 46), ToastOverWheel = new(124, 154);
    static readonly Vector2 Weapons = new(215, 64), Wheel = new(120, 116), FireWheel = new(170, 150);

    /// <summary>In longer ones a pointer that something keeps aside would be seen to shiver.</summary>
    const float Stride = 1;

    // In metres.
    static readonly Vector2 HunterSize = new(0.9f, 2);

    readonly List<Rect> taken = [];
    int frame = -1;

    /// <summary>Takes a free place beside the wanted one, and gives the way there.</summary>
    /// <param name="last">The way that the pointer was given before.</param>
    public static float Claim(Vector2 wanted, float last) => Single<PointerRoom>.Instance.SlideAside(wanted, last);

    /// <summary>Takes a free place for a pointer on the border, and gives the way along it from the wanted one.</summary>
    /// <param name="icon">Where its middle lies from there.</param>
    /// <param name="last">The way that the pointer was given before.</param>
    public static float ClaimOn(PointerBorder border, float wanted, Vector2 icon, float last) =>
        Single<PointerRoom>.Instance.SlideAlong(border, wanted, icon, last);

    float SlideAside(Vector2 wanted, float last)
    {
        BeginFrame();
        for (int step = 0; step * Stride <= 2 * LongestSlide; step++)
            if (Way(step, last) is var way && TryTake(wanted + Vector2.UnitX * way))
                return way;

        return 0;
    }

    float SlideAlong(PointerBorder border, float wanted, Vector2 icon, float last)
    {
        BeginFrame();
        for (int step = 0; step * Stride <= 2 * LongestWayRound; step++)
            if (Way(step, last) is var way && TryTake(border.At(wanted + way) + icon))
                return way;

        return 0;
    }

    // By turns to both sides, ever farther. On the side where it stands a pointer looks twice as far, or it would fly to and fro.
    static float Way(int step, float last) =>
        (step + 1) / 2 * Stride * HudScreen.Scale * (last < 0 ? -1 : 1) * (step % 2 == 0 ? -0.5f : 1);

    void BeginFrame()
    {
        if (frame == Clock.Frame)
            return;

        frame = Clock.Frame;
        taken.Clear();
        if (iGameApp.GetInstance().m_GameScene is not { m_User: { } user } scene)
            return;

        TakeCorner(new(-1, 1), Life);
        TakeCorner(new(-1, 1), new(TeamMate.X, Life.Y + TeamMate.Y * (scene.GetPlayerCount() - 1)));
        TakeCorner(new(1, -1), Input.TouchControl ? FireWheel : Weapons);
        if (Input.TouchControl)
            TakeCorner(new(-1, -1), Wheel);
        if (scene.GetGameUI()?.UIManager?.mAchievementTip is { isActive: true })
            TakeCorner(new(-1, -1), Input.TouchControl ? ToastOverWheel : Toast);

        // Down to the screen's edge: under the hunter's feet a pointer would seem to mark what lies there.
        var side = user.Node.Right * HunterSize.X / 2;
        if (scene.WorldToScreenPointHUD(user.Pos - side, out var foot) && foot.Z > 0
            && scene.WorldToScreenPointHUD(user.Pos + side + Vector3.UnitY * HunterSize.Y, out var head))
            Take(Vector3.Min(foot, head).AsVector2() with { Y = -HudScreen.Half.Y }, Vector3.Max(foot, head).AsVector2());
    }

    void TakeCorner(Vector2 side, Vector2 size)
    {
        var corner = side * HudScreen.Half;
        var inner = corner - side * size * HudScreen.Scale;
        Take(Vector2.Min(corner, inner), Vector2.Max(corner, inner));
    }

    // Grown by a pointer's radius, so that only its middle need be tested.
    void Take(Vector2 min, Vector2 max)
    {
        var margin = new Vector2(Radius * HudScreen.Scale);
        taken.Add(Rect.Between(min - margin, max + margin));
    }

    bool TryTake(Vector2 place)
    {
        foreach (var rect in taken)
            if (rect.Contains(place))
                return false;
        if (Math.Abs(place.X) >= HudScreen.Half.X || Math.Abs(place.Y) >= HudScreen.Half.Y)
            return false;

        // Two pointers keep apart by both their radii.
        var own = new Vector2(Radius * HudScreen.Scale);
        Take(place - own, place + own);
        return true;
    }
}
