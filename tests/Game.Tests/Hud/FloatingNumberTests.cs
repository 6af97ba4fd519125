namespace Zelko.Tests.Hud;

public class FloatingNumberTests : HudTest
{
    /// <summary>Starts a hunt and lets its headline go. Gives how many nodes then stay beside those that float.</summary>
    static int HuntPastHeadline()
    {
        Hunt();
        StepSeconds(3);
        return Widgets.mParent.Children.Length;
    }

    static Label[] Floating(int atRest) => [.. Widgets.mParent.Children[atRest..].Select(node => node.GetAllBelow<Label>()[^1])];

    [Fact]
    public void TheNumbersOfRapidFireStayFewAndNeverCrossTheCrosshair()
    {
        HuntPastHeadline();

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
}
