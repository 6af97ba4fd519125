namespace Zelko.Tests;

public class SpaceTests : EngineTest
{
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 30, 0, 0, -1, 0)]
    [InlineData(330, 180, 45, 0, 0.5f, -0.866f)]
    public void EulerAnglesTurnForwardAsAgreedAndReadBack(float x, float y, float z, float toX, float toY, float toZ)
    {
        var node = new SceneNode("n") { EulerAngles = new(x, y, z) };
        AssertNear(new(toX, toY, toZ), node.Forward);
        AssertNear(new(x, y, z), node.EulerAngles, 0.05f);
    }

    [Fact]
    public void ChildrenFollowUnevenlyScaledParentsAndKeepTheirPlaceWhenMoved()
    {
        var parent = new SceneNode("p") { LocalScale = new(2, 1, 3) };
        var child = new SceneNode("c", parent) { LocalPosition = Vector3.One };
        AssertNear(new(2, 1, 3), child.Position);

        (parent.Position, parent.Forward) = (new(10, 0, 0), Vector3.UnitX);
        AssertNear(new(13, 1, -2), child.Position);
        AssertNear(new(4, 5, 6), child.ToLocal(child.ToWorld(new(4, 5, 6))));

        child.SetParent(null);
        AssertNear(new(13, 1, -2), child.Position);
        AssertNear(Vector3.UnitX, child.Forward);
    }

    [Fact]
    public void DegenerateDirectionsGiveNumbers()
    {
        foreach (var direction in new[] { Vector3.UnitY, -Vector3.UnitY, -Vector3.UnitZ })
        {
            AssertNear(direction, Vector3.Transform(Vector3.UnitZ, Maths.Look(direction)));
            AssertNear(-direction, Vector3.Transform(direction, Maths.FromTo(direction, -direction)));
        }
        Assert.Equal(Quaternion.Identity, Maths.Look(Vector3.Zero));
    }
}
