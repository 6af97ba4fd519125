namespace Zelko.Tests.Flow;

public class BattleCameraTests : FlowTest
{
    /// <summary>No corner of the picture's nearest plane may lie in a wall.</summary>
    const float LensRadius = 0.24f;

    public BattleCameraTests() => Play();

    static iCameraTrail Trail => Scene.GetCamera();
    static Vector3 Lens => Trail.Node.Position;

    static float DistanceTo(SceneNode box) =>
        Vector3.Max(Vector3.Abs(Lens - box.Position) - box.Get<BoxCollider>()!.Size / 2, Vector3.Zero).Length();

    /// <summary>The longest way that the lens goes in one frame, apart from the hunter's own.</summary>
    static float LargestStep(int frames, Action? eachFrame = null)
    {
        float largest = 0;
        for (int frame = 0; frame < frames; frame++)
        {
            var before = Lens - Maths.Flat(User.Pos);
            eachFrame?.Invoke();
            Step();
            largest = Math.Max(largest, Vector3.Distance(before, Lens - Maths.Flat(User.Pos)));
        }

        return largest;
    }

    [Fact]
    public void TheCrosshairLooksPastTheHuntersHeadAtWhatStandsBeforeHim()
    {
        Trail.SetViewMelee(false);
        StepSeconds(2);
        var camera = Trail.Node.Get<Camera>()!;

        Assert.InRange(camera.ToView(User.Pos + Vector3.UnitY).X, 0.4f, 0.45f);
        Assert.InRange(camera.ToView(User.Pos).Y, 0, 0.2f);
        Assert.InRange(camera.ToView(User.Pos + Vector3.UnitY * 1.9f).Y, 0.4f, 0.47f);
        Assert.InRange(Vector2.Distance(camera.ToView(User.Pos + new Vector3(0, 1.6f, 3)).AsVector2(), new(0.5f)), 0, 0.06f);
    }

    [Fact]
    public void ATurnShowsInTheSameFrameAlsoPastAFullCircle()
    {
        float ahead = Maths.Yaw(Trail.Node.Forward);

        for (int yaw = 50; yaw < 800; yaw += 50)
        {
            Trail.Yaw(50);
            Step();
            Assert.Equal(0, Maths.DeltaAngle(ahead + yaw, Maths.Yaw(Trail.Node.Forward)), 0.2f);
        }
    }

    [Theory]
    [InlineData(-10)]
    [InlineData(28)]
    [InlineData(60)]
    public void AFullTurnInACornerNeverTakesTheLensIntoAWallOrTheGround(float pitch)
    {
        SceneNode[] walls =
        [
            Box(PhysicLayer.LayerScene, Birth + new Vector3(1, 10, 0), new(1, 20, 40)),
            Box(PhysicLayer.LayerScene, Birth + new Vector3(0, 10, -1), new(40, 20, 1)),
        ];
        Trail.SetPitch(pitch);
        StepSeconds(1);

        for (int degree = 0; degree < 360; degree++)
        {
            Trail.Yaw(1);
            Step();
            Assert.All(walls, wall => Assert.True(DistanceTo(wall) > LensRadius, $"{Lens} at {degree} degrees"));
            Assert.True(Lens.Y > LensRadius, $"{Lens} at {degree} degrees");
        }
    }

    [Fact]
    public void AWallBehindPullsTheLensInWithoutMovingTheAimAndLetsItGlideBack()
    {
        Trail.SetViewMelee(true);
        StepSeconds(3);
        var (open, aim) = (Lens, Trail.Node.Forward);

        var wall = Box(PhysicLayer.LayerScene, Birth + new Vector3(0, 5, -2.5f), new(40, 10, 1));
        StepSeconds(1);
        Assert.Equal(iCamera.Clearance, DistanceTo(wall), 0.05f);
        AssertNear(aim, Trail.Node.Forward);

        wall.Destroy();
        Assert.InRange(LargestStep(60), 0.01f, 0.1f);
        AssertNear(open, Lens, 0.01f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void ATrunkThatPassesBehindARunningHunterIsMetGliding(float side)
    {
        Trail.SetViewMelee(false);
        StepSeconds(2);
        var trunk = Box(PhysicLayer.LayerScene, Birth + new Vector3(5 * side, 5, -2.5f), new(1, 10, 1));
        Input.Feed.Set(side > 0 ? Key.D : Key.A, true);

        float step = LargestStep(100, () => Assert.True(DistanceTo(trunk) > 0, $"{Lens}"));

        Assert.InRange(step, 0.01f, 0.35f);
    }

    [Fact]
    public void ACornerThatCutsInAtTheShoulderDrawsTheLensRoundItWithoutAJump()
    {
        Trail.SetViewMelee(false);
        StepSeconds(2);
        var pillar = Box(PhysicLayer.LayerScene, Birth + new Vector3(3, 5, -0.7f), new(1, 10, 0.4f));
        Input.Feed.Set(Key.D, true);
        float step = LargestStep(22, () => Assert.True(DistanceTo(pillar) > LensRadius, $"{Lens}"));
        Input.Feed.Set(Key.D, false);

        step = Math.Max(step, LargestStep(40, () => Assert.True(DistanceTo(pillar) > LensRadius, $"{Lens}")));

        Assert.InRange(step, 0.01f, 0.45f);
        Assert.True(Lens.Z > pillar.Position.Z, $"{Lens} is still behind the pillar");
    }

    [Fact]
    public void AStepInTheGroundIsFollowedSoftly()
    {
        StepSeconds(4);
        User.Pos += Vector3.UnitY * 0.4f;

        Assert.InRange(LargestStep(30), 0.01f, 0.15f);
    }

    [Fact]
    public void TheDeathCameraAndTheWayBackFromItNeitherJumpNorEnterAWall()
    {
        var wall = Box(PhysicLayer.LayerScene, Birth + new Vector3(-1.5f, 10, 0), new(1, 20, 40));
        Kill(User);
        Assert.InRange(LargestStep(300, () => Assert.True(DistanceTo(wall) > LensRadius, $"{Lens}")), 0.01f, 0.5f);

        Scene.FinishRevive(true);

        Assert.InRange(LargestStep(60), 0.01f, 0.5f);
        Assert.InRange(Lens.Y, 2.6f, 3.3f);
    }

    [Fact]
    public void TheFocusCameraEndsAboveTheGroundLookingAtItsTarget()
    {
        var target = new SceneNode("head") { Position = new(0, 1, 20) };
        Trail.Active = false;

        Trail.Node.Get<iCameraFocus>()!.Go(target, 8, 0);
        Step(3);

        Assert.Equal((8, 1), (MathF.Round(Vector3.Distance(Lens, target.Position)), MathF.Round(Lens.Y, 2)));
        AssertNear(Maths.Normal(target.Position - Lens), Trail.Node.Forward, 0.01f);
    }

    [Fact]
    public void TheFocusCameraFollowsAFlierThatFallsBehindABoulderWithoutAJumpAndComesToRest()
    {
        var target = new SceneNode("head") { Position = new(1, 9, 12) };
        Box(PhysicLayer.LayerScene, new(1, 1, 18), new(6, 3, 2));
        Trail.Active = false;
        Trail.Node.Get<iCameraFocus>()!.Go(target, 8, 1.5f);
        StepSeconds(1);

        Assert.InRange(LargestStep(100, () => target.Position += new Vector3(0, -0.08f, 0.1f)), 0.01f, 0.55f);

        StepSeconds(1);
        Assert.InRange(LargestStep(30), 0, 0.01f);
        AssertNear(Maths.Normal(target.Position - Lens), Trail.Node.Forward, 0.01f);
    }

    [Fact]
    public void AShakeEndsWithItsTimeAndLeavesNoOffset()
    {
        Scene.ShakeCamera(0.2f, 0.1f);
        Step();
        Assert.Equal(0.1f, Vector3.Distance(Lens, Trail.GetCameraController().Position), 0.001f);

        StepSeconds(0.25f);

        Assert.Equal(Trail.GetCameraController().Position, Lens);
    }
}
