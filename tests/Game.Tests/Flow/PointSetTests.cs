namespace Zelko.Tests.Flow;

public class PointSetTests : EngineTest
{
    const string ThreeInARow = "<Point id='1' pos='20,0,0'/><Point id='2' pos='5,0,0'/><Point id='3' pos='12,0,0'/>";

    static CStartPointManager Read(string points, string root = "id='4' color='1,0.5,0,1'")
    {
        var set = new CStartPointManager();
        set.ParseXml($"""<?xml version="1.0" encoding="gb2312" standalone="yes"?><StartPoint {root}>{points}</StartPoint>""");
        return set;
    }

    static IEnumerable<float> Drawn(Func<CStartPoint?> draw) => Enumerable.Range(0, 60).Select(_ => draw()!.v3Pos.X).Distinct().Order();

    [Theory]
    [InlineData(3, 10, new float[] { 5, 12, 20 })]
    [InlineData(2, 10, new float[] { 12, 20 })]
    [InlineData(2, 0, new float[] { 5, 12 })]
    [InlineData(1, 12, new float[] { 20 })]
    [InlineData(0, 0, new float[] { 5 })]
    [InlineData(1, 25, new float[] { 5, 12, 20 })]
    public void ClosePointsAreDrawnFromTheNearestBeyondTheDistance(int count, float beyond, float[] possible)
    {
        var set = Read(ThreeInARow);

        Assert.Equal(possible, Drawn(() => set.GetRandomClosePoint(Vector3.Zero, count, beyond)));
    }

    [Fact]
    public void FarPointsAreDrawnFromTheFarthest()
    {
        var set = Read(ThreeInARow);

        Assert.Equal([12, 20], Drawn(() => set.GetRandomFarestPoint(new(5, 0, 0), 2)));
    }

    [Fact]
    public void ABoxHoldsItsBoundsAndItsRandomPositions()
    {
        var set = Read("<Point id='1' pos='10,0,10' size='4,2,6'/>");

        Assert.Equal((true, false), (set.IsInside2D(new(12, 7, 7)), set.IsInside3D(new(12, 7, 7))));
        Assert.False(set.IsInside2D(new(12.1f, 0, 10)));
        Assert.All(Enumerable.Range(0, 50), _ => Assert.True(set.IsInside3D(1, set.GetRandom()!.GetRandom())));
        Assert.Equal(new(12, 1, 13), set.Get(1)!.GetCenter());
    }

    [Fact]
    public void ADamagedPointIsLeftOutAndTheRestIsRead()
    {
        ExpectError("point set 4");

        var set = Read("<Point id='1' pos='1,x,3'/><Point id='2' pos='9,9,9'/>"
            + "<Point id='2' pos='1,2' size='2,2,2,2'/><Point pos='1,1,1'/>");

        var (id, point) = Assert.Single(set.GetData());
        Assert.Equal((2, Vector3.Zero, new Vector3(2)), (id, point.v3Pos, point.v3Size));
    }

    [Fact]
    public void ASetWithoutItsColorKeepsItsIdAndHasNoPoints()
    {
        var set = Read(ThreeInARow, "id='4' color='1,1,1'");

        Assert.Equal((4, null), (set.ID, set.GetRandomClosePoint(Vector3.Zero, 3, 10)));
    }
}
