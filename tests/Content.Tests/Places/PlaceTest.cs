using Zelko.Content;

namespace Zelko.Tests;

/// <summary>The base of tests that run once for every place.</summary>
public abstract class PlaceTest : EngineTest
{
    protected static readonly int FloorLayer = Physics.Mask(PhysicLayer.LayerSceneFloor);

    public static TheoryData<string> Places => [.. Place.All.Select(place => place.Name)];

    protected static Place LayOut(string name)
    {
        var place = Place.Named(name)!;
        PlaceScenery.Build(place);
        Physics.SolidLayers = RayMask.SceneryAndFloor | Physics.Mask(PhysicLayer.LayerSceneCollider, PhysicLayer.LayerBuilding);
        Step();
        return place;
    }

    protected static Vector3 OnFloor(Vector3 spot)
    {
        Assert.True(Physics.Ray(spot + Vector3.UnitY * 10, -Vector3.UnitY, 20, FloorLayer, out var floor), $"no floor below {spot}");
        return floor.Point;
    }

    protected static void AssertReachable(Vector3 from, Vector3 to, float radius = Navigation.UsualRadius)
    {
        List<Vector3> corners = [];
        Assert.True(Navigation.Path(from, to, corners, radius), $"no path from {from}");
        Assert.True(Plan.Apart(corners[^1], to) < 0.5f, $"the path from {from} to {to} ends at {corners[^1]}");
    }

    protected static void AssertInSight(Vector3 from, Vector3 to, int layers = RayMask.SceneryAndFloor) => Assert.False(
        Physics.Ray(from, Maths.Normal(to - from), Vector3.Distance(from, to), layers, out var hit),
        $"between {from} and {to} something stands at {hit.Point}");
}
