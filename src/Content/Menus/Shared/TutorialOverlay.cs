namespace Zelko.Content;

/// <summary>One step of the tutorial as a scene tells it.</summary>
/// <param name="Target">What the step points at; the hole follows it wherever it moves.</param>
/// <param name="Hole">The size of the opening over the target.</param>
/// <param name="Pages">What the guide says, a sentence or two a page.</param>
sealed record TutorialStep(NewHelpState State, SceneNode Target, Vector2 Hole, params string[] Pages)
{
    /// <summary>The target or what was just won lies low, so the guide speaks from the top, and the other way round.</summary>
    public bool SpeaksFromTop { get; init; }

    /// <summary>Above the target there is no room, or something to read, so the pointer stands below it.</summary>
    public bool PointsUp { get; init; }

    /// <summary>What stands above the target is there to be seen, as always above a button, so the pointer stands at its left.</summary>
    public bool PointsRight { get => field || SpeaksFromTop; init; }

    /// <summary>The opening round a button, with room for the key that hangs on its lower edge.</summary>
    public static Vector2 Around(Vector2 button) => button + new Vector2(10, 22);
}

/// <summary>The tutorial over a scene: a guide who speaks, a hole in the dark over the one thing to click, and the way to skip.</summary>
static class TutorialOverlay
{
    const float Dimming = 0.35f;

    /// <summary>How far the hole stays inside the ring, whose corners are cut.</summary>
    const float HoleInset = 3;

    /// <summary>The frame "white" is so many units wide.</summary>
    const float WhiteSize = 4;

    public static void Build(VUIControl screen, MenuScene scene, params TutorialStep[] steps)
    {
        var overlay = screen.Veil("Tutorial", Band.Tutorial, dimming: 0);
        var mask = overlay.Sprite("white").Tinted(Tones.Dim.Faded(Dimming));
        mask.Node.LocalScale = new(overlay.size / WhiteSize, 1);
        scene.popup_new_help = overlay.Add(new PopupNewHelp
        {
            img_mask = mask,
            help_list = [.. steps.Select(step => View(overlay, scene, step))],
            btn_mask = Answer(overlay, scene, "Mask", overlay.size, z: -4),
            popup_skip = Messages.Question(screen, scene, "SKIP THE TOUR?", "You can explore the village by yourself.",
                ("SKIP", nameof(scene.VUIEvent_SkipTutorial)), ("GO ON", nameof(scene.VUIEvent_CloseSkipTutorial)), Band.Tutorial - 15),
        });
        overlay.Group("Skip", MenuScreen.Right - 40, MenuScreen.Top - 44, -6)
            .Button(Purpose.Plain, "SKIP", ButtonSize.Small, sign: "sign.forward").Calls(scene, nameof(scene.VUIEvent_OpenSkipTutorial));
    }

    static PopupNewHelpState View(VUIControl overlay, MenuScene scene, TutorialStep step)
    {
        var view = overlay.Group(step.State.ToString(), z: -1).Hidden();
        var ring = view.Group("Ring");
        ring.Group("Pulse").Playing(Motions.Breathe(step.Hole)).Slab("chosen", 0, 0, step.Hole.X - 4, step.Hole.Y - 4);
        var words = new PopupNewHelpState.NewHelpContentList();
        Array.ForEach(step.Pages, words.AddItem);

        return view.Add(new PopupNewHelpState
        {
            help_state_now = step.State,
            new_help_content_list = { [step.State] = words },
            target_go = step.Target,
            rect_show = view.Group("Hole").Add(new VUIRect { size = step.Hole - new Vector2(2 * HoleInset) }),
            btn_control = Answer(view, scene, "Step", step.Hole).Node,
            img_circle = ring.Node,
            img_arrow = Pointer(view, step).Node,
            label_content = Speech(view, step),
        });
    }

    static VUIControl Pointer(VUIControl view, TutorialStep step)
    {
        var pointer = view.Group("Pointer", z: -2);
        var (turn, reach) = step switch
        {
            { PointsUp: true } => (180, step.Hole.Y),
            { PointsRight: true } => (90, step.Hole.X),
            _ => (0, step.Hole.Y),
        };
        pointer.Node.LocalEulerAngles = new(0, 0, turn);
        pointer.Group("Nod").Playing(Motions.Nod(0, 3)).Icon("pointer", 0, reach / 2 + 15, 28);
        return pointer;
    }

    /// <summary>Takes the clicks and the Enter that are meant for what lies below.</summary>
    static VUIButtonClick Answer(VUIControl parent, MenuScene scene, string name, Vector2 size, float z = 0)
    {
        var spot = parent.Hotspot(name, size, z: z).Calls(scene, nameof(scene.VUIEvent_ClickNewHelp));
        spot.Add(new AnswerKey());
        return spot;
    }

    /// <summary>At the top the box is low, so that the name of what the guide speaks of stays in view below it.</summary>
    static PopupNewHelpStateContent Speech(VUIControl view, TutorialStep step)
    {
        const float SkipWidth = 75;
        var size = step.SpeaksFromTop ? new Vector2(MathF.Min(400, MenuScreen.Size.X - 2 * SkipWidth), 46) : new Vector2(330, 58);
        var box = view.Group("Speech", 0, step.SpeaksFromTop ? MenuScreen.Top - 25 : MenuScreen.Bottom + 44);
        box.Slab("panel", 0, 0, size.X, size.Y);
        var card = box.Sliced("card", 22, 0, size.X - 60, size.Y - 14);
        box.Portrait(-size.X / 2 + 22, 1, size.Y).texture = "avatar2";

        var prompt = box.Group("Prompt", size.X / 2 - 20, -size.Y / 2 - 1);
        prompt.Text(Deeds.ToGoOn, -10, 0, 8, pivot: Pivot.Right);
        prompt.Group("Nod").Playing(Motions.Nod(0, 1.5f)).Icon("pointer", 0, 0, 13);
        return box.Add(new PopupNewHelpStateContent
        {
            img_bg = card,
            img_arrow = prompt.Node,
            label_text = box.Reading("", -size.X / 2 + 62, 0, 10.2f, pivot: Pivot.Left).Wrapped(size.X - 82, size.Y - 20),
        });
    }
}
