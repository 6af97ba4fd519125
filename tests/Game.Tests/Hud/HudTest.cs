using Zelko.Content;
using Zelko.Tests.Flow;

namespace Zelko.Tests.Hud;

/// <summary>The small battle of the flow's tests with the real HUD, played through the mouse and the keys.</summary>
public abstract class HudTest : FlowTest
{
    protected const int Rifle = 9301;
    protected const int Bow = 9302;

    protected static iGameUIBase Facade => Scene.GetGameUI()!;

    protected static kwUIManager Widgets => Facade.UIManager!;

    /// <summary>Starts the fight with a rifle in the first slot and a crossbow in the last.</summary>
    protected static void Hunt(string task = Survive, string waves = "", bool touch = false, string inLevel = "")
    {
        Input.TouchControl = touch;
        MyUtils.SimulatePlatform = touch ? PlatformEnum.Android : PlatformEnum.Windows;
        Arm();
        Scenes.Add("Yard", () =>
        {
            BattleRig.Build();
            Scenes.Any<iGame>()!.Discard();
        });
        Scenes.LoadNow("Yard");
        Play(task, waves, inLevel: inLevel);
        StepSeconds(1.1f);
    }

    protected static void Tap(Key key)
    {
        Input.Feed.Tap(key);
        Step(2);
    }

    protected static void Press(SceneNode? widget)
    {
        Input.Feed.PointAt(Screen.Size / 2 + widget!.Position.AsVector2());
        Input.Feed.Set(Key.MouseLeft, true);
        Step();
    }

    protected static void Release()
    {
        Input.Feed.Set(Key.MouseLeft, false);
        Step();
    }

    protected static void Click(SceneNode? widget)
    {
        Press(widget);
        Release();
    }

    protected static void Touch(int finger, TouchPhase phase, SceneNode? widget) =>
        Touch(finger, phase, Screen.Size / 2 + widget!.Position.AsVector2());

    protected static void Touch(int finger, TouchPhase phase, Vector2 pixel)
    {
        Input.Feed.Touch(finger, phase, pixel);
        Step();
    }

    static void Arm()
    {
        AddTemplate(PrefabPathTable.All[PrefabPath.weapon_004], _ => { });
        Data.m_WeaponCenter.LoadData($"<t>{Weapon(Rifle, kWeaponType.AutoRifle)}{Weapon(Bow, kWeaponType.Crossbow)}</t>");
        foreach (var (slot, id) in new[] { (0, Rifle), (2, Bow) })
        {
            Save.SetWeaponLevel(id, 1);
            Save.SetSelectWeapon(slot, id);
        }
    }

    static string Weapon(int id, int type) => $"""
        <weapon id="{id}" lvl="1" type="{type}" model="{PrefabPath.weapon_004}"

          attackmode="2" attackmodevalue="50" capacity="30" shootspeed="0.1"/>
        """;
}
