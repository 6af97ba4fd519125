using Zelko.Content;
using Zelko.kwTaskSystem;

namespace Zelko.Tests;

/// <summary>A filled HUD over the forest, without a hunt behind it.</summary>
sealed class HudStage
{
    /// <summary>Just enough of a battle for the HUD to be found through it.</summary>
    sealed class EmptyBattle : iGameSceneBase
    {
        public EmptyBattle(iGameUIBase hud) => (m_GameUI, m_MGManager) = (hud, new());
    }

    readonly Studio studio;

    public HudStage(Studio studio, int width, int height)
    {
        this.studio = studio;
        studio.Empty(width, height);
        Input.TouchControl = studio.Arguments.Contains("touch");
        var app = iGameApp.GetInstance();
        Scenes.Add("HUD", () =>
        {
            PlaceScenery.Build(Place.Named("Forest")!);
            BattleHud.Build();
            new SceneNode("Game").Add<iGameUIBase>();
        });
        Scenes.LoadNow("HUD");
        studio.Look(Arena.Birth + iCameraTrail.Shoulder, Arena.Birth + new Vector3(1, 2, 20));

        Hud = Scenes.Any<iGameUIBase>()!;
        app.m_GameScene = new EmptyBattle(Hud);
        (app.m_GameState.m_nGainGoldInGame, app.m_GameState.m_nGainCrystalInGame) = (340, 2);
        Hud.Initialize();
        Fill();
    }

    public iGameUIBase Hud { get; }

    public kwUIManager Widgets => Hud.UIManager!;

    public kwUIPortrait Portrait => Widgets.mHeadPortrait!;

    public static T Task<T>(int type, int seconds) where T : CTaskBase, new()
    {
        var task = new T();
        task.Initialize(new CTaskInfo { nType = type, arrFail = { [0] = kTaskFail.Time }, arrFailValue = { [0] = seconds } });
        return task;
    }

    public HudStage Then(Action<HudStage> pose, float seconds)
    {
        pose(this);
        Wait(seconds);
        return this;
    }

    public void Wait(float seconds) => studio.Step(seconds);

    public HudStage Bare()
    {
        Hud.HideGameUI();
        return this;
    }

    public Vector2 At(float x, float y) => new Vector2(x, y) * HudScreen.Scale;

    public void Show(CTaskBase task) => Hud.GetTaskPlane()?.Add(task.GetTaskInfo().nType)?.Initialize(task);

    public void LifeBar(float x, float y)
    {
        var bar = Resources.Template("Artist/GameUI/TolvLifeBar")!.Copy(parent: Widgets.mParent).Get<kwLifeBarHUD>()!;
        bar.Node.LocalPosition = new(At(x, y), 0);
        bar.SetColor(Colors.Hex(0xb70000));
        bar.SetTime(hold: 5, fade: 1);
        bar.InitLife(0.8f);
        bar.SetLife(0.4f);
    }

    /// <summary>Shows the bar of a boss that is not there.</summary>
    public void BossBar(string name, float life)
    {
        var bar = Scenes.All<BossBar>().Single(found => !found.ForEntrance);
        bar.Enabled = false;
        bar.Body.SetActiveWithChildren(true);
        bar.Name.Text = name;
        bar.Life.SetColor(Colors.Hex(0xee3a24));
        bar.Life.InitValue(life);
    }

    /// <summary>Goes to the loading screen and holds it.</summary>
    public void Load()
    {
        iGameApp.GetInstance().m_GameState.m_sLoadScene = "SceneLoad";
        Scenes.LoadNow("SceneLoad");
        Scenes.Any<iGameLoadUI>()!.Enabled = false;
        foreach (var anchor in Scenes.All<Anchor>())
            anchor.Node.LocalScale *= HudScreen.Scale;
    }

    void Fill()
    {
        Hud.ShowGameUI();
        Portrait.SetIcon("avatar1");
        Portrait.SetName("Rourke");
        Portrait.SetLevel("12");
        Portrait.SetLife(0.9f);
        Portrait.SetExp(0.42f);
        Hud.SetWeaponIcon("Weapon004");
        Hud.SetBulletNum(24, 30);
        Hud.SetSkillIcon("kuangbao");
        Hud.InitAimCross(kWeaponType.AutoRifle, 1);
    }
}
