namespace Zelko;

// The requests and answers of the village.
public static partial class VUIEvent
{
    public enum SceneMainMenuEventType
    {
        None = 0,
        VUIEvent_TopBar = 1,
        VUIEvent_OptionInfo = 2,
        VUIEvent_AcheviementInfo = 3,
        VUIEvent_SaleInfo = 4,
        VUIEvent_EnterInfo = 5,
        VUIEvent_TakeAchievement = 6,          // wparam: achievement, lparam: star 1 to 3
        VUIEvent_ChangeMusic = 7,
        VUIEvent_ChangeSFX = 8,
        VUIEvent_Forum = 9,
        VUIEvent_EnterGold = 11,
        VUIEvent_EnterEquip = 12,
        VUIEvent_EnterForge = 13,
        VUIEvent_EnterTavern = 14,
        VUIEvent_EnterSkill = 15,
        VUIEvent_EnterStash = 16,
        VUIEvent_EnterMap = 17,
        VUIEvent_ShowReview = 18,              // answer only
        VUIEvent_HadAchievementReward = 19,    // answer only; true when a reward waits
        VUIEvent_ShowSale = 20,                // answer only
        VUIEvent_EnterSale = 21,               // wparam: OnSaleType, lparam: id
        VUIEvent_DailyLoginBonusInfo = 22,
        VUIEvent_ShowDailyLoginBonus = 23,     // answer only
        VUIEvent_ClickDailyLoginBonus = 24,
        VUIEvent_DailyMissionsInfo = 25,
        VUIEvent_TakeDailyMissionsReward = 26, // wparam: mission
        VUIEvent_HadDailyMissionsReward = 27,  // answer only; true when a reward waits
        VUIEvent_ShowUnlockItem = 28,          // answer only
        VUIEvent_OpenSupportURL = 29,
        VUIEvent_OpenReviewURL = 30,
        VUIEvent_CloseReviewURL = 31,
        VUIEvent_CloseSale = 32,
        VUIEvent_ShowUDID = 33,
        VUIEvent_SkipTutorial = 34,
        VUIEvent_EnterCoop = 35,               // answer: when false, str says how to get a server
        VUIEvent_EnterBlackMarket = 36,
    }

    public sealed record SendEvent_SceneMainMenu(SceneMainMenuEventType name, int wparam = 0, int lparam = 0)
        : MenuRequest<SceneMainMenuEventType>(name, wparam, lparam);

    public sealed class BackEvent_SceneMainMenu(SceneMainMenuEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneMainMenuEventType>(name, success, wparam, lparam)
    {
        public BackEvent_SceneMainMenu(SceneMainMenuEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;

        public BackEvent_SceneMainMenu(SceneMainMenuEventType name, string text) : this(name) => str = text;
    }
}
