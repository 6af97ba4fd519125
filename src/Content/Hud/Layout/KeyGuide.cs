namespace Zelko.Content;

/// <summary>The window that teaches the controls before the first hunt, and only those that this hunt has.</summary>
static class KeyGuide
{
    const float CardPitch = 104;
    const float RowPitch = 68;
    const float CapHeight = 14;

    /// <param name="Draw">Draws the control round the origin of a node.</param>
    sealed record Lesson(string Caption, Action<SceneNode> Draw);

    static readonly Lesson[] Desktop =
    [
        new("MOVE", DrawMoveKeys),
        new("AIM", card => DrawSwipe(card, "mouse", 20)),
        new("HOLD TO FIRE", card => card.Icon("mouse.left", 0, 0, 20)),
        new("USE YOUR SKILL", card => DrawKeys(card, 0, CControlWindows.SkillKey)),
        new("SWITCH WEAPON", card => DrawKeys(card, 0, CControlWindows.PreviousWeaponKey, CControlWindows.NextWeaponKey)),
        new("FREE THE MOUSE", card => DrawKeys(card, 0, Key.Escape)),
        new("FULL SCREEN", card => DrawKeys(card, 0, Window.FullScreenKey)),
    ];

    static readonly Lesson[] Touch =
    [
        new("LEFT WHEEL: MOVE", card => card.Icon("wheel.knob", 0, 0, 28)),
        new("SWIPE TO AIM", card => DrawSwipe(card, "sign.target", 24)),
        new("RIGHT WHEEL: FIRE", card => card.Icon("wheel.fire", 0, 0, 28)),
        new("TAP WEAPON TO SWITCH", card => card.Icon("sign.bullet", 0, 0, 28)),
        new("TAP SKILL TO USE IT", card => card.Icon(Emblems.Star, 0, 0, 28)),
    ];

    public static SceneNode Build(SceneNode parent, float y)
    {
        var guide = parent.Group("Controls", 0, y);
        var lessons = Input.TouchControl ? Touch : Desktop;
        int columns = (lessons.Length + 1) / 2;
        guide.Window("HOW TO HUNT", columns * CardPitch + 20, 172);
        foreach (var (row, cards) in lessons.Chunk(columns).Index())
            foreach (var (column, lesson) in cards.Index())
                guide.Teach(lesson, (column - (cards.Length - 1) / 2f) * CardPitch, 28 - row * RowPitch);
        return guide;
    }

    static void Teach(this SceneNode guide, Lesson lesson, float x, float y)
    {
        var card = guide.Group(lesson.Caption, x, y);
        card.Slab("well", 0, 0, CardPitch - 6, RowPitch - 6);
        card.Text(lesson.Caption, 0, -21, 9.5f, Tones.Gold).Fitted(CardPitch - 16);
        lesson.Draw(card.Group("control", 0, 8));
    }

    static void DrawMoveKeys(SceneNode card)
    {
        DrawKeys(card, 9, Key.W);
        DrawKeys(card, -8, Key.A, Key.S, Key.D);
    }

    static void DrawKeys(SceneNode card, float y, params Key[] keys)
    {
        foreach (var (index, key) in keys.Index())
            card.KeyCap(key, (index - (keys.Length - 1) / 2f) * (CapHeight + 4), y, CapHeight);
    }

    static void DrawSwipe(SceneNode card, string frame, float width)
    {
        card.Icon(frame, 0, 0, width);
        card.Icon("sign.back", -22, 0, 13);
        card.Icon("sign.forward", 22, 0, 13);
    }
}
