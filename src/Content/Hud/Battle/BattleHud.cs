namespace Zelko.Content;

/// <summary>Lays out the whole HUD of a battle, for the keyboard and mouse or for touch.</summary>
public static class BattleHud
{
    // Far behind what the world's cameras see.
    const float Distance = 3000;
    const float CameraDepth = 10;

    // The nearer takes the touch and draws on top. The dimming lies at -9 behind dialogs and at -19 behind the message box.
    const float FreeScreenZ = 5;
    const float ResultZ = -3;
    const float TutorialZ = -6;
    const float DialogZ = -12;
    const float MessageZ = -22;

    // A mask that fades goes 100 toward the viewer; from here that leaves the blood behind every widget.
    const float BloodHolderZ = 104;

    /// <summary>Makes the node "HUD Root", which the HUD's facade looks for.</summary>
    public static kwUIManager Build()
    {
        var root = Screenful("HUD Root");
        var center = root.Anchored("Center", 0, 0);
        var hud = root.Add(new kwUIManager { mParent = root, mAchorCenter = center });
        AddMasks(hud, center);
        HuntWidgets.AddTo(hud);

        var results = center.Group("Results", z: ResultZ);
        hud.mPanelMissionComplete = ResultPanels.Victory(results);
        hud.mNextHunt = ResultPanels.ToMap(hud.mPanelMissionComplete, "NEXT HUNT", -83);
        hud.mPanelLevelUp = ResultPanels.LevelUp(results);
        hud.mTourDefeat = ResultPanels.TourDefeat(results);
        hud.mPanelMissionFailed = ResultPanels.Defeat(results);
        hud.mTryAgain = ResultPanels.ToMap(hud.mPanelMissionFailed, "TRY AGAIN", -75);
        hud.mPanelMissionFailedMutiply = ResultPanels.TeamDefeat(results);
        hud.mPanelMissionSuccessMutiply = TeamVictoryPanel.Build(results);
        hud.mPanelMaterial = LootPanel.Build(root.Anchored("Loot", 1, 0).Group("Results", z: ResultZ));
        hud.mPanelRevive = RevivePanels.Alone(results);
        hud.mPanelReviveMutiply = RevivePanels.InTeam(results);

        var dialogs = center.Group("Dialogs", z: DialogZ);
        hud.mGamePauseDialog = HudDialogs.Pause(dialogs);
        hud.mStashFullDialog = HudDialogs.StashFull(dialogs);
        hud.mAchievementTip = Notices.AchievementToast(root.Anchored("Toast", -1, -1));
        hud.mMessageBox = HudDialogs.Message(center.Group("Message", z: MessageZ));
        hud.mTutorialsPanel = HudDialogs.Tutorial(center.Group("Tutorial", z: TutorialZ));
        return hud;
    }

    /// <summary>A root for widgets with the camera that draws them.</summary>
    internal static SceneNode Screenful(string name) => Pieces.Root(name).WithCamera(Distance, CameraDepth);

    static void AddMasks(kwUIManager hud, SceneNode center)
    {
        hud.mScreenTouch = center.Group("ScreenTouch", z: FreeScreenZ);
        hud.mScreenTouch.Add(new HitBox { IsBackdrop = true, TakesHeldFinger = !Input.TouchControl });
        hud.mScreenTouch.Add<kwUIScreenTouch>();

        var dimming = center.Dimming(1);
        hud.mScreenMask = dimming.Node.Add(new kwUIScreenMask { mSprite = dimming, mCollider = dimming.Node.Add<HitBox>() });

        var blood = center.Group("Blood", z: BloodHolderZ).Put(new BloodRim(), "blood", 0, 0, 1, 1);
        hud.mScreenBloodMask = blood.Node.Add(new kwUIScreenMask { mSprite = blood, isCollider = false });

        var bars = center.Group("MovieMask", z: 1);
        hud.mMovieMask = bars.Add(new kwUIMovieMask
        {
            fWidthRate = 1,
            fHeightRate = 0.12f,
            fTime = 0.5f,
            mMaskUp = bars.Dimming(1),
            mMaskDown = bars.Dimming(1),
        });
    }
}
