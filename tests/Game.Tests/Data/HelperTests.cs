namespace Zelko.Tests;

public class HelperTests : EngineTest
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(1000, 28)]
    [InlineData(14000, 247)]
    [InlineData(100000, 1199)]
    [InlineData(300_000_000, 726_712)]
    public void GoldCostsCrystalsAlsoInHugeAmounts(int gold, int crystals) =>
        Assert.Equal(crystals, MyUtils.Formula_Gold2Crystal(gold));

    [Fact]
    public void MonstersGrowPastTheLastLevelByTheServersFactors()
    {
        Assert.Equal([200, 400, 2200], new[] { 60, 61, 70 }.Select(level => MyUtils.formula_monsterlife(100, level)));
        Assert.Equal(42, MyUtils.formula_monstergold(7, 62));

        iMacroDefine.m_fMonsterPower_Lvl = 5;

        Assert.Equal(600, MyUtils.formula_monsterlife(100, 70));
    }

    [Theory]
    [InlineData(1, 50, 0, true)]
    [InlineData(2, 50, 0, false)]
    [InlineData(3, 30, 60, true)]
    [InlineData(3, 30, 0, false)]
    [InlineData(4, 400, 1000, true)]
    [InlineData(5, 0, 0, false)]
    public void ThresholdsAreAbsoluteOrPercentages(int comparison, float value, float maximum, bool holds) =>
        Assert.Equal(holds, MyUtils.Compare(50, comparison, value, maximum));

    [Theory]
    [InlineData(200, -30, 60, 330)]
    [InlineData(190, -30, 60, 60)]
    [InlineData(345, -30, 60, 345)]
    [InlineData(300, 10, 60, 10)]
    public void AnglesSnapToTheNearerLimit(float angle, float min, float max, float expected)
    {
        MyUtils.LimitEulerAngle(ref angle, min, max);

        Assert.Equal(expected, angle);
    }

    [Fact]
    public void AnglesAroundAnAxisAreSignedAndIgnoreHeight()
    {
        Assert.Equal(90, MyUtils.AngleAroundAxis(new(0, 5, 1), Vector3.UnitX, Vector3.UnitY * 2), 0.01);
        Assert.Equal(-90, MyUtils.AngleAroundAxis(Vector3.UnitZ, -Vector3.UnitX, Vector3.UnitY), 0.01);
    }

    [Theory]
    [InlineData(3725, false, "01:02:05")]
    [InlineData(3725, true, "02:05")]
    [InlineData(59.9f, false, "00:00:59")]
    [InlineData(0, true, "--:--")]
    public void TimesAreWrittenAsAClock(float seconds, bool withoutHours, string expected) =>
        Assert.Equal(expected, MyUtils.TimeToString(seconds, withoutHours));

    [Fact]
    public void EachInstallationKeepsADeviceIdOfItsOwn()
    {
        string first = MyUtils.GetUUID();
        Restart();
        Assert.Equal(first, MyUtils.GetUUID());

        Restart();
        Folders.Save = Path.Combine(SaveFolder, "another installation");
        Assert.NotEqual(first, MyUtils.GetUUID());
    }

    [Theory]
    [InlineData("")]
    [InlineData("..")]
    [InlineData("photos/../..")]
    public void OnlyFoldersInsideTheSaveFolderAreDeleted(string name) =>
        Assert.Throws<ArgumentException>(() => Utils.DeleteDocumentDir(name));

    [Fact]
    public void TimersRepeatUntilDoneAndABrokenOneEnds()
    {
        ExpectError("timer failed");
        (int broken, int calls) = (0, 0);
        iUpdateHandleManager.GetInstance().AddEvent(_ => throw new InvalidOperationException($"call {++broken}"), null, 0);
        iUpdateHandleManager.GetInstance().AddEvent(_ => ++calls == 3, null, 0.5f);

        StepSeconds(1.2f);
        Assert.Equal(2, calls);
        StepSeconds(3);
        Assert.Equal((1, 3), (broken, calls));
    }
}
