namespace Zelko;

// Bringing a save of an older game version up to date.
public partial class iGameApp
{
    /// <summary>The avatar item that each of the old stones has become.</summary>
    static readonly Dictionary<int, int> s_dictStoneAvatar = new()
    {
        [10001] = 701,
        [10002] = 702,
        [10003] = 703,
        [10004] = 704,
        [10005] = 706,
        [10006] = 707,
        [10007] = 705,
    };

    /// <summary>Migrates the save and writes it; when that fails, the save stays exactly as it was.</summary>
    public bool UpgradeVersion(string version_new)
    {
        string oldVersion = Save.GameVersion;
        Log.Info($"versions of save and game {oldVersion} {version_new}");
        if (oldVersion == version_new)
            return true;

        string before = Save.Pack();
        try
        {
            Save.ChangeUnplayed(() => Migrate(oldVersion, version_new));
        }
        catch (Exception error)
        {
            Log.Warning($"? the save stays at version {oldVersion}, as its migration to {version_new} failed: {error}");
            Save.UnPack(before);
            Save.GameVersion = oldVersion;
            return false;
        }

        SaveData();
        return true;
    }

    void Migrate(string oldVersion, string newVersion)
    {
        Save.GameVersion = newVersion;
        Save.isEvaluate = false;
        Save.EnterAppCount = 0;
        if (newVersion[0] >= '2')
            MigrateCampaign(oldVersion);

        foreach (var (stone, level) in Save.GetEquipStoneData())
            if (s_dictStoneAvatar.TryGetValue(stone, out int avatar) && (LevelOf(Save.GetAvatar, avatar) ?? iDataCenter.NotBought) < level)
                Save.SetAvatar(avatar, level);

        RenameUnknownMaterials();
        var levels = m_GameData.m_GameLevelCenter.GetDataGroup().Values.SelectMany(group => group.ltLevelList);
        foreach (int level in levels.Where(level => level < Save.LatestLevel))
            Save.SetPassedLevel(level);
        Save.FitToTables();
    }

    // The levels were numbered anew in version 2, and some of those again after 2.0.
    void MigrateCampaign(string oldVersion)
    {
        bool isLevelLost = oldVersion == "2.0" && m_GameData.m_GameLevelCenter.GetGroupID(Save.LatestLevel) == -1;
        if (isLevelLost || oldVersion[0] < '2')
        {
            RebuildPassedLevels();
            foreach (var change in ItemChanges)
                MoveMaterial(change.m_nSrcID, change.m_nDstID);
        }
        else if (oldVersion == "2.0")
            TakeProgressOfLatestLevel();
    }

    void RebuildPassedLevels()
    {
        if (m_GameData.m_GameLevelCenter.GetLevelListBySeq((int)Save.SceneProccess) is not [.. var passed, var latest])
            return;

        Save.ClearPassedLevel();
        passed.ForEach(Save.SetPassedLevel);
        Save.LatestLevel = latest;
        Save.LastLevel = latest;
        TakeProgressOfLatestLevel();
    }

    void TakeProgressOfLatestLevel()
    {
        if (m_GameData.m_GameLevelCenter.GetProccess(Save.LatestLevel) is >= 0 and var progress)
            Save.SceneProccess = progress;
    }

    static List<CVersionIDChange> ItemChanges =>
        iServerVerify.GetInstance().GetServerConfigInfo().m_ltItemIDChange;

    void RenameUnknownMaterials()
    {
        if (ItemChanges.Count == 0)
            return;

        foreach (int id in Save.GetMaterialData().Keys.Where(id => m_GameData.GetItemInfo(id) == null).ToList())
        {
            Log.Info($"no table knows the held material {id}");
            if (ItemChanges.Find(change => change.m_nSrcID == id) is { } change)
                MoveMaterial(id, change.m_nDstID);
        }
    }

    void MoveMaterial(int from, int to)
    {
        Log.Info($"material {from} -> {to}");
        int count = Save.GetMaterialNum(from);
        if (count <= 0 || from == to)
            return;

        Save.AddMaterialNum(to, count);
        Save.DelMaterial(from);
    }
}
