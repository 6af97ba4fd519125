namespace Zelko.Tests;

public class AnimationTests : EngineTest
{
    class Ear : Component
    {
        public int Steps;

        void Footstep(int count) => Steps += count;
    }

    readonly Animation animation;
    readonly SceneNode legs;
    readonly SceneNode arms;

    public AnimationTests()
    {
        animation = new SceneNode("model").Add<Animation>();
        (legs, arms) = (new("legs", animation.Node), new("arms", animation.Node));
        animation.Add(Still("idle", 1)).Add(Still("run", 3)).Add(Still("shoot", 9));
        var slide = new ClipTrack("legs", [Vector3.Zero, Vector3.UnitX]);
        animation.Add(new("slide", 1, slide) { Events = [new(0, "Footstep", 1), new(1, "Footstep", 10)] });
    }

    static Clip Still(string name, float x) =>
        new(name, 1, new("legs", [new(x, 0, 0)]), new("arms", [new(x, 0, 0)]), new("missing", [Vector3.One])) { Wrap = WrapMode.Loop };

    /// <summary>Turns the arms, and moves them by as many metres as degrees.</summary>
    static Clip Turned(string name, params float[] yaws) =>
        new(name, 1, new ClipTrack("arms", [.. yaws.Select(yaw => Vector3.UnitX * yaw)], [.. yaws.Select(yaw => Maths.Euler(0, yaw, 0))]))
        {
            Wrap = WrapMode.HoldLast,
        };

    float TurnOfArms => Maths.Angle(Quaternion.Identity, arms.LocalRotation);

    void MoveSmoothly(int frames, float mostInAFrame)
    {
        for (int frame = 0; frame < frames; frame++)
        {
            var (place, turn) = (arms.LocalPosition, arms.LocalRotation);
            Step();
            Assert.InRange(Vector3.Distance(place, arms.LocalPosition), 0, mostInAFrame);
            Assert.InRange(Maths.Angle(turn, arms.LocalRotation), 0, mostInAFrame);
        }
    }

    [Fact]
    public void ACrossFadeBlendsAndThenStopsTheOldClip()
    {
        animation.Play();
        animation.CrossFade("run", 1);
        StepSeconds(0.5f);
        Assert.Equal(2, legs.LocalPosition.X, 0.01f);
        StepSeconds(0.6f);
        Assert.Equal(3, legs.LocalPosition.X);
        Assert.False(animation.IsPlaying("idle"));
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.4f)]
    [InlineData(0.6f)]
    public void ABodyThatWhirlsAsItFadesDoesNotFlipOver(float seconds)
    {
        const float MostInAFrame = 25;

        var turns = Enumerable.Range(0, 9).Select(eighth => Maths.Euler(0, 45 * eighth, 0));
        animation.Add(new("whirl", 1, new ClipTrack("legs", Rotations: [.. turns])));
        animation.Add(new("rest", 1, new ClipTrack("legs", Rotations: [Quaternion.Identity])) { Wrap = WrapMode.Loop });
        animation.Play("rest");
        animation.Play("whirl");
        StepSeconds(seconds);
        animation.CrossFade("rest", 0.3f);
        for (int frame = 0; frame < 20; frame++)
        {
            var was = legs.LocalRotation;
            Step();
            Assert.InRange(Maths.Angle(was, legs.LocalRotation), 0, MostInAFrame);
        }
        Assert.Equal(0, Maths.Angle(Quaternion.Identity, legs.LocalRotation), 0.1f);
    }

    [Fact]
    public void AHigherLayerCoversOnlyItsMixingBonesByItsWeight()
    {
        animation["run"].Layer = -1;
        animation["shoot"].AddMixingBone(arms);
        animation.Play("run");
        animation.Play("shoot");
        StepSeconds(0.2f);
        Assert.Equal((3, 9), (legs.LocalPosition.X, arms.LocalPosition.X));

        animation["shoot"].Weight = 0.5f;
        Step();
        Assert.Equal(6, arms.LocalPosition.X);
    }

    [Fact]
    public void AClipAboveAnotherMovesLimbsInSeveralFramesWhenItComesOrGoesAtOnceButItsOwnMovesAreSeen()
    {
        const float Kick = 10;

        animation.Add(Turned("stand", 0)).Add(Turned("raise", 90, 90 + Kick));
        animation["raise"].Layer = 1;
        animation.Play("stand");
        Step();
        foreach (var change in (Action[])[() => animation.Play("raise"), () => animation.Stop("raise")])
        {
            change();
            MoveSmoothly(9, 20);
            Assert.Equal(animation.IsPlaying("raise") ? 90 + Kick * animation["raise"].Fraction : 0, TurnOfArms, 0.1f);
        }

        animation.CrossFade("raise", 1);
        StepSeconds(0.4f);
        animation.Stop("raise");
        MoveSmoothly(9, 20);
    }

    [Fact]
    public void AClipThatBeginsAnewInItsMidstMovesLimbsBackWhileItFadesIn()
    {
        animation.Add(Turned("nod", 0, 90));
        animation.Play("nod");
        StepSeconds(0.8f);
        animation["nod"].Time = 0;
        animation.CrossFade("nod", 0.3f);
        MoveSmoothly(5, 6);

        // As a pause does.
        animation["nod"].Enabled = false;
        StepSeconds(1);
        animation["nod"].Enabled = true;
        MoveSmoothly(15, 6);
        Assert.Equal(90 * animation["nod"].Fraction, TurnOfArms, 1f);

        // Whoever is struck dead on the ground must be seen to jolt.
        animation.CrossFade("nod", 0.3f);
        animation["nod"].Time = 0;
        Step();
        Assert.Equal(90 * animation["nod"].Fraction, TurnOfArms, 1f);
    }

    [Fact]
    public void PlayingLeavesNoGarbage()
    {
        animation["shoot"].Layer = 1;
        animation.Play("idle");
        animation.Play("shoot");
        Step(10);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Step(10);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Theory]
    [InlineData(WrapMode.Default, 1, 1, false, 11)]
    [InlineData(WrapMode.Once, -1, 0, false, 11)]
    [InlineData(WrapMode.HoldLast, 1, 1, true, 11)]
    [InlineData(WrapMode.Loop, 1, 0.25f, true, 33)]
    [InlineData(WrapMode.PingPong, 1, 0.25f, true, 12)]
    [InlineData(WrapMode.Loop, 0, 0, true, 0)]
    public void EachWrapModeEndsInItsPoseAndFiresEachEventOnce(WrapMode wrap, float speed, float pose, bool playing, int steps)
    {
        var ear = animation.Node.Add<Ear>();
        var state = animation["slide"];
        (state.Wrap, state.Speed, state.Time) = (wrap, speed, speed < 0 ? 1 : 0);
        animation.Play("slide");
        StepSeconds(2.25f);
        Assert.Equal(pose, legs.LocalPosition.X, 0.001f);
        Assert.Equal((playing, steps), (animation.IsPlaying("slide"), ear.Steps));
    }

    [Fact]
    public void AMissingClipDoesNotPlayAndStopsNothing()
    {
        animation.Play("idle");
        Assert.False(animation.Play("fly"));
        Assert.Equal(0, animation["fly"].Length);
        Assert.True(animation.IsPlaying("idle"));
    }

    [Fact]
    public void ACopyMovesItsOwnNodesAndStartsAnewOnEachActivation()
    {
        (animation.DefaultClip, animation.PlaysByItself) = ("slide", true);
        var copy = animation.Node.Copy();
        StepSeconds(0.5f);
        Assert.Equal(0.5f, copy.Find("legs")!.LocalPosition.X, 0.01f);
        Assert.Equal(0, legs.LocalPosition.X);

        copy.Active = false;
        copy.Active = true;
        Assert.Equal(0, copy.Find("legs")!.LocalPosition.X);
    }

    [Fact]
    public void ASpeedThatIsNoNumberLeavesTheFrameAndThePoseWhole()
    {
        animation["idle"].Wrap = WrapMode.Once;
        animation["idle"].Speed = float.NaN;
        animation.Play("idle");
        Step();
        Assert.Equal(Vector3.UnitX, legs.LocalPosition);
    }
}
