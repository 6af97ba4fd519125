/*
 * Runs the forge by message: Send publishes a request, and its answer comes to VUIEvent_SetUIInfo
 * under the same event name. There the answer fills popup_weapon, opens the supplement dialog,
 * leads to another scene, or ends in OnPurchase or OnRefused. The chosen item lives in
 * popup_weapon and is read through Chosen, so nothing here keeps a copy of it. Each dialog opened
 * pushes a close action that must be dropped again when it closes. The tutorial steps go through
 * the same methods as the player's clicks.
 */
using static Zelko.VUIEvent.SceneForgeEventType;
using Request = Zelko.VUIEvent.SceneForgeEventType;

namespace Zelko;

/// <summary>The forge, where weapons, armour and trinkets are crafted and upgraded.</summary>
public partial class Scene_Forge : GoodsShopScene<BackEvent_SceneForge>
{
    public PopupWeapon popup_weapon;

    VUIWeaponAttributeInfo? Chosen => popup_weapon.m_curWeaponAttributeInfo;

    protected override void OnStart()
    {
        // Must come before DoNewHelp, which would otherwise show a step inside the upgrade dialog,
        // and that is closed on entry: Help24 goes back to Help22, for example.
        RewindTutorial();
        Send(VUIEvent_TopBar);
        Send(VUIEvent_WeaponInfo);
        DoNewHelp();
    }

    public void Send(Request type, int wparam = 0, int lparam = 0, int rparam = 0) =>
        Publish(new SendEvent_SceneForge(type, wparam, lparam, rparam));

    protected override void VUIEvent_SetUIInfo(object? sender, BackEvent_SceneForge answer)
    {
        // The first match wins, so the order counts. Answers with data come first, then scene
        // changes, and what is left is taken for a purchase, granted or refused.
        switch (answer)
        {
            case { name: VUIEvent_TopBar, info.player_info: { } player }:
                popup_weapon.SetTopBarInfo(player);
                break;
            case { name: VUIEvent_WeaponInfo, info.weapon_info: { } catalogue }:
                popup_weapon.SetWeaponInfo(catalogue);
                break;
            case { name: VUIEvent_NewMarkInfo, m_dictMarkData: { } marks }:
                popup_weapon.RefreshMark(marks);
                break;
            case { name: VUIEvent_ShowSupplement, m_SupplementInfo: { } supplement }:
                popup_weapon.OpenWeaponSupplement(supplement);
                PushClose(VUIEvent_CloseWeaponSupplement);
                break;
            case { name: Request.VUIEvent_SkipTutorial }:
                OnSkipAnswer(answer.control_success);
                break;
            // A name that FallbackScene knows is a scene request. This has to stand above the
            // success case, or a granted scene change would end in OnPurchase, which has no case
            // for it.
            case var _ when FallbackScene(answer.name) is { } fallback:
                OnSceneAnswer(answer.control_success, answer.wparam, fallback);
                break;
            case { control_success: true }:
                OnPurchase(answer);
                break;
            default:
                OnRefused(answer.false_type, answer.wparam);
                break;
        }
    }

    static string? FallbackScene(Request type) => type switch
    {
        VUIEvent_EnterGold => "Scene_Gold",
        Request.VUIEvent_SearchGoodsDrop => "Scene_Map",
        Request.VUIEvent_Back => Hub,
        VUIEvent_EnterGoEquip => "Scene_Equip",
        _ => null,
    };

    void OnPurchase(BackEvent_SceneForge answer)
    {
        switch (answer.name)
        {
            case Request.VUIEvent_WeaponGoodsBuy:
                popup_weapon.OnGoodsBuy(answer.wparam, answer.lparam);
                break;
            case VUIEvent_ClickUpgrade:
                popup_weapon.OnUpgradeWeapon(answer.wparam, answer.lparam);
                PushClose(VUIEvent_HideUnlockBlink);
                CountTutorialPurchase();
                break;
            case Request.VUIEvent_ClickSupplement:
                popup_weapon.OnSupplementSuccess();
                OpenUpgrade();
                break;
            // Upgrade closes the dialog as it sends its request, so after the exchange it is
            // opened again for another try.
            case VUIEvent_GoldToCrystal:
                DoGoldExchange();
                OpenUpgrade();
                break;
        }
    }

    protected override void RequestGold(int gold) => Send(VUIEvent_GoldToCrystal, gold);

    /// <summary>
    /// Sends the slot of the chosen item along with the request. With nothing chosen, nothing is
    /// sent.
    /// </summary>
    protected override void RequestCamp()
    {
        if (Chosen is { } item)
            Send(VUIEvent_EnterGoEquip, (int)item.m_WeaponType.Slot());
    }

    void OpenUpgrade()
    {
        popup_weapon.OpenWeaponUpdate();
        PushClose(VUIEvent_CloseWeaponUpdate);
    }

    void CloseUpgrade()
    {
        popup_weapon.CloseWeaponUpdate();
        DropClose(VUIEvent_CloseWeaponUpdate);
    }

    void CloseSupplement()
    {
        popup_weapon.CloseWeaponSupplement();
        DropClose(VUIEvent_CloseWeaponSupplement);
    }

    /// <summary>
    /// The dialog closes at once, without waiting for the answer, and even when nothing is chosen.
    /// The outcome shows later, through OnPurchase or OnRefused.
    /// </summary>
    void Upgrade()
    {
        if (Chosen is { } item)
            Send(VUIEvent_ClickUpgrade, item.m_nID, (int)item.m_WeaponType);
        CloseUpgrade();
    }

    /// <summary>Asks about a material of the chosen item's next level, by its place in the list, and tells how many are missing.</summary>
    void AskAbout(Request type, int index)
    {
        // Without a chosen item or a next level for it there is no material to ask about.
        if (Chosen?.GetNext()?.m_ltGoodsNeed.ElementAtOrDefault(index) is not { } need)
            return;

        // Needing 5 and having 3 gives 2. Having 7 gives 0 and not -2.
        int missing = Math.Max(need.m_nNeedCount - Mapping.GetMaterialCount(need.m_nID), 0);
        Send(type, need.m_nID, (int)(Mapping.GetMaterial(need.m_nID)?.m_nQuality ?? 0), missing);
    }
}
