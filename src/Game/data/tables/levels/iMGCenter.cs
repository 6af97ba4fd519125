namespace Zelko;

/// <summary>The table of monster waves.</summary>
public class iMGCenter : iBaseCenter
{
    readonly OrderedDictionary<int, WaveInfo> m_dictWaveInfo = [];

    public OrderedDictionary<int, WaveInfo> GetData() => m_dictWaveInfo;

    public WaveInfo? Get(int nID) => m_dictWaveInfo.GetValueOrDefault(nID);

    public override void Read(XmlRow table)
    {
        m_dictWaveInfo.Clear();
        foreach (var (id, row) in table.Keyed("gamewave"))
            m_dictWaveInfo.AddOnce(id, ReadWave(id, row));
    }

    static WaveInfo ReadWave(int id, XmlRow row)
    {
        var wave = new WaveInfo { nID = id };
        row.Read("trigger", ref wave.nEventType);
        wave.ltEventParam = row.Ints("triggervalue") is [_, ..] values ? [.. values] : null;
        row.Read("triggerloop", ref wave.bEventLoop);
        row.Read("delay", ref wave.m_fDelayTime);
        row.Read("interval", ref wave.m_fInterval);
        row.Read("number", ref wave.m_nNumAtOnce);
        row.Read("loop", ref wave.m_nLoop);
        row.Read("cutscene", ref wave.sCutScene);
        row.Read("cutscenecontent", ref wave.sCutSceneContent);
        row.Read("cutscene_BGM", ref wave.sCutSceneBGM);
        row.Read("cutscene_ambience", ref wave.sCutSceneAmbience);
        row.Read("israndom", ref wave.m_bRandom);
        row.Read("mobcount", ref wave.m_nMobCount);
        row.Read("moblevel_default", ref wave.nDefaultMobLevel);
        foreach (var monsters in row.Rows("mob"))
            wave.m_ltWaveMobInfo = ReadEntries(monsters);
        return wave;
    }

    static List<WaveMobInfo> ReadEntries(XmlRow row)
    {
        var entries = row.Ints("mob_id").Select(id => new WaveMobInfo { nID = id }).ToList();
        row.Spread("mob_level", entries, (entry, level) => entry.nLevel = level);
        row.Spread("spawnmode", entries, (entry, mode) => entry.SpawnMode = mode);
        row.Spread("startpoint", entries, (entry, point) => entry.nStartPoint = point);
        row.Spread("random", entries, (entry, weight) => entry.nRandom = weight);
        return entries;
    }
}
