using Zelko.VNetSdk;
using Member = Zelko.CGameNetManager.CNetUserInfo;

namespace Zelko;

// Into the battle, its start, its end and its results.
public sealed partial class CGameNetAccepter
{
    static void OnMsg_GAME_ENTER(VNetUser sender, nmsg_game_enter message)
    {
        if (Net.HasEnteredGame)
            Log.Info("the game has been entered already");
        else if (!message.ltPlayerPos.Exists(start => Net.IsMe(start.m_nId)) || IsPartyGone(sender, message))
            Net.SearchElsewhere();
        else
            EnterGame(message);
    }

    /// <summary>Whether all others have left while this master's start was on its way: nobody meant to hunt alone.</summary>
    static bool IsPartyGone(VNetUser sender, nmsg_game_enter message) =>
        sender.IsItMe && message.ltPlayerPos is [_, _, ..] party && party.Count(start => Net.GetNetUserInfo(start.m_nId) != null) == 1;

    static void EnterGame(nmsg_game_enter message)
    {
        foreach (var member in Net.GetNetUserInfoData().Values.ToList())
        {
            if (message.ltPlayerPos.Find(start => start.m_nId == member.m_nId) is { } start)
            {
                (member.m_nUID, member.m_v3Pos, member.m_v3Dir) = (start.m_nUID, start.m_v3Pos, start.m_v3Dir);
                continue;
            }

            // Who parts a party once may do so again.
            Net.ShunMaster();
            Net.DelNetUserInfo(member.m_nId);
        }

        Net.RememberParty();
        Log.Info($"enter level {message.m_nGameLevelID} with {Net.RoomateCount} hunters");
        App.m_GameState.GameLevel = message.m_nGameLevelID;
        App.m_GameState.m_nCurHunterLevelID = message.m_nHunterLevelID;
        App.EnterScene(kGameSceneEnum.Game);
    }

    static void OnMsg_GAME_START_REQUEST(VNetUser sender, nmsg_game_start_request message)
    {
        if (Net.HasEnteredGame)
            Net.GetNetUserInfo(sender.Id)?.m_bLoaded = true;
    }

    // All members hear the room in one order, so they agree on who had not loaded by now and is left behind.
    static void OnMsg_GAME_START(VNetUser sender, nmsg_game_start message)
    {
        if (Net.IsGaming || !Net.HasEnteredGame || Net.GetNetUserInfo() is not { } me)
            return;

        if (!me.m_bLoaded)
        {
            Net.ShunMaster();
            VNetManager.GetInstance().LeaveRoom();
            return;
        }

        var gone = Net.GetNetUserInfoData().Values.Where(member => member.m_bLeaved || !member.m_bLoaded).ToList();
        if (gone is [var friend, ..] && gone.Count == Net.RoomateCount - 1)
        {
            GiveUpLonelyHunt(friend);
            return;
        }

        Net.IsGaming = true;
        gone.ForEach(Dismiss);
    }

    // Whoever went with friends did not mean to hunt alone, and would pay for leaving a hunt that has begun.
    static void GiveUpLonelyHunt(Member friend)
    {
        string reason = $"{friend.m_sName} has left the hunt.";
        Net.LeaveRoom();
        App.EnterScene(kGameSceneEnum.MutipyHome);
        CMessageBoxScript.GetInstance().MessageBox("", reason, null, null, "OK");
    }

    static void OnMsg_GAME_OVER(iGameSceneBase scene, Member sender, nmsg_game_over message)
    {
        if (!scene.IsUndecided())
            return;

        // The end of a cut-scene or of the tutorial would take the fight up again.
        scene.CutFilmShort();
        scene.FinishTutorial();
        if (scene.isWaitingRevive)
            scene.FinishRevive(false);
        scene.FinishGame(message.m_bWin, -1);
    }

    static void OnMsg_BATTLE_RESULT_PLAYERREWARDS(iGameSceneBase scene, Member sender, nmsg_battle_result_playerrewards result)
    {
        sender.m_nTitle = result.m_nTitle;
        sender.m_nCombatRatings = result.m_nCombatRatings;
        sender.m_nGainCrystalInGame = result.m_nGainCrystalInGame;
        sender.m_nGainGoldInGame = result.m_nGainGoldInGame;
        sender.m_nBeadmireCount = result.m_nBeadmireCount;
        (sender.m_nCharLvlResult, sender.m_nCharExpResult) = (result.m_nCharLvlResult, result.m_nCharExpResult);
        (sender.m_nHunterLvlResult, sender.m_nHunterExpResult) = (result.m_nHunterLvlResult, result.m_nHunterExpResult);
    }

    static void OnMsg_BATTLE_RESULT_ADMIRE(iGameSceneBase scene, Member sender, nmsg_battle_result_admire message)
    {
        var admired = Net.GetNetUserInfo(message.m_nId)!;
        sender.m_setAdmired.Add(admired.m_nId);
        admired.m_nBeadmireCount++;
        m_GameUI?.GetPanelMissionSuccessMutiply_PlayerRewards(admired.m_nResultIndex)?.m_AdmireCount.Value += 1;
        if (Net.IsMe(admired.m_nId))
            m_DataCenter.BeAdmire++;
    }
}
