/*
 * Bundles the results that a MenuAnswer can carry, one nullable field for each sort. Whoever
 * answers sets the fields that matter and leaves the others null, and the menu reads them through
 * the getters or from the fields themselves.
 */
namespace Zelko;

/// <summary>The payload of an answer: only the parts that its menu reads are filled. They are made anew, so a menu may keep them.</summary>
public sealed class VUIGameInfo
{
    /// <summary>
    /// Null means that the answer does not carry this part, not that the part is empty, so a reader
    /// has to check before use.
    /// </summary>
    public VUIPlayerInfo? player_info;
    public VUICoopPlayerInfo? coop_player_info;
    public VUICoopFriendsInfo? coop_friends_info;
    public VUICoopRankingInfo? coop_ranking_info;
    public VUICoopTitleListInfo? coop_title_list_info;
    public VUIOptionInfo? option_info;
    public VUIAchievementInfo? achievement_info;
    public VUIDailyMissionsInfo? daily_missions_info;
    public VUIAllSaleInfo? all_sale_info;
    public VUIDailyLoginBonusInfo? daily_bonus_info;
    public VUIVilliageEnterInfo? villiage_enter_info;
    public VUIEquipInfo? equip_info;
    public VUIStashInfo? stash_info;
    public VUIAllSkillInfo? all_skill_info;
    public VUIWeaponInfo? weapon_info;
    public VUIAllRoleInfo? all_role_info;
    public VUIMapInfo? map_info;
    public VUIUpdatePlayerTextureInfo? player_texture_info;
    public VUIBlackMarketInfo? blackmarket_info;

    /// <summary>
    /// The getters hand out the stored object itself, so a change made through one is seen by
    /// everyone who holds this payload. The title list, daily missions, sales, login bonus and
    /// black market have no getter and are read from their fields.
    /// </summary>
    public VUIPlayerInfo? GetPlayerInfo() => player_info;
    public VUICoopPlayerInfo? GetCoopPlayerInfo() => coop_player_info;
    public VUICoopFriendsInfo? GetCoopFriendsInfo() => coop_friends_info;
    public VUICoopRankingInfo? GetCoopRankingInfo() => coop_ranking_info;
    public VUIUpdatePlayerTextureInfo? GetUpdatePlayerTextureInfo() => player_texture_info;
    public VUIOptionInfo? GetOptionInfo() => option_info;
    public VUIAchievementInfo? GetAchievementInfo() => achievement_info;
    public VUIVilliageEnterInfo? GetVilliageEnterInfo() => villiage_enter_info;
    public VUIEquipInfo? GetEquipInfo() => equip_info;
    public VUIStashInfo? GetStashInfo() => stash_info;
    public VUIAllSkillInfo? GetRoleSkillInfo() => all_skill_info;
    public VUIWeaponInfo? GetWeaponInfo() => weapon_info;
    public VUIAllRoleInfo? GetAllRoleInfo() => all_role_info;
    public VUIMapInfo? GetMapInfo() => map_info;
}
