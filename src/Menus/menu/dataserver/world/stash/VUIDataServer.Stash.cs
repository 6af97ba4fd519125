using static Zelko.VUIEvent.SceneStashEventType;

namespace Zelko;

// The stash: selling materials and making room for more.
public sealed partial class VUIDataServer
{
    void VUIEvent_BackInfo_SceneStash(object? sender, SendEvent_SceneStash request)
    {
        switch (request.name)
        {
            case VUIEvent_TopBar when OpenMenu(EventBack_Stash) is { } info: Publish(new BackEvent_SceneStash(request.name, info)); break;
            case VUIEvent_StashInfo: Publish(new BackEvent_SceneStash(request.name, DescribeStash())); break;
            case VUIEvent_AddCapacity: Answer(request.name, Till.BuyStashRoom()); break;
            case VUIEvent_SellGoods: SellMaterial(request); break;
            case VUIEvent_GoldToCrystal: Answer(request.name, Till.Exchange(request.wparam)); break;
            case VUIEvent_Back: EventBack_Stash(); break;
            case VUIEvent_SearchGoodsDrop:
                SearchMaterial(request.wparam, VUISceneType.Scene_Stash);
                Publish(new BackEvent_SceneStash(request.name));
                break;
            case VUIEvent_EnterGold:
                m_GameState.m_lstScene4IAP = VUISceneType.Scene_Stash;
                Answer(request.name, Receipt.Done);
                break;
        }
    }

    void Answer(SceneStashEventType kind, Receipt receipt) =>
        Publish(new BackEvent_SceneStash(kind, receipt.IsDone, receipt.Reason, receipt.Missing));

    public void EventBack_Stash() => Answer(VUIEvent_Back, Receipt.Done);

    static VUIGameInfo DescribeStash()
    {
        var steps = m_GameData.m_StashCapacityCenter.GetData().Select((row, index) => DescribeCapacity(row, index + 1));
        var goods = m_GameData.m_ItemCenter.GetData().Keys.Select(MaterialOf).OfType<CItemInfoLevel>()
            .Select(row => new VUIGoodsInfo(row.nID, row.Quality(), row.sName, HeldCount(row.nID), row.SellPrice()));
        return new VUIGameInfo { stash_info = new VUIStashInfo(m_DataCenter.StashLevel, [.. steps], [.. goods]) };
    }

    static VUIStashUpdateInfo DescribeCapacity(CStashCapacity row, int level)
    {
        if (m_GameData.GetStashCapacity(level + 1) is not { } next)
            return new VUIStashUpdateInfo(level, new VUIPriceInfo(), row.nCapacity, "MAX");

        string text = $"Add Stash Size to {next.nCapacity}({{color:1eff0000}}+{next.nCapacity - row.nCapacity}{{color}})";
        return new VUIStashUpdateInfo(level, new VUIPriceInfo(next.nPrice, next.isCrystalPurchase), row.nCapacity, text);
    }

    void SellMaterial(SendEvent_SceneStash request)
    {
        int count = Math.Min(request.rparam, HeldCount(request.wparam));
        if (count >= 1 && MaterialOf(request.wparam) is { } row)
            Answer(request.name, Till.Sell(row.SellPrice().Times(count), () => m_DataCenter.AddMaterialNum(row.nID, -count)));
    }
}
