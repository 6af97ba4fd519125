using Zelko.Content;

namespace Zelko.Tests;

public class PointSetTests : PlaceTest
{
    const string Start = "_Config/_StartPoint/StartPoint_";
    const string Hover = "_Config/_HoverPoint/HoverPoint_";
    const string Trigger = "_Config/_TriggerPoint/TriggerPoint_";

    static readonly Vector3[] LowerCorners = [new(1, -1, 1), new(1, -1, -1), new(-1, -1, 1), new(-1, -1, -1)];

    [Theory]
    [MemberData(nameof(Places))]
    public void HuntersAreBornOnTheFloorAndReachEveryNestAndTheChest(string name)
    {
        var place = LayOut(name);

        foreach (var corner in Points(place, Start, 1).SelectMany(Corners))
            AssertNear(OnFloor(corner), corner, 0.03f);
        foreach (var zone in Points(place, Trigger, 1, 2))
            AssertReachable(Arena.Birth, zone.v3Pos);
        foreach (var nest in Points(place, Trigger, 1))
            Assert.True(Navigation.Clearance(nest.v3Pos) > 1.9f, $"no room for a nest at {nest.v3Pos}");
        Assert.Equal(new Vector3(MissionProps.HomeSize, 0, MissionProps.HomeSize), Points(place, Trigger, 2).Single().v3Size);
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void LargeCreaturesReachTheHunterFromEveryGroundPointButNeverTheWayHome(string name)
    {
        var place = LayOut(name);
        var home = Points(place, Trigger, 3).Single();

        foreach (var point in Points(place, Start, 11, 12, 13))
        {
            AssertReachable(Arena.Birth, point.v3Pos, radius: 1.5f);
            Assert.All(Corners(point), corner => Assert.True(Navigation.Clearance(corner) > 0.8f, $"no room at {corner}"));
        }

        // A monster in that zone loses a defence at once, even one that only followed the hunter round a whole fence.
        Assert.All(Corners(home), corner => Assert.True(-corner.Z > Arena.Border));
        foreach (int kind in new[] { 11, 12, 13 })
            Assert.Equal(Arena.BossEntrance, Load(place, Start, kind).Get(1)!.v3Pos);
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void FlyersAppearTooHighToBeSetDownAndSeeTheHoverPoints(string name)
    {
        var place = LayOut(name);
        var spawns = Points(place, Start, 21);
        var hovers = Points(place, Hover, 1);

        foreach (var corner in spawns.SelectMany(Corners))
            Assert.False(Physics.Ray(corner, -Vector3.UnitY, 10, FloorLayer, out _), $"{corner} is too low");
        foreach (var from in spawns.Concat(hovers))
            foreach (var to in hovers.Where(to => to != from))
                AssertInSight(from.v3Pos, to.v3Pos);
        Assert.Equal(Arena.SkyBossEntrance, Load(place, Start, 21).Get(1)!.v3Pos);
    }

    static CStartPointManager Load(Place place, string family, int kind)
    {
        var set = new CStartPointManager();
        Assert.True(set.Load(family + ((Array.IndexOf(Place.All, place) + 1) * 100 + kind)));
        Assert.NotEmpty(set.GetData());
        return set;
    }

    static List<CStartPoint> Points(Place place, string family, params int[] kinds) =>
        [.. kinds.SelectMany(kind => Load(place, family, kind).GetData().Values)];

    static Vector3[] Corners(CStartPoint point) => [.. LowerCorners.Select(way => point.v3Pos + way * point.v3Size / 2)];
}
