using static Zelko.Tests.Blocks;

namespace Zelko.Tests;

public class NavigationTests : EngineTest
{
    readonly List<Vector3> corners = [];

    public NavigationTests()
    {
        Ground((x, _) => x / 10);
        new SceneNode("area").Add(new NavigationArea
        {
            Min = new(-20),
            Max = new(20),
            FloorLayers = Physics.Mask(Floor),
            ObstacleLayers = Physics.Mask(Wall),
        });
    }

    [Fact]
    public void TheMoverFollowsEveryPathAmongBoxesToItsEnd()
    {
        static Vector3 Spot() => new(Chance.Float(-17, 17), 0, Chance.Float(-17, 17));
        for (int i = 0; i < 30; i++)
            Box(Spot(), new(Chance.Float(0.1f, 5), 9, 1)).Node.EulerAngles = new(0, Chance.Float(0, 180), 0);

        var mover = new SceneNode("walker").Add<Mover>();
        for (int i = 0; i < 40; i++)
        {
            mover.Node.Position = Navigation.Nearest(Spot())!.Value;
            Assert.True(Navigation.Path(mover.Node.Position, Spot(), corners));
            foreach (var corner in corners)
            {
                mover.Move(corner - mover.Node.Position - Vector3.UnitY / 10);
                AssertNear(corner, mover.Node.Position, 0.15f);
            }
        }
    }

    [Fact]
    public void APathToAWalledOffGoalEndsAtTheWall()
    {
        Box(new(5, 0, 0), new(0.1f, 9, 50));
        Assert.True(Navigation.Path(new(-10, -1, 0), new(10, 1, 3), corners));
        Assert.Equal(new(-10, -1, 0), corners[0]);
        AssertNear(new(4.25f, 0.425f, 3.25f), corners[^1], 0.3f);
        Assert.InRange(Navigation.Reach(Vector3.Zero, new(10, 0, 0)).X, 4, 4.5f);
    }

    [Theory]
    [InlineData(0.6f, true)]
    [InlineData(1.5f, false)]
    public void AGapLetsOnlyNarrowWalkersThrough(float radius, bool passes)
    {
        Box(new(0, 0, 13), new(1, 9, 24));
        Box(new(0, 0, -13), new(1, 9, 24));
        Navigation.Path(new(-10, 0, 8), new(10, 0, 8), corners, radius);
        Assert.Equal(passes, corners[^1].X > 0);
    }
}
