/*
 * Checks the menu animation code on three levels: easing curves as plain numbers, a moving X
 * position, and clips started by call or by a player component. The moving cases place components
 * in the test scene and advance the loop by hand. Their expected positions therefore depend on the
 * time stepped so far, and the steps cannot be reordered.
 */
using static Zelko.VUIAnimation;

namespace Zelko.Tests;

public class MenuAnimationTests : ToolkitTest
{
    /// <summary>
    /// Progress is 1 of 2, one half, over a range of 10. SineIn gives 10 + 10 * (1 - cos 45°) =
    /// 12.929, while Damped has already overshot the end.
    /// </summary>
    [Theory]
    [InlineData(Method.Line, 15)]
    [InlineData(Method.Damped, 22.144f)]
    [InlineData(Method.ExponentialOut, 19.688f)]
    [InlineData(Method.ExponentialIn, 10.303f)]
    [InlineData(Method.SineIn, 12.929f)]
    [InlineData(Method.SineOut, 17.071f)]
    [InlineData(Method.SineInAndOut, 15)]
    public void EachCurveHasItsValueHalfway(Method method, float value) =>
        AssertNear(value, Algorithm.Lerp(method, begin: 10, end: 20, delta: 5, time: 1, deltaTime: 0, timeLength: 2));

    [Theory]
    [InlineData(false, false, new float[] { 4, 8, 8, 8, 8 })]
    [InlineData(false, true, new float[] { 4, 8, 4, 0, 0 })]
    [InlineData(true, false, new float[] { 4, 0, 4, 0, 4 })]
    [InlineData(true, true, new float[] { 4, 8, 4, 0, 4 })]
    public void AValueRunsOnceOrInALoopAndMayComeBack(bool loop, bool pingPong, float[] values)
    {
        // A sixteenth is exact in binary, so the positions can be compared without a tolerance.
        // Two frames make a run, hence 4 and then 8, or 0 where a plain loop has wrapped.
        const float Frame = 1f / 16;
        var mover = Put(new VUITransXAnim { m_fEndValue = 8, m_fTimeLength = 2 * Frame, m_bLoop = loop, m_bPingPong = pingPong });

        Assert.All(values, value =>
        {
            Loop.Step(Frame);
            Assert.Equal(value, mover.Node.Position.X);
        });
    }

    [Fact]
    public void AClipPlaysInAPauseTogglesBackAndHidesItsNodeAfterward()
    {
        var animation = Put(new Animation()).Add(Slide("open", 0, 100));
        Clock.Scale = 0;

        VUIActiveAnimation.Play(animation, VUIDirection.Toggle);
        StepSeconds(0.6f);
        Assert.Equal(100, animation.Node.Position.X);

        // The clip now stands at its end, so Toggle runs it backward; a quarter second brings it
        // halfway, to 50.
        VUIActiveAnimation.Play(animation, "open", VUIDirection.Toggle, disableCondition: VUIDisableCondition.DisableAfterReverse);
        StepSeconds(0.25f);
        AssertNear(50, animation.Node.Position.X);
        StepSeconds(0.3f);
        Assert.Equal((0, false), (animation.Node.Position.X, animation.Node.Active));
        Assert.Null(VUIActiveAnimation.Play(animation, VUIDirection.Forward));
    }

    /// <summary>
    /// At half a second a run, 1.3 seconds are 2.6 runs. The looping clip is then about 0.6 through
    /// a backward run, near 40.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 0)]
    [InlineData(true, 40, 60)]
    public void APlayerRunsItsClipBackwardOnceOrOverAndOver(bool loop, float least, float most)
    {
        var player = Put(new VUIActiveAnimationPlayer { anim = Slide("drift", 0, 100), direction = VUIDirection.Reverse, loop = loop });

        StepSeconds(1.3f);

        Assert.InRange(player.Node.Position.X, least, most);
    }
}
