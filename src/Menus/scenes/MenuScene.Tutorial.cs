using static Zelko.NewHelpState;

namespace Zelko;

// The village tutorial: showing its step, and the offer to skip it. What a step's button does is each scene's own.
public abstract partial class MenuScene
{
    /// <summary>A scene without the overlay takes no part in the tutorial.</summary>
    public PopupNewHelp? popup_new_help;

    protected static NewHelpState HelpStep => Mapping.GetNewHelpState();

    protected static bool IsInTutorial => HelpStep is not (None or Help_Over);

    protected override void OnDestroy() => ReleaseSkipKey();

    /// <summary>Shows the current step, if there is one; <paramref name="x"/> is where its target stands, when not 0.</summary>
    protected void DoNewHelp(float x = 0)
    {
        if (popup_new_help == null)
            return;

        popup_new_help.ResetHelpState();
        if (IsInTutorial)
            ShowHelpStep(x);
    }

    // A player who could not pay, and has left in between, would come back to a step that points into the closed dialog.
    protected static void RewindTutorial() => Mapping.SetNewHelpState(HelpStep switch
    {
        Help03_ClickWeaponMake => Help02_ClickOpenWeaponMake,
        Help13_ClickSkillBuy => Help12_ClickOpenSkillBuy,
        Help23_ClickGoodsSupplement or Help24_ClickWeaponUpgrade => Help22_ClickOpenWeaponUpgrade,
        var step => step,
    });

    /// <summary>Counts the current step as done and shows the next; when that is another scene's, the overlay goes.</summary>
    protected void NextHelpStep()
    {
        Mapping.NextNewHelpState();
        ShowHelpStep(0);
    }

    void ShowHelpStep(float x)
    {
        popup_new_help?.Show();
        popup_new_help?.SetHelpState(HelpStep, x);
        if (popup_new_help is { IsShown: true })
            BackKey.SetSkipTutorialFunc(OfferSkip);
    }

    /// <summary>What the button over a step's target does.</summary>
    protected virtual void DoHelpStep(NewHelpState step) { }

    /// <summary>Asks the data server to end the tutorial; the answer goes to <see cref="OnSkipAnswer"/>.</summary>
    protected virtual void RequestSkip() { }

    protected void OnSkipAnswer(bool skipped)
    {
        CloseSkipOffer();
        if (skipped)
            HideHelp();
    }

    /// <summary>Gives the screen back to the player, and with it the back key, whose offer to skip could not be seen.</summary>
    protected void HideHelp()
    {
        popup_new_help?.Hide();
        ReleaseSkipKey();
    }

    public void VUIEvent_ClickNewHelp(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType) || popup_new_help == null || is_fade_out)
            return;

        if (control == popup_new_help.GetBtnMask())
            popup_new_help.DoBtnMaskEvent();
        else
            DoHelpStep(HelpStep);
    }

    public void VUIEvent_OpenSkipTutorial(VUIControl? control, int eventType)
    {
        if (!IsReady || popup_new_help == null || !Clicked(eventType))
            return;

        popup_new_help.ShowSkipTutorial(true);
        BackKey.m_bSkipTutorial = true;
        PushClose(VUIEvent_CloseSkipTutorial);
    }

    public void VUIEvent_SkipTutorial(VUIControl? control, int eventType) => OnClick(eventType, RequestSkip);

    public void VUIEvent_CloseSkipTutorial(VUIControl? control, int eventType) => OnClick(eventType, CloseSkipOffer);

    void OfferSkip(VUIControl? control, int eventType, float wparam, float lparam, object? data) =>
        VUIEvent_OpenSkipTutorial(control, eventType);

    void CloseSkipOffer()
    {
        popup_new_help?.ShowSkipTutorial(false);
        BackKey.m_bSkipTutorial = false;
        DropClose(VUIEvent_CloseSkipTutorial);
    }

    // Else the back key would go on calling this scene from the next one, or from a battle.
    void ReleaseSkipKey()
    {
        if (BackKey.m_FuncSkipTutorial != OfferSkip)
            return;

        BackKey.SetSkipTutorialFunc(null);
        BackKey.m_bSkipTutorial = false;
    }
}
