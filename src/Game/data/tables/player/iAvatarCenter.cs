namespace Zelko;

/// <summary>One wearable part with its look, its levels and what unlocks it.</summary>
public class CAvatarInfo
{
    public int m_nID;

    /// <summary>A <see cref="kAvatarPart"/>.</summary>
    public int m_nType;
    public string m_sIcon = "";
    public string m_sModel = "";
    public string m_sTexture = "";
    public string m_sEffect = "";
    public string m_sName = "";

    /// <summary>Whether each hunter has a texture of their own for the part.</summary>
    public bool m_bLinkChar;
    public int m_nUnlockStageID;
    public int m_nUnlockHunterLvl;
    public readonly Dictionary<int, CAvatarInfoLevel> m_dictAvatarInfoLevel = [];

    public CAvatarInfoLevel? Get(int nLevel) => m_dictAvatarInfoLevel.GetValueOrDefault(nLevel);

    public int GetCount() => m_dictAvatarInfoLevel.Count;
}

/// <summary>A wearable part at one level.</summary>
public class CAvatarInfoLevel : UpgradeRow
{
    public int m_nLevel;
}

/// <summary>The table of armour and accessories.</summary>
public class iAvatarCenter : iBaseCenter
{
    readonly OrderedDictionary<int, CAvatarInfo> m_dictAvatar = [];

    public OrderedDictionary<int, CAvatarInfo> GetData() => m_dictAvatar;

    public CAvatarInfo? Get(int nID) => m_dictAvatar.GetValueOrDefault(nID);

    public CAvatarInfoLevel? Get(int nID, int nLevel) => Get(nID)?.Get(nLevel);

    public CAvatarInfo? GetRandomByType(int nType) => m_dictAvatar.Values.Where(part => part.m_nType == nType).ToList().DrawAny();

    public override void Read(XmlRow table)
    {
        m_dictAvatar.Clear();
        foreach (var (id, row) in table.Keyed("avatar"))
        {
            int level = row.Int("level") ?? 1;
            var part = m_dictAvatar.GetOrAdd(id, _ => new CAvatarInfo { m_nID = id });
            var info = part.m_dictAvatarInfoLevel.GetOrAdd(level, _ => new CAvatarInfoLevel { m_nLevel = level });
            ReadPart(row, part);
            ReadLevel(row, info);
        }
    }

    static void ReadPart(XmlRow row, CAvatarInfo part)
    {
        row.Read("type", ref part.m_nType);
        row.Read("icon", ref part.m_sIcon);
        row.Read("name", ref part.m_sName);
        row.Read("model", ref part.m_sModel);
        part.m_sTexture = row.Text("texture") ?? row.Text("model") ?? part.m_sTexture;
        row.Read("effect", ref part.m_sEffect);
        row.Read("islinkchar", ref part.m_bLinkChar);
        row.Read("unlockstage", ref part.m_nUnlockStageID);
        row.Read("unlockhunterlvl", ref part.m_nUnlockHunterLvl);
    }

    static void ReadLevel(XmlRow row, CAvatarInfoLevel info)
    {
        info.ReadEffectsAndPrice(row);
        row.Read("desc", ref info.sDesc);
        row.Read("levelupdesc", ref info.sLevelUpDesc);
        info.ltMaterials.AddRange(row.Ints("materials"));
        info.ltMaterialsCount.AddRange(row.Ints("materialscount").Take(info.ltMaterials.Count));
    }
}
