using Zelko.kwTaskSystem;

namespace Zelko.Tests;

/// <summary>Every state of the HUD over the forest. Words: a size such as 1024x768, "touch", and the names of the states wanted.</summary>
sealed class HudSheet : Sheet
{
    const int Raptor = 1;
    const int Tyrant = 103;

    static readonly (string Name, Action<HudStage> Pose)[] States =
    [
        ("hunt", Hunt),
        ("two-prey", TwoPrey),
        ("collect", stage => Mission(stage, Collection(), kWeaponType.Crossbow)),
        ("egg", Egg),
        ("defence", stage => Mission(stage, Defence(), kWeaponType.ShotGun)),
        ("survival", stage => Mission(stage, HudStage.Task<CTaskSurvival>(kTaskType.Survival, 95), kWeaponType.HoldGun)),
        ("armour", Armour),
        ("toast", Toast),
        ("blood", stage => stage.Hud.ShowScreenBlood(true, 1, 0.5f)),
        ("cutscene", CutScene),
        ("pause", Pause),
        ("question", stage => stage.Then(Pause, 0).Hud.Event_Pause_GoToMap()),
        ("revive", stage => stage.Hud.ShowRevive(true, 5)),
        ("team-revive", stage => stage.Hud.ShowReviveMutiply(true, canPay: false)),
        ("victory", Victory),
        ("level-up", LevelUp),
        ("tour-defeat", stage => Lose(stage, Defeat.Egg).ShowTourDefeat(true)),
        ("defeat", stage => Lose(stage, Defeat.Fall).ShowFailed(true)),
        ("team-defeat", stage => Lose(stage, Defeat.PartyFall).ShowFailedMutiply(true)),
        ("team-victory", TeamVictory),
        ("loot", Loot),
        ("stash-full", stage => stage.Then(Loot, 0).Hud.ShowStashFullDialog(true, 20, 100, 150)),
        ("tutorial", stage => stage.Bare().Hud.ShowTutorials(true)),
        ("dialog", _ => Dialog.Show(
            "Connection failed!", "The server did not answer. Check your network and try again.", ["Reconnect", "Cancel"])),
        ("long-dialog", _ => Dialog.Show("Welcome to the valley", string.Join(' ', Enumerable.Repeat(
            "On Saturday the great hunt begins at noon, and whoever brings home a badge gets a second one.", 5)), ["OK"])),
        ("text-entry", _ => TextEntry.Open("Rourke", "Your hunter's name")),
        ("loading", stage => stage.Load()),
    ];

    public override void Draw(Studio studio) => DrawStates(studio, States, (pose, width, height) =>
    {
        new HudStage(studio, width, height).Then(pose, 0.25f);
        studio.Shoot();
    });

    static void Hunt(HudStage stage)
    {
        var hunt = HudStage.Task<CTaskHunter>(kTaskType.Hunter, 102);
        hunt.m_ltHunter.Add(new() { nMobID = Raptor, nCurCount = 5, nMaxCount = 12 });
        stage.Show(hunt);
        (stage.Hud.GetTaskUI() as iGameTaskUIHunterList)?.SetLevel(Raptor, 14);
        stage.Hud.SetSkillCD(7);
        stage.Hud.AddDmgUI(356, stage.At(-70, 10), Colors.Yellow, kwUILabelDmg.kMode.Mode1);
        stage.Hud.AddDmgUI(128, stage.At(40, 0), Colors.White, kwUILabelDmg.kMode.Mode2);
        stage.Hud.AddDmgUI(80, stage.At(-20, -50), Colors.Blue, kwUILabelDmg.kMode.Mode2);
        stage.Hud.AddExpText(stage.At(-100, -30), 48);
        stage.Hud.AddGoldUI(24, new(stage.At(100, -50), 0));
        stage.Hud.AddCrystalUI(1, new(stage.At(150, -50), 0));
        stage.Hud.AddMaterialUI(new(stage.At(130, 50), 0), "dan", 2);
        stage.LifeBar(-160, 20);
        stage.Then(_ => stage.Portrait.SetLife(0.64f), 0.2f);
    }

    /// <summary>All that the longest hunt of a team can bring at once.</summary>
    static void TwoPrey(HudStage stage)
    {
        var hunt = HudStage.Task<CTaskHunter>(kTaskType.Hunter, 285);
        hunt.m_ltHunter.AddRange([new() { nMobID = Raptor, nCurCount = 1, nMaxCount = 4 }, new() { nMobID = Tyrant, nMaxCount = 4 }]);
        stage.Show(hunt);
        stage.BossBar("VENOM QUEEN", 0.6f);
        ArmourAndTeam(stage);
        stage.Hud.SetBulletNum(1234, 9999);
        stage.Hud.ShowTip("HUNT FOUR OF EACH");
        stage.Hud.ShowAchievementTip("Seasoned", 1);
        stage.Wait(0.9f);
    }

    static void Egg(HudStage stage)
    {
        stage.Show(Collection());
        var list = stage.Hud.GetTaskUI() as iGameTaskUICollectList;
        list?.ShowLifeBar(true, 0);
        list?.Task?.AddDamage(0, -40);
    }

    static CTaskBase Collection()
    {
        var task = HudStage.Task<CTaskCollection>(kTaskType.Collect, 0);
        task.m_ltCollections.Add(new() { nCurCount = 1, nMaxCount = 3, m_fCurLife = 100, m_fMaxLife = 100 });
        return task;
    }

    static CTaskBase Defence()
    {
        var task = HudStage.Task<CTaskDefence>(kTaskType.Defence, 0);
        (task.m_nCurWave, task.m_nMaxWave, task.m_fCurLife, task.m_fMaxLife) = (2, 5, 70, 100);
        return task;
    }

    static void Mission(HudStage stage, CTaskBase task, int weaponType)
    {
        stage.Show(task);
        stage.Hud.InitAimCross(weaponType, 1);
        stage.Hud.SetBulletNum(4, 120);
        stage.Hud.ShowTip("WAVE 2");
        var eye = Camera.Main!.Node;
        foreach (var (offset, icon) in new[] { (new Vector3(2, -1.5f, 7), "dan"), (new Vector3(-30, 0, 5), "baoxiang") })
            stage.Hud.CreateScreenTip(eye, new SceneNode("target") { Position = eye.Position + offset })?.SetIcon(icon);
        stage.Wait(0.8f);
    }

    static void Armour(HudStage stage)
    {
        stage.Show(HudStage.Task<CTaskButcher>(kTaskType.Butcher, 0));
        ArmourAndTeam(stage);
    }

    static void ArmourAndTeam(HudStage stage)
    {
        stage.Hud.InitAimCross(kWeaponType.Rocket, 1);
        stage.Hud.ShowBlackWarning(true);
        stage.Widgets.mBlackWarning?.SetIcon("Weapon002");
        foreach (int mate in (int[])[2, 3])
        {
            stage.Hud.AddTeamMateProtrait(mate);
            stage.Hud.SetProtraitName("Tamsin", mate);
            stage.Hud.SetProtraitIcon($"avatar{mate}", mate);
            stage.Hud.SetProtraitLife((3 - mate) * 0.5f, mate);
            stage.Hud.SetProtraitDeathFlag(mate == 3, mate);
        }
    }

    static void Toast(HudStage stage)
    {
        stage.Show(HudStage.Task<CTaskInfinite>(kTaskType.Infinite, 0));
        stage.Hud.InitAimCross(kWeaponType.Melee, 1);
        stage.Hud.SetBulletNum(0, 0);
        stage.Hud.ShowAchievementTip("Raptor Hunter", 2);
        stage.Wait(0.9f);
    }

    static void CutScene(HudStage stage)
    {
        stage.Bare().Hud.MovieUIIn(0);
        stage.Hud.ShowSkipUI(true);
        stage.Wait(0.5f);
    }

    static void Pause(HudStage stage)
    {
        stage.Hud.ShowPauseUI(true);
        stage.Widgets.mGamePauseDialog?.mSoundSwitch.Switch(false);
        stage.Widgets.mGamePauseDialog?.mTaskDesc.Text =
            "They come from the ferns in pairs. Hunt eight of them, and keep your back to the rocks.";
    }

    static void Victory(HudStage stage)
    {
        stage.Bare().Hud.ShowSuccess(true);
        stage.Widgets.mPanelMissionComplete?.SetCharExp(11, 0.8f, 12, 0.74f);
        stage.Widgets.mPanelMissionComplete?.SetGainGold(1250);
        stage.Widgets.mPanelMissionComplete?.SetGainCrystal(3);
        stage.Wait(5);
    }

    static iGameUIBase Lose(HudStage stage, Defeat defeat)
    {
        var hud = stage.Bare().Hud;
        hud.TellDefeat(defeat);
        return hud;
    }

    static void LevelUp(HudStage stage)
    {
        var state = iGameApp.GetInstance().m_GameState;
        (state.nLastLevel, state.nNowLevel, state.nLastHP, state.nNowHP) = (11, 12, 780, 820);
        stage.Bare().Hud.ShowLevelUp(true);
        stage.Wait(2);
    }

    static void TeamVictory(HudStage stage)
    {
        stage.Bare().Hud.ShowSuccessMutiply(true);
        var panel = stage.Widgets.mPanelMissionSuccessMutiply!;
        foreach (var (place, row) in panel.m_arrPlayerRewards.Index())
        {
            row.Show(true);
            (row.m_PlayerName.Text, row.m_PlayerTitle.Text) = ("Tamsin", "Tyrant's Bane");
            (row.m_Gold.Value, row.m_Crystal.Value) = (12500, 12);
            (row.m_BattleRate.Value, row.m_AdmireCount.Value) = (980 - place * 300, 17);
            row.m_CharExp.Play(12, 0.1f, 12, 0.6f);
            row.m_HunterExp.Play(3, 0.1f, 3, 0.3f);
            row.m_Admire.Enable = row.m_Befriend.Enable = place != 0;
            row.m_PlayerDeathFlag.Enabled = place == 2;
            row.m_OwnMark.Enabled = place == 1;
            row.m_PlayerFace.Frame = iGameApp.GetInstance().m_GameData.GetCharacterInfo(place + 1, 1)!.sIcon;
        }
        panel.m_Champion.SetActiveWithChildren(true);
        panel.m_Champion.Get<Animation>()!.Play("ChampionAppear");
        stage.Wait(2);
    }

    static void Loot(HudStage stage)
    {
        var app = iGameApp.GetInstance();
        var materials = app.m_GameData.m_ItemCenter.GetData().Keys
            .Where(id => app.m_GameData.m_ItemCenter.Get(id, 1)?.nType == kItemType.Material);
        foreach (var (index, id) in materials.Where((_, index) => index % 13 == 0).DefaultIfEmpty(1).Take(6).Index())
            app.m_GameState.AddMaterial(id, 1 + index * 3, isInGame: true);
        stage.Bare().Hud.ShowMaterial(true);
        stage.Widgets.mPanelMaterial?.ShowMaterialName(0, "Raptor Tooth");
    }
}
