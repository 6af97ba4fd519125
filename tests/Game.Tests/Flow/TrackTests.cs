namespace Zelko.Tests.Flow;

public class TrackTests : EngineTest
{
    static readonly Vector3[] Corner = [new(0, 0, 0), new(10, 0, 0), new(10, 0, 10)];

    [Fact]
    public void EveryCurveRunsFromItsStartToItsEndWithoutALeap() => Assert.All(Enum.GetValues<TrackType>(), type =>
    {
        var values = Enumerable.Range(0, 1001).Select(step => TrackAlgorithm.GetCurve(type)!(2, 3, step / 1000f)).ToList();
        Assert.Equal(2, values[0], 0.001f);
        Assert.Equal(3, values[^1], 0.001f);
        Assert.All(values.Zip(values.Skip(1)), pair => Assert.Equal(pair.First, pair.Second, 0.05f));
    });

    [Theory]
    [InlineData(TrackType.EaseInQuad, 0.5f, 0.25f)]
    [InlineData(TrackType.EaseOutCubic, 0.5f, 0.875f)]
    [InlineData(TrackType.EaseInOutQuint, 0.25f, 0.015625f)]
    [InlineData(TrackType.EaseInOutSine, 0.25f, 0.14645f)]
    [InlineData(TrackType.EaseOutExpo, 1, 0.99902f)]
    [InlineData(TrackType.EaseOutCirc, 0.5f, 0.86603f)]
    [InlineData(TrackType.EaseOutBounce, 0.5f, 0.76563f)]
    [InlineData(TrackType.EaseInBack, 0.5f, -0.0877f)]
    [InlineData(TrackType.EaseInOutBack, 0.25f, -0.09968f)]
    [InlineData(TrackType.EaseOutElastic, 0.15f, 1.35355f)]
    public void CurvesHaveTheirKnownShapes(TrackType type, float at, float value) =>
        Assert.Equal(value, TrackAlgorithm.GetCurve(type)!(0, 1, at), 0.0001f);

    [Theory]
    [InlineData(InterpType.Linear, 0.25f, 5, 0)]
    [InlineData(InterpType.Linear, -0.1f, -2, 0)]
    [InlineData(InterpType.Linear, 1.1f, 10, 12)]
    [InlineData(InterpType.Cubic, 0.5f, 10, 0)]
    [InlineData(InterpType.Cubic, 0.25f, 5.625f, -0.625f)]
    public void APathRunsThroughItsPointsAndOnBeyondItsEnds(InterpType type, float t, float x, float z) =>
        AssertNear(new(x, 0, z), InterpAlgorithm.Interp(type, PathMaker.BuildControlPoints(Corner), t));

    [Fact]
    public void AClosedPathKeepsItsDirectionThroughTheSeam()
    {
        var controls = PathMaker.BuildControlPoints([.. Corner, Corner[0]]);
        Vector3 Heading(float t) =>
            Maths.Normal(InterpAlgorithm.Interp_Cubic(controls, t + 0.001f) - InterpAlgorithm.Interp_Cubic(controls, t));

        AssertNear(Heading(0), Heading(0.999f), 0.05f);
    }

    [Theory]
    [InlineData(TrackPathType.Normal, false, 0, 6)]
    [InlineData(TrackPathType.Reverse, false, 0, 11)]
    [InlineData(TrackPathType.Normal, true, 0, -4)]
    [InlineData(TrackPathType.Normal, false, 0.5f, -19)]
    [InlineData(TrackPathType.Normal, false, -0.1f, 8)]
    public void ATrackRunsItsTimeAndRemovesItself(TrackPathType direction, bool smooth, float delay, float earlyX)
    {
        var path = new SceneNode("path") { Position = Vector3.UnitX }.Add(new Tracks.Path { nodes = [.. Corner] });
        var runner = new SceneNode("runner") { Position = new(-19, 0, 0) };

        Track.MoveTrack(runner, path, TrackType.Linear, 1, delay, smooth, direction);
        StepSeconds(0.25f);
        Assert.Equal(earlyX, runner.Position.X, 0.01f);

        StepSeconds(1.4f);
        AssertNear(direction == TrackPathType.Normal ? path.GetEnd() : path.GetStart(), runner.Position);
        Assert.Null(runner.Get<Track>());
    }

    [Fact]
    public void ARunWithoutTimeIsAtItsEndAtOnce()
    {
        var runner = new SceneNode("runner");

        Track.MoveTrack(runner, runner.Add(new Tracks.Path { nodes = [.. Corner] }), TrackType.Linear, 0, 0, false, TrackPathType.Normal);

        AssertNear(Corner[^1], runner.Position);
    }
}
