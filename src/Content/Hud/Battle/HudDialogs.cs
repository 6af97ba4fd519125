/*
 * Builds each window as a group below the parent it is given, then adds the component that runs it
 * and returns that component, which BattleHud stores in the HUD's manager. The component reaches
 * its widgets only through the fields set here, so a widget it has to change or listen to must be
 * handed over. Labels made with an empty text are such widgets. Switch and LabelButton are the
 * parts that windows use twice.
 */
namespace Zelko.Content;

/// <summary>The windows that stop the hunt: pause, questions, the offer of a larger stash and the tutorial.</summary>
static class HudDialogs
{
    public static kwUIGamePauseDialog Pause(SceneNode parent)
    {
        const float Width = 240;
        const float Height = 206;
        var dialog = parent.Group("PauseDialog");
        dialog.Window("PAUSED", Width, Height);
        dialog.Slab("card", 0, 49, 212, 60);
        dialog.Icon("medal", -85, 49, 34);
        dialog.Note("YOUR TASK", -65, 68, 11, pivot: Pivot.Left);
        // Made ahead of the component because it is needed twice: it takes the answer yes, with
        // the same size as the button, and it is the dialog's close button.
        var resume = dialog.Button(Purpose.Main, "RESUME", HudButtonSize.Huge, 0, -68);
        resume.SaysYes(HudButtonSize.Huge);
        dialog.KeyHint(Key.Escape, -88, -83);
        // Only the width is replaced. Two buttons of 102 at -55 and 55 reach from -106 to 106, as
        // wide as the card above, with a gap of 8 between them; the switches keep to the same
        // columns.
        var half = HudButtonSize.Medium with { X = 102 };
        return dialog.Add(new kwUIGamePauseDialog
        {
            mTaskDesc = dialog.Note("", -65, 42, 9, pivot: Pivot.Left).Wrapped(163),
            mMusicSwitch = Switch(dialog.Group("Music", -55, -1), "sign.music", "MUSIC"),
            mSoundSwitch = Switch(dialog.Group("Sound", 55, -1), "sign.sound", "SOUND"),
            mbtnVillage = dialog.Button(Purpose.Plain, "VILLAGE", half, -55, -32, "sign.house"),
            mbtnContinue = dialog.Button(Purpose.Plain, "MAP", half, 55, -32, "sign.map"),
            mbtnClose = resume,
        });
    }

    /// <summary>
    /// Both states are built on the same spot, and the component receives the two sprites to choose
    /// between.
    /// </summary>
    static kwUISwitch Switch(SceneNode node, string sign, string caption)
    {
        const float Width = 102;
        const float Height = 23;

        // The switch shows a sprite with all below it, so each side hangs from a sprite that has no picture and a size of 1.
        Sprite Side(string slab, string state, Vector4 captionColor, Vector4 stateColor)
        {
            // Slab, sign and texts must hang from this sprite's node rather than from the switch,
            // or they would not come and go with their side.
            var side = node.Put(new Sprite(), state, 0, 0, 1, 1);
            side.Node.Slab(slab, 0, 0, Width, Height);
            side.Node.Icon(sign, -37, 0, 15).Color = captionColor;
            side.Node.Text(caption, -25, 0, 9.5f, captionColor, Pivot.Left);
            side.Node.Text(state, 43, 0, 9.5f, stateColor, Pivot.Right);
            return side;
        }

        // The touch area belongs to the switch itself and not to a side, so it doesn't depend on
        // which one is shown. It is 3 higher than the slab.
        node.Touchable(Width, Height + 3);
        return node.Add(new kwUISwitch
        {
            mIconOn = Side(ButtonLook.Switch.Normal, "ON", Tones.Text, Tones.Text),
            mIconOff = Side(ButtonLook.Switch.Pressed, "OFF", Tones.Mute, Tones.Bad),
        });
    }

    public static kwUIMessageBox Message(SceneNode parent)
    {
        var box = parent.Group("MessageBox");
        // Height and button offset are constants of the component, so the layout here and the
        // component's own reckoning share one source.
        var background = box.Slab("panel", 0, 0, 314, kwUIMessageBox.FullHeight);
        box.Slab("card", 0, 20, 290, 68);
        // The offset's sign places the buttons: OK goes to +ButtonOffset and Cancel to the same
        // distance on the other side.
        return box.Add(new kwUIMessageBox
        {
            mBackground = background,
            mMessageLabel = box.Note("", 0, 20, 17).Wrapped(270),
            mOK = LabelButton(box, Purpose.Main, kwUIMessageBox.ButtonOffset, Buttons.SaysYes),
            mCancel = LabelButton(box, Purpose.Plain, -kwUIMessageBox.ButtonOffset, Buttons.SaysNo),
        });
    }

    /// <summary>
    /// The answer is passed in as a function, so one method makes both the button that says yes and
    /// the one that says no.
    /// </summary>
    static kwUILabelButton LabelButton(SceneNode box, Purpose purpose, float x, Action<SceneNode, Vector2> answer)
    {
        var size = HudButtonSize.Medium with { X = 120 };
        var button = box.Button(purpose, "", size, x, -39);
        // The button is made with an empty caption, yet its Label must exist: the component gets
        // it to write the text later.
        var caption = button.GetBelow<Label>()!;
        answer(button, size);
        return button.Add(new kwUILabelButton { mLabel = caption });
    }

    public static kwUIStashFullDialog StashFull(SceneNode parent)
    {
        const float Width = 250;
        const float Height = 140;
        var dialog = parent.Group("StashFullDialog");
        dialog.Window("STASH FULL", Width, Height);
        dialog.Slab("well", 0, 20, 222, 46);
        dialog.Icon("chest", -87, 20, 40);
        // Button and price label come back together, since the component needs both.
        var (increase, price) = dialog.PriceButton(Purpose.Main, "ENLARGE", 0, HudButtonSize.Large, 0, -27);
        increase.SaysYes(HudButtonSize.Large);
        // Single throws unless exactly one sprite in the button shows the crystal. It is handed
        // over with both frames, crystal and coin, so the unit can be changed.
        return dialog.Add(new kwUIStashFullDialog
        {
            mContent = dialog.Text("", -63, 20, 13, pivot: Pivot.Left).Fitted(166),
            mbtnIncrease = increase,
            mPriceLabel = price,
            mPriceUnit = increase.GetAllBelow<Sprite>().Single(sprite => sprite.Frame == Emblems.Crystal),
            mCrystalFrame = Emblems.Crystal,
            mGoldFrame = Emblems.Coin,
            mBalance = dialog.Text("", 0, -54, 7.5f, Tones.Mute).Node.Add<PurseBalance>(),
            mbtnClose = dialog.CloseButton(Width, Height),
        });
    }

    public static kwUITutorialsPanel Tutorial(SceneNode panel)
    {
        // The mask is a group of its own that holds both the dimming and the touch area, so the
        // panel can treat them as one.
        var mask = panel.Group("Mask");
        mask.Dimming(0.55f);
        // A thumb may lie on its wheel already while another finger starts the hunt.
        mask.Touchable().IsBackdrop = true;
        // Add returns the component, and its Node leads back to the page, which is the only entry
        // in arrTutorials.
        var page = KeyGuide.Build(panel, 14).Add<kwUITutorialsUnit>().Node;
        panel.GoOnPrompt("START THE HUNT", -96);
        return panel.Add(new kwUITutorialsPanel { mMask = mask, arrTutorials = [page] });
    }
}
