namespace Zelko;

/// <summary>The table of skills and combos, into which the monsters' file and the players' file are merged.</summary>
public class iSkillCenter
{
    public string sFileNamePlayer = "";
    public string sMD5Player = "";
    public string sFileNameMonster = "";
    public string sMD5Monster = "";

    readonly OrderedDictionary<int, CSkillInfo> m_dictSkillInfo = [];
    readonly OrderedDictionary<int, CSkillComboInfo> m_dictSkillComboInfo = [];

    public void Clear()
    {
        m_dictSkillInfo.Clear();
        m_dictSkillComboInfo.Clear();
    }

    public OrderedDictionary<int, CSkillInfo> GetDataSkillInfo() => m_dictSkillInfo;

    public OrderedDictionary<int, CSkillComboInfo> GetDataSkillComboInfo() => m_dictSkillComboInfo;

    public CSkillInfo? GetSkillInfo(int nID) => m_dictSkillInfo.GetValueOrDefault(nID);

    public CSkillInfoLevel? GetSkillInfo(int nID, int nLevel) => GetSkillInfo(nID)?.Get(nLevel);

    public CSkillComboInfo? GetSkillComboInfo(int nComboID) => m_dictSkillComboInfo.GetValueOrDefault(nComboID);

    /// <summary>Whether a skill starts a boss's armoured phase.</summary>
    public bool IsContainBlackSkill(int nSkillID) => GetSkillInfo(nSkillID, 1)?.arrFunc.Contains(kSkillFunc.Black) == true;

    public bool IsContainBlackComboSkill(int nComboSkillID)
    {
        if (GetSkillComboInfo(nComboSkillID) is not { } combo)
            return false;

        foreach (int skill in combo.ltSkill)
            if (IsContainBlackSkill(skill))
                return true;
        return false;
    }

    public bool Load_Monster(string sFileName) => Load(sFileNameMonster = sFileName, ref sMD5Monster, Load_MonsterData);

    public bool Load_Player(string sFileName) => Load(sFileNamePlayer = sFileName, ref sMD5Player, Load_PlayerData);

    static bool Load(string name, ref string digest, Action<string> merge)
    {
        if (Resources.Text(StoredTable.Folder + name) is not { } stored)
            return false;

        digest = MyUtils.GetMD5(stored);
        merge(stored);
        return true;
    }

    public void Load_MonsterData(string content) => Merge(StoredTable.Unpack(content), withCombos: true);

    public void Load_PlayerData(string content) => Merge(StoredTable.Unpack(content), withCombos: false);

    public Action? OnFetchMonsterData(string content) => TryPush(sFileNameMonster, content, withCombos: true);

    public Action? OnFetchPlayerData(string content) => TryPush(sFileNamePlayer, content, withCombos: false);

    Action? TryPush(string name, string stored, bool withCombos)
    {
        var scratch = new iSkillCenter();
        return StoredTable.Try(
            name, stored, table => scratch.Read(table, withCombos), table => Read(table, withCombos), $"fetch {name} failed");
    }

    void Merge(string xml, bool withCombos) => Read(XmlRow.Parse(xml), withCombos);

    /// <summary>Merges the sections below a document element; only the monsters' file has combos.</summary>
    public void Read(XmlRow table, bool withCombos)
    {
        foreach (var section in table.Rows())
        {
            if (section.Name == "skillinfo")
                LoadSkillInfo(section);
            else if (section.Name == "comboinfo" && withCombos)
                LoadSkillComboInfo(section);
        }
    }

    public void LoadSkillInfo(XmlRow section)
    {
        foreach (var (id, row) in section.Keyed("skill"))
        {
            if (row.Int("lvl") is not { } level)
                continue;

            var skill = m_dictSkillInfo.GetOrAdd(id, _ => new CSkillInfo { nID = id });
            var info = skill.m_dictSkillInfoLevel.GetOrAdd(level, _ => new CSkillInfoLevel { nID = id, nLevel = level });
            ReadEffect(row, info);
            ReadCast(row, info);
            ReadOffer(row, skill, info);
        }
    }

    static void ReadEffect(XmlRow row, CSkillInfoLevel info)
    {
        row.Read("type", ref info.nType);
        row.Read("rangetype", ref info.nRangeType);
        row.Read("rangetypevalue", ref info.ltRangeValue);
        row.Read("targetlimit", ref info.nTargetLimit);
        row.Read("targetmax", ref info.nTargetMax);
        row.ReadFunctions(info.arrFunc, info.arrValueX, info.arrValueY);
        row.Read("ismutiply", ref info.m_bMutiply);
        row.Read("mutiplyeff", ref info.m_fMutiplyEff);
        row.Read("mutiplyefftime", ref info.m_fMutiplyEffTime);
    }

    static void ReadCast(XmlRow row, CSkillInfoLevel info)
    {
        row.Read("skillmode", ref info.nSkillMode);
        row.Read("skillmodevalue", ref info.ltSkillModeValue);
        row.Read("action", ref info.nAnim);
        row.Read("actionspeed", ref info.fAnimSpeed);
        row.Read("actionloop", ref info.nAnimLoop);
        row.Read("actionbuff", ref info.nAnimBuffID);
        row.Read("useaudio", ref info.sUseAudio);
    }

    static void ReadOffer(XmlRow row, CSkillInfo skill, CSkillInfoLevel info)
    {
        info.sName = row.Text("name") ?? $"Skill {skill.nID}";
        info.sDesc = row.Text("desc") ?? $"This is desc of Skill {skill.nID}";
        row.Read("icon", ref info.sIcon);
        row.Read("unlocklevel", ref skill.nUnlockLevel);
        row.Read("iscrystalunlock", ref skill.isCrystalUnlock);
        row.Read("unlockprice", ref skill.nUnlockPrice);
        row.Read("iscrystalpurchase", ref info.isCrystalPurchase);
        row.Read("purchaseprice", ref info.nPurchasePrice);
        row.Read("levelupdesc", ref info.sLevelUpDesc);
        row.Read("rank", ref info.nRank);
    }

    public void LoadSkillComboInfo(XmlRow section)
    {
        foreach (var (id, row) in section.Keyed("combo"))
        {
            var combo = m_dictSkillComboInfo.GetOrAdd(id, _ => new CSkillComboInfo { nID = id });
            row.Read("ignorecombolimit", ref combo.isIgnoreComboLimit);
            row.Read("coldown", ref combo.fCoolDown);
            row.Read("skilllist", ref combo.ltSkill);
            row.Read("freezetime", ref combo.fFreezeTime);
            row.Read("usecount", ref combo.nUseCount);
        }
    }
}
