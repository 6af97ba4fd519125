namespace Zelko;

/// <summary>The tutorial's overlay: it darkens the scene while a step is read, then opens over the one thing to click.</summary>
public class PopupNewHelp : MenuPopup
{
    public VUIMeshSprite img_mask;
    public VUIButtonClick btn_mask;
    public List<PopupNewHelpState> help_list = [];
    public PopupOnlyText popup_skip;

    bool later_force_update;
    NewHelpState help_state = NewHelpState.Help_Over;
    PopupNewHelpState? go_help;

    /// <summary>The view of the step that is being shown.</summary>
    public PopupNewHelpState? ShownStep => IsShown ? go_help : null;

    protected override void OnLate()
    {
        // The hole goes with its target, which may still be sliding or popping into place.
        if (ShownStep?.FollowTarget() == true || later_force_update)
            img_mask.ForceUpdate();
        later_force_update = false;
    }

    public void ResetHelpState()
    {
        go_help = null;
        help_list.ForEach(view => view.Hide());
    }

    /// <summary>Shows a step; an <paramref name="x"/> other than 0 is where its target stands in the world.</summary>
    public void SetHelpState(NewHelpState state, float x)
    {
        help_state = state;
        go_help?.Hide();
        go_help = help_list.Find(view => view.GetNewHelpState() == state);
        if (go_help == null)
        {
            // A mask without a step would leave the scene dark and dead.
            Log.Info($"no this state!{state}");
            Hide();
            return;
        }

        go_help.Show(x);
        Reveal(go_help, go_help.IsTextOver(), now: false);
        Log.Info($"change to state:{state}");
    }

    public NewHelpState GetHelpState() => help_state;

    public VUIButtonClick GetBtnMask() => btn_mask;

    /// <summary>A click on the mask ends the typing, turns the page, and after the last one reveals the target.</summary>
    public void DoBtnMaskEvent()
    {
        if (go_help == null)
            Log.Error($"error! {this} shows no step");
        else if (go_help.IsTextOver())
            Reveal(go_help, true, now: true);
        else
            go_help.ShowTextScroll();
    }

    void Reveal(PopupNewHelpState view, bool revealed, bool now)
    {
        btn_mask.SetShown(!revealed);
        view.ShowArrow(revealed);
        view.ShowCircle(revealed);
        ForceUpdateMaskByRect(revealed ? view.GetRectShow() : null, now || !revealed);
    }

    public void ForceUpdateMaskByRect(SceneNode? rect, bool now)
    {
        img_mask.m_hideClipObj = rect;
        if (now)
            img_mask.ForceUpdate();
        else
            later_force_update = true;
    }

    public void ShowSkipTutorial(bool show)
    {
        if (show)
            popup_skip.Show();
        else
            popup_skip.Hide();
    }
}
