/*
 * Moves a player's profile between a message body and a profile object, field by field. Read and
 * Write name the same keys, so a field that is added, renamed or dropped in one must change in the
 * other too. The caller passes the suffix that is appended to each key, which lets several
 * profiles share one body without overwriting each other. Sender and receiver have to build that
 * suffix alike.
 */
namespace Zelko;

/// <summary>A member's profile on the wire. Where a message holds several, each key ends in the index of its entry.</summary>
static class ProfileKeys
{
    /// <summary>
    /// With the suffix "2" the name comes from the key name2 and the weapons from weaponlist2. The
    /// weapon list is read with iMacroDefine.CarryWeaponMax, the other fields by key alone.
    /// </summary>
    public static CGameNetManager.CNetUserInfo Read(BodyReader body, string suffix) => new()
    {
        m_sDeivceId = body.Text("deviceid" + suffix),
        m_sName = body.Text("name" + suffix),
        m_nHunterLvl = body.Int("hunterlvl" + suffix),
        m_nHunterExp = body.Int("hunterexp" + suffix),
        m_nCharID = body.Int("charid" + suffix),
        m_nCharLvl = body.Int("charlvl" + suffix),
        m_nCharExp = body.Int("charexp" + suffix),
        m_nWeaponID = body.Int("weaponid" + suffix),
        m_nWeaponLvl = body.Int("weaponlvl" + suffix),
        m_nTitle = body.Int("titleid" + suffix),
        m_nCombatPower = body.Int("combatpower" + suffix),
        m_sSignature = body.Text("signature" + suffix),
        m_arrWeapon = body.Ints("weaponlist" + suffix, iMacroDefine.CarryWeaponMax),
        m_nAvatarHead = body.Int("avatarhead" + suffix),
        m_nAvatarUpper = body.Int("avatarupper" + suffix),
        m_nAvatarLower = body.Int("avatarlower" + suffix),
        m_nAvatarHeadup = body.Int("avatarheadup" + suffix),
        m_nAvatarNeck = body.Int("avatarneck" + suffix),
        m_nAvatarBracelet = body.Int("avatarbracelet" + suffix),
        m_nAvatarBadge = body.Int("avatarbadge" + suffix),
        m_nAvatarStone = body.Int("avatarstone" + suffix),
    };

    /// <summary>
    /// Takes the base type CNetUserInfoBase, while Read makes a CNetUserInfo, so a field that only
    /// the latter has does not travel through here. It adds to the body it is given, next to
    /// whatever the message has already put there.
    /// </summary>
    public static void Write(BodyWriter body, string suffix, CGameNetManager.CNetUserInfoBase profile) => body
        .Put("deviceid" + suffix, profile.m_sDeivceId)
        .Put("name" + suffix, profile.m_sName)
        .Put("hunterlvl" + suffix, profile.m_nHunterLvl)
        .Put("hunterexp" + suffix, profile.m_nHunterExp)
        .Put("charid" + suffix, profile.m_nCharID)
        .Put("charlvl" + suffix, profile.m_nCharLvl)
        .Put("charexp" + suffix, profile.m_nCharExp)
        .Put("weaponid" + suffix, profile.m_nWeaponID)
        .Put("weaponlvl" + suffix, profile.m_nWeaponLvl)
        .Put("titleid" + suffix, profile.m_nTitle)
        .Put("combatpower" + suffix, profile.m_nCombatPower)
        .Put("signature" + suffix, profile.m_sSignature)
        .Put("weaponlist" + suffix, profile.m_arrWeapon)
        .Put("avatarhead" + suffix, profile.m_nAvatarHead)
        .Put("avatarupper" + suffix, profile.m_nAvatarUpper)
        .Put("avatarlower" + suffix, profile.m_nAvatarLower)
        .Put("avatarheadup" + suffix, profile.m_nAvatarHeadup)
        .Put("avatarneck" + suffix, profile.m_nAvatarNeck)
        .Put("avatarbracelet" + suffix, profile.m_nAvatarBracelet)
        .Put("avatarbadge" + suffix, profile.m_nAvatarBadge)
        .Put("avatarstone" + suffix, profile.m_nAvatarStone);
}
