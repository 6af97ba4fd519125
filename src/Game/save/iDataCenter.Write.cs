using System.Xml.Linq;
using static Zelko.XmlText;

namespace Zelko;

// The save document: its plain fields, and how it is written.
public partial class iDataCenter
{
    const string RootElement = "gamedata";

    void ExchangePlayer(IAttributeExchange save)
    {
        save.Field("gold", ref m_nGold);
        save.Field("crystal", ref m_nCrystal);
        save.Field("stashlevel", ref m_nStashLevel);
        save.Field("latestlevel", ref m_nLatestLevel);
        save.Field("lastlevel", ref m_nLastLevel);
        save.Field("isunlocklevel", ref m_bUnLockLevel);
        save.Field("proccess", ref m_fSceneProccess);
        save.Field("crystaltotalgain", ref m_nCrystalTotalGain);
        save.Field("crystaltotalconsume", ref m_nCrystalTotalConsume);
        save.Field("isMusic", ref m_bMusic);
        save.Field("isSound", ref m_bSound);
        save.Field("isTutorial", ref m_bTutorial);
        save.Field("tutorialVillageState", ref m_nTutorialVillageState);
        save.Field("isEvaluate", ref m_bEvaluate);
        save.Field("enterappcount", ref m_nEnterAppCount);
        save.Field("dailyrewardcount", ref m_nDailyRewardCount);
        save.Field("dailyrewardhasgot", ref m_nDailyRewardHasGot);
    }

    void ExchangeCard(IAttributeExchange save)
    {
        save.Field("nickname", ref m_sNickName);
        save.Field("hunterlvl", ref m_nHunterLvl);
        save.Field("hunterexp", ref m_nHunterExp);
        save.Field("hunterexptotal", ref m_nHunterExpTotal);
        save.Field("combatpower", ref m_nCombatPower);
        save.Field("rank", ref m_nRank);
        save.Field("beadmired", ref m_nBeAdmired);
        save.Field("title", ref m_nTitle);
        save.Field("signature", ref m_sSignature);
        save.Field("deadincoop", ref m_DeadInCoopCount);
        save.Field("reviveincoop", ref m_ReviveInCoopCount);
        save.Field("mvpincoop", ref m_MVPCount);
    }

    void ExchangeOutfit(IAttributeExchange save)
    {
        save.Field("avatarhead", ref m_nAvatarHead);
        save.Field("avatarupper", ref m_nAvatarUpper);
        save.Field("avatarlower", ref m_nAvatarLower);
        save.Field("avatarheadup", ref m_nAvatarHeadup);
        save.Field("avatarneck", ref m_nAvatarNeck);
        save.Field("avatarwrist", ref m_nAvatarWrist);
        save.Field("avatarbadge", ref m_nAvatarBadge);
        save.Field("avatarstone", ref m_nAvatarStone);
    }

    /// <summary>Writes the whole save into an empty document, with what only a server's tables have.</summary>
    public void SaveData(XDocument doc)
    {
        var standing = m_ltSubstitute.FindAll(substitute => substitute.Stands);
        standing.ForEach(substitute => substitute.Write(substitute.Saved));
        try
        {
            WriteDocument(doc);
        }
        finally
        {
            standing.ForEach(substitute => substitute.Write(substitute.Taken));
        }
    }

    void WriteDocument(XDocument doc)
    {
        var root = new XElement(RootElement, Attribute("version", m_sSaveVersion), Attribute("gameversion", iMacroDefine.sGameVersion));
        ExchangePlayer(new AttributeWriter(root));
        ExchangeCard(new AttributeWriter(root));
        root.Add(WriteCompoundAttributes(), WritePassedLevels(), WriteGear(), WriteMaterials(), WriteSigns());
        root.Add(WriteCollections().Where(collection => collection.HasElements || collection.HasAttributes));
        doc.Add(root);
    }

    XAttribute?[] WriteCompoundAttributes()
    {
        var login = m_lastLoginTime;
        return
        [
            m_Photo == null ? null : Attribute("photo", Convert.ToBase64String(m_Photo)),
            Attribute("adsavedata", adsavedata),
            Attribute("killmonster", Pairs(m_dictKillMonster)),
            Attribute("worldmonsterkill", Pairs(m_dictWorldMonsterKill)),
            Attribute("lastlogintime", login.Year, login.Month, login.Day, login.Hour, login.Minute, login.Second),
            Attribute<int>("dailytask", m_ltDailyTask),
            IsPutBack ? Attribute(PriorityField, SetAside) : null,
            Attribute(HistoryField, History),
        ];
    }

    XElement WritePassedLevels() =>
        new("passedlevel", m_ltLevelSaveInfo.Select(level => Node(level.nID, Attribute("isignorecg", level.isIgnoreCG))));

    XElement[] WriteGear()
    {
        var hunters = m_dictCharSaveInfo.Values.Select(hunter =>
            Node(hunter.nID, Attribute("level", hunter.nLevel), Attribute("exp", hunter.nExp)));
        var passiveSlots = m_dictSelectPassiveSkill.Select(slots =>
            new XElement("selectnode", Attribute("charid", slots.Key), Attribute<int>("select", slots.Value)));
        return
        [
            new("character", Attribute("select", m_nCurCharID), hunters),
            new("weapon", Attribute<int>("select", m_arrSelectWeapon), Entries("node", "level", m_dictWeapon)),
            AttributeWriter.Element("avatar", ExchangeOutfit, Entries("node", "level", m_dictAvatar)),
            new("skill", passiveSlots, Entries("node", "level", m_dictPassiveSkill), Entries("node2", "level", m_dictSkill)),
            new("equipstone", Attribute("select", m_nCurEquipStone), Entries("node", "level", m_dictEquipStone)),
        ];
    }

    XElement WriteMaterials() => new("materials", Entries("node", "count", StashWithLoot().Where(material => material.Value != 0)));

    XElement WriteSigns() => new(
        "unlocksign",
        m_ltUnlockSign.Select(prompt => new XElement("promptsign", Attribute("type", prompt.m_nType), Attribute("id", prompt.m_nID))),
        SignKinds.Select(kind => Entries(kind.Element, "sign", kind.Signs)));

    XElement[] WriteCollections() =>
    [
        new("achievement", m_dictAchievementData.Values.Select(WriteAchievement)),
        new("freeweapon", m_ltFreeWeapon.Count == 0 ? null : Attribute<int>("list", m_ltFreeWeapon)),
        new("friends", m_ltFriends.Select(friend => new XElement("node", Attribute("id", friend)))),
        new("titles", m_ltTitle.Select(title => Node(title))),
    ];

    static XElement WriteAchievement(CAchievementData progress) => Node(
        progress.nID,
        Attribute("state", progress.nState),
        Attribute("value", progress.nCurValue),
        Attribute<bool>("isgotreward", progress.arrIsGotReward));

    static XElement Node(int id, params XAttribute[] attributes) => new("node", Attribute("id", id), attributes);

    static IEnumerable<XElement> Entries(string element, string valueName, IEnumerable<KeyValuePair<int, int>> map) =>
        map.Select(entry => new XElement(element, Attribute("id", entry.Key), Attribute(valueName, entry.Value)));

    static IEnumerable<int> Pairs(Dictionary<int, int> map) => map.SelectMany(entry => new[] { entry.Key, entry.Value });
}
