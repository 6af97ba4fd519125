namespace Zelko;

/// <summary>Records the player's actions for the collection server, and sends a heartbeat while the player is at it.</summary>
public sealed class CMirexCollectManager
{
    const float NotCounting = -1;
    const float m_fHeartBeatTime = 120;

    /// <summary>The seconds of the present stay in co-op; the first stay counts from the start of the game.</summary>
    float m_fCoopTime;

    float m_fHeartBeatTimeCount;

    public static CMirexCollectManager GetInstance() => Single<CMirexCollectManager>.Instance;

    public void Update(float deltaTime)
    {
        if (m_fCoopTime < 0)
        {
            m_fHeartBeatTimeCount = 0;
            return;
        }

        m_fCoopTime += deltaTime;
        m_fHeartBeatTimeCount += deltaTime;
        if (m_fHeartBeatTimeCount < m_fHeartBeatTime)
            return;

        m_fHeartBeatTimeCount = 0;
        SendOnline();
    }

    public void SendRegister() => Send(kEnumCollect.register);

    public void SendLogin() => Send(kEnumCollect.login);

    public void SendOnline() => Send(kEnumCollect.online);

    public void SendRevive() => Send(kEnumCollect.revive);

    public void SendLeaveGame() => Send(kEnumCollect.leavegame);

    public void SendChalleageBoss() => Send(kEnumCollect.challeageboss);

    public void SendConsumeCrystal(int nCrystal, string sType, int nID, int nCount) =>
        Send(kEnumCollect.crystalconsume, ("cnum", nCrystal), ("typ", sType), ("gid", nID), ("num", nCount));

    public void SendConsumeGold(int nGold, string sType, int nID, int nCount) =>
        Send(kEnumCollect.goldconsume, ("gnum", nGold), ("typ", sType), ("gid", nID), ("num", nCount));

    public void SendPassLevel(int nLevelID) => Send(kEnumCollect.passlevel, ("mid", nLevelID));

    public void SendHunterLevel(int nLevel) => Send(kEnumCollect.hunterlevel, ("level", nLevel));

    public void SendCharLevel(int nCharID, int nLevel) => Send(kEnumCollect.charlevel, ("jid", nCharID), ("jlevel", nLevel));

    public void SendEnterCoop()
    {
        Send(kEnumCollect.entercoop);
        m_fCoopTime = 0;
    }

    public void SendQuitCoop()
    {
        if (m_fCoopTime < 0)
            return;

        Send(kEnumCollect.quitcoop, ("utime", $"{m_fCoopTime:G7}"));
        m_fCoopTime = NotCounting;
    }

    static void Send(int action, params (string Key, object Value)[] parameters) =>
        iMirexDataCollect.GetInstance().logEvent(action, parameters.ToDictionary(entry => entry.Key, entry => $"{entry.Value}"));
}
