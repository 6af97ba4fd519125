namespace Zelko.Tests;

public class TweenTests : EngineTest
{
    [Fact]
    public void ANewTweenGoesOnFromThePresentValueAndLeavesOtherKindsRunning()
    {
        var node = new SceneNode("widget");
        Tween.Position(node, 1, new Vector3(10, 0, 0));
        Tween.Scale(node, 1, to: new Vector3(3), from: Vector3.Zero);
        Assert.Equal(Vector3.Zero, node.LocalScale);

        StepSeconds(0.5f);
        Tween.Position(node, 1, new Vector3(5, 10, 0));
        StepSeconds(0.5f);

        AssertNear(new(5, 5, 0), node.LocalPosition);
        AssertNear(new(3), node.LocalScale);
    }

    [Fact]
    public void StoppingKeepsTheValueAndHidingFinishes()
    {
        var node = new SceneNode("widget");
        var move = Tween.Position(node, 1, new Vector3(10, 0, 0));
        Tween.Scale(node, 1, new Vector3(2));
        StepSeconds(0.5f);

        move.Stop();
        node.Active = false;
        node.Active = true;

        AssertNear(new(2), node.LocalScale);
        Step(5);
        AssertNear(new(5, 0, 0), node.LocalPosition);
    }

    [Fact]
    public void EveryCurveLeadsFromStartToGoalWithoutJumps()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            float[] way = [.. Enumerable.Range(0, 201).Select(step => ease.At(step / 200f))];
            Assert.Equal(0, way[0], 4);
            Assert.Equal(1, way[^1], 4);
            Assert.All(way.Zip(way[1..]), pair => Assert.InRange(pair.Second - pair.First, -0.03f, 0.03f));
        }
    }
}
