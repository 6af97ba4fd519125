using static Zelko.VUIEvent;

namespace Zelko.Tests;

/// <summary>Asks the data server as the menus do, but without one: a new player, the real tables and a real save file.</summary>
public abstract class DataServerTest : PlayTest
{
    readonly List<object> heard = [];

    protected DataServerTest() => Connect();

    protected static iGameState State => App.m_GameState;

    protected static VUIMappingInfo Mapping => VUIMappingInfo.Instance();

    protected static iServerVerify.CServerConfigInfo Config => iServerVerify.GetInstance().GetServerConfigInfo();

    protected static EventCenter.EventCenter Hub => EventCenter.EventCenter.Instance;

    /// <summary>The pages that were opened.</summary>
    protected List<string> Pages { get; } = [];

    protected void Connect()
    {
        // Every menu does this when it wakes, and no request may be answered twice for it.
        VUIDataServer.Instance().Initialize();
        VUIDataServer.Instance().Initialize();
        Single<WebLinks>.Instance.Viewer = page =>
        {
            Pages.Add(page);
            return true;
        };
        Hear<BackEvent_SceneMain>();
        Hear<BackEvent_SceneMainMenu>();
        Hear<BackEvent_SceneEquip>();
        Hear<BackEvent_SceneStash>();
        Hear<BackEvent_SceneSkill>();
        Hear<BackEvent_SceneForge>();
        Hear<BackEvent_SceneTavern>();
        Hear<BackEvent_SceneMap>();
        Hear<BackEvent_SceneGold>();
        Hear<BackEvent_SceneBlackMarket>();
    }

    void Hear<T>() where T : class => Hub.Register<T>((_, answer) => heard.Add(answer));

    protected List<BackEvent_SceneMain> Ask(SceneMainEventType kind) => Ask<BackEvent_SceneMain>(new SendEvent_SceneMain(kind));

    protected List<BackEvent_SceneMainMenu> Ask(SceneMainMenuEventType kind, int wparam = 0, int lparam = 0) =>
        Ask<BackEvent_SceneMainMenu>(new SendEvent_SceneMainMenu(kind, wparam, lparam));

    protected List<BackEvent_SceneEquip> Ask(SceneEquipEventType kind, int wparam = 0, int lparam = 0, PopupType slot = PopupType.None) =>
        Ask<BackEvent_SceneEquip>(new SendEvent_SceneEquip(kind, wparam, lparam, slot));

    protected List<BackEvent_SceneStash> Ask(SceneStashEventType kind, int wparam = 0, int rparam = 0) =>
        Ask<BackEvent_SceneStash>(new SendEvent_SceneStash(kind, wparam, 0, rparam));

    protected List<BackEvent_SceneSkill> Ask(SceneSkillEventType kind, int wparam = 0, int lparam = 0) =>
        Ask<BackEvent_SceneSkill>(new SendEvent_SceneSkill(kind, wparam, lparam));

    protected List<BackEvent_SceneForge> Ask(SceneForgeEventType kind, int wparam = 0, int lparam = 0, int rparam = 0) =>
        Ask<BackEvent_SceneForge>(new SendEvent_SceneForge(kind, wparam, lparam, rparam));

    protected List<BackEvent_SceneTavern> Ask(SceneTavernEventType kind, int wparam = 0) =>
        Ask<BackEvent_SceneTavern>(new SendEvent_SceneTavern(kind, wparam));

    protected List<BackEvent_SceneMap> Ask(SceneMapEventType kind, int wparam = 0) =>
        Ask<BackEvent_SceneMap>(new SendEvent_SceneMap(kind, wparam));

    protected List<BackEvent_SceneGold> Ask(SceneGoldEventType kind, int wparam = 0) =>
        Ask<BackEvent_SceneGold>(new SendEvent_SceneGold(kind, wparam));

    protected List<BackEvent_SceneBlackMarket> Ask(SceneBlackMarketEventType kind, int wparam = 0) =>
        Ask<BackEvent_SceneBlackMarket>(new SendEvent_SceneBlackMarket(kind, wparam));

    /// <summary>Publishes a request under its own class, and gives all that it was answered with.</summary>
    protected List<TAnswer> Ask<TAnswer>(object request) => AnswersTo<TAnswer>(() =>
        Hub.GetType().GetMethod(nameof(Hub.Publish))!.MakeGenericMethod(request.GetType()).Invoke(Hub, [this, request]));

    protected List<TAnswer> AnswersTo<TAnswer>(Action deed)
    {
        heard.Clear();
        deed();
        return [.. heard.Cast<TAnswer>()];
    }

    /// <summary>What a player who closed the game without warning would find.</summary>
    protected static iDataCenter SaveOnDisk()
    {
        var copy = new iDataCenter(Data);
        Assert.True(copy.Load());
        return copy;
    }

    /// <summary>A level of a weapon that is made from materials, with the level before it owned and those materials at hand.</summary>
    protected static (int ID, CWeaponInfoLevel Row) ReadyUpgrade()
    {
        var (id, row) = Data.m_WeaponCenter.GetData().Values
            .SelectMany(weapon => weapon.m_dictWeaponLvlInfo.Values.Select(row => (weapon.nID, row)))
            .First(each => each.row is { nLevel: > 1, ltMaterials.Count: > 0, isCrystalPurchase: false });
        Save.SetWeaponLevel(id, row.nLevel - 1);
        foreach (var (material, count) in row.ltMaterials.Zip(row.ltMaterialsCount))
            Save.SetMaterialNum(material, count);
        return (id, row);
    }

    /// <summary>Replaces the black market's offers by one that lasts a minute, and gives its key.</summary>
    protected static int Offer(int type, int itemID, int gold)
    {
        const int Key = 1;
        var market = Data.m_BlackMarketCenter;
        market.GetData().Clear();
        market.GetData()[Key] = market.CreateItem(new CBlackItemInfo { m_nItemType = type, m_nItemID = itemID, m_nPrice = gold }, 60)!;
        return Key;
    }
}
