using Zelko.kwAchievementSystem;

namespace Zelko;

// Handlers that move the materials of a won hunt into the stash, and sell a larger stash when it is full.
public partial class iGameUIBase
{
    const int NoItem = -1;
    const float LootLeaveTime = 2;

    // Nothing once the fade has begun: another click would start the leave delay anew.
    kwUIPanelMaterial? OpenLootPanel => m_GameScene is { GameStatus: kGameStatus.GameLeave } ? null : m_UIManager?.mPanelMaterial;

    public void Event_PressMaterial(int index, bool pressed)
    {
        if (m_UIManager?.mPanelMaterial is not { } panel || m_GameState.GetGainMaterial(index) is not { } material)
            return;

        if (!pressed)
            panel.HideMaterialName();
        else if (m_GameData.m_ItemCenter.Get(material.nItemID, 1) is { } item)
            panel.ShowMaterialName(index, item.sName);
    }

    /// <summary>Takes one piece of a cell into the stash.</summary>
    public void Event_ClickMaterial(int index)
    {
        if (OpenLootPanel is not { } panel || GetLoot(index) is not { } material || !TryStash(panel, index, material, 1))
            return;

        PlaySound("UI_Material_get");
        if (Enumerable.Range(0, iMacroDefine.GainMaterialFromGameMax).All(slot => GetLoot(slot) == null))
            LeaveWithLoot(panel);
    }

    /// <summary>Takes cell after cell, and stops at the first that does not fit whole.</summary>
    public void Event_ClickTakeAllMaterial()
    {
        if (OpenLootPanel is not { } panel)
            return;

        PlaySound("UI_Takeall");
        for (int index = 0; index < iMacroDefine.GainMaterialFromGameMax; index++)
            if (GetLoot(index) is { } material && !TryStash(panel, index, material, material.nItemCount))
                return;
        LeaveWithLoot(panel);
    }

    public void Event_ClickCloseMaterialPanel()
    {
        if (OpenLootPanel is not { } panel)
            return;

        PlaySound("UI_Cancle");
        panel.HideMainFrame();
        FadeAndLeave(QuickLeaveTime, m_AfterResults);
    }

    /// <summary>Takes as much as there is room for without a panel or a question, as when the window is closed.</summary>
    public void StashWhatFits()
    {
        if (SaveData is not { } save)
            return;

        for (int index = 0; index < iMacroDefine.GainMaterialFromGameMax; index++)
            if (GetLoot(index) is { } material && save.CheckStashVolume(material.nItemCount) is > 0 and var count)
                Stash(save, material, count);
    }

    CMaterialInfo? GetLoot(int index) => m_GameState.GetGainMaterial(index) is { nItemID: not NoItem, nItemCount: > 0 } loot ? loot : null;

    bool TryStash(kwUIPanelMaterial panel, int index, CMaterialInfo material, int count)
    {
        if (SaveData is not { } save)
            return false;
        if (save.CheckStashVolume(count) < count)
        {
            OfferLargerStash(save);
            return false;
        }

        Stash(save, material, count);
        panel.SetIconAnimate(index, count);
        panel.SetCount(index, material.nItemCount);
        if (material.nItemCount == 0)
        {
            material.nItemID = NoItem;
            panel.ShowItem(index, false);
        }
        return true;
    }

    static void Stash(iDataCenter save, CMaterialInfo material, int count)
    {
        save.AddMaterialNum(material.nItemID, count);
        material.nItemCount -= count;

        // Last, as a step that is reached saves at once, and the file counts what is left of the loot as the player's.
        CAchievementManager.GetInstance().AddAchievement(kAchievementType.GainMaterialCount, count);
    }

    void LeaveWithLoot(kwUIPanelMaterial panel)
    {
        SaveData?.Save();
        panel.HideMainFrame();
        FadeAndLeave(LootLeaveTime, m_AfterResults);
    }

    void OfferLargerStash(iDataCenter save)
    {
        Log.Info("stash full, please purchase more stash pos!");
        if (GetNextStash(save) is { nCapacity: > 0 } next)
            ShowStashFullDialog(true, next.nPrice, save.StashCountMax, next.nCapacity, next.isCrystalPurchase);
    }

    // Rows count from 0 and stash levels from 1, so the present level is the index of the next row.
    CStashCapacity? GetNextStash(iDataCenter save) => m_GameData.m_StashCapacityCenter.Get(save.StashLevel);

    public void Event_StashFullDialogClose()
    {
        ShowStashFullDialog(false, 0, 1, 1);
        AndroidReturnPlugin.instance.ClearFunc(Event_StashFullDialogClose);
    }

    public void Event_StashFullDialogPurchase()
    {
        if (SaveData is not { } save || GetNextStash(save) is not { } next)
            return;

        var receipt = Till.BuyStashRoom(upload: false);
        if (receipt.FellShort)
            PlaySound(Till.RefusalSound);
        if (receipt.IsDone)
        {
            PlaySound(Till.SoundOf(next.isCrystalPurchase ? UnitType.Crystal : UnitType.Gold));
            m_UIManager?.mPanelMaterial?.SetStashCur(save.StashCount, animate: false);
            m_UIManager?.mPanelMaterial?.SetStashMax(save.StashCountMax, animate: true);
        }
        Event_StashFullDialogClose();
    }
}
