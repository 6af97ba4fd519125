using Zelko.Content;

namespace Zelko.Tests;

public class FenceTests : PlaceTest
{
    [Theory]
    [MemberData(nameof(Places))]
    public void TheFenceStandsOnTheFloorIsReachedFromTheNorthAndWalkedRound(string name)
    {
        var fence = PutUp(LayOut(name));
        var behind = Arena.Fence - Vector3.UnitZ * 3;

        foreach (var child in fence.Node.Children)
            AssertNear(OnFloor(child.Position), child.Position, 0.05f);
        foreach (var point in fence.Node.Children.Where(child => child.Name == "attackpoint"))
            AssertReachable(Arena.BossEntrance, point.Position + Vector3.UnitZ * 2);
        Assert.False(Navigation.IsClear(Arena.Birth, behind));
        AssertReachable(Arena.Birth, behind);
    }

    [Fact]
    public void EverySectionShowsAnotherModelAtEachLifeStage()
    {
        var fence = PutUp(LayOut("Forest"));
        int sections = fence.Node.GetAllBelow<iBuildingUnit>().Count;
        fence.Initialize(100);
        List<Mesh?> seen = [];

        foreach (float life in new[] { 100, 40, 0 })
        {
            fence.SetHP(life);
            var shown = fence.Node.GetAllBelow<MeshRenderer>().ConvertAll(renderer => renderer.Mesh);
            Assert.Equal(sections, shown.OfType<Mesh>().Count());
            Assert.Empty(shown.Intersect(seen));
            seen.AddRange(shown);
        }
    }

    static iBuilding PutUp(Place place)
    {
        var fence = Resources.Template($"Artist/Custom/{place.SceneName}_ZhaLan")!.Copy();
        Step();
        return fence.Get<iBuilding>()!;
    }
}
