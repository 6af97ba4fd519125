using Zelko.VNetSdk;

namespace Zelko;

/// <summary>The phase of co-op play.</summary>
public enum kMutiplyState { None, ReadyToPlay, Gaming }

/// <summary>The seconds that the local hunter waits at least between two reports of a kind.</summary>
public static class kNetSynchronizeParam
{
    public const float SyncMoveInterval = 0.2f;
    public const float SyncAimInterval = 0.2f;
}

/// <summary>Knows the members of the room and who decides for it. A player without a room is its own room master.</summary>
public sealed partial class CGameNetManager : Component
{
    readonly Dictionary<int, CNetUserInfo> m_dictNetUserInfo = [];

    public kMutiplyState MutiplyState { get; set; }

    /// <summary>Whether the co-op battle has started, which it does once every member has loaded it.</summary>
    public bool IsGaming { get; set; }

    public int RoomateCount => m_dictNetUserInfo.Count;

    static IRoomClient? Connection => VNetManager.GetInstance().Connection;

    public static CGameNetManager GetInstance() => Singles.OnNode<CGameNetManager>("_GameNetManager");

    protected override void OnFrame()
    {
        if (IsConnected() && IsRoomMaster())
            StepAsMaster(Clock.Delta);
        iGameApp.GetInstance().m_GameData.m_DataCenterNet.Update(Clock.Delta);
    }

    void StepAsMaster(float deltaTime)
    {
        if (IsGaming)
            CountRevivesDown(deltaTime);
        else if (m_dictNetUserInfo.Values.All(static member => member.m_bLeaved || member.m_bLoaded))
            CGameNetSender.GetInstance().SendMsg_GAME_START();
    }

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

    public bool IsConnected() => Connection is not null;

    /// <summary>Whether this peer decides what monsters do, when they die and when the battle ends.</summary>
    public bool IsRoomMaster() => GetCurRoom() is not { UserCount: not 1 } room || IsMe(room.RoomMasterID);

    public bool IsMe(int nId) => GetMe() is not { } me || me.Id == nId;

    public VNetUser? GetMe() => Connection?.Myself;

    public VNetRoom? GetCurRoom() => Connection?.CurRoom;

    /// <summary>Adds a member's record, unless that id has one already.</summary>
    public void AddNetUserInfo(int nId, CNetUserInfo info)
    {
        if (m_dictNetUserInfo.TryAdd(nId, info))
            info.m_nId = nId;
    }

    public void DelNetUserInfo(int nId) => m_dictNetUserInfo.Remove(nId);

    public void ClearNetUserInfo() => m_dictNetUserInfo.Clear();

    public Dictionary<int, CNetUserInfo> GetNetUserInfoData() => m_dictNetUserInfo;

    public CNetUserInfo? GetNetUserInfo(int nId) => m_dictNetUserInfo.GetValueOrDefault(nId);

    /// <summary>The local player's own record; none without a connection.</summary>
    public CNetUserInfo? GetNetUserInfo() => GetMe() is { } me ? GetNetUserInfo(me.Id) : null;

    public CNetUserInfo? GetNetUserInfoByIndex(int nIndex) => m_dictNetUserInfo.Values.ElementAtOrDefault(nIndex);

    /// <summary>The member shown in that row of the result panel.</summary>
    public CNetUserInfo? GetNetUserInfoByResultIndex(int nIndex) =>
        m_dictNetUserInfo.Values.FirstOrDefault(member => member.m_nResultIndex == nIndex);
}
