using System.Diagnostics;
using Xunit.Abstractions;

namespace Zelko.Tests.Combat;

/// <summary>What a frame may allocate. Times depend on the machine and its load, so they are only written to the test's output.</summary>
public sealed class BudgetTests(ITestOutputHelper output) : DuelTest
{
    const int FrameBudget = 8 * 1024;
    const int MeasuredFrames = 600;

    /// <summary>Longer than the start of a hunt, in which the monsters hold back.</summary>
    const int WarmFrames = 1000;

    [Fact]
    public void SixtyMonstersUnderTwoHundredShotsASecondStayWithinTheBudget()
    {
        var loading = Stopwatch.StartNew();
        Enter(Caldera);
        output.WriteLine($"the fight began after {loading.ElapsedMilliseconds} ms");
        Wield(Rifle);
        var stampede = new Stampede(Battle);

        var bytes = Measure(() => stampede.Step(FrameTime));

        const int Frames = WarmFrames + MeasuredFrames;
        Assert.Equal(Stampede.Monsters, Living.Count);
        Assert.InRange(stampede.Shots / (Frames * FrameTime), 0.9 * Stampede.ShotsPerSecond, 1.1 * Stampede.ShotsPerSecond);
        Assert.True(stampede.HurtFrames is { Monsters: > Frames / 2, Hunter: > 10 }, $"no real fight: {stampede.HurtFrames}");
        Assert.InRange(bytes.Average(), 0, FrameBudget);
    }

    // Launchers are missing: each rocket is a node of its own.
    [Theory]
    [InlineData(Crossbow)]
    [InlineData(Shotgun)]
    [InlineData(Rifle)]
    [InlineData(Flamer)]
    [InlineData(IceRifle)]
    public void AShotThatHitsMakesNoGarbageWithAllThatItShows(int weaponID)
    {
        Begin();
        Wield(weaponID);
        var (weapon, mob) = (User.GetWeapon()!, Spawn(Raptor, 6));
        Toughen(mob);
        mob.m_fHardinessCur = mob.MaxHP;
        mob.m_ltSkillList.Clear();
        PutUnderCrosshair(mob, 6);
        var (place, hits) = (mob.Pos, 0);
        Trigger(true);

        var bytes = Measure(() =>
        {
            Toughen(mob);
            weapon.FullBullet();
            weapon.Update(User, weapon.CurWeaponLvlInfo!.fShootSpeed);
            hits += IsHurt(mob) ? 1 : 0;
            mob.Pos = place;
            Step();
        });

        Assert.InRange(hits, 0.8 * (WarmFrames + MeasuredFrames), int.MaxValue);
        Assert.InRange(bytes.Count(size => size > 0), 0, MeasuredFrames / 10);
    }

    List<long> Measure(Action frame)
    {
        List<(long Bytes, double Milliseconds)> frames = new(WarmFrames + MeasuredFrames);
        for (int i = 0; i < WarmFrames + MeasuredFrames; i++)
        {
            var (allocated, began) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            frame();
            frames.Add((GC.GetAllocatedBytesForCurrentThread() - allocated, Stopwatch.GetElapsedTime(began).TotalMilliseconds));
        }
        frames.RemoveRange(0, WarmFrames);
        double median = frames.Select(measured => measured.Milliseconds).Order().ElementAt(MeasuredFrames / 2);
        output.WriteLine($"{median:0.00} ms at the median, {frames.Average(measured => measured.Bytes):0} bytes on average");
        return frames.ConvertAll(measured => measured.Bytes);
    }
}
