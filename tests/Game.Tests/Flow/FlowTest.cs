using System.Xml.Linq;

namespace Zelko.Tests.Flow;

/// <summary>A small battle on flat ground with no HUD: tables of a few rows, bare models, and monsters that stand still.</summary>
public abstract class FlowTest : EngineTest
{
    protected const int Level = 9001;
    protected const int Raptor = 9101;
    protected const int Flier = 9102;
    protected const int Boss = 9103;
    protected const int Egg = 9201;
    protected const int Herb = 9202;
    protected const float RaptorLife = 1000;
    protected const float HunterLife = 200;
    protected const string Survive = """type="4" FinishList="1" FinishValueList="600" """;

    protected static readonly Vector3 Birth = new(0, 0, -10);
    protected static readonly Vector3 Home = new(20, 0, -20);

    protected FlowTest()
    {
        Scenes.Add("SceneLoad", () => { });
        Scenes.Add(iGameCGScene.TitleScene, () => { });
        AddTemplates();
        AddPointSets();
        AddTables();
        Save.SetCharacter(1, 1, 0);
        Save.isTutorial = true;
        Save.AddGold(-Save.Gold);
        Save.AddCrystal(-Save.Crystal);
        for (int slot = 0; slot < iMacroDefine.CarryWeaponMax; slot++)
            Save.SetSelectWeapon(slot, iDataCenter.EmptySlot);
    }

    protected static iGameApp App => iGameApp.GetInstance();
    protected static iGameData Data => App.m_GameData;
    protected static iGameState State => App.m_GameState;
    protected static iDataCenter Save => Data.m_DataCenter;
    protected static iGameSceneBase Scene => App.m_GameScene!;
    protected static CCharUser User => Scene.GetUser()!;
    protected static List<CCharMob> Living => [.. Scene.GetMobEnumerator().Where(mob => !mob.isDead)];

    /// <summary>A wave row that starts with the battle, unless its attributes name another trigger.</summary>
    protected static string Wave(int id, string attributes = "", string monsters = "9101") =>
        $"""<gamewave id="{id}" {attributes} {(attributes.Contains("trigger=") ? "" : "trigger='0' triggervalue='0'")}>"""
        + $"""<mob mob_id="{monsters}"/></gamewave>""";

    /// <summary>Builds the level and steps until the fight has begun.</summary>
    protected static void Play(string task = Survive, string waves = "", string level = "", string inLevel = "")
    {
        Build(task, waves, level, inLevel);
        Assert.True(StepUntil(() => Scene.GameStatus == kGameStatus.Gameing, 3), $"the battle stays in {Scene.GameStatus}");
    }

    protected static void Build(string task = Survive, string waves = "", string level = "", string inLevel = "")
    {
        var waveIDs = XElement.Parse($"<t>{waves}</t>").Elements().Select(wave => wave.Attribute("id")!.Value);
        Data.m_TaskCenter.LoadData($"""<t><task id="1" {task}/></t>""");
        Data.m_MGCenter.LoadData($"<t>{waves}</t>");
        Data.m_GameLevelCenter.LoadData($"""
            <t>
              <gamelevel id="{Level}" scenename="Yard" task="1" gamewave="{string.Join(',', waveIDs)}" gold="70" exp="30" bp_cfg="9001"
                sp_cfg_ground="9002" sp_cfg_sky="9003" tpbegin_cfg="9004" tpend_cfg="9005" {level}>{inLevel}</gamelevel>
              <gamelevelgroup id="1" levellist="{Level},{Level + 1}"/>
            </t>
            """);

        Box(PhysicLayer.LayerSceneFloor, new(0, -0.5f, 0), new(200, 1, 200));
        State.GameLevel = Level;
        new SceneNode("Game").Add<iGame>();
        Step();
    }

    protected static SceneNode Box(int layer, Vector3 center, Vector3 size)
    {
        var box = new SceneNode("box") { Layer = layer, Position = center };
        box.Add(new BoxCollider { Size = size });
        return box;
    }

    protected static CCharMob Spawn(Vector3 position, int id = Raptor) => Scene.AddMob(id, 1, MyUtils.GetUID(), position, Vector3.UnitZ)!;

    protected static void Kill(CCharBase actor) => actor.OnHit(-actor.MaxHP);

    protected static void KillAll() => Living.ForEach(Kill);

    protected static void AssertReaches(kGameStatus status, float seconds) =>
        Assert.True(StepUntil(() => Scene.GameStatus == status, seconds), $"the battle is in {Scene.GameStatus}, not {status}");

    protected static void AddTemplate(string path, Action<SceneNode> fill) => Resources.Add(path, SceneNode.Template(() =>
    {
        var root = new SceneNode(path);
        fill(root);
        return root;
    }));

    static void AddTemplate(int id, Action<SceneNode> fill) => AddTemplate(PrefabPathTable.All[id], fill);

    static void AddTemplates()
    {
        AddTemplate(PrefabPath.charactor_model_avatar, root => AddEntity(root).Layer = PhysicLayer.LayerPlayer);
        AddTemplate(PrefabPath.model_velociraptor1, root => AddEntity(root).Add<CCharMob>());
        AddTemplate(PrefabPath.model_velociraptor4, root => AddEntity(root).Add<CCharBossVelociraptor>());
        AddTemplate(PrefabPath.item_egg, root => AddPickUp(root, absorbDistance: 0));
        AddTemplate(PrefabPath.item_gold, root => AddPickUp(root, absorbDistance: 3));
        AddTemplate(PrefabPath.item_crystal, root => AddPickUp(root, absorbDistance: 3));
        AddTemplate("Artist/Custom/Yard_ZhaLan", root => root.Add<iBuilding>());
    }

    static SceneNode AddEntity(SceneNode root)
    {
        new SceneNode("Entity", root).Add<Animation>();
        return root;
    }

    static void AddPickUp(SceneNode root, float absorbDistance)
    {
        root.Layer = PhysicLayer.LayerItem;
        root.Add(new SphereCollider { Radius = 0.3f });
        root.Add<Body>();
        root.Add(new iItemDynamic { fAbsorbDistance = absorbDistance });
    }

    static void AddPointSets()
    {
        AddPointSet("_StartPoint/StartPoint_9001", Birth, size: 0);
        AddPointSet("_StartPoint/StartPoint_9002", new(0, 0, 30), size: 10);
        AddPointSet("_StartPoint/StartPoint_9003", new(0, 30, 30), size: 2);
        AddPointSet("_TriggerPoint/TriggerPoint_9004", new(-20, 0, 20), size: 2);
        AddPointSet("_TriggerPoint/TriggerPoint_9005", Home, size: 4);
    }

    static void AddPointSet(string name, Vector3 at, float size) => Resources.Add("_Config/" + name,
        $"""<StartPoint id="1" color="1,1,1,1"><Point id="1" pos="{at.X},{at.Y},{at.Z}" size="{size},0,{size}"/></StartPoint>""");

    static void AddTables()
    {
        Data.m_CharacterCenter.LoadData($"""
            <t><character id="1" lvl="1" name="Ayla" life="{HunterLife}" exp="100"/><character id="1" lvl="2" life="300" exp="200"/></t>
            """);
        Data.m_AICenter.LoadData("""
            <t><aiinfo><ai id="2" behavior="2"/></aiinfo><aimanagerinfo><aimanager id="2" ai="2"/></aimanagerinfo></t>
            """);
        Data.m_MobCenter.LoadData($"""
            <t>
              <mob id="{Raptor}" lvl="1" rare="1" type="3" model="{PrefabPath.model_velociraptor1}" life="{RaptorLife}" exp="7"/>
              <mob id="{Flier}" lvl="1" rare="1" type="1" model="{PrefabPath.model_velociraptor1}" life="{RaptorLife}" aimanager="2"/>
              <mob id="{Boss}" lvl="1" rare="2" type="3" model="{PrefabPath.model_velociraptor4}" life="{RaptorLife}"/>
            </t>
            """);
        Data.m_ItemCenter.LoadData($"""
            <t>
              <item id="50001" type="2"/>
              <item id="{Egg}" type="4" model="{PrefabPath.item_egg}"/>
              <item id="{Herb}" type="3" model="{PrefabPath.item_egg}" func="102" valuex="{Herb}" valuey="2"/>
            </t>
            """);
        Data.m_BuffCenter.LoadData($"""<t><buff id="10" func="1" valuex="{(int)kProEnum.Invincible}" valuey="1"/></t>""");
    }
}
