/*
 * Gives the room messages their common base and the envelope that they travel in. On the way out,
 * Envelope.Seal calls Pack, which lets the record's own Write fill a new body, and puts the id
 * beside it. On the way in, Envelope.Open takes the two apart, and nmsg_struct.UnPack finds the
 * reader for the id and rebuilds the record. A new message needs an entry in that table of
 * readers, or UnPack gives null for it.
 */
using Zelko.VNetSdk;
using static Zelko.kGameNetEnum;

namespace Zelko;

/// <summary>A message between the players of a room.</summary>
public abstract record nmsg_struct(kGameNetEnum msghead)
{
    /// <summary>The ids that travel, each with the reader of its record.</summary>
    static readonly Dictionary<kGameNetEnum, Func<BodyReader, nmsg_struct>> s_dictReader = new()
    {
        [LOBBY_OTHER_TO_PLAYER] = nmsg_lobby_other_to_player.UnPack,
        [LOBBY_PLAYER_TO_OTHER] = nmsg_lobby_player_to_other.UnPack,
        [GAME_ENTER] = nmsg_game_enter.UnPack,
        [GAME_START_REQUEST] = _ => new nmsg_game_start_request(),
        [GAME_START] = _ => new nmsg_game_start(),
        [GAME_OVER] = nmsg_game_over.UnPack,
        [PLAYER_DEAD] = _ => new nmsg_player_dead(),
        [PLAYER_REVIVE_REQUEST] = _ => new nmsg_player_revive_request(),
        [PLAYER_REVIVE] = nmsg_player_revive.UnPack,
        [PLAYER_MOVE] = nmsg_player_move.UnPack,
        [PLAYER_MOVESTOP] = nmsg_player_stopmove.UnPack,
        [PLAYER_AIM] = nmsg_player_aim.UnPack,
        [PLAYER_SHOOT] = nmsg_player_shoot.UnPack,
        [PLAYER_SWITCHWEAPON] = nmsg_player_switchweapon.UnPack,
        [PLAYER_SKILL] = nmsg_player_useskill.UnPack,
        [PLAYER_BEATBACK] = nmsg_player_beatback.UnPack,
        [PLAYER_LEVELUP] = nmsg_player_levelup.UnPack,
        [MOB_HURT] = nmsg_mob_hurt.UnPack,
        [MOB_DEAD] = nmsg_mob_dead.UnPack,
        [MOB_MOVE] = nmsg_mob_move.UnPack,
        [MOB_SKILL] = nmsg_mob_skill.UnPack,
        [MOB_ACTION] = nmsg_mob_action.UnPack,
        [MOB_BEATBACK] = nmsg_mob_beatback.UnPack,
        [MOB_HOVER] = nmsg_mob_hover.UnPack,
        [MGMANAGER_ADDMOB] = nmsg_mgmanager_addmob.UnPack,
        [MGMANAGER_ADDMOB_SPECIAL] = nmsg_mgmanager_addmob_special.UnPack,
        [BATTLE_DAMAGE_MOB] = nmsg_battle_damage_mob.UnPack,
        [BATTLE_DAMAGE_PLAYER] = nmsg_battle_damage_player.UnPack,
        [BATTLE_RESULT_PLAYERREWARDS] = nmsg_battle_result_playerrewards.UnPack,
        [BATTLE_RESULT_ADMIRE] = nmsg_battle_result_admire.UnPack,
        [SOCIAL_ADDFRIEND] = nmsg_social_addfriend.UnPack,
        [MOB_STATE] = nmsg_mob_state.UnPack,
        [MOB_STUN] = nmsg_mob_stun.UnPack,
    };

    /// <summary>The record that a body holds; null for an id that does not travel, and when the reader has found a fault.</summary>
    public static nmsg_struct? UnPack(kGameNetEnum id, BodyReader body) =>
        s_dictReader.GetValueOrDefault(id)?.Invoke(body) is { } message && body.Fault == null ? message : null;

    public TypedObject Pack()
    {
        var writer = new BodyWriter();
        Write(writer);
        return writer.Body;
    }

    /// <summary>
    /// Stays empty for messages that say everything by their id, such as nmsg_player_dead. A record
    /// with fields has to override it; without that it still compiles, but its fields are not sent.
    /// </summary>
    protected virtual void Write(BodyWriter body) { }
}

/// <summary>What a message travels in: its id and its body.</summary>
public static class Envelope
{
    /// <summary>
    /// The id is the one that the record passed to its base constructor, so the caller cannot pair
    /// a body with the wrong id.
    /// </summary>
    public static TypedObject Seal(nmsg_struct message) =>
        new BodyWriter().Put("msghead", (int)message.msghead).Put("data", message.Pack()).Body;

    public static (kGameNetEnum Id, TypedObject? Body) Open(TypedObject? envelope)
    {
        var reader = new BodyReader(envelope);
        // The cast accepts any number, even one that kGameNetEnum does not define; UnPack then
        // finds no reader and gives null.
        return ((kGameNetEnum)reader.Int("msghead"), reader.Nested("data"));
    }
}
