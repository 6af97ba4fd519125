namespace Zelko;

// How a fallen hunter gets up in a shared battle: they ask for it, the master grants it, and what nobody grants runs out.
public sealed partial class CGameNetManager
{
    const float ReviveWindow = 20;

    IEnumerable<CNetUserInfo> RevivesAskedFor =>
        m_dictNetUserInfo.Values.Where(static member => member is { m_bRevive: true, m_bLeaved: false });

    /// <summary>Whether a fallen hunter still waits for an answer; until then the battle is not lost.</summary>
    public bool IsRevivePending => RevivesAskedFor.Any();

    /// <summary>Asks for the local hunter, and once only until the master has answered or the request has run out.</summary>
    public void AskForRevive()
    {
        if (GetNetUserInfo() is not { m_bRevive: false } me)
            return;

        NoteReviveRequest(me);
        Sender.SendMsg_PLAYER_REVIVE_REQUEST();
    }

    /// <summary>A member has asked, which the master grants at once.</summary>
    public void HearReviveRequest(CNetUserInfo asker)
    {
        NoteReviveRequest(asker);
        if (IsRoomMaster() && App.m_GameScene?.IsUndecided() == true)
            Sender.SendMsg_PLAYER_REVIVE(asker.m_nId);
    }

    static void NoteReviveRequest(CNetUserInfo asker) => (asker.m_bRevive, asker.m_fReviveTime) = (true, ReviveWindow);

    /// <summary>The master has granted it: the member's hunter gets up. False when a fallen one has not asked.</summary>
    public bool Grant(CNetUserInfo asker)
    {
        bool hasAsked = asker.m_bRevive;
        asker.m_bRevive = false;
        if (App.m_GameScene is not { } scene || !scene.IsUndecided() || scene.GetPlayer(asker.m_nUID) is not { isDead: true } hunter)
            return true;

        // A revive costs crystals, which nobody may spend for another.
        if (hasAsked)
            Revive(scene, hunter);
        return hasAsked;
    }

    static void Revive(iGameSceneBase scene, CCharPlayer hunter)
    {
        if (scene.IsMyself(hunter))
            scene.FinishRevive(true);
        else
            hunter.Revive(hunter.MaxHP);
        scene.GetGameUI()?.SetProtraitDeathFlag(false, hunter.UID);
    }

    void GrantAllRevives()
    {
        foreach (var asker in RevivesAskedFor)
            Sender.SendMsg_PLAYER_REVIVE(asker.m_nId);
    }

    // On every peer, or a player whose request nobody has answered could never ask again.
    void CountRevivesDown(float deltaTime)
    {
        foreach (var member in m_dictNetUserInfo.Values)
        {
            if (member.m_bLeaved || !member.m_bRevive)
                continue;

            member.m_fReviveTime -= deltaTime;
            member.m_bRevive = member.m_fReviveTime > 0;
        }
    }
}
