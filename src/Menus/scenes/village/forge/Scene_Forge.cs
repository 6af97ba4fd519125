/*
 * Runs the forge: it sends requests, hands the answers to the bench and keeps dialogs and tutorial
 * in order. A purchase starts with OpenUpgrade, goes out through Upgrade or AskAbout, and is
 * booked by PopupWeapon once OnAnswer sees it granted. Buying a supplement or exchanging gold
 * leads back to the upgrade dialog, which then shows the new balance. Each dialog that opens
 * registers its close handler with PushClose, and the matching close method must drop it again.
 */
using static Zelko.NewHelpState;
using Event = Zelko.VUIEvent.SceneForgeEventType;

namespace Zelko;

/// <summary>The forge, where weapons, armour and trinkets are crafted and upgraded.</summary>
public partial class Scene_Forge : MenuScene<Event, BackEvent_SceneForge>
{
    public PopupWeapon popup_weapon;

    /// <summary>
    /// Null until the carousel has brought a first item to the centre, so each use checks for it.
    /// </summary>
    VUIWeaponAttributeInfo? Chosen => popup_weapon.m_curWeaponAttributeInfo;

    protected override void OnStart()
    {
        // The tutorial is rewound before anything is asked for, and resumed only after the
        // requests for balances and catalogue have gone out.
        RewindTutorial();
        Send(Event.VUIEvent_TopBar);
        Send(Event.VUIEvent_WeaponInfo);
        DoNewHelp();
    }

    public override void Send(Event type, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneForge(type, wparam, lparam));

    protected override VUISceneType ExitOf(Event type) => type switch
    {
        Event.VUIEvent_Back => VUISceneType.Scene_MainMenu,
        Event.VUIEvent_EnterGold => VUISceneType.Scene_Gold,
        Event.VUIEvent_EnterGoEquip => VUISceneType.Scene_Equip,
        Event.VUIEvent_SearchGoodsDrop => VUISceneType.Scene_Map,
        _ => VUISceneType.None,
    };

    protected override void OnAnswer(BackEvent_SceneForge answer)
    {
        switch (answer.name)
        {
            case Event.VUIEvent_TopBar when answer.info?.player_info is { } player: popup_weapon.SetTopBarInfo(player); break;
            case Event.VUIEvent_WeaponInfo when answer.info?.weapon_info is { } catalogue: popup_weapon.SetWeaponInfo(catalogue); break;
            case Event.VUIEvent_NewMarkInfo when answer.m_dictMarkData is { } marks: popup_weapon.RefreshMark(marks); break;
            case Event.VUIEvent_ShowSupplement when answer.m_SupplementInfo is { } supplement: OpenSupplement(supplement); break;
            case Event.VUIEvent_SkipTutorial: OnSkipAnswer(answer.control_success); break;
            case Event.VUIEvent_WeaponGoodsBuy when answer.control_success: popup_weapon.OnGoodsBuy(answer.wparam, answer.lparam); break;
            // The number that comes back in lparam is the new level, whereas the request carried
            // the item's type in that place.
            case Event.VUIEvent_ClickUpgrade when answer.control_success:
                // The booking is passed on as an action together with the two tutorial steps that
                // a purchase completes. Those steps are not counted by the click, since the
                // purchase may be refused.
                OnPurchase(() => popup_weapon.OnUpgradeWeapon(answer.wparam, answer.lparam),
                    Help03_ClickWeaponMake, Help24_ClickWeaponUpgrade);
                break;
            case Event.VUIEvent_ClickSupplement when answer.control_success:
                // Booked before the dialog is opened again, so that it counts the materials just
                // bought.
                popup_weapon.OnSupplementSuccess();
                OpenUpgrade();
                break;
            case Event.VUIEvent_GoldToCrystal when answer.control_success:
                DoGoldExchange();
                OpenUpgrade();
                break;
        }
    }

    /// <summary>
    /// Ends the announcement of a purchase: stars and figure are animated only once nothing covers
    /// them, and the way to the camp is offered after a craft.
    /// </summary>
    protected override void CloseAnnouncement()
    {
        popup_weapon.CloseBlink();
        popup_weapon.StarsBlink();
        popup_weapon.OpenValueAnimation();
        popup_weapon.ShowGoEquipAfterBuy();
        // Only the two steps that follow a purchase resume here; on other steps closing the
        // announcement leaves the tutorial alone.
        if (HelpStep is Help04_ClickJumpToCamp or Help25_ClickBackToVillage)
            DoNewHelp();
    }

    protected override void RequestGold(int gold) => Send(Event.VUIEvent_GoldToCrystal, gold);

    protected override void RequestCamp()
    {
        // Sends the item's slot along, so the camp can be told which gear is meant; with nothing
        // chosen no request goes out.
        if (Chosen is { } item)
            Send(Event.VUIEvent_EnterGoEquip, (int)item.m_WeaponType.Slot());
    }

    void OpenUpgrade()
    {
        // The carousel may still be moving, and settling it can change the chosen item. IsOffered
        // is therefore read only afterwards, and a locked or fully upgraded item opens no dialog.
        popup_weapon.HoldChoice();
        if (!popup_weapon.popup_weapon_buy.IsOffered)
            return;

        popup_weapon.OpenWeaponUpdate();
        PushClose(VUIEvent_CloseWeaponUpdate);
    }

    void CloseUpgrade()
    {
        popup_weapon.CloseWeaponUpdate();
        DropClose(VUIEvent_CloseWeaponUpdate);
    }

    void OpenSupplement(VUISupplementInfo supplement)
    {
        popup_weapon.OpenWeaponSupplement(supplement);
        PushClose(VUIEvent_CloseWeaponSupplement);
    }

    void CloseSupplement()
    {
        popup_weapon.CloseWeaponSupplement();
        DropClose(VUIEvent_CloseWeaponSupplement);
    }

    void Upgrade()
    {
        // The request goes out before the dialog closes, and the dialog closes whether or not an
        // item was chosen.
        if (Chosen is { } item)
            Send(Event.VUIEvent_ClickUpgrade, item.m_nID, (int)item.m_WeaponType);
        CloseUpgrade();
    }

    /// <summary>Asks about a material of the chosen item's next level, by its place in the list, and tells how many are missing.</summary>
    void AskAbout(Event type, int index)
    {
        // Stops when nothing is chosen, when there is no next level, or when the index lies
        // outside the recipe.
        if (Chosen?.GetNext()?.m_ltGoodsNeed.ElementAtOrDefault(index) is not { } need)
            return;

        // Needing 5 and holding 2 gives 3. Holding 7 would give -2, which is raised to 0.
        int missing = Math.Max(need.m_nNeedCount - Mapping.GetMaterialCount(need.m_nID), 0);
        Publish(new SendEvent_SceneForge(type, need.m_nID, (int)(Mapping.GetMaterial(need.m_nID)?.m_nQuality ?? 0), missing));
    }
}
