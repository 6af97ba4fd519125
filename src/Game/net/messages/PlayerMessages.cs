/*
 * Carries what happens to a hunter between the players of a room, one sealed record per event:
 * death, revival, movement, aim, fire, weapon, skill, knock-back and level. Each record hands its
 * id to nmsg_struct, whose table calls the static UnPack for a body that came in, while Pack calls
 * the Write override for one that goes out. Both methods of a record must use the same keys, as
 * nothing else ties them together. Records without fields have neither method.
 */
using static Zelko.kGameNetEnum;

namespace Zelko;

// What each peer reports of its own hunter.

public sealed record nmsg_player_dead() : nmsg_struct(PLAYER_DEAD);

/// <summary>
/// Holds no id of the member who asks, whereas the answer, nmsg_player_revive, names the one to
/// revive.
/// </summary>
public sealed record nmsg_player_revive_request() : nmsg_struct(PLAYER_REVIVE_REQUEST);

/// <summary>The room master grants the revive of the member with that room id.</summary>
public sealed record nmsg_player_revive(int m_nPlayerId) : nmsg_struct(PLAYER_REVIVE)
{
    public static nmsg_player_revive UnPack(BodyReader body) => new(body.Int("netid"));

    protected override void Write(BodyWriter body) => body.Put("netid", m_nPlayerId);
}

public sealed record nmsg_player_move(float m_fTime, List<Vector3> m_ltPath) : nmsg_struct(PLAYER_MOVE)
{
    const int MostPoints = 64;

    /// <summary>
    /// The lambda reads one point by its index, so it must build the same key as the loop in Write.
    /// </summary>
    public static nmsg_player_move UnPack(BodyReader body) =>
        new(body.Float("time"), body.List("pointcount", MostPoints, index => body.Vector($"point{index}")));

    /// <summary>
    /// A path of two points gives time, a pointcount of 2, point0 and point1; an empty path gives a
    /// pointcount of 0 and no points.
    /// </summary>
    protected override void Write(BodyWriter body)
    {
        body.Put("time", m_fTime).Put("pointcount", m_ltPath.Count);
        foreach (var (index, point) in m_ltPath.Index())
            body.Put($"point{index}", point);
    }
}

public sealed record nmsg_player_stopmove(Vector3 m_v3StopPoint) : nmsg_struct(PLAYER_MOVESTOP)
{
    public static nmsg_player_stopmove UnPack(BodyReader body) => new(body.Vector("stoppoint"));

    protected override void Write(BodyWriter body) => body.Put("stoppoint", m_v3StopPoint);
}

public sealed record nmsg_player_aim(Vector3 m_v3AimPoint) : nmsg_struct(PLAYER_AIM)
{
    public static nmsg_player_aim UnPack(BodyReader body) => new(body.Vector("aimpoint"));

    protected override void Write(BodyWriter body) => body.Put("aimpoint", m_v3AimPoint);
}

public sealed record nmsg_player_shoot(bool m_bShoot) : nmsg_struct(PLAYER_SHOOT)
{
    public static nmsg_player_shoot UnPack(BodyReader body) => new(body.Bool("isShoot"));

    protected override void Write(BodyWriter body) => body.Put("isShoot", m_bShoot);
}

public sealed record nmsg_player_switchweapon(int m_nWeaponID, int m_nWeaponLvl) : nmsg_struct(PLAYER_SWITCHWEAPON)
{
    /// <summary>
    /// Both arguments are ints, so swapping them would still compile and turn the level into the
    /// id; the same goes for nmsg_player_useskill.
    /// </summary>
    public static nmsg_player_switchweapon UnPack(BodyReader body) => new(body.Int("weaponid"), body.Int("weaponlvl"));

    protected override void Write(BodyWriter body) => body.Put("weaponid", m_nWeaponID).Put("weaponlvl", m_nWeaponLvl);
}

public sealed record nmsg_player_useskill(int m_nSkillID, int m_nSkillLvl) : nmsg_struct(PLAYER_SKILL)
{
    public static nmsg_player_useskill UnPack(BodyReader body) => new(body.Int("skillid"), body.Int("skilllvl"));

    protected override void Write(BodyWriter body) => body.Put("skillid", m_nSkillID).Put("skilllvl", m_nSkillLvl);
}

public sealed record nmsg_player_beatback(Vector3 m_v3BeatBackPoint) : nmsg_struct(PLAYER_BEATBACK)
{
    public static nmsg_player_beatback UnPack(BodyReader body) => new(body.Vector("beatback"));

    protected override void Write(BodyWriter body) => body.Put("beatback", m_v3BeatBackPoint);
}

public sealed record nmsg_player_levelup(int m_nLevel) : nmsg_struct(PLAYER_LEVELUP)
{
    public static nmsg_player_levelup UnPack(BodyReader body) => new(body.Int("level"));

    protected override void Write(BodyWriter body) => body.Put("level", m_nLevel);
}

/// <summary>Reserved: nobody sends it.</summary>
public sealed record nmsg_player_purchasebullet() : nmsg_struct(PLAYER_PURCHASEBULLET);
