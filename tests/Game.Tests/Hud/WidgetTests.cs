/*
 * Checks HUD widgets by putting each on a bare scene node, or creating it directly, then stepping
 * the engine and reading what it did. The tests advance time themselves, so expected values are
 * counted in frames or derived from FrameTime. The last test drives a scene load instead.
 */
namespace Zelko.Tests.Hud;

public class WidgetTests : EngineTest
{
    [Fact]
    public void AHoldRepeatsFromItsDelayUntilADragOrTheRelease()
    {
        var register = new SceneNode("button").Add<kwUIEventRegister>();
        int holds = 0;
        register.RegisterOnHold(() => holds++);
        // The half frame keeps the delay clear of a frame boundary: holds come in the 5th, 6th and
        // 7th frame after the press, which makes 3.
        register.SetHoldTime(4.5f * FrameTime);
        Step(10);
        register.OnPress(true);
        Step(7);
        Assert.Equal(3, holds);

        register.OnDrag(Vector2.One);
        Step(4);
        register.OnPress(false);
        Step(10);
        Assert.Equal(3, holds);
    }

    [Fact]
    public void ASwipeGainsItsRateOverHalfASecondAndLosesItInAGap()
    {
        var assistant = new CSlipAssistant();
        assistant.Init(0.5f, 0.5f, 0.5f);
        float Swipe(int frames)
        {
            Step(frames);
            assistant.Slip(-Screen.Width / 10f, 0);
            return assistant.m_fCurFrameYaw;
        }

        float[] turns = [.. Enumerable.Range(0, 40).Select(_ => Swipe(1))];
        // The 15th swipe has half of the full -72, so the rate grows by a thirtieth each frame;
        // after a gap of 40 frames it begins again at that first -2.4.
        Assert.Equal(-36, turns[14], 2);
        Assert.Equal(-72, turns[^1], 2);
        Assert.Equal(-2.4f, Swipe(40), 2);
    }

    [Theory]
    [InlineData(2, 1.3f)]
    [InlineData(0.5f, 2.6f)]
    [InlineData(0, 13)]
    public void ACrosshairOpensToItsLimitAndClosesByThePrecision(float precision, float seconds)
    {
        var ring = new SceneNode("ring");
        var cross = new SceneNode("cross").Add(new kwUIAimCross_Rocket { mArrow1 = ring });
        cross.Initialize(precision);
        cross.Expand();
        // The second call must not open it past Max, from which the first step is measured.
        cross.Expand();
        Step();
        Assert.Equal(cross.Max - (cross.Max - cross.Min) * FrameTime / seconds, ring.LocalScale.X, 3);

        StepSeconds(seconds);
        Assert.Equal(cross.Min, ring.LocalScale.X, 3);
    }

    [Fact]
    public void ALoopingHopDoesNotDriftAndSnapsBackWhenStopped()
    {
        var hop = new SceneNode("button") { LocalPosition = new(3, 4, 0) }.Add(new kwUIAnimationHop { m_fHopDis = 2, isLoop = true });
        // The peak is 4 + 2 = 6 although this vector is 5 long; an upward drift would pass it.
        hop.Go(new(0, 5, 0));
        float highest = 0;
        for (int frame = 0; frame < 200; frame++)
        {
            Step();
            highest = MathF.Max(highest, hop.Node.LocalPosition.Y);
        }
        hop.Stop();
        Step(5);

        Assert.InRange(highest, 5.9f, 6);
        Assert.Equal(new(3, 4, 0), hop.Node.LocalPosition);
    }

    [Theory]
    [InlineData("Target", "Target")]
    [InlineData("", "Scene_Main")]
    public void TheLoadingScreenConsumesTheSceneAskedForOrFallsBackOnTheTitle(string asked, string reached)
    {
        if (asked == "")
            ExpectError("no scene was asked for");
        Scenes.Add(reached, () => { });
        var state = iGameApp.GetInstance().m_GameState;
        state.m_sLoadScene = asked;
        Scenes.LoadNow("SceneLoad");
        Step();

        Assert.Equal((reached, ""), (Scenes.Current, state.m_sLoadScene));
    }
}
