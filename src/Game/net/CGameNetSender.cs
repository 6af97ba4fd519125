using Zelko.VNetSdk;
using Member = Zelko.CGameNetManager.CNetUserInfo;

namespace Zelko;

/// <summary>Makes the messages of a room and sends them. Its callers decide when one is due.</summary>
public sealed class CGameNetSender
{
    const int Everyone = -1;

    static VNetManager Facade => VNetManager.GetInstance();

    public static CGameNetSender GetInstance() => Single<CGameNetSender>.Instance;

    static void Send(nmsg_struct message) => Facade.BroadcastMessage(message);

    public void SendMsg_LOBBY_OTHER_TO_PLAYER(int nId, Dictionary<int, Member> dictData) =>
        Facade.SendMessage(nId, new nmsg_lobby_other_to_player(dictData));

    public void SendMsg_LOBBY_PLAYER_TO_OTHER(Member netuserinfobase) => Send(new nmsg_lobby_player_to_other(netuserinfobase));

    /// <summary>Sends the room into a level, each member with an id and a place; nothing for a level that does not exist.</summary>
    public void SendMsg_GAME_ENTER(int nGameLevelID, int nHunterLevelID, VNetRoom room)
    {
        if (iGameApp.GetInstance().m_GameData.GetGameLevelInfo(nGameLevelID) is not { } level)
            return;

        var births = CStartPointManager.OfBirths(level);

        // One whose profile has not arrived yet would be a hunter that nobody else sees.
        List<nmsg_game_enter.player_pos> starts = [];
        foreach (var user in room.UserList.Where(user => CGameNetManager.GetInstance().GetNetUserInfo(user.Id) != null))
        {
            // Of many places the one with the most room, or friends would start in one body.
            var position = Enumerable.Range(0, 30).Select(_ => births.GetRandom()?.GetRandom2D() ?? Vector3.UnitY * level.fNavPlane)
                .MaxBy(place => starts.Select(start => Vector3.Distance(start.m_v3Pos, place)).DefaultIfEmpty().Min());
            starts.Add(new(user.Id, MyUtils.GetUID(), "", position, -Maths.Normal(position)));
        }

        Send(new nmsg_game_enter(nGameLevelID, nHunterLevelID, starts));
        Facade.StartRoom();
    }

    public void SendMsg_Game_START_REQUEST() => Send(new nmsg_game_start_request());

    public void SendMsg_GAME_START() => Send(new nmsg_game_start());

    public void SendMsg_GAME_OVER(bool bWin) => Send(new nmsg_game_over(bWin));

    public void SendMsg_PLAYER_DEAD() => Send(new nmsg_player_dead());

    public void SendMsg_PLAYER_REVIVE_REQUEST() => Send(new nmsg_player_revive_request());

    public void SendMsg_PLAYER_REVIVE(int nId) => Send(new nmsg_player_revive(nId));

    /// <summary>Only the destination travels: a replica walks on from where it stands.</summary>
    public void SendMsg_PLAYER_MOVE(Vector3 v3Src, Vector3 v3Dst) =>
        Send(new nmsg_player_move(kNetSynchronizeParam.SyncMoveInterval, [v3Dst]));

    public void SendMsg_PLAYER_MOVESTOP(Vector3 v3Dst) => Send(new nmsg_player_stopmove(v3Dst));

    public void SendMsg_PLAYER_AIM(Vector3 v3AimPoint) => Send(new nmsg_player_aim(v3AimPoint));

    public void SendMsg_PLAYER_SHOOT(bool bShoot) => Send(new nmsg_player_shoot(bShoot));

    public void SendMsg_PLAYER_SWITCHWEAPON(int nWeaponID, int nWeaponLevel) => Send(new nmsg_player_switchweapon(nWeaponID, nWeaponLevel));

    public void SendMsg_PLAYER_USESKILL(int nSkillID, int nSkillLevel) => Send(new nmsg_player_useskill(nSkillID, nSkillLevel));

    public void SendMsg_PLAYER_BEATBACK(Vector3 point) => Send(new nmsg_player_beatback(point));

    public void SendMsg_PLAYER_LEVELUP(int nLevel) => Send(new nmsg_player_levelup(nLevel));

    public void SendMsg_MOB_HURT(int nMobUID, int nAction) => Send(new nmsg_mob_hurt(nMobUID, nAction));

    public void SendMsg_MOB_DEAD(int nMobUID, kMobEnd end, float fYaw = 0) => Send(new nmsg_mob_dead(nMobUID, end, fYaw));

    public void SendMsg_MOB_MOVE(int nMobUID, Vector3 v3Src, Vector3 v3Dst) => Send(new nmsg_mob_move(nMobUID, v3Src, v3Dst));

    public void SendMsg_MOB_HOVER(int nMobUID, Vector3 v3HoverPoint) => Send(new nmsg_mob_hover(nMobUID, v3HoverPoint));

    public void SendMsg_MOB_SKILL(int nMobUID, int nTargetUID, int nComboSkillID, int nComboSkillIndex) =>
        Send(new nmsg_mob_skill(nMobUID, nComboSkillID, nComboSkillIndex, nTargetUID));

    public void SendMsg_MOB_ACTION(int nMobUID, int nAction) => Send(new nmsg_mob_action(nMobUID, nAction));

    public void SendMsg_MOB_BEATBACK(int uid, Vector3 point) => Send(new nmsg_mob_beatback(uid, point));

    public void SendMsg_MOB_STUN(int uid, float time) => Send(new nmsg_mob_stun(uid, time));

    public void SendMsg_MOB_STATE(CCharMob mob) => Send(nmsg_mob_state.Of(mob));

    public void SendMsg_MGMANAGER_ADDMOB(int nMobID, int nMobLvl, int nMobUID, int nWaveID, int nSeq, Vector3 v3Pos, Vector3 v3Dir) =>
        Send(new nmsg_mgmanager_addmob(nMobID, nMobLvl, nMobUID, nWaveID, nSeq, v3Pos, v3Dir));

    public void SendMsg_MGMANAGER_ADDMOB_SPECIAL(int nMobID, int nMobLvl, int nMobUID, Vector3 v3Pos, Vector3 v3Dir) =>
        Send(new nmsg_mgmanager_addmob_special(nMobID, nMobLvl, nMobUID, v3Pos, v3Dir));

    public void SendMsg_BATTLE_DAMAGE_MOB(int nMobUID, float fDamage, bool bBlack = false, float fYaw = 0) =>
        Send(new nmsg_battle_damage_mob(nMobUID, bBlack, fDamage, fYaw));

    public void SendMsg_BATTLE_DAMAGE_PLAYER(int nPlayerUID, float fHP, float fMaxHP, float fStealth = 0, bool bByFinger = false) =>
        Send(new nmsg_battle_damage_player(nPlayerUID, fHP, fMaxHP, fStealth, bByFinger));

    public void SendMsg_BATTLE_RESULT_PLAYERREWARDS(int nTitle, int nCombatRatings, int nGainCrystalInGame, int nGainGoldInGame,
        int nBeadmireCount, int nCharLvlResult, int nCharExpResult, int nHunterLvlResult, int nHunterExpResult) =>
        Send(new nmsg_battle_result_playerrewards(nTitle, nCombatRatings, nGainCrystalInGame, nGainGoldInGame,
            nBeadmireCount, nCharLvlResult, nCharExpResult, nHunterLvlResult, nHunterExpResult));

    public void SendMsg_BATTLE_RESULT_ADMIRE(int nPlayerId) => Send(new nmsg_battle_result_admire(nPlayerId));

    public void SendMsg_SOCIAL_ADDFRIEND(string sDeviceId, int nid = Everyone)
    {
        if (nid == Everyone)
            Send(new nmsg_social_addfriend(sDeviceId));
        else
            Facade.SendMessage(nid, new nmsg_social_addfriend(sDeviceId));
    }
}
