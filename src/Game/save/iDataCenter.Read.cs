using System.Globalization;

namespace Zelko;

// How the save document is read; what it lacks keeps its default, so that older saves load too.
public partial class iDataCenter
{
    void ReadDocument(XmlRow root)
    {
        Clear();

        // What outlasts Clear belongs to the player before, too.
        m_nLastLevel = m_nCombatPower = 0;
        m_Photo = root.Text("photo") is { } photo ? Convert.FromBase64String(photo) : null;
        adsavedata = root.Text("adsavedata");

        root.Read("gameversion", ref m_sGameVersion);
        ExchangePlayer(new AttributeReader(root));
        ExchangeCard(new AttributeReader(root));
        m_nTitle = Math.Max(m_nTitle, FirstTitle);
        ReadKills(root);
        ReadLoginTime(root);
        m_ltDailyTask.AddRange(root.Ints("dailytask"));
        foreach (var section in root.Rows())
            ReaderOf(section.Name)?.Invoke(section);
        ReadHistory(root);
    }

    void ReadKills(XmlRow root)
    {
        foreach (int[] pair in Pairs(root.Ints("killmonster")))
            SetkillMonster(pair[0], pair[1]);
        foreach (int[] pair in Pairs(root.Ints("worldmonsterkill")))
            AddWorldMonsterKill(pair[0], pair[1]);

        static IEnumerable<int[]> Pairs(int[] numbers) => numbers.Chunk(2).Where(pair => pair.Length == 2);
    }

    void ReadLoginTime(XmlRow root)
    {
        if (root.Ints("lastlogintime") is [var year, var month, var day, var hour, var minute, var second])
            m_lastLoginTime = DateTime.Parse($"{year:0000}-{month}-{day} {hour}:{minute}:{second}", CultureInfo.InvariantCulture);
    }

    Action<XmlRow>? ReaderOf(string section) => section switch
    {
        "passedlevel" => ReadPassedLevels,
        "character" => ReadHunters,
        "weapon" => ReadWeapons,
        "avatar" => ReadAvatars,
        "skill" => ReadSkills,
        "equipstone" => ReadEquipStones,
        "materials" => materials => ReadEntries(materials, "node", "count", SetMaterialNum),
        "unlocksign" => ReadSigns,
        "achievement" => ReadAchievements,
        "freeweapon" => weapons => Array.ForEach(weapons.Ints("list"), AddFreeWeapon),
        "friends" => ReadFriends,
        "titles" => ReadTitles,
        _ => null,
    };

    void ReadPassedLevels(XmlRow section)
    {
        foreach (var row in section.Rows())
            m_ltLevelSaveInfo.Add(new CLevelSaveInfo { nID = row.Int("id") ?? 0, isIgnoreCG = row.Bool("isignorecg") ?? false });
    }

    void ReadHunters(XmlRow section)
    {
        section.Read("select", ref m_nCurCharID);
        foreach (var (id, row) in section.Keyed("node"))
            SetCharacter(id, row.Int("level") ?? 1, row.Int("exp") ?? 0);
    }

    void ReadWeapons(XmlRow section)
    {
        section.Read("select", m_arrSelectWeapon);
        ReadEntries(section, "node", "level", SetWeaponLevel);
    }

    void ReadAvatars(XmlRow section)
    {
        ExchangeOutfit(new AttributeReader(section));
        ReadEntries(section, "node", "level", SetAvatar);
    }

    void ReadSkills(XmlRow section)
    {
        foreach (var (hunter, row) in section.Keyed("selectnode", "charid"))
            row.Read("select", PassiveSlotsOf(hunter));
        ReadEntries(section, "node", "level", SetPassiveSkill);
        ReadEntries(section, "node2", "level", SetSkill);
    }

    void ReadEquipStones(XmlRow section)
    {
        section.Read("select", ref m_nCurEquipStone);
        ReadEntries(section, "node", "level", SetEquipStone);
    }

    void ReadSigns(XmlRow section)
    {
        foreach (var (type, row) in section.Keyed("promptsign", "type").Where(prompt => prompt.Key != -1))
            AddUnlockSign(type, row.Int("id") ?? -1);
        foreach (var (element, signs) in SignKinds)
            foreach (var (id, row) in section.Keyed(element).Where(sign => sign.Key >= 1))
                signs.TryAdd(id, row.Int("sign") ?? kSignState.None);
    }

    void ReadAchievements(XmlRow section)
    {
        foreach (var (id, row) in section.Keyed(name: null))
        {
            var progress = new CAchievementData { nID = id, nState = row.Int("state") ?? 0, nCurValue = row.Int("value") ?? 0 };
            foreach (var (step, taken) in row.Bools("isgotreward").Index())
                progress.SetGotReward(step, taken);
            AddAchiData(id, progress);
        }
    }

    void ReadFriends(XmlRow section)
    {
        foreach (var row in section.Rows())
            AddFriend(row.Text("id"));
    }

    void ReadTitles(XmlRow section)
    {
        foreach (var (id, _) in section.Keyed(name: null))
            AddTitle(id);
    }

    static void ReadEntries(XmlRow section, string element, string valueName, Action<int, int> store)
    {
        foreach (var (id, row) in section.Keyed(element))
            store(id, row.Int(valueName) ?? 0);
    }
}
