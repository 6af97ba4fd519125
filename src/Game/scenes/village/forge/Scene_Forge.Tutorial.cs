using static Zelko.NewHelpState;

namespace Zelko;

// The forge's two legs of the tutorial: crafting the first rifle, and later upgrading the crossbow.
public partial class Scene_Forge
{
    protected override void RequestSkip() => Send(SceneForgeEventType.VUIEvent_SkipTutorial);

    protected override void DoHelpStep(NewHelpState step)
    {
        switch (step)
        {
            case Help02_ClickOpenWeaponMake or Help22_ClickOpenWeaponUpgrade:
                OpenUpgrade();
                NextHelpStep();
                break;
            case Help23_ClickGoodsSupplement:
                AskAbout(SceneForgeEventType.VUIEvent_WeaponGoodsBuy, index: 0);
                NextHelpStep();
                break;
            case Help03_ClickWeaponMake or Help24_ClickWeaponUpgrade:
                HideHelp();
                Upgrade();
                break;
            case Help04_ClickJumpToCamp:
                LeaveForNextStep(SceneForgeEventType.VUIEvent_EnterGoEquip);
                break;
            case Help25_ClickBackToVillage:
                LeaveForNextStep(SceneForgeEventType.VUIEvent_Back);
                break;
        }
    }

    // A player who could not pay, and has left in between, would come back to a step that points into the closed dialog.
    static void RewindTutorial() => Mapping.SetNewHelpState(HelpStep switch
    {
        Help03_ClickWeaponMake => Help02_ClickOpenWeaponMake,
        Help23_ClickGoodsSupplement or Help24_ClickWeaponUpgrade => Help22_ClickOpenWeaponUpgrade,
        var step => step,
    });

    // The step is done with the purchase, and not only when its announcement is closed: a player who quits there must not pay twice.
    static void CountTutorialPurchase()
    {
        if (HelpStep is Help03_ClickWeaponMake or Help24_ClickWeaponUpgrade)
            Mapping.NextNewHelpState();
    }

    void LeaveForNextStep(SceneForgeEventType request)
    {
        Send(request);
        HideGoEquip();
        HideHelp();
        Mapping.NextNewHelpState();
    }
}
