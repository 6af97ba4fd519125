/*
 * Turns the level's row into what the battle runs on: point sets for births, spawns, hovering and
 * triggers, the waves, the task, and the fence or eggs that the mission needs. InitializeGameLevel
 * has to come before InitTask, because nests, fence and goal zones are built from the scene name
 * and trigger sets that it stores. What is built is kept in m_ltItem, m_ltSceneGameObject,
 * m_ltScreenTipTriggerEnd and m_Building, and ClearLevelObjects takes it down again through these.
 * Deliveries counted in m_dictStealItem are cleared along with them.
 */
namespace Zelko;

// The level's row, its point sets and the objects that its mission needs.
public partial class iGameSceneBase
{
    public const string StartPointPath = "_Config/_StartPoint/StartPoint_";
    public const string HoverPointPath = "_Config/_HoverPoint/HoverPoint_";
    public const string TriggerPointPath = "_Config/_TriggerPoint/TriggerPoint_";

    // Monsters come from one of the few points that are nearest to the user, but not from right beside them.
    const int NearSpawnChoices = 3;
    const float NearestSpawnDistance = 10;

    /// <summary>The node below a goal that holds the signs which lead to it.</summary>
    public const string GoalSign = "Beacon";

    /// <summary>Eggs that lie this close to a nest belong to it.</summary>
    const float NestRadius = 5;

    /// <summary>A pointer on the HUD, and the object at an end zone that it points at.</summary>
    public class CPointScreenTip(SceneNode agent, kwUIScreenTip screentip)
    {
        public SceneNode agent = agent;
        public kwUIScreenTip screentip = screentip;
    }

    public bool m_bIsSkyScene;
    /// <summary>
    /// Height at which a user gets up in a sky scene, where the ground below does not count.
    /// </summary>
    public float m_fNavPlane;
    public iBuilding? m_Building;

    GameLevelInfo? m_curGameLevelInfo;
    Vector3 m_v3BirthPos;
    Vector3 m_v3BirthDir;
    CStartPointManager? m_curBPManager;
    CStartPointManager? m_curSPManagerGround;
    CStartPointManager? m_curSPManagerSky;
    CStartPointManager? m_curHPManager;
    CStartPointManager? m_curTriggerManagerBegin;
    CStartPointManager? m_curTriggerManagerEnd;
    /// <summary>
    /// Spawn sets by their ID. The first set loaded under an ID stays, as they are entered with
    /// TryAdd.
    /// </summary>
    readonly Dictionary<int, CStartPointManager> m_dictSPManager = [];
    readonly Dictionary<int, CStartPointManager> m_dictHPManager = [];
    readonly List<CPointScreenTip> m_ltScreenTipTriggerEnd = [];
    readonly Dictionary<int, int> m_dictStealItem = [];
    float m_fCurEggLife;
    float m_fMaxEggLife;

    public GameLevelInfo? CurGameLevelInfo => m_curGameLevelInfo;
    public bool IsSkyScene => m_bIsSkyScene;
    public iBuilding? CurBuilding => m_Building;

    /// <summary>The difficulty of a co-op run; null in a battle played alone.</summary>
    public CHunterLevelInfo? m_curHunterLevelInfo { get; set; }

    public float CurEggLife => m_fCurEggLife;
    public float MaxEggLife => m_fMaxEggLife;

    public CStartPointManager? GetSPManagerGround() => m_curSPManagerGround;

    public CStartPointManager? GetSPManagerSky() => m_curSPManagerSky;

    public CStartPointManager? GetHPManager() => m_curHPManager;

    public CStartPointManager? GetTPManagerBegin() => m_curTriggerManagerBegin;

    public CStartPointManager? GetTPManagerEnd() => m_curTriggerManagerEnd;

    /// <summary>
    /// Without a user there is nobody to be near, so any point will do. A missing set gives null,
    /// and AddWorldMonster then falls back on the user's own position.
    /// </summary>
    public CStartPoint? GetSpawnPointNearUser(CStartPointManager? points) =>
        m_User != null ? points?.GetRandomClosePoint(m_User.Pos, NearSpawnChoices, NearestSpawnDistance) : points?.GetRandom();

    /// <summary>
    /// An unknown level leaves the row null and stops here, with the point sets, waves and task as
    /// they were.
    /// </summary>
    public void InitializeGameLevel(int nLevel)
    {
        m_curGameLevelInfo = m_GameData.GetGameLevelInfo(nLevel);
        if (m_curGameLevelInfo is not { } level)
            return;

        m_bIsSkyScene = level.bIsSkyScene;
        m_fNavPlane = level.fNavPlane;
        LoadPointSets(level);
        m_MGManager.RegisterWaveID(level.ltGameWave);
        BuildMonsterLimits();
        // The count goes on from the highest hunter's UID, so that numbers drawn later for
        // monsters and eggs do not meet a hunter's.
        MyUtils.UIDCount = Net.HighestHunterUID;

        m_nCurTaskID = level.nTaskID;
        m_TaskManager.AddTask(m_nCurTaskID);
        m_GameUI?.InitTaskUI();
        PreloadCutScenes(level);
    }

    public void InitializeHunterLevel(int nHunterLevel) => m_curHunterLevelInfo = m_GameData.m_HunterLevelCenter.Get(nHunterLevel);

    /// <summary>
    /// Each kind of set has its own answer to a failed load: the birth position and the spawn sets
    /// keep their former value, the hover set becomes an empty one, and the trigger sets become
    /// null.
    /// </summary>
    void LoadPointSets(GameLevelInfo level)
    {
        m_curBPManager = LoadPointSet(StartPointPath, level.nBirthPos);
        m_v3BirthPos = m_curBPManager?.GetRandom()?.GetRandom2D() ?? m_v3BirthPos;
        m_curSPManagerSky = LoadSpawnSet(level.nDefaultSPSky) ?? m_curSPManagerSky;
        m_curSPManagerGround = LoadSpawnSet(level.nDefaultSPGround) ?? m_curSPManagerGround;
        m_curHPManager = LoadPointSet(HoverPointPath, level.nDefaultHoverPoint) ?? new();
        m_dictHPManager.TryAdd(level.nDefaultHoverPoint, m_curHPManager);
        // An ID of 0 or less means that the level has no such zones. With no end set,
        // WatchEndZones returns at once and no goal is marked.
        m_curTriggerManagerBegin = level.nTPBeginCfg > 0 ? LoadPointSet(TriggerPointPath, level.nTPBeginCfg) : null;
        m_curTriggerManagerEnd = level.nTPEndCfg > 0 ? LoadPointSet(TriggerPointPath, level.nTPEndCfg) : null;
    }

    /// <summary>
    /// Should sky and ground name the same ID, each gets a manager of its own, and the dictionary
    /// keeps the sky's, which is loaded first.
    /// </summary>
    CStartPointManager? LoadSpawnSet(int id)
    {
        var points = LoadPointSet(StartPointPath, id);
        if (points != null)
            m_dictSPManager.TryAdd(id, points);

        return points;
    }

    /// <summary>
    /// The ID is the end of the file name: 7 with StartPointPath gives
    /// _Config/_StartPoint/StartPoint_7.
    /// </summary>
    static CStartPointManager? LoadPointSet(string path, int id)
    {
        var points = new CStartPointManager();
        return points.Load(path + id) ? points : null;
    }

    /// <summary>Builds what the mission needs in the level: the fence, or the eggs with their nests and the chest.</summary>
    public void InitTask(int nTaskID)
    {
        Log.Info($"inittask {nTaskID}");
        // A task of another kind matches neither case and builds nothing.
        switch (m_GameData.GetTaskInfo(nTaskID))
        {
            case CTaskInfoDefence defence: BuildFence(defence.fLife); break;
            case CTaskInfoCollect collection: BuildCollection(collection); break;
        }
    }

    void BuildFence(float life)
    {
        // The fence is found by the scene's name: SceneSnow asks for
        // Artist/Custom/SceneSnow_ZhaLan. If there is none, m_Building stays null, and its users
        // have to allow for that.
        m_Building = PrefabManager.Get($"Artist/Custom/{m_curGameLevelInfo?.sSceneName}_ZhaLan")?.Copy().Get<iBuilding>();
        m_Building?.Initialize(life);
        m_Building?.SetHP(life);
    }

    void BuildCollection(CTaskInfoCollect collection)
    {
        // The places are drawn at random, so only the master draws them; otherwise each machine
        // would lay eggs of its own. The end zones come from the level's data and are marked on
        // every machine.
        if (Net.IsRoomMaster())
            foreach (var wanted in collection.ltCollectInfo)
                LayEggs(wanted.nItemID, wanted.nMaxCount);

        foreach (var (id, zone) in m_curTriggerManagerEnd?.GetData() ?? [])
            MarkEndZone(id, zone.v3Pos with { Y = zone.GetCenter().Y });
    }

    /// <summary>
    /// Distance is measured to nests, not to other eggs. With eggs at 0, 3 and 6 along a line, the
    /// first gets a nest, the second shares it, and the third gets a new one, being 6 from the nest
    /// though only 3 from the second egg. The list lasts for one call, so another item's eggs do
    /// not share these nests.
    /// </summary>
    void LayEggs(int itemID, int count)
    {
        var nests = new List<Vector3>();
        for (int egg = 0; egg < count; egg++)
        {
            if (m_curTriggerManagerBegin?.GetRandom() is not { } zone)
                return;

            GetGroundPos(zone.GetRandom(), out var position);
            AddItem(itemID, position, Vector3.UnitZ, -1, MyUtils.GetUID());
            if (nests.Exists(nest => Vector3.Distance(nest, position) < NestRadius))
                continue;

            nests.Add(position);
            AddObject(NestOf(m_curGameLevelInfo?.sSceneName), position, Vector3.UnitZ);
        }
    }

    /// <summary>
    /// A scene that is not listed, or null, gets the forest nest.
    /// </summary>
    static int NestOf(string? sceneName) => sceneName switch
    {
        "SceneLava" or "SceneLava2" or "SceneCanyon" => PrefabPath.item_eggnest_lava,
        "SceneIce" => PrefabPath.item_eggnest_ice,
        "SceneSnow" => PrefabPath.item_eggnest_snow,
        _ => PrefabPath.item_eggnest_foresst,
    };

    void MarkEndZone(int id, Vector3 position)
    {
        var agent = new SceneNode($"triggerend_{id}") { Position = position };
        if (m_GameUI?.CreateScreenTip(m_User?.Node, agent) is not { } tip)
        {
            // Nothing but a pointer in the list would ever destroy this node.
            agent.Destroy();
            return;
        }

        tip.SetIcon("baoxiang");
        // Hidden until the user carries something; ShowGoalSigns decides between these tips and
        // those of the items.
        tip.isActive = false;
        m_ltScreenTipTriggerEnd.Add(new(agent, tip));
        // The pointer aims at the height of the zone's centre, but the chest has to stand on the
        // ground.
        GetGroundPos(position, out var ground);
        AddObject(PrefabPath.item_chest, ground, Vector3.UnitZ);
    }

    /// <summary>Shows what leads to the goals: the signs over them and the tips on the HUD. The closing shots do without.</summary>
    void ShowGoalSigns(bool show)
    {
        // Empty hands are led to the items and full ones to the end zones, never to both; with
        // show false, both kinds go dark.
        bool isCarrier = m_User?.IsTakenItem() == true;
        ShowItemScreenTip(show && !isCarrier);
        ShowTriggerEndScreenTip(show && isCarrier);
        foreach (var node in m_ltItem)
            if (node.Alive)
                node.Find(GoalSign)?.Active = show;
    }

    public void ShowTriggerEndScreenTip(bool bShow)
    {
        foreach (var pointer in m_ltScreenTipTriggerEnd)
            if (pointer.screentip.Alive)
                pointer.screentip.isActive = bShow;
    }

    void ClearEndZoneTips()
    {
        foreach (var pointer in m_ltScreenTipTriggerEnd)
        {
            pointer.agent.Destroy();
            m_GameUI?.RemoveScreenTip(pointer.screentip);
        }

        m_ltScreenTipTriggerEnd.Clear();
    }

    void ClearLevelObjects()
    {
        // Must come first: a user who still counted as a carrier would be led to the end zones in
        // a run where nothing has been picked up.
        if (m_User?.IsTakenItem() == true)
            m_User.DropItem();

        foreach (var node in m_ltItem.Concat(m_ltSceneGameObject))
            node.Destroy();

        Scenes.All<iGoldEmitter>().ForEach(emitter => emitter.Stop());
        m_ltItem.Clear();
        m_ltSceneGameObject.Clear();
        m_dictStealItem.Clear();
        ClearEndZoneTips();
        m_Building?.Node.Destroy();
        m_Building = null;
    }

    /// <summary>How many of an item have been carried home in this run.</summary>
    public int GetStealItem(int nItemID) => m_dictStealItem.GetValueOrDefault(nItemID);

    /// <summary>
    /// An item not yet counted starts from 0, so the first egg brought home makes 1.
    /// </summary>
    public void AddStealItem(int nItemID, int nCount) => m_dictStealItem[nItemID] = GetStealItem(nItemID) + nCount;

    /// <summary>Sets the eggs' life; a negative one switches it off.</summary>
    public void InitEggLife(float fLife) => m_fCurEggLife = m_fMaxEggLife = fLife;

    /// <summary>
    /// A negative amount wears the eggs down, but not below 0: 20 less 30 leaves 0. While the life
    /// is switched off, its negative value stays untouched.
    /// </summary>
    public void AddEggLife(float fAmount)
    {
        if (m_fMaxEggLife >= 0)
            m_fCurEggLife = Math.Max(m_fCurEggLife + fAmount, 0);
    }
}
