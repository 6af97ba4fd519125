namespace Zelko.Tests.Combat;

public class StrandedFlyerTests : DuelTest
{
    const int Skywing = 31, LavaField = 2003;

    static readonly Vector3 InsideTheColumns = new(7.2f, -0.04f, 3.9f), BehindRocks = new(8.5f, 0.1f, 26);

    public static TheoryData<Vector3> Places => [InsideTheColumns, BehindRocks];

    [Theory]
    [MemberData(nameof(Places))]
    public void AFlyerWhoseDiveEndedOutOfSightOfTheSkyFliesUpAgain(Vector3 place)
    {
        Begin(LavaField);
        var flyer = Battle.AddMob(Skywing, 1, MyUtils.GetUID(), place, Vector3.UnitZ)!;
        flyer.Pos = place;
        Assert.DoesNotContain(Battle.GetHPManager()!.GetData().Values, point => doRandomHoverPosTask.Sees(flyer, point.v3Pos));

        Assert.True(StepUntil(() => flyer.Pos.Y > 3, 8));
    }
}
