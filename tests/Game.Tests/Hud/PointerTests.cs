namespace Zelko.Tests.Hud;

public class PointerTests : HudTest
{
    [Theory]
    [InlineData(0, 300, 0, 1)]
    [InlineData(0, -5, 0, -1)]
    [InlineData(-300, 0, -1, 0)]
    public void APointerToAFarOrHiddenTargetSitsOnTheBorderInItsDirectionAlsoForAStunnedHunter(float right, float ahead, float x, float y)
    {
        const float view = 70;
        Hunt();
        User.SetStun(true, 1);
        Scene.GetCamera().SetYaw(view);
        var target = User.Pos + Vector3.Transform(new(right, 0, ahead), Maths.Euler(0, view, 0));
        var tip = Facade.CreateScreenTip(User.Node, new SceneNode("target") { Position = target })!;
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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APointerKeepsOffAnAchievement(bool touch)
    {
        Hunt(touch: touch);
        Facade.ShowAchievementTip("Raptor Hunter", 2);
        StepSeconds(1);
        var toast = Widgets.mAchievementTip!.mBackGround.Node;
        var direction = toast.Position.AsVector2() / HudScreen.Half;
        var target = User.Pos + User.Node.Right * direction.X * 50 + User.Dir2D * direction.Y * 50;
        var tip = Facade.CreateScreenTip(User.Node, new("target") { Position = target })!;
        Step();

        var (apart, size) = (tip.m_Item.Position - toast.Position, toast.LocalScale * HudScreen.Scale);
        Assert.True(Math.Abs(apart.X) > size.X / 2 || Math.Abs(apart.Y) > size.Y / 2, $"{apart} from the middle of {size}");
    }

    [Fact]
    public void PointersGlidePastTheHunterAndEachOther()
    {
        Hunt();
        var actor = new SceneNode("actor");
        kwUIScreenTip PointAt(float right) => Facade.CreateScreenTip(actor, new("target") { Position = new(right, 0, -30) })!;
        kwUIScreenTip[] tips = [PointAt(-3), PointAt(0), PointAt(3)];
        Step();

        Vector3[] Places() => Array.ConvertAll(tips, tip => tip.m_Item.Position);
        for (int angle = -60; angle <= 60; angle++)
        {
            var before = Places();
            Scene.GetCamera().SetYaw(angle);
            Step();
            if (angle > -60)
                Assert.All(before.Zip(Places()), way => Assert.InRange(Vector3.Distance(way.First, way.Second), 0, Screen.Height * 0.15f));
        }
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
}
