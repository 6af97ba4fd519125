namespace Zelko;

/// <summary>Places the pointers of one frame: off the portraits, the hunter and each other. In pixels from the centre.</summary>
public sealed class PointerRoom
{
    // In units.
    const float Radius = 13;
    const float Stride = 2;
    const float LongestSlide = 110;
    const float PortraitsWidth = 115, OwnPortraitHeight = 60, TeamMateHeight = 33;

    // In metres.
    static readonly Vector2 HunterSize = new(0.9f, 2);

    readonly List<Rect> taken = [];
    int frame = -1;

    /// <summary>Takes the free place that is nearest to the wanted one along a line, and gives the way there.</summary>
    public static Vector2 Claim(Vector2 wanted, Vector2 along) => Single<PointerRoom>.Instance.Slide(wanted, along);

    Vector2 Slide(Vector2 wanted, Vector2 along)
    {
        if (frame != Clock.Frame)
            BeginFrame();

        var way = Vector2.Zero;
        for (int step = 1; !IsFree(wanted + way) && step * Stride <= 2 * LongestSlide; step++)
            way = along * ((step + 1) / 2 * Stride * HudScreen.Scale * (step % 2 == 0 ? 1 : -1));
        if (!IsFree(wanted + way))
            way = Vector2.Zero;

        var half = new Vector2(Radius * HudScreen.Scale);
        Take(wanted + way - half, wanted + way + half);
        return way;
    }

    void BeginFrame()
    {
        frame = Clock.Frame;
        taken.Clear();
        if (iGameApp.GetInstance().m_GameScene is not { m_User: { } user } scene)
            return;

        var corner = HudScreen.TopLeft.AsVector2();
        var portraits = new Vector2(PortraitsWidth, OwnPortraitHeight + TeamMateHeight * (scene.GetPlayerCount() - 1)) * HudScreen.Scale;
        Take(corner with { Y = corner.Y - portraits.Y }, corner with { X = corner.X + portraits.X });

        var side = user.Node.Right * HunterSize.X / 2;
        if (scene.WorldToScreenPointHUD(user.Pos - side, out var foot) && foot.Z > 0
            && scene.WorldToScreenPointHUD(user.Pos + side + Vector3.UnitY * HunterSize.Y, out var head))
            Take(Vector3.Min(foot, head).AsVector2(), Vector3.Max(foot, head).AsVector2());
    }

    // Grown by a pointer's radius, so that only its middle need be tested.
    void Take(Vector2 min, Vector2 max)
    {
        var margin = new Vector2(Radius * HudScreen.Scale);
        taken.Add(Rect.Between(min - margin, max + margin));
    }

    bool IsFree(Vector2 place)
    {
        foreach (var rect in taken)
            if (rect.Contains(place))
                return false;
        return Math.Abs(place.X) < HudScreen.Half.X && Math.Abs(place.Y) < HudScreen.Half.Y;
    }
}
