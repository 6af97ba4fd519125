using Zelko.kwTaskSystem;

namespace Zelko.Tests;

/// <summary>The HUD of real hunts, as full as it can be, on the narrowest and the widest screens.</summary>
public class HudPanelTests : PlayTest
{
    const int TwoPrey = 19009;
    const int Eggs = 20006;
    const int Fence = 20002;
    const int Clearing = 1001;
    const int Venom = 105;
    const float HeadlineTime = 2.7f;

    [Theory]
    [InlineData(TwoPrey, 1024, 768)]
    [InlineData(TwoPrey, 1280, 720)]
    [InlineData(TwoPrey, 2560, 1080)]
    [InlineData(TwoPrey, 960, 640, true)]
    [InlineData(TwoPrey, 1280, 720, true)]
    [InlineData(Eggs, 1024, 768)]
    [InlineData(Fence, 1024, 768)]
    [InlineData(Clearing, 1024, 768)]
    public void NoPanelLiesOnAnother(int level, int width, int height, bool touch = false)
    {
        Screen.SetWindowSize(width, height);
        Input.TouchControl = touch;
        Enter(level);
        var hud = Fill(Battle.GetGameUI()!);
        Step();

        var panels = PanelsOf(hud).ToList();
        Assert.InRange(panels.Count, 9, 20);
        AssertNone(
            from first in panels.Index()
            from second in panels.Skip(first.Index + 1)
            from upper in BodiesOf(second)
            from lower in BodiesOf(first.Item)
            where lower.Overlap(upper) is { Width: > 0.5f, Height: > 0.5f }
            select $"{first.Item.Name} {lower.Min} to {lower.Max} lies under {second.Name} {upper.Min} to {upper.Max}");
    }

    [Fact]
    public void APointerInAnyDirectionLiesOnNoPanelAndNotAtTheHuntersFeet()
    {
        Screen.SetWindowSize(1024, 768);
        Enter(Clearing);
        StepSeconds(HeadlineTime);
        var hud = Battle.GetGameUI()!;
        var panels = PanelsOf(hud.UIManager!).ToList();
        Battle.WorldToScreenPointHUD(User.Pos, out var feet);

        for (int angle = 0; angle < 360; angle += 10)
        {
            var target = new SceneNode("target") { Position = User.Pos + Vector3.Transform(User.Dir2D * 300, Maths.Euler(0, angle, 0)) };
            var tip = hud.CreateScreenTip(User.Node, target)!;
            Step();
            var icon = BodiesOf(tip.m_Item).Single();
            AssertNone(
                from panel in panels
                where BodiesOf(panel).Any(body => body.Overlap(icon) is { Width: > 0.5f, Height: > 0.5f })
                select $"{angle}: the pointer lies on {panel.Name}");
            Assert.False(icon.Max.Y < feet.Y && Math.Abs(icon.Center.X - feet.X) < icon.Width, $"{angle}: {icon} is under {feet}");
            hud.RemoveScreenTip(tip);
        }
    }

    [Theory]
    [InlineData(Clearing, "avatar1")]
    [InlineData(TwoPrey, "avatar_06_h")]
    public void ThePortraitWearsTheHuntersHelmet(int level, string frame)
    {
        Enter(level);
        var face = Battle.GetGameUI()!.UIManager!.mHeadPortrait!.m_ProtraitIcon;
        Assert.Equal((frame, true), (face.Frame, face.Atlas?.Find(frame) != null));
    }

    [Fact]
    public void WhoeverLiesDownIsNotToldToChangeTheWeapon()
    {
        Enter(Clearing);
        var hud = Battle.GetGameUI()!;
        Battle.StartRevive(5);
        hud.ShowBlackWarning(true);
        Assert.False(hud.UIManager!.mBlackWarning!.Node.ActiveInTree);

        Battle.FinishRevive(false);
        hud.ShowBlackWarning(true);
        Assert.True(hud.UIManager.mBlackWarning.Node.ActiveInTree);
    }

    [Fact]
    public void NoNameOnTheMissionPanelTouchesTheCountBesideIt()
    {
        const float narrowGap = 0.2f;
        Enter(Clearing);
        AssertNone(
            from task in Data.m_TaskCenter.GetData().Values.OfType<CTaskInfoHunter>()
            from hunter in ListOf(task).GetAllBelow<iGameTaskUIHunter>()
            let name = hunter.Node.Find("txtName")!.Get<Label>()!
            let count = hunter.Node.Find("txtCur")!.Get<Label>()!
            where BodyOf(count).Min.X - BodyOf(name).Max.X < narrowGap * count.Node.WorldScale.X
            select $"{name.Text} touches {count.Text}");

        static SceneNode ListOf(CTaskInfoHunter row)
        {
            var task = new CTaskHunter();
            task.Initialize(row);
            task.m_ltHunter.ForEach(hunter => hunter.nCurCount = hunter.nMaxCount);
            var list = Battle.GetGameUI()!.AddControl(PrefabPath.GameTaskUIHunterList, new SceneNode("panel"))!;
            list.Get<iGameTaskUIHunterList>()!.Initialize(task);
            return list;
        }
    }

    /// <summary>Brings whatever a hunt can bring: a boss, team mates, armour, a toast, an empty weapon and long numbers.</summary>
    static kwUIManager Fill(iGameUIBase hud)
    {
        // A bite would redden the whole screen, and throw numbers over it.
        Battle.m_MGManager.Clear();
        Battle.ClearNPC();
        StepSeconds(HeadlineTime);
        PlayUntil(() => Battle.GameStatus == kGameStatus.Gameing, 10);
        PlayUntil(() => !Scenes.All<kwUILabelDmg>().Exists(label => label is { InProcess: true, m_Mode: kwUILabelDmg.kMode.Mode4 }), 5);
        Battle.AddMob(Venom, 50, MyUtils.GetUID(), User.Pos + User.Dir2D * 20, Vector3.UnitZ);
        foreach (int mate in (int[])[901, 902])
            hud.AddTeamMateProtrait(mate);
        hud.SetBulletNum(0, 9999);
        hud.ShowBlackWarning(true);
        hud.ShowAchievementTip("Seasoned", 2);
        hud.ShowTip("HUNT FOUR OF EACH");
        (hud.GetTaskUI() as iGameTaskUICollectList)?.ShowLifeBar(true, 0);
        StepSeconds(1);
        return hud.UIManager!;
    }

    static IEnumerable<SceneNode> PanelsOf(kwUIManager hud) =>
        from anchor in hud.mParent.Children
        from panel in anchor.Name.StartsWith("_Anchor") && anchor != hud.mAchorCenter ? anchor.Children : [anchor]
        where panel.ActiveInTree && panel.Get<kwUIScreenTip>() == null && BodiesOf(panel).Any()
        select panel;

    /// <summary>What a panel's widgets cover, without the ink and the shadow round them.</summary>
    static IEnumerable<Rect> BodiesOf(SceneNode panel) =>
        panel.GetAllBelow<Widget>().Where(widget => widget is { Running: true, Alpha: > 0 }).Select(BodyOf);

    static Rect BodyOf(Widget widget)
    {
        var size = widget is Label label ? new Vector2(label.PrintedWidth, 1) : Vector2.One;
        var corner = -size * new Vector2((int)widget.Pivot % 3 / 2f, 1 - (int)widget.Pivot / 3 / 2f);
        return Rect.Between(At(corner), At(corner + size));

        Vector2 At(Vector2 point) => widget.Node.ToWorld(new(point, 0)).AsVector2();
    }
}
