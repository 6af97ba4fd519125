namespace Zelko.Tests;

public class OccludersTests
{
    /// <summary>Enough small triangles for a tree with forks, in the plane z = 5, with a gap round x = 0.</summary>
    static readonly Occluders Fence = new(
        from x in Enumerable.Range(-20, 41)
        where x != 0
        select (new Vector3(x - 0.5f, -1, 5), new Vector3(x, 1, 5), new Vector3(x + 0.5f, -1, 5)));

    [Theory]
    [InlineData(7, 0, 1, 0, 9, false)]
    [InlineData(-13, 10, -1, 0, 9, false)]
    [InlineData(0, 0, 1, 0, 9, true)]
    [InlineData(7, 0, 1, 0, 4.9f, true)]
    [InlineData(7, 0, 1, 5.1f, 9, true)]
    [InlineData(7, 0, 1, 6, 4, true)]
    public void BothSidesCastShadowsWithinTheStretchAlone(float x, float z, float heading, float from, float to, bool isFree) =>
        Assert.Equal(isFree, Fence.IsFree(new(x, 0, z), Vector3.UnitZ * heading, from, to));
}
