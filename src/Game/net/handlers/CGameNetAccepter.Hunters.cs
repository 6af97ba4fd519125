using Member = Zelko.CGameNetManager.CNetUserInfo;

namespace Zelko;

// What the team mates report of themselves, and their revival.
public sealed partial class CGameNetAccepter
{
    static void OnMsg_PLAYER_DEAD(CCharPlayer hunter, Member sender, nmsg_player_dead message)
    {
        hunter.AddHP(-hunter.CurHP);
        hunter.OnDead(kDeadMode.None);
        m_GameUI?.SetProtraitDeathFlag(true, hunter.UID);
    }

    static void OnMsg_PLAYER_REVIVE_REQUEST(iGameSceneBase scene, Member sender, nmsg_player_revive_request message) =>
        Net.HearReviveRequest(sender);

    static void OnMsg_PLAYER_REVIVE(iGameSceneBase scene, Member sender, nmsg_player_revive message)
    {
        if (Net.GetNetUserInfo(message.m_nPlayerId) is { } asker)
            CGameNetManager.Grant(asker);
    }

    static void OnMsg_PLAYER_MOVE(CCharPlayer hunter, Member sender, nmsg_player_move message) => hunter.MoveTo(message.m_ltPath);

    static void OnMsg_PLAYER_MOVESTOP(CCharPlayer hunter, Member sender, nmsg_player_stopmove message) =>
        hunter.MoveStop(message.m_v3StopPoint);

    static void OnMsg_PLAYER_AIM(CCharPlayer hunter, Member sender, nmsg_player_aim message) => hunter.AimTo(message.m_v3AimPoint);

    static void OnMsg_PLAYER_SHOOT(CCharPlayer hunter, Member sender, nmsg_player_shoot message) => hunter.Shoot(message.m_bShoot);

    static void OnMsg_PLAYER_SWITCHWEAPON(CCharPlayer hunter, Member sender, nmsg_player_switchweapon message)
    {
        hunter.Shoot(false);
        hunter.UnEquipWeapon();
        hunter.EquipWeapon(message.m_nWeaponID, message.m_nWeaponLvl);
    }

    static void OnMsg_PLAYER_USESKILL(CCharPlayer hunter, Member sender, nmsg_player_useskill message)
    {
        var aim = hunter.FlatDirectionTo(hunter.m_v3NetAimPoint);
        hunter.Swing(Maths.DeltaAngle(Maths.Yaw(hunter.Dir2D), Maths.Yaw(aim)));
        hunter.Dir2D = aim;
        hunter.UseSkill(message.m_nSkillID, message.m_nSkillLvl);
    }

    static void OnMsg_PLAYER_BEATBACK(CCharPlayer hunter, Member sender, nmsg_player_beatback message) =>
        hunter.BeatBack(message.m_v3BeatBackPoint);

    static void OnMsg_PLAYER_LEVELUP(CCharPlayer hunter, Member sender, nmsg_player_levelup message) => hunter.LevelUp(message.m_nLevel);

    static void OnMsg_BATTLE_DAMAGE_PLAYER(iGameSceneBase scene, Member sender, nmsg_battle_damage_player message)
    {
        if (scene.GetPlayer(sender.m_nUID) is not { } hunter)
            return;

        // Only who is up reports their life, so this peer has missed how they got up.
        if (hunter.isDead && message.m_fCurHP > 0)
            CGameNetManager.Revive(scene, hunter);
        hunter.SetHP(message.m_fCurHP, message.m_fMaxHP);
        hunter.HideFor(message.m_fStealth);
        hunter.m_bNetByFinger = message.m_bByFinger;
    }
}
