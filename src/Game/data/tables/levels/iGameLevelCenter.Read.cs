namespace Zelko;

// How levels and areas are read.
public partial class iGameLevelCenter
{
    public override void Read(XmlRow table)
    {
        m_dictGameLevelInfo.Clear();
        m_dictGameLevelGroupInfo.Clear();
        foreach (var row in table.Rows())
        {
            if (row.Name == "gamelevel" && row.Int("id") is { } level)
                ReadLevel(row, m_dictGameLevelInfo.AddOnce(level, new GameLevelInfo { nID = level }));
            else if (row.Name == "gamelevelgroup" && row.Int("id") is { } area)
                ReadArea(row, m_dictGameLevelGroupInfo.AddOnce(area, new GameLevelGroupInfo { nID = area }));
        }
    }

    static void ReadArea(XmlRow row, GameLevelGroupInfo area)
    {
        row.Read("name", ref area.sName);
        row.Read("icon", ref area.nIcon);
        row.Read("levellist", ref area.ltLevelList);
    }

    static void ReadLevel(XmlRow row, GameLevelInfo level)
    {
        ReadPresentation(row, level);
        ReadPlace(row, level);
        row.Read("gamewave", ref level.ltGameWave);
        row.Read("rank", ref level.nRank);
        row.Read("task", ref level.nTaskID);
        row.Read("exp", ref level.nRewardExp);
        row.Read("gold", ref level.nRewardGold);
        row.Read("proccess", ref level.m_nProccess);
        row.Read("limitmelee", ref level.m_bLimitMelee);

        level.ltMonsterNumLimit.AddRange(row.Rows("MonsterNumLimit").SelectMany(caps => caps.Rows("limit")).Select(ReadCap));
        level.ltSPTrigger.AddRange(ReadTriggers(row, "trigger_sp", "sp_cfg"));
        level.ltHPTrigger.AddRange(ReadTriggers(row, "trigger_hp", "hp_cfg"));
        foreach (var rewards in row.Rows("RewardMaterial"))
            level.ltRewardMaterial = ReadRewards(rewards);
        foreach (var advice in row.Rows("recommand"))
            ReadRecommendation(advice, level);
    }

    static void ReadPresentation(XmlRow row, GameLevelInfo level)
    {
        level.sLevelName = row.Text("name") ?? $"Level {level.nID}";
        level.sLevelDesc = row.Text("desc") ?? $"This is desc of Level {level.nID}";
        row.Read("icon", ref level.sIcon);
        row.Read("cutscene", ref level.sCutScene);
        row.Read("cutscenecontent", ref level.sCutSceneContent);
        row.Read("cutscene_ambience", ref level.sCutSceneAmbience);
        row.Read("BGM", ref level.sBGM);
        row.Read("BGM_ambience", ref level.sBGMAmbience);
    }

    static void ReadPlace(XmlRow row, GameLevelInfo level)
    {
        row.Read("scenename", ref level.sSceneName);
        row.Read("mood", ref level.nMood);
        row.Read("isskyscene", ref level.bIsSkyScene);
        row.Read("nav_plane", ref level.fNavPlane);
        row.Read("bp_cfg", ref level.nBirthPos);
        row.Read("sp_cfg_sky", ref level.nDefaultSPSky);
        row.Read("sp_cfg_ground", ref level.nDefaultSPGround);
        row.Read("hp_cfg_def", ref level.nDefaultHoverPoint);
        row.Read("tpbegin_cfg", ref level.nTPBeginCfg);
        row.Read("tpend_cfg", ref level.nTPEndCfg);
    }

    static MonsterNumLimitInfo ReadCap(XmlRow row) => new()
    {
        nLimitType = row.Int("type") ?? 0,
        nLimitValue = row.Int("value") ?? 0,
        nMax = row.Int("maxnumber") ?? 0,
    };

    static IEnumerable<StartPointTrigger> ReadTriggers(XmlRow level, string element, string pointSet)
    {
        foreach (var (eventType, row) in level.Keyed(element, "trigger"))
        {
            var trigger = new TriggerInfo { nEventType = eventType };
            row.Read("triggervalue", ref trigger.ltEventParam);
            row.Read("triggerloop", ref trigger.bEventLoop);
            yield return new StartPointTrigger { m_Trigger = trigger, m_nStartPointCfg = row.Int(pointSet) ?? 0 };
        }
    }

    static List<CRewardMaterial> ReadRewards(XmlRow row)
    {
        var rewards = row.Ints("material").Select(id => new CRewardMaterial { nID = id }).ToList();
        row.Spread("mincount", rewards, (reward, count) => reward.nMinCount = count);
        row.Spread("maxcount", rewards, (reward, count) => reward.nMaxCount = count);
        return rewards;
    }

    static void ReadRecommendation(XmlRow row, GameLevelInfo level)
    {
        row.Read("recommandtype", ref level.m_nRecommandType);
        row.Read("recommandid", ref level.m_nRecommandID);
        row.Read("recommandlevel", ref level.m_nRecommandLevel);
        row.Read("islimit", ref level.m_bRecommandLimit);
    }
}
