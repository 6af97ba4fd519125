using static Zelko.Tests.MenuHand;

namespace Zelko.Tests;

/// <summary>The co-op menus without a server: the other players come from the cache and from made-up member records.</summary>
sealed class CoopSheet : MenuSheet
{
    static readonly string[] Names =
        ["Ayla", "WWWWWWWWWWWW", "Old_Tusk", "Mira", "Bo", "RaptorBait", "Juniper", "Kesh", "Flint", "Odo", "Tam"];

    protected override (string, Action)[] States =>
    [
        ("name", () => Open<Scene_CoopInputName>()),
        ("lobby", () => Lobby()),
        ("card", () => Lobby(nameof(Scene_CoopMainMenu.VUIEvent_ClickBtnInfoCard))),
        ("titles", () => Lobby(nameof(Scene_CoopMainMenu.VUIEvent_ClickBtnInfoCard), nameof(Scene_CoopMainMenu.VUIEvent_ClickTitleList))),
        ("ranking", () => Lobby(nameof(Scene_CoopMainMenu.VUIEvent_ClickBtnRanking))),
        ("stranger", () => Lobby(nameof(Scene_CoopMainMenu.VUIEvent_ClickBtnRanking), nameof(Scene_CoopMainMenu.VUIEvent_RankingInfoCard))),
        ("friends", () => Lobby(nameof(Scene_CoopMainMenu.VUIEvent_ClickBtnFriends))),
        ("connecting", () => Lobby().Publish(new VUIEvent.BackEvent_SceneCoopMainMenu(ShowLoading, true, "Connecting..."))),
        ("alone", () => Room(1, seconds: 4)),
        ("arriving", () => Room(2, seconds: 0.2f)),
        ("full", () => Room(3, seconds: 1.3f)),
        ("warning", () => Room(2, seconds: 4).popup_start_warning.Show()),
    ];

    static VUIEvent.SceneCoopMainMenuEventType ShowLoading => VUIEvent.SceneCoopMainMenuEventType.VUIEvent_ShowLoading;

    static Scene_CoopMainMenu Lobby(params string[] clicks)
    {
        (Save.NickName, Save.HunterExpTotal, Save.BeAdmire, Save.Rank) = ("Thornback", 1500, 37, 14);
        Array.ForEach([1, 2, 5, 8, 9], Save.AddTitle);
        Data.m_DataCenterNet.arrRankInfo = [.. Names.Select(name => new CRankInfo { m_sID = name })];
        foreach (var (index, name) in Names.Index())
            AddCard(index, name);

        var scene = Open<Scene_CoopMainMenu>();
        while (scene.unlock_blink.IsShown)
            Escape();
        ClickAll(clicks);
        return scene;
    }

    static void AddCard(int index, string name)
    {
        var card = new CNameCardInfo();
        Save.GenerateNameCard(card);
        (card.m_sID, card.m_sNickName, card.m_nTitle, card.m_nRoleID) = (name, name, index + 1, 2 + index % 4);
        (card.m_nHunterLvl, card.m_nCombatPower, card.m_nBeAdmired) = (30 - 2 * index, 99999 >> index, 1200 >> index);
        Data.m_DataCenterNet.SetNameCardInfo(name, card);
        if (index is > 0 and < 8)
            Save.AddFriend(name);
    }

    static Scene_CoopRoom Room(int players, float seconds)
    {
        var scene = Open<Scene_CoopRoom>();
        scene.btn_start.SetShown(players < CGameNetManager.RoomSize);
        for (int index = 0; index < players; index++)
        {
            var member = OwnProfile.Build(Data)!;
            (member.m_sName, member.m_nCharID, member.m_nTitle, member.m_nCombatPower) = (Names[index], index + 1, 4 * index, 1284);
            member.m_sSignature = index == 1 ? "Forty letters is all that one may say here" : member.m_sSignature;
            VUIDataServer.Instance().PlayerEnterRoom(isMyself: index == 0, member);
        }
        Pass(seconds);
        return scene;
    }
}
