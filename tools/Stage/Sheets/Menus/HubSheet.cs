using static Zelko.Tests.MenuHand;
using static Zelko.VUIEvent;

namespace Zelko.Tests;

sealed class HubSheet : MenuSheet
{
    protected override (string, Action)[] States =>
    [
        ("village", () => Arrive()),
        ("won", () => { Save.SceneProccess = 100; Arrive(); }),
        ("left", () => Face(Arrive(), hub => hub.go_forge)),
        ("right", () => Face(Arrive(), hub => hub.go_blackmarket)),
        ("bonus", () => Open<Scene_MainMenu>()),
        ("options", () => Arrive(nameof(Scene_MainMenu.VUIEvent_Option), nameof(Scene_MainMenu.VUIEvent_BtnMusic))),
        ("credits", () => Arrive(nameof(Scene_MainMenu.VUIEvent_Option), nameof(Scene_MainMenu.VUIEvent_OpenCredits))),
        ("trophies", Trophies),
        ("missions", () => Arrive(nameof(Scene_MainMenu.VUIEvent_DailyMissions))),
        ("sale", Sale),
        ("review", () => Arrive().popup_review.Show()),
        ("coop", () => Arrive(nameof(Scene_MainMenu.VUIEvent_ClickBtnCoop))),
        ("unlocked", Unlocked),
        ("welcome", () => Tutor(1001, NewHelpState.Help01_ClickEnterForge)),
        ("onward", () => Tutor(1001, NewHelpState.Help08_ClickMap)),
        ("master", () => Tutor(1002, NewHelpState.Help11_ClickEnterSkills)),
    ];

    /// <summary>Enters the village, clicks its news away, and then the buttons with these handlers.</summary>
    static Scene_MainMenu Arrive(params string[] handlers)
    {
        var hub = Open<Scene_MainMenu>();
        ClickNewsAway();
        ClickAll(handlers);
        return hub;
    }

    static void Face(Scene_MainMenu hub, Func<Scene_MainMenu, VillageHouse> house) => hub.SetCurrentAngleEx(house(hub).Node);

    static void Trophies()
    {
        foreach (var (index, goal) in Data.m_AchievementCenter.GetData().Values.Where(goal => !goal.isDaily).Index())
            Save.AddAchiData(
                goal.nID, new CAchievementData { nID = goal.nID, nCurValue = goal.ltStep[^1].nStepPurpose / (1 + index * index * 8) });
        Arrive(nameof(Scene_MainMenu.VUIEvent_Acheviement), nameof(Scene_MainMenu.VUIEvent_TakeAchievement));
    }

    static void Sale()
    {
        var sale = new VUIAllSaleInfo();
        sale.AddItem(new(OnSaleType.Weapon, 5, "Thunder Scattergun", new(12500, UnitType.Gold), 0.7f));
        sale.AddItem(new(OnSaleType.Role, 3, "Mara", new(120, UnitType.Crystal), 0.5f));
        sale.AddItem(new(OnSaleType.Weapon, 9, "Bone Bow", new(900, UnitType.Gold), 0));
        Arrive().Publish(
            new BackEvent_SceneMainMenu(SceneMainMenuEventType.VUIEvent_SaleInfo, new VUIGameInfo { all_sale_info = sale }));
        Click(nameof(Scene_MainMenu.VUIEvent_OpenSale));
    }

    static void Unlocked()
    {
        Save.AddUnlockSign(kUnLockType.Character, 3);
        Save.AddUnlockSign(kUnLockType.Weapon, 9);
        foreach (var part in Data.m_AvatarCenter.GetData().Values.Where(part => part.m_nUnlockStageID > Save.LatestLevel).Take(4))
            Save.AddUnlockSign(kUnLockType.Avatar, part.m_nID);
        Open<Scene_MainMenu>();
        Click(nameof(Scene_MainMenu.VUIEvent_ClickDailyLoginBonus));
    }

    static void Tutor(int hunt, NewHelpState step)
    {
        (Save.LastLevel, Save.nTutorialVillageState) = (hunt, (int)step);
        VUIMappingInfo.Instance().SetNewHelpState(step);
        var hub = Open<Scene_MainMenu>();
        FollowGuide(until: () => !hub.popup_new_help!.GetBtnMask().Node.Active);
    }
}
