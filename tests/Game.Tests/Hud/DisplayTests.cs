namespace Zelko.Tests.Hud;

public class DisplayTests : HudTest
{
    static string Shown(string path) => Widgets.mTaskPlane!.Node.Tree.First(node => node.Name == path).Get<Label>()!.Text;

    /// <summary>Starts a hunt and lets its headline go. Gives how many nodes then stay beside those that float.</summary>
    static int HuntPastHeadline()
    {
        Hunt();
        StepSeconds(3);
        return Widgets.mParent.Children.Length;
    }

    static Label[] Floating(int atRest) => [.. Widgets.mParent.Children[atRest..].Select(node => node.GetAllBelow<Label>()[^1])];

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(3440, 1440)]
    public void EveryControlLiesOnTheScreenAndCanBeReached(int width, int height)
    {
        Screen.SetWindowSize(width, height);
        Hunt(touch: true);
        Facade.SetBulletNum(1, 30);

        Assert.All(Scenes.All<HitBox>().Where(box => !box.IsBackdrop), box =>
        {
            var pixels = Rect.Between(box.Bounds.Min + Screen.Size / 2, box.Bounds.Max + Screen.Size / 2);
            Assert.True(pixels.Min is { X: >= 0, Y: >= 0 } && pixels.Max.X <= width && pixels.Max.Y <= height, $"{box} is at {pixels}");
            Assert.Same(box, Picker.At(pixels.Center));
        });
    }

    [Fact]
    public void TheMissionPanelCountsKillsAndKeepsItsPlaceWhenRebuilt()
    {
        Hunt($"""type="2" FinishList="1" FinishValueList="90" IDList="{Raptor}" NUMList="3" """);
        Facade.InitTaskUI();
        Facade.InitTaskUI();
        Kill(Spawn(new(0, 0, 5)));
        Step(2);

        Assert.Equal(("1", $"{3 * MyUtils.MobNumExpand}", "00:01:28"), (Shown("txtCur"), Shown("txtMax"), Shown("txtTime")));
        Assert.Equal(Vector3.Zero, Facade.GetTaskUI()!.Node.LocalPosition);
    }

    [Fact]
    public void TheMissionPanelFadesOnlyWhileABosssFaceIsBehindIt()
    {
        Hunt();
        var face = new SceneNode("face");
        var boss = Spawn(User.Pos + User.Dir2D * 12, Boss);
        boss.m_ModelHead = boss.m_ModelHeadUp = face;
        float AlphaWithFaceAt(float height)
        {
            var ray = Camera.Main!.ScreenRay(new Vector2(0.5f, height) * Screen.Size);
            face.Position = ray.Origin + ray.Direction * 12;
            StepSeconds(0.3f);
            return Widgets.mTaskPlane!.Node.GetBelow<Sprite>()!.Alpha;
        }

        Assert.Equal([1, 0.35f, 1], new[] { 0.7f, 0.95f, 0.7f }.Select(AlphaWithFaceAt));
    }

    /// <summary>A limit breaks the packs of three up, so that another number comes than the whole packs that were foretold.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("<MonsterNumLimit><limit type='1' maxnumber='1'/></MonsterNumLimit>")]
    public void AClearingHuntCountsTheBeastsOfAllItsWavesTowardAGoalThatStays(string limit)
    {
        Hunt("type='5'", Wave(1, "loop='2' number='3'", $"{Raptor},{Raptor}") + Wave(2, "trigger=''", $"{Raptor}"), inLevel: limit);
        int inAll = 3 * MyUtils.MobNumExpand + 1;
        var order = (ClearingOrder)Facade.GetTaskUI()!;
        Assert.Equal($"{inAll}", order.m_MaxNum.Text);
        Scene.AddMob(Raptor, 1, MyUtils.GetUID(), Vector3.Zero, Vector3.UnitZ);

        for (int round = 0; round < 20 && !Scene.m_TaskManager.isAllCompleted; round++)
        {
            StepSeconds(0.5f);
            KillAll();
        }
        Step();

        Assert.Equal(($"{inAll}", $"{inAll}"), (order.m_CurNum.Text, order.m_MaxNum.Text));
    }

    [Fact]
    public void TheCarriedEggsBarNamesItAndFlashesAtABite()
    {
        Hunt($"""type="1" IDList="{Egg}" NUMList="2" EggLife="100" """);
        var row = Widgets.mTaskPlane!.Node.GetBelow<iGameTaskUICollect>()!;
        User.TakeItem(Egg, null);
        Step(2);
        var sound = row.mSpritePrecents.Color;
        Assert.Equal((true, false), (row.m_LifeCaption.Running, row.m_Errand.Running));

        User.OnHit(-10);
        Step(2);
        Assert.True(row.mSpritePrecents.Color.X > sound.X + 0.3f, $"{row.mSpritePrecents.Color}");

        StepSeconds(1);
        Assert.Equal((sound, 0.9f), (row.mSpritePrecents.Color, row.mSpritePrecents.Fill));
        User.DropItem();
        Assert.Equal((false, true), (row.m_LifeCaption.Running, row.m_Errand.Running));
    }

    [Fact]
    public void AMonstersBarHoldsWithoutAWeaponsTimesAndAHitDuringItsFadeBringsItBack()
    {
        Hunt();
        var monster = Spawn(User.Pos + User.Dir2D * 12);
        var bar = monster.m_LifeBar!.Node;
        monster.AddHP(-RaptorLife / 2);
        StepSeconds(1.25f);
        Assert.InRange(bar.LocalScale.X, 0.2f, 0.3f);

        monster.AddHP(-1);
        StepSeconds(0.9f);
        Assert.Equal((true, 0.5f), (bar.Active, bar.LocalScale.X));
        StepSeconds(0.7f);
        Assert.False(bar.Active);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(-2, false)]
    public void OnlyAMonsterBeforeTheHunterShowsItsBar(float ahead, bool isShown)
    {
        Hunt();
        var monster = Spawn(User.Pos + User.Dir2D * ahead);
        monster.AddHP(-1);
        Step(2);
        Assert.Equal(isShown, monster.m_LifeBar!.Node.Active);
    }

    [Fact]
    public void ThePortraitTrailsALossAndIsRightAfterChangesWhileHidden()
    {
        Hunt();
        var life = Widgets.mHeadPortrait!.m_ProtraitLife;
        Facade.SetProtraitLife(0.4f, User.UID);
        StepSeconds(0.5f);
        Assert.Equal(0.4f, life.LifeBarDeep.Fill);
        Assert.Equal(0.7f, life.LifeBarShallow.Fill, 2);

        Facade.HideGameUI();
        Facade.SetProtraitLife(1, User.UID);
        Facade.ShowGameUI();
        Assert.Equal((1, false), (life.LifeBarDeep.Fill, life.LifeBarShallow.Running));
        Assert.False(Widgets.mHeadPortrait.m_ProtraitDeathFlag.Running);
    }

    [Theory]
    [InlineData(0, 300, 0, 1)]
    [InlineData(0, -5, 0, -1)]
    [InlineData(-300, 0, -1, 0)]
    public void APointerToAFarOrHiddenTargetSitsOnTheBorderInItsDirection(float right, float ahead, float x, float y)
    {
        Hunt();
        var actor = new SceneNode("actor") { EulerAngles = new(0, 70, 0) };
        var tip = Facade.CreateScreenTip(actor, new SceneNode("target") { Position = actor.ToWorld(new(right, 0, ahead)) })!;
        Step();

        var border = Screen.Size / 2 - Vector2.UnitY * (y > 0 ? tip.m_fTopMargin : tip.m_fMargin) * HudScreen.Scale;
        AssertNear(new(new Vector2(x, y) * border, 0), tip.Node.LocalPosition, 0.5f);
    }

    [Fact]
    public void PointersInOneDirectionKeepApartAndOffTheHunter()
    {
        Hunt();
        var behind = User.Pos - User.Dir2D * 30 - User.Node.Right * 5;
        var tips = Enumerable.Range(0, 3).Select(_ => Facade.CreateScreenTip(User.Node, new("target") { Position = behind })!).ToList();
        Step(2);

        Scene.WorldToScreenPointHUD(User.Pos, out var hunter);
        float[] places = [.. tips.Select(tip => tip.m_Item.Position.X).Append(hunter.X).Order()];
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.InRange((pair.Second - pair.First) / HudScreen.Scale, 22, 120));
    }

    [Fact]
    public void WantedBeastsShareAPointerInEachDirectionWhileNoneIsInView()
    {
        Hunt("type='2' IDList='9101' NUMList='3'");
        var (ahead, right) = (User.Dir2D * 10, User.Node.Right * 10);
        void Meet(Vector3 way) => Spawn(User.Pos + way);
        void ExpectPointers(int count)
        {
            Step();
            Assert.Equal(count, Scenes.All<kwUIScreenTip>().Count);
        }

        Meet(-ahead);
        Meet(-ahead + right / 5);
        ExpectPointers(1);

        Meet(right);
        ExpectPointers(2);

        Meet(ahead);
        ExpectPointers(0);
    }

    [Fact]
    public void TheNumbersOfRapidFireStayFewAndNeverCrossTheCrosshair()
    {
        Hunt();
        StepSeconds(3);

        for (int frame = 0; frame < 240; frame++)
        {
            if (frame % 6 == 0)
                Facade.AddDmgUI(12, Vector2.Zero, Colors.White, frame % 30 == 0 ? kwUILabelDmg.kMode.Mode1 : kwUILabelDmg.kMode.Mode2);
            Step();
            var numbers = Widgets.mParent.GetAllBelow<kwUILabelDmg>();
            Assert.InRange(numbers.Count, 1, 6);
            Assert.All(numbers, number => Assert.True(Math.Abs(number.Node.LocalPosition.X) > 25 * HudScreen.Scale));
        }
    }

    [Fact]
    public void EverythingThatFloatsReturnsToItsPool()
    {
        int atRest = HuntPastHeadline();
        Facade.AddDmgUI(12.9f, Vector2.Zero, Colors.Yellow, kwUILabelDmg.kMode.Mode1);
        Facade.AddDmgUI(-3.7f, Vector2.Zero, Colors.White, kwUILabelDmg.kMode.Mode2);
        Facade.AddExpText(Vector2.Zero, 5);
        Facade.AddGoldUI(2.5f, Vector3.Zero);
        Facade.AddCrystalUI(15, Vector3.Zero);
        Facade.ShowTip("G O !");
        Facade.AddMaterialUI(Vector3.Zero, "dan", 2);
        Assert.Equal(
            ["12", "-3", "EXP:5", "2.5", "15", "G O !", "x 2"],
            Floating(atRest).Select(label => label.Text));

        StepSeconds(2.8f);
        Assert.Equal(atRest, Widgets.mParent.Children.Length);
    }

    [Fact]
    public void CoinsInQuickSuccessionShowAsOneGain()
    {
        int atRest = HuntPastHeadline();
        for (int coin = 0; coin < 10; coin++)
        {
            Facade.AddGoldUI(5, Vector3.Zero);
            StepSeconds(0.1f);
        }

        Assert.Equal(["25", "25"], Floating(atRest).Select(label => label.Text));
    }

    [Fact]
    public void TheExperienceOfABlastShowsAsOneGainOnAPlateThatFits()
    {
        int atRest = HuntPastHeadline();
        Facade.AddExpText(Vector2.Zero, 40);
        float narrow = PlateWidth();
        Facade.AddExpText(Vector2.Zero, 960);

        float PlateWidth() => Widgets.mParent.Children[^1].GetBelow<kwUILabelDmg>()!.m_Plate!.Node.LocalScale.X;
        Assert.Equal(["EXP:1000"], Floating(atRest).Select(label => label.Text));
        Assert.True(PlateWidth() > narrow);
    }

    [Fact]
    public void NoNumberOfRapidFireCoversAnother()
    {
        int atRest = HuntPastHeadline();
        for (int frame = 0; frame < 150; frame++)
        {
            if (frame == 0)
                Facade.AddExpText(new(-300, 80), 40);
            if (frame % 6 == 0)
                Facade.AddDmgUI(1270, new(-300, 80), Colors.White, frame % 30 == 0 ? kwUILabelDmg.kMode.Mode1 : kwUILabelDmg.kMode.Mode2);
            Step();

            var numbers = Floating(atRest);
            foreach (var (a, b) in numbers.SelectMany((a, i) => numbers[..i].Select(b => (a, b))))
                Assert.False(Covers(a, b), $"two numbers lie on each other in frame {frame}");
        }

        static bool Covers(Label a, Label b)
        {
            var apart = Vector3.Abs(a.Node.Position - b.Node.Position);
            return apart.X < (a.PrintedWidth * a.Node.WorldScale.X + b.PrintedWidth * b.Node.WorldScale.X) / 2
                && apart.Y < 0.9f * (a.Node.WorldScale.Y + b.Node.WorldScale.Y) / 2;
        }
    }

    [Fact]
    public void AToastLightsTheEarlierStarsAtOnceAndTheNewOneLater()
    {
        Hunt();
        var toast = Widgets.mAchievementTip!;
        int LitStars() => toast.mUIAchievementStar.Node.GetAllBelow<kwUISwitch>().Count(star => star.mIconOn.Running);

        Facade.ShowAchievementTip("Raptor Hunter", 2);
        StepSeconds(0.6f);
        Assert.Equal(1, LitStars());
        StepSeconds(1.9f);
        Assert.Equal(2, LitStars());
        StepSeconds(0.4f);
        Assert.False(toast.isActive || toast.Node.Active);
    }

    [Fact]
    public void DimmingOutlastsAFadeInAndAnInstantFadeOutShows()
    {
        Hunt();
        var mask = Widgets.mScreenMask!;
        Facade.FadeIn(1);
        Facade.ShowPauseUI(true);
        StepSeconds(1.5f);
        Assert.Equal((true, kwUIScreenMask.DimAlpha), (mask.Node.Active, mask.mSprite.Alpha));

        Facade.ShowPauseUI(false);
        Facade.FadeOut(0);
        Assert.Equal((true, 1), (mask.Node.Active, mask.mSprite.Alpha));
    }

    [Fact]
    public void TeamMatesTakeTheFirstFreeSlot()
    {
        Hunt();
        foreach (int mate in (int[])[901, 902, 902, 903, 904])
            Facade.AddTeamMateProtrait(mate);
        Assert.Null(Facade.GetProtrait(904));

        Facade.DelTeamMateProtrait(902);
        Facade.AddTeamMateProtrait(904);
        Assert.Same(Widgets.mTeamMatePortraitNode[1], Facade.GetProtrait(904)!.Node.Parent);
    }

    [Fact]
    public void ATeamMatesNameHasNoMarks()
    {
        const int Mate = 901;
        Hunt();
        Facade.AddTeamMateProtrait(Mate);
        float WidthOf(string name)
        {
            Facade.SetProtraitName(name, Mate);
            return Facade.GetProtrait(Mate)!.m_ProtraitName.PrintedWidth;
        }

        Assert.True(WidthOf("[FF0000]Rex") > WidthOf("FF0000Rex"));
    }

    [Fact]
    public void ShotsNumbersAndBarsMakeNoGarbage()
    {
        Hunt();
        var monster = Spawn(User.Pos + User.Dir2D * 12);
        long Garbage()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int shot = 30; shot > 0; shot--)
            {
                Facade.SetBulletNum(shot, 30);
                Facade.ExpandAimCross();
                Facade.AddDmgUI(shot * 37, Vector2.Zero, Colors.White, kwUILabelDmg.kMode.Mode2);
                monster.AddHP(-1);
                Step(6);
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Garbage();
        Assert.InRange(Math.Min(Garbage(), Garbage()), 0, 2000);
    }
}
