namespace Zelko.Tests;

public class VillageCameraTests : EngineTest
{
    readonly Camera_Village camera;

    public VillageCameraTests() => camera = new SceneNode("Camera").Add<Camera_Village>();

    float Yaw => camera.GetCurrentAngle().Y;

    [Theory]
    [InlineData(160, 20, 154.27f, 154.27f)]
    [InlineData(160, 200, 120, 125)]
    [InlineData(160, -9000, 200, 195)]
    [InlineData(197, 200, 182, 182)]
    public void ADragTurnsItUpToTheHardLimitsAndItSpringsBack(float start, float dx, float held, float released)
    {
        camera.Node.EulerAngles = new(354.6f, start, 0);
        camera.DoBegin();
        Step();
        camera.DoMove(dx);
        StepSeconds(3);
        Assert.Equal(held, Yaw, 0.05f);

        camera.DoMoveEnd();
        StepSeconds(3);
        AssertNear(new(354.6f, released, 0), camera.GetCurrentAngle(), 0.05f);
    }

    [Theory]
    [InlineData(100, 125, 0)]
    [InlineData(160, 160, 0.5f)]
    [InlineData(-90, 195, 1)]
    public void ASetAngleIsHeldToTheSoftLimitsAndStays(float asked, float yaw, float fraction)
    {
        Step();
        camera.SetCurrentAngle(354.6f, asked, 0);
        StepSeconds(1);
        Assert.Equal(yaw, Yaw, 0.05f);
        Assert.Equal(fraction, camera.GetPersentAngle(), 0.001f);
    }

    [Fact]
    public void TheFlightKeepsItsFirstTarget()
    {
        var (first, second) =
            (new SceneNode("First") { Position = new(10, 0, -10) }, new SceneNode("Second") { Position = new(-5, 0, -10) });
        camera.SetCurrentAngle(0, 180, 0);
        Step();
        camera.SetCloser(first);
        camera.SetCloser(second);
        StepSeconds(1);

        AssertNear(first.Position * 0.55f, camera.Node.Position, 0.2f);
        Assert.InRange(Yaw, 135, 170);
    }
}
