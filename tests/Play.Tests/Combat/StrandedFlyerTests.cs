namespace Zelko.Tests.Combat;

public class StrandedFlyerTests : DuelTest
{
    const int Skywing = 31, LavaField = 2003;

    static readonly Vector3 InsideTheColumns = new(7.2f, -0.04f, 3.9f);

    [Fact]
    public void AFlyerWhoseDiveEndedInsideARockFliesOutAgain()
    {
        Begin(LavaField);
        var flyer = Battle.AddMob(Skywing, 1, MyUtils.GetUID(), InsideTheColumns, Vector3.UnitZ)!;
        flyer.Pos = InsideTheColumns;
        Assert.DoesNotContain(Battle.GetHPManager()!.GetData().Values, point => doRandomHoverPosTask.Sees(flyer, point.v3Pos));

        Assert.True(StepUntil(() => flyer.Pos.Y > 3, 8));
    }
}
