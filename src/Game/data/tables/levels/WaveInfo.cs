namespace Zelko;

/// <summary>A burst of monsters: what starts it, who comes how fast, and what follows.</summary>
public class WaveInfo
{
    public int nID;
    public int nEventType;

    /// <summary>The parameters of the starting event; null for a wave that only another wave starts.</summary>
    public List<int>? ltEventParam;
    public bool bEventLoop;
    public bool m_bRandom;
    public int m_nMobCount;
    public float m_fDelayTime;
    public float m_fInterval = 0.1f;
    public int m_nNumAtOnce = 1;

    /// <summary>After the last spawn: -1 ends, a wave id goes on with that wave, anything else starts over.</summary>
    public int m_nLoop = -1;
    public List<WaveMobInfo> m_ltWaveMobInfo = [];
    public string sCutScene = "";
    public string sCutSceneContent = "";
    public string sCutSceneAmbience = "";
    public string sCutSceneBGM = "";
    public int nDefaultMobLevel = 1;

    /// <summary>The level of an entry's monster: its own, or else the wave's.</summary>
    public int LevelOf(WaveMobInfo entry) => entry.nLevel != 0 ? entry.nLevel : nDefaultMobLevel;

    /// <summary>The entry of a spawn, walking the list over and over.</summary>
    public WaveMobInfo? GetWaveMobInfo(int nIndex) =>
        nIndex < 0 || m_ltWaveMobInfo.Count == 0 ? null : m_ltWaveMobInfo[nIndex % m_ltWaveMobInfo.Count];

    /// <summary>An entry drawn by weight; a lone entry is taken whatever it weighs.</summary>
    public WaveMobInfo? GetWaveMobInfoRandom()
    {
        if (m_ltWaveMobInfo.Count <= 1)
            return GetWaveMobInfo(0);

        int total = (int)m_ltWaveMobInfo.TotalWeight(Weight);
        return total < 1 ? null : GetWaveMobInfo(m_ltWaveMobInfo.IndexReaching(Chance.Int(1, total), Weight));

        static float Weight(WaveMobInfo entry) => entry.nRandom;
    }

    public int GetWaveMobInfoCount() => m_ltWaveMobInfo.Count * MyUtils.MobNumExpand;

    /// <summary>How many monsters the wave spawns.</summary>
    public int GetWaveMobCount() => m_bRandom ? m_nMobCount * MyUtils.MobNumExpand : GetWaveMobInfoCount();
}

/// <summary>One monster entry of a wave.</summary>
public class WaveMobInfo
{
    public int nID;

    /// <summary>0 takes the wave's default level.</summary>
    public int nLevel;
    public int SpawnMode;

    /// <summary>0 lets the battle choose a point.</summary>
    public int nStartPoint;
    public int nRandom = 100;
}
