namespace Zelko.Tests;

/// <summary>Gives a test small tables of its own, and actors with bare skeletons and clips of one second.</summary>
public abstract class ActorTest : EngineTest
{
    protected const string Chest = "Bip01/UpBodyRotate/Bip01 Spine/Bip01 Spine1";

    /// <summary>Ids from here on belong to no skill of the game, whose skill table a test can only add to.</summary>
    protected const int TestSkill = 60000;

    const int WeaponModel = 101;

    protected ActorTest()
    {
        Data.m_CharacterCenter.LoadData("""
            <table>
              <character id="1" lvl="1" life="500" exp="100" skillcd="10" />
              <character id="1" lvl="2" life="600" exp="150" skillcd="10" />
              <character id="1" lvl="3" life="700" exp="200" skillcd="10" />
            </table>
            """);
        Data.m_AvatarCenter.LoadData("<table />");
        Data.m_AICenter.LoadData("<table />");
        Resources.Add(PrefabManager.GetPath(WeaponModel), SceneNode.Template(() => new SceneNode("weapon")));
        PrefabManager.Initialize();
    }

    protected static iGameData Data => iGameApp.GetInstance().m_GameData;

    /// <summary>The attributes of a row that give it these function entries.</summary>
    protected static string Functions(params (int Func, int X, int Y)[] entries) =>
        $"""
        func="{string.Join(',', entries.Select(entry => entry.Func))}" valuex="{string.Join(',', entries.Select(entry => entry.X))}"
        valuey="{string.Join(',', entries.Select(entry => entry.Y))}"
        """;

    protected static (int, int, int) Plus(kProEnum kind, int amount) => (kSkillFunc.Property, (int)kind, amount);

    protected static (int, int, int) Modifier(int kind, int skill, int amount) =>
        (kSkillFunc.SkillPro, MyUtils.Make32(kind, skill), amount);

    protected static void DefineSkill(int id, int type, params (int, int, int)[] entries) => Data.m_SkillCenter.LoadSkillInfo(
        XmlRow.Parse($"""<skillinfo><skill id="{id}" lvl="1" type="{type}" {Functions(entries)} /></skillinfo>"""));

    protected static void DefineBuffs(string rows) => Data.m_BuffCenter.LoadData($"<table>{rows}</table>");

    protected static T Hunter<T>(kCharMoveMode mode = kCharMoveMode.Ground) where T : CCharPlayer, new()
    {
        var hunter = Model(HunterClips.For(mode)).Add<T>();
        hunter.Pos = Vector3.Zero;
        hunter.InitChar(1, 1, 0);
        hunter.SetMoveMode(mode);
        return hunter;
    }

    protected static void Arm(CCharPlayer hunter, int actionType, string more = "")
    {
        Data.m_WeaponCenter.LoadData($"""
            <table><weapon id="1" lvl="1" model="{WeaponModel}" attackmode="2" actiontype="{actionType}" {more} /></table>
            """);
        hunter.EquipWeapon(1, 1);
    }

    /// <summary>A monster of 1000 life, whose row has these further attributes.</summary>
    protected static T Monster<T>(string more = "") where T : CCharMob, new()
    {
        Data.m_MobCenter.LoadData($"""<table><mob id="1" lvl="1" life="1000" {more} /></table>""");
        var monster = Model(new T().ClipTable).Add<T>();
        monster.Pos = Vector3.Zero;
        monster.InitAI(1);
        monster.InitMob(1, 1);
        return monster;
    }

    /// <summary>The names of the actor's clips that play, in alphabetical order.</summary>
    protected static string Playing(CCharBase actor) =>
        string.Join(' ', actor.Entity.Get<Animation>()!.States.Where(state => state.Enabled).Select(state => state.Name).Order());

    static SceneNode Model(IEnumerable<CAnimInfo> clips)
    {
        var root = new SceneNode("model");
        var entity = new SceneNode("Entity", root);
        foreach (string path in new[] { "Bip01/Bip01 Pelvis", Chest + "/Bone04" })
            _ = path.Split('/').Aggregate(entity, (parent, name) => parent.Find(name) ?? new SceneNode(name, parent));

        entity.Add<SkinnedRenderer>();
        var animation = entity.Add<Animation>();
        foreach (string name in clips.Select(clip => clip.m_sAnimName).Distinct())
            animation.Add(new Clip(name, 1));
        return root;
    }
}
