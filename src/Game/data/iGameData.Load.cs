using System.Diagnostics;
using System.Runtime.CompilerServices;
using Job = System.Threading.Tasks.Task;

namespace Zelko;

// The loading sequence.
public partial class iGameData
{
    /// <summary>The tables that the resources must hold; the program looks for them before it touches a save.</summary>
    public static readonly string[] ShippedTables =
    [
        "weapon", "buff", "skillmonster", "skillplayer", "mob", "gamewave", "gamelevel", "ai", "task", "item", "character", "dropgroup",
        "loadtip", "achievement", "dailytask", "dailyreward", "stashcapacity", "title", "hunter", "hunterlevel", "avatar", "shopdisplay",
        "blackmarket",
    ];

    /// <summary>Tells the configuration updater a table's name, its digest, and what tries a newer copy and gives the way to it.</summary>
    public Action<string, string, Func<string, Action?>>? AddConfigInfo { get; set; }

    /// <summary>Loads the tables, then the save and the profile cache; a step that fails is logged and the others still run.</summary>
    public bool Load()
    {
        LoadTables();
        Step(nameof(m_DataCenter), () => m_DataCenter.Load());
        Step(nameof(m_DataCenterNet), () => m_DataCenterNet.Load());
        return true;
    }

    /// <summary>Loads the definition tables alone, without touching the player's save.</summary>
    public void LoadTables()
    {
        long began = Stopwatch.GetTimestamp();
        LoadTable(m_WeaponCenter, "weapon");
        LoadTable(m_BuffCenter, "buff");
        LoadSkills();
        var monsters = LoadTableAside(m_MobCenter, "mob");
        LoadTable(m_MGCenter, "gamewave");
        LoadTable(m_GameLevelCenter, "gamelevel");
        Step(nameof(m_BehaviorCenter), m_BehaviorCenter.Load);
        LoadTable(m_AICenter, "ai");
        LoadTable(m_TaskCenter, "task");
        LoadTable(m_ItemCenter, "item");
        LoadTable(m_CharacterCenter, "character");
        Step(nameof(m_BattleGroupCenter), () => m_BattleGroupCenter.Load());
        LoadTable(m_DropGroupCenter, "dropgroup");
        LoadTable(m_LoadTipCenter, "loadtip");
        Step(nameof(m_IAPCenter), () => m_IAPCenter.LoadCrystal2Gold());
        LoadTable(m_AchievementCenter, "achievement");
        LoadTable(m_DailyTaskCenter, "dailytask");
        LoadTable(m_DailyRewardCenter, "dailyreward");
        LoadTable(m_StashCapacityCenter, "stashcapacity");
        LoadTable(m_TitleCenter, "title");
        LoadTable(m_HunterCenter, "hunter");
        LoadTable(m_HunterLevelCenter, "hunterlevel");
        LoadTable(m_AvatarCenter, "avatar");
        LoadTable(m_ShopDisplayCenter, "shopdisplay");
        LoadTable(m_BlackMarketCenter, "blackmarket");
        monsters.Wait();
        Log.Info($"tables loaded in {Stopwatch.GetElapsedTime(began).TotalMilliseconds:0} ms");
    }

    void LoadTable(iBaseCenter table, string name, [CallerArgumentExpression(nameof(table))] string member = "")
    {
        Step(member, () => table.Load(name));
        AddConfigInfo?.Invoke(table.sFileName, table.sMD5, table.OnFetch);
    }

    /// <summary>Another thread reads this table: it takes as long as all that follow, and none of them looks into it.</summary>
    Job LoadTableAside(iBaseCenter table, string name, [CallerArgumentExpression(nameof(table))] string member = "")
    {
        string? stored = null;
        Step(member, () => stored = table.Open(name));
        AddConfigInfo?.Invoke(table.sFileName, table.sMD5, table.OnFetch);
        return stored == null ? Job.CompletedTask : Job.Run(() => Try(member, () => table.LoadDataDecrypt(stored)));
    }

    void LoadSkills()
    {
        var skills = m_SkillCenter;
        Step("m_SkillCenter Monster", () => skills.Load_Monster("skillmonster"));
        AddConfigInfo?.Invoke(skills.sFileNameMonster, skills.sMD5Monster, skills.OnFetchMonsterData);
        Step("m_SkillCenter Player", () => skills.Load_Player("skillplayer"));
        AddConfigInfo?.Invoke(skills.sFileNamePlayer, skills.sMD5Player, skills.OnFetchPlayerData);
    }

    static void Step(string member, Action load)
    {
        Log.Info("Loading " + member);
        Try(member, load);
    }

    static void Try(string member, Action load)
    {
        try
        {
            load();
        }
        catch (Exception error)
        {
            Log.Error($"error msg: {member}: {error}");
        }
    }
}
