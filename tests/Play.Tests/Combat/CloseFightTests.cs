namespace Zelko.Tests.Combat;

/// <summary>What a hunter meets who lets the monsters come close, and neither turns nor steps back.</summary>
public sealed class CloseFightTests : DuelTest
{
    const int Clubtail = 41, AlphaRaptor = 101, OldBull = 103, Sailback = 106, Plateback = 107, Stormwing = 108;
    const float HunterRadius = 0.3f, HunterHeight = 1.8f;

    static readonly int[] Marks = [Raptor, Threehorn, Tyrant];

    public CloseFightTests() => Begin();

    [Theory]
    [InlineData(Crossbow, 30)]
    [InlineData(Rifle, 30)]
    [InlineData(Shotgun, 30)]
    [InlineData(Flamer, 30)]
    [InlineData(Launcher, 30)]
    [InlineData(Machete, 90)]
    public void WhatCanBiteTheHunterIsHitAheadAndToEachSideButNotBehind(int weapon, float side)
    {
        var wrong =
            from monster in Marks
            from bearing in new[] { 0, -side, side, 180 }
            where IsHit(weapon, monster, bearing) != bearing < 180
            select $"monster {monster} at {bearing} degrees";

        AssertNone(wrong);
    }

    [Fact]
    public void AShotAtWhatIsUnderTheCrosshairIsNotDrawnToANearerMonster()
    {
        Wield(Crossbow);
        var (far, near) = (Target(12), Biter(Raptor, -40));

        Trigger(true);
        Step(2);

        Assert.Equal((true, false), (IsHurt(far), IsHurt(near)));
    }

    [Theory]
    [InlineData(Raptor, 6)]
    [InlineData(Spitter, 3)]
    [InlineData(Threehorn, 3)]
    [InlineData(Clubtail, 3)]
    [InlineData(Bombworm, 3)]
    [InlineData(AlphaRaptor, 2)]
    [InlineData(VenomQueen, 1)]
    [InlineData(OldBull, 1)]
    [InlineData(Tyrant, 2)]
    [InlineData(Sailback, 1)]
    [InlineData(Plateback, 1)]
    [InlineData(Stormwing, 1)]
    public void AHunterWhoStandsStillIsAttackedButNoHeadEntersThemOrAnotherHead(int monster, int pack)
    {
        const float Seconds = 25, LongestBrush = 1.25f;
        for (int index = 0; index < pack; index++)
            Spawn(monster, 8 + 2 * index);
        float inHunter = 0, inEachOther = 0;
        bool wasHurt = false;

        for (float time = 0; time < Seconds; time += SlowFrame)
        {
            Loop.Step(SlowFrame);
            wasHurt |= IsHurt(User);
            var seen = Living.FindAll(mob => !mob.IsUnderground());
            inHunter += seen.Exists(HasHeadInHunter) ? SlowFrame : 0;
            // A charge runs through all in its way.
            seen.RemoveAll(mob => mob.m_bBumping);
            inEachOther += seen.Exists(one => seen.Exists(other => one != other && HeadsMeet(one, other))) ? SlowFrame : 0;
        }

        Assert.True(wasHurt);
        // The crowd parts in the frame after a monster has wheeled round.
        Assert.InRange(inHunter, 0, 1.5f * SlowFrame);
        Assert.InRange(inEachOther, 0, LongestBrush);
    }

    [Fact]
    public void AQueenJustOutOfBitingRangeDoesNotSpitOverTheHuntersHead()
    {
        Spawn(VenomQueen, 5.5f);

        Assert.True(StepUntil(() => IsHurt(User), 8));
    }

    [Theory]
    [InlineData(Raptor)]
    [InlineData(Threehorn)]
    [InlineData(Tyrant)]
    public void TheOutlineFlaresInGoodTimeBeforeTheFirstBlow(int monster)
    {
        var mob = Spawn(monster, 0);
        mob.Pos += User.Dir2D * Footprint.BitingDistance(mob);
        mob.Dir2D = -User.Dir2D;
        var skin = mob.Entity.GetBelow<SkinnedRenderer>()!;

        Assert.True(StepUntil(() => skin.OutlineColor.X > 0.9f, 6));
        float flared = Clock.Time;
        Assert.True(StepUntil(() => IsHurt(User), 3));

        Assert.InRange(Clock.Time - flared, 0.45f, 2);
    }

    [Fact]
    public void AHunterWhoWalksIntoABossIsStoppedAndDoesNotPushIt()
    {
        var boss = Spawn(OldBull, 8);
        boss.m_Behavior = null;
        var place = boss.Pos;

        Input.Feed.Set(Key.W, true);

        Assert.False(StepUntil(() => HasHeadInHunter(boss) || User.FlatDistanceTo(place) < Footprint.BodyRadius(boss), 3));
        AssertNear(place, boss.Pos, tolerance: 0.05f);
    }

    static bool IsHit(int weapon, int monster, float bearing)
    {
        Wield(weapon);
        StepSeconds(1.5f);
        var mob = Biter(monster, bearing);
        Trigger(true);
        bool isHit = StepUntil(() => IsHurt(mob), 0.45f);
        Trigger(false);
        Battle.ClearNPC();
        return isHit;
    }

    /// <summary>A monster that does nothing, and faces the hunter from where it would bite.</summary>
    static CCharMob Biter(int monster, float bearing)
    {
        var mob = Spawn(monster, 10);
        Toughen(mob);
        mob.m_Behavior = null;
        mob.Dir2D = -Bearing.Turned(User.Dir2D, bearing);
        Footing.Place(mob, User.Pos - mob.Dir2D * (Footprint.BitingDistance(mob) + 0.4f));
        Step();
        return mob;
    }

    static Vector3 HeadOf(CCharMob mob) => mob.GetBone(kBonePart.Head).Position;

    static float SkullRadius(CCharMob mob) => Vector3.Distance(HeadOf(mob), mob.GetBone(kBonePart.Mouse).Position) / 2;

    static bool HeadsMeet(CCharMob one, CCharMob other) => Vector3.Distance(HeadOf(one), HeadOf(other)) < 2 * SkullRadius(one);

    static bool HasHeadInHunter(CCharMob mob) => new[] { HeadOf(mob), mob.GetBone(kBonePart.Mouse).Position }
        .Any(point => User.FlatDistanceTo(point) < HunterRadius && point.Y - User.Pos.Y < HunterHeight);
}
