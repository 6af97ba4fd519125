using Member = Zelko.CGameNetManager.CNetUserInfo;

namespace Zelko;

// Another game may be a stranger's own and say anything, and what a hunt gives or takes is the player's for good. So each message is held
// here against the tables and the hunt, before it is handled, and nowhere after.
public sealed partial class CGameNetAccepter
{
    /// <summary>More of one kind than ever come in the five minutes of a hunt, and twice its bosses.</summary>
    const int MostOfAKind = 150, MostOfABoss = 8;

    /// <summary>In seconds: the hunt's clock stands still while one sees a film, or while their game hangs before the fight.</summary>
    const float MostClocksDiffer = 30;

    /// <summary>What no honest game would say; null when the message may be one's.</summary>
    static string? FaultOf(Member? sender, nmsg_struct message) => message switch
    {
        nmsg_lobby_player_to_other { m_NetUserInfoBase: var profile } => ProfileFault(profile),
        nmsg_lobby_other_to_player { m_dictData.Values: var all } => all.Select(ProfileFault).FirstOrDefault(fault => fault != null),
        nmsg_game_enter enter => EntryFault(enter),
        _ when m_GameScene is { } scene && sender != null => BattleFault(scene, sender, message),
        _ => null,
    };

    static string? ProfileFault(Member profile)
    {
        if (!PlayerId.IsFit(profile.m_sDeivceId))
            return $"\"{profile.m_sDeivceId}\" is no player's id";

        return m_GameData.GetCharacterInfo(profile.m_nCharID, profile.m_nCharLvl) == null
            ? $"there is no character {profile.m_nCharID} of level {profile.m_nCharLvl}"
            : null;
    }

    static string? EntryFault(nmsg_game_enter enter)
    {
        var (levelID, rankID, starts) = enter;
        if (m_GameData.GetGameLevelInfo(levelID) is not { } level)
            return $"there is no level {levelID}";
        if (rankID > m_DataCenter.HunterLvl)
            return $"rank {rankID} is above the player's";
        if (m_GameData.m_HunterLevelCenter.Get(rankID)?.m_ltGameLevel.Exists(farthest => levelID <= farthest) != true)
            return $"level {levelID} lies beyond rank {rankID}";
        if (starts.DistinctBy(start => start.m_nUID).Count() < starts.Count)
            return "two hunters have one id";

        var births = CStartPointManager.OfBirths(level);
        return starts.TrueForAll(start => births.IsInside2D(start.m_v3Pos)) ? null : "a hunter starts outside the level";
    }

    static string? BattleFault(iGameSceneBase scene, Member sender, nmsg_struct message) => message switch
    {
        nmsg_game_over { m_bWin: false } when scene.IsUndecided() && !MayBeLost(scene) => "a hunter still stands",
        nmsg_battle_result_playerrewards { m_nCharLvlResult: var level, m_nHunterLvlResult: var rank }
            when m_GameData.GetCharacterInfo(sender.m_nCharID, level) == null || rank > m_GameData.m_HunterCenter.GetData().Count =>
            $"nobody can reach level {level} and rank {rank}",
        nmsg_battle_result_admire { m_nId: var id } when !MayAdmire(sender, id) => $"it cannot admire {id}, or has done so",
        nmsg_social_addfriend { m_sId: var id } when id != sender.m_sDeivceId => "the id is not the sender's",

        // Only the result of a hunt offers it. In a waiting room one who comes and goes could fill the save with new ids.
        nmsg_social_addfriend when scene.IsUndecided() => "they have not hunted together yet",

        nmsg_player_revive { m_nPlayerId: var id } when !MayRise(scene, id) => $"user {id} has not asked for it",
        nmsg_player_switchweapon { m_nWeaponID: var id, m_nWeaponLvl: var level } when m_GameData.GetWeaponInfo(id, level) == null =>
            $"there is no weapon {id} of level {level}",
        nmsg_player_useskill { m_nSkillID: var id } when scene.GetPlayer(sender.m_nUID) is { } hunter && id != hunter.SkillID =>
            $"skill {id} is not its hunter's",
        nmsg_player_levelup { m_nLevel: var level } when m_GameData.GetCharacterInfo(sender.m_nCharID, level) == null =>
            $"its hunter has no level {level}",
        nmsg_battle_damage_player { m_nPlayerUID: var uid } when uid != sender.m_nUID => $"hunter {uid} is not its own",
        nmsg_battle_damage_mob { m_fDamage: < 0 } => "the damage is negative",

        nmsg_mgmanager_addmob mob => MonsterFault(scene, mob),
        nmsg_mgmanager_addmob_special visitor => VisitorFault(scene, visitor),
        nmsg_mob_state { m_nAI: var id } when m_GameData.GetAIInfo(id) == null => $"there is no AI {id}",
        nmsg_mob_skill { m_nComboSkillID: var id } when m_GameData.GetSkillComboInfo(id) == null => $"there is no combo {id}",
        _ => null,
    };

    static bool MayBeLost(iGameSceneBase scene) =>
        scene.GetPlayerData().Values.All(hunter => hunter.isDead) || scene.m_TaskManager.IsLostWithin(MostClocksDiffer + Clock.Skipped);

    /// <summary>Each counts once, and nobody admires themselves.</summary>
    static bool MayAdmire(Member sender, int id) =>
        Net.GetNetUserInfo(id) is { } admired && admired != sender && !sender.m_setAdmired.Contains(id);

    /// <summary>A revive costs crystals, which nobody may spend for another. One who is up has got the same answer before.</summary>
    static bool MayRise(iGameSceneBase scene, int id) =>
        Net.GetNetUserInfo(id) is not { m_bRevive: false } member || scene.GetPlayer(member.m_nUID) is not { isDead: true }
        || !scene.IsUndecided();

    /// <summary>What monsters leave stays with whoever gets it, so they are the hunt's own, no stronger and not many more.</summary>
    static string? MonsterFault(iGameSceneBase scene, nmsg_mgmanager_addmob mob)
    {
        var (id, level, uid, _, _, _, _) = mob;
        bool isBoss = m_GameData.GetMobInfo(id, level) is { nRareType: kMobRareType.Boss };
        int highest = scene.m_curHunterLevelInfo?.m_nMonsterLvlMax ?? 0;
        return scene.m_setMobKind.Contains(id)
            ? ArrivalFault(scene, id, level, uid, highest, isBoss ? MostOfABoss : MostOfAKind)
            : $"monster {id} is not the hunt's";
    }

    /// <summary>A rare visitor is as strong as the master's hunter, but comes only once.</summary>
    static string? VisitorFault(iGameSceneBase scene, nmsg_mgmanager_addmob_special visitor)
    {
        var (id, level, uid, _, _) = visitor;
        return iServerVerify.GetInstance().GetServerConfigInfo().m_ltWorldMonsterInfo.Exists(offer => offer.m_nMobID == id)
            ? ArrivalFault(scene, id, level, uid, iMobCenter.MaxLevel, most: 1)
            : $"the server does not offer monster {id}";
    }

    static string? ArrivalFault(iGameSceneBase scene, int mobID, int level, int uid, int highest, int most)
    {
        if (level > highest || m_GameData.GetMobInfo(mobID, level) == null)
            return $"monster {mobID} cannot have level {level}";
        if (scene.GetMobCome(mobID) >= most)
            return $"monster {mobID} has come {most} times already";
        return scene.GetMob(uid) != null ? $"there is a monster {uid} already" : null;
    }
}
