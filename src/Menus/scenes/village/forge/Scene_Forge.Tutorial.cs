using static Zelko.NewHelpState;
using Event = Zelko.VUIEvent.SceneForgeEventType;

namespace Zelko;

// The forge's two legs of the tutorial: crafting the first rifle, and later upgrading the crossbow.
public partial class Scene_Forge
{
    protected override void RequestSkip() => Send(Event.VUIEvent_SkipTutorial);

    protected override void DoHelpStep(NewHelpState step)
    {
        switch (step)
        {
            case Help02_ClickOpenWeaponMake or Help22_ClickOpenWeaponUpgrade: OpenUpgrade(); break;
            case Help23_ClickGoodsSupplement: AskAbout(Event.VUIEvent_WeaponGoodsBuy, index: 0); break;
            case Help03_ClickWeaponMake or Help24_ClickWeaponUpgrade:
                // This step is counted with the purchase, which may be refused.
                HideHelp();
                Upgrade();
                return;
            case Help04_ClickJumpToCamp:
                Send(Event.VUIEvent_EnterGoEquip);
                HideGoEquip();
                break;
            case Help25_ClickBackToVillage: Send(Event.VUIEvent_Back); break;
        }
        NextHelpStep();

        // A material of which there is enough is not for sale, so a click on it would seem to do nothing.
        if (HelpStep == Help23_ClickGoodsSupplement && !popup_weapon.popup_weapon_update.m_arrGoodsNeedItem[0].IsShort)
            NextHelpStep();
    }
}
