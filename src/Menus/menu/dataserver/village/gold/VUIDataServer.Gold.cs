using static Zelko.VUIEvent.SceneGoldEventType;

namespace Zelko;

// The gold shop, which sells gold for crystals and leads back to the menu that sent the player. That menu opens anew, so those that have
// a way back or a search of their own hand it on to themselves when they send him.
public sealed partial class VUIDataServer
{
    void VUIEvent_BackInfo_SceneGold(object? sender, SendEvent_SceneGold request)
    {
        switch (request.name)
        {
            case VUIEvent_TopBar: OpenGoldShop(); break;
            case VUIEvent_GoldBuy: BuyGoldPack(request); break;
            case VUIEvent_Back: EventBack_Gold(); break;
        }
    }

    void OpenGoldShop()
    {
        if (OpenMenu(EventBack_Gold) is not { } info)
            return;

        m_GameState.m_curScene4IAP = Take(ref m_GameState.m_lstScene4IAP);
        Publish(new BackEvent_SceneGold(VUIEvent_TopBar, info));
    }

    public void EventBack_Gold() => Publish(new BackEvent_SceneGold(VUIEvent_Back, true, (int)Take(ref m_GameState.m_curScene4IAP)));

    void BuyGoldPack(SendEvent_SceneGold request)
    {
        if (m_GameData.GetCrystal2GoldInfo(request.wparam) is not { } pack)
            return;

        var receipt = Till.BuyGold(pack.nGold, pack.nCrystal, kConsumeType.Gold);
        var balances = new VUIGameInfo { player_info = new VUIPlayerInfo { gold = m_DataCenter.Gold, crystal = m_DataCenter.Crystal } };
        Publish(receipt.IsDone
            ? new BackEvent_SceneGold(VUIEvent_GoldResult, balances, true)
            : new BackEvent_SceneGold(VUIEvent_GoldResult, false, receipt.Reason, receipt.Missing));
    }
}
