/*
 * Checks how events become saved achievement progress, and what a change of day does to the login
 * streak and the daily missions. The constructor ships two small tables before it starts the data
 * that reads them, then hands that data to the tracker. Events go in through AddAchievement and
 * progress is read from the save. Days pass through RefreshServerDateTime, with dates counted from
 * TuesdayNight.
 */
using Zelko.kwAchievementSystem;

namespace Zelko.Tests;

public class AchievementTests : TableTest
{
    static readonly DateTime TuesdayNight = new(2024, 1, 2, 23, 59, 0);

    readonly iDataCenter save;
    readonly CAchievementManager tracker;

    public AchievementTests()
    {
        // The first number of a step is the progress it needs: achievement 1 reaches its steps at
        // 2 and 3.
        Ship("achievement", """
            <achievement id="1" type="5" name="Slayer" step1="2,1,10" step2="3,2,5"/>
            <achievement id="2" type="1" step1="10,1,10" step2="50,1,10"/>
            <achievement id="3" type="6" param="2,7" step1="9,1,10"/>
            <achievement id="4" type="7" param="250" step1="9,1,10"/>
            <achievement id="5" type="9" step1="999,1,10"/>
            <achievement id="11" type="12" daily="true" step1="1,1,10"/>
            <achievement id="12" type="12" daily="true" step1="5,1,10"/>
            """);
        Ship("dailytask", "<node weekday='3' tasktype='12,12,12,5'/>");
        var data = Start();
        save = data.m_DataCenter;
        tracker = CAchievementManager.GetInstance();
        tracker.Initialize(data);
    }

    [Fact]
    public void ReachedStepsAreAnnouncedAndSavedUntilTheLast()
    {
        List<(int, int)> reported = [];
        tracker.StepReached += (id, step) => reported.Add((id, step));

        for (int kill = 0; kill < 5; kill++)
            tracker.AddAchievement(kAchievementType.Kill_Number);

        Assert.Equal([(1, 1), (1, 2)], reported);
        Assert.Equal((2, 1, "Slayer"), (tracker.GetTipCount(), tracker.PopTip().nStep, tracker.PopTip().sName));
        // Five kills leave 3, the need of the last step, where counting stops.
        Assert.True(Start().m_DataCenter.GetAchiData(1) is { nCurValue: 3, nState: kAchievementState.Compeleted_WaitSubmit });
    }

    /// <summary>
    /// A level replaces the old one, so 60 twice stays 60 and passes steps 10 and 50 with a single
    /// tip, while gold adds up to 60. Where there is a param, the values must match it. The daily
    /// achievement earns its star without a tip.
    /// </summary>
    [Theory]
    [InlineData(2, kAchievementType.Character_Level, new[] { 60 }, 60, 2, 1)]
    [InlineData(3, kAchievementType.Kill_Number_RARE_TYPE, new[] { 2, 7 }, 2, 0, 0)]
    [InlineData(3, kAchievementType.Kill_Number_RARE_TYPE, new[] { 1, 7 }, 0, 0, 0)]
    [InlineData(4, kAchievementType.StealItem, new[] { 250 }, 2, 0, 0)]
    [InlineData(4, kAchievementType.StealItem, new[] { 251 }, 0, 0, 0)]
    [InlineData(5, kAchievementType.GainGoldInStage, new[] { 30 }, 60, 0, 0)]
    [InlineData(5, kAchievementType.GainGoldInStage, new int[0], 0, 0, 0)]
    [InlineData(11, kAchievementType.WinGameCount, new int[0], 2, 1, 0)]
    public void AnEventThatComesTwiceCountsByItsType(int achievement, int type, int[] values, int progress, int stars, int tips)
    {
        tracker.AddAchievement(type, values);
        tracker.AddAchievement(type, values);

        Assert.Equal(progress, save.GetAchiData(achievement)!.nCurValue);
        Assert.Equal((stars, tips), (tracker.GetAchiStar(achievement), tracker.GetTipCount()));
    }

    [Fact]
    public void AKillMakesNoGarbage()
    {
        // The first kill may allocate for setup; only the second is measured.
        tracker.AddAchievement(kAchievementType.Kill_Number_RARE_TYPE, 2, 7);
        long before = GC.GetAllocatedBytesForCurrentThread();

        tracker.AddAchievement(kAchievementType.Kill_Number_RARE_TYPE, 2, 7);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// From Tuesday 23:59, +2 minutes is the next day and adds one, -1400 is 00:39 of the same day,
    /// and -1500 is Monday, which changes nothing. +1500 is Thursday: the missed day restarts the
    /// streak at 1 with nothing collected, as does the day after 7.
    /// </summary>
    [Theory]
    [InlineData(4, 2, 5, 4)]
    [InlineData(4, -1400, 4, 4)]
    [InlineData(4, -1500, 4, 4)]
    [InlineData(4, 1500, 1, 0)]
    [InlineData(7, 2, 1, 0)]
    public void TheLoginStreakMovesAtMidnight(int streak, int minutesLater, int expectedStreak, int expectedCollected)
    {
        save.LastLoginTime = TuesdayNight;
        save.DailyRewardCount = save.DailyRewardHasGot = streak;

        save.RefreshServerDateTime(TuesdayNight.AddMinutes(minutesLater));

        Assert.Equal((expectedStreak, expectedCollected), (save.DailyRewardCount, save.DailyRewardHasGot));
    }

    [Fact]
    public void EachDayDrawsItsOwnMissionsAfresh()
    {
        tracker.AddAchievement(kAchievementType.WinGameCount);
        save.AddWorldMonsterKill(7, 1);

        save.RefreshServerDateTime(TuesdayNight.AddDays(1));
        // Wednesday is weekday 3. Its entry names type 12 three times and type 5 once, but only 11
        // and 12 are daily, so two missions are drawn; Thursday has no entry.
        Assert.Equal([11, 12], save.GetDailyTask().Order());
        Assert.Equal((0, 0), (save.GetAchiData(11)!.nCurValue, save.GetWorldMonsterKill(7)));

        save.RefreshServerDateTime(TuesdayNight.AddDays(2));
        Assert.Empty(save.GetDailyTask());
        Assert.Null(save.GetAchiData(11));
    }
}
