using Zelko.kwAchievementSystem;

namespace Zelko;

/// <summary>The one place where the menus meet the game: it answers their requests from the tables and the save, a file for each.</summary>
/// <remarks>
/// An answer runs its menu's handler at once, and that may ask again; so the save is written before the answer goes out. A refusal is an
/// answer, but a request that names nothing in the tables gets none. Apart from the lobby's views, nothing is kept between requests.
/// </remarks>
public sealed partial class VUIDataServer
{
    const int NoID = -1;

    static iGameApp App => iGameApp.GetInstance();
    static iGameData m_GameData => App.m_GameData;
    static iDataCenter m_DataCenter => m_GameData.m_DataCenter;
    static iDataCenterNet m_DataCenterNet => m_GameData.m_DataCenterNet;
    static iGameState m_GameState => App.m_GameState;
    static iShopDisplayCenter Shelves => m_GameData.m_ShopDisplayCenter;
    static iGameLevelCenter Levels => m_GameData.m_GameLevelCenter;
    static CAchievementManager Achievements => CAchievementManager.GetInstance();
    static VUIMappingInfo Mapping => VUIMappingInfo.Instance();
    static EventCenter.EventCenter Hub => EventCenter.EventCenter.Instance;
    static iServerVerify.CServerConfigInfo ServerConfig => iServerVerify.GetInstance().GetServerConfigInfo();

    public static VUIDataServer Instance() => Single<VUIDataServer>.Instance;

    /// <summary>Begins to listen; every menu calls it when it wakes, and only the first call adds anything.</summary>
    public void Initialize()
    {
        Hub.Register<SendEvent_SceneMain>(VUIEvent_BackInfo_SceneMain);
        Hub.Register<SendEvent_SceneMainMenu>(VUIEvent_BackInfo_SceneMainMenu);
        Hub.Register<SendEvent_SceneEquip>(VUIEvent_BackInfo_SceneEquip);
        Hub.Register<SendEvent_SceneStash>(VUIEvent_BackInfo_SceneStash);
        Hub.Register<SendEvent_SceneSkill>(VUIEvent_BackInfo_SceneSkill);
        Hub.Register<SendEvent_SceneForge>(VUIEvent_BackInfo_SceneForge);
        Hub.Register<SendEvent_SceneTavern>(VUIEvent_BackInfo_SceneTavern);
        Hub.Register<SendEvent_SceneMap>(VUIEvent_BackInfo_SceneMap);
        Hub.Register<SendEvent_SceneGold>(VUIEvent_BackInfo_SceneGold);
        Hub.Register<SendEvent_SceneCoopInputName>(VUIEvent_BackInfo_SceneCoopInputName);
        Hub.Register<SendEvent_SceneCoopMainMenu>(VUIEvent_BackInfo_SceneCoopMainMenu);
        Hub.Register<SendEvent_SceneCoopRoom>(VUIEvent_BackInfo_SceneCoopRoom);
        Hub.Register<SendEvent_SceneBlackMarket>(VUIEvent_BackInfo_SceneBlackMarket);
        ListenToRooms();
    }

    void Publish<TAnswer>(TAnswer answer) => Hub.Publish(this, answer);

    /// <summary>What a top-bar request does in every menu; null, and no change, when the player's hunter is unknown.</summary>
    VUIGameInfo? OpenMenu(AndroidReturnPlugin.OnEvent? backKey, bool withLook = false)
    {
        if (DescribePlayer(withLook) is not { } player)
            return null;

        AndroidReturnPlugin.instance.SetBackFunc(backKey);
        m_GameState.m_bBlackMarketOpen = false;
        m_ConnectAttempt = null;
        return new VUIGameInfo { player_info = player };
    }

    static VUIPlayerInfo? DescribePlayer(bool withLook = false)
    {
        if (CurrentHunter() is not (var saved, var row))
            return null;

        var player = new VUIPlayerInfo
        {
            role_id = saved.nID,
            level = saved.nLevel,
            level_exp = m_GameData.GetCharacterInfo(saved.nID)!.IsMaxLevel(saved.nLevel) ? 0 : row.nExp,
            exp = saved.nExp,
            gold = m_DataCenter.Gold,
            crystal = m_DataCenter.Crystal,
        };
        if (!withLook)
            return player;

        (player.avatar_model, player.default_weapon) = (row.nModel, m_DataCenter.GetSelectWeapon(0));
        (player.avatar_head, player.avatar_body, player.avatar_leg, player.avatar_headup, player.avatar_neck, player.avatar_bracelet) =
            Outfit.Of(m_DataCenter).On(row);
        return player;
    }

    static (CCharSaveInfo Saved, CCharacterInfoLevel Row)? CurrentHunter() => OwnedHunter(m_DataCenter.CurCharID);

    /// <summary>A hunter who can be played, with the row of the level reached; one who is only unlocked has no such row.</summary>
    static (CCharSaveInfo Saved, CCharacterInfoLevel Row)? OwnedHunter(int id) =>
        m_DataCenter.GetCharacter(id) is { } saved && m_GameData.GetCharacterInfo(id, saved.nLevel) is { } row ? (saved, row) : null;

    static List<int> PassiveSkillsOf(int hunterID) => m_GameData.GetCharacterInfo(hunterID)?.ltCharacterPassiveSkill ?? [];

    static bool Owns(Dictionary<int, int> levels, int id) => levels.GetValueOrDefault(id) >= 1;

    static CItemInfoLevel? MaterialOf(int id) => m_GameData.GetItemInfo(id, 1) is { nType: kItemType.Material } row ? row : null;

    /// <summary>What a lock calls a level: its stage, and its number on the map there. Null for one that is not on the map.</summary>
    static string? HuntName(int levelID) => Levels.GetGroupInfo(Levels.GetGroupID(levelID)) is { } stage
        ? $"{stage.nID}-{stage.GetLevelIndex(levelID) + 1}"
        : null;

    static int HeldCount(int material) => Math.Max(0, m_DataCenter.GetMaterialNum(material));

    /// <summary>Reads a link that serves only once.</summary>
    static T Take<T>(ref T link) where T : struct
    {
        var target = link;
        link = default;
        return target;
    }

    static void SkipTutorial()
    {
        m_DataCenter.nTutorialVillageState = iDataCenter.VillageTutorialFinished;
        Mapping.SetNewHelpState(NewHelpState.Help_Over);
        App.SaveData();
    }

    /// <summary>The share of a thing's price that the server asks for.</summary>
    /// <param name="kind">A <see cref="kDiscountType"/>.</param>
    static float DiscountOf(int kind, int id)
    {
        if (kind == kDiscountType.Weapon && ServerConfig.IsGift(id))
            return 0;

        int percent = 100;
        ServerConfig.IsPriceOff(kind, id, ref percent);
        return percent / 100f;
    }

    /// <summary>Something new counts for more than something affordable.</summary>
    static NewMarkType MarkOf(bool isNew, bool isAffordable = false) =>
        isNew ? NewMarkType.New : isAffordable ? NewMarkType.Mark : NewMarkType.None;

    /// <summary>Moves a sign on from "never looked at" to "looked at"; false when it stood elsewhere.</summary>
    static bool NoteLookedAt(Dictionary<int, int> signs, int id, int unseen)
    {
        if (signs.GetValueOrDefault(id) != unseen)
            return false;

        signs[id] = unseen == kSignState.NeverLookWhenUnlock ? kSignState.LookedWhenUnlock : kSignState.LookedWhenPurchase;
        return true;
    }
}
