/*
 * Checks sliders through what they draw and post: where the fill ends, where the thumb stands and
 * which values are sent. Bar assembles a slider centred at x = 100, so screen positions and local
 * ones differ by that amount. EndOfFill reads the mesh that the last step built, which is why a
 * step has to follow each change of value before it is called.
 */
namespace Zelko.Tests;

public class SliderTests : ToolkitTest
{
    /// <summary>A bar as large as its fill, 50 x 30, away from the origin.</summary>
    T Bar<T>(T slider, SceneNode? thumb = null) where T : VUISliderBase
    {
        var node = new SceneNode("slider", Root.ControlManager.Node) { LocalPosition = new(100, 0, 0) };
        slider.size = new(50, 30);
        slider.foreground = new SceneNode("fill", node).Add(new VUIMeshSprite { m_texture = "picture" }).Node;
        slider.thumb = thumb ?? new("thumb");
        slider.thumb.SetParent(node, keepWorld: false);
        // The slider joins its node last, when its size, fill and thumb are already set.
        node.Add(slider);
        Step();
        return slider;
    }

    static float EndOfFill(VUISliderBase slider) =>
        slider.foreground!.Get<QuadList>()!.Corners.ToArray().Max(corner => corner.Position[slider.Axis]);

    /// <summary>
    /// The bar is 50 x 30 around its centre: 0.2 ends at -25 + 10 = -15 across, or at -15 + 6 = -9
    /// upward. A value of 1.5 is held to 1.
    /// </summary>
    [Theory]
    [InlineData(VUISliderBase.Direction.Horizontal, 0.2f, -15)]
    [InlineData(VUISliderBase.Direction.Horizontal, 1.5f, 25)]
    [InlineData(VUISliderBase.Direction.Vertical, 0.2f, -9)]
    public void AValueCutsTheFillAndPlacesTheThumbWithoutAnEvent(VUISliderBase.Direction direction, float value, float end)
    {
        var slider = Bar(new VUISlider { direction = direction });

        slider.sliderValue = value;
        Step();

        AssertNear(end, EndOfFill(slider));
        AssertNear(end, slider.thumb!.LocalPosition[slider.Axis]);
        Assert.Empty(Events);
    }

    [Fact]
    public void ARestingFingerKeepsTheSliderAndOnlyChangesArePosted()
    {
        Bar(new VUISlider());

        Press(100, 0);
        Step(10);
        // Beyond the bar's end at 125 and off its height, yet the slider keeps the finger and goes
        // to 1. The next move changes nothing and posts nothing.
        MoveTo(200, 50);
        MoveTo(210, 50);
        Lift();
        // Ends on the bar but begins outside it, so it must not take hold of the slider.
        Drag(new(0, 0), new(90, 0));

        Assert.Equal([0.5f, 1], Events.Select(heard => MathF.Round(heard.W, 2)));
    }

    [Fact]
    public void AScaleThumbTakesItsShareOfTheTrackAndStaysInsideIt()
    {
        var slider = new VUISliderEx();
        var thumb = new SceneNode("thumb").Add(new VUIScaleThumb { tNSlider = slider, factor = 0.5f, space = 1 });
        thumb.lSize = Put(new VUIRect { size = new(9, 10) }, under: thumb);
        thumb.mSize = Put(new VUIRect { size = new(4, 12) }, under: thumb);
        (thumb.lThumb, thumb.mThumb) = (thumb.lSize.Node, thumb.mSize.Node);
        Bar(slider, thumb.Node);
        // The end piece and the gap take 9 + 1 of the 50 units. Half of the remaining 40 goes to
        // the middle piece, whose 4 units are stretched fivefold to 20, making 30 in total.
        Assert.Equal((new(30, 12), 5, 10), (thumb.Size, thumb.mThumb.LocalScale.X, thumb.Node.LocalPosition.X));
        Assert.Equal((-10.5f, 5), (thumb.lThumb.LocalPosition.X, thumb.mThumb.LocalPosition.X));

        Click(95, 0);
        // A thumb of 30 can move from -10 to 10 on this track. The click is at -5 locally, a
        // quarter of the way.
        AssertNear(0.25f, slider.sliderValue);
        AssertNear(-5, EndOfFill(slider));

        thumb.factor = 0.25f;
        Step();
        Assert.Equal(20, thumb.Size.X);
        // The thumb is now 9 + 1 + 10 = 20 long and moves from -15 to 15, so the unchanged value
        // of 0.25 puts it at -7.5.
        AssertNear(-7.5f, thumb.Node.LocalPosition.X);
    }
}
