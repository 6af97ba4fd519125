namespace Zelko.Content.EffectLayers;

using static LayerWords;
using static ParticleBodies;
using static Shade;

/// <summary>What comes from a creature's body.</summary>
static class CreatureLayers
{
    public static readonly ParticleLayer[] Roar =
    [
        One(Hoop(0.18)).Life(0.5).Size(0.25, 2.3, 2.5, peakAt: 0.92).In(Core, Light, Main).Opacity(0.4).Across()
            .Forward(5).Drag(0.5),
        One(Hoop(0.18)).After(0.16).Life(0.5).Size(0.25, 2.3, 2.5, peakAt: 0.92).In(Core, Light, Main).Opacity(0.4).Across()
            .Forward(5).Drag(0.5),
        One(Hoop(0.18)).After(0.32).Life(0.5).Size(0.25, 2.3, 2.5, peakAt: 0.92).In(Core, Light, Main).Opacity(0.4).Across()
            .Forward(5).Drag(0.5),
        Burst(14, Streak).After(0, 0.45).Life(0.25, 0.35).Size(0.05).Stretch(12).In(Core, Light).Ahead(0.3).Forward(8, 12, cone: 0.55),
    ];

    public static readonly ParticleLayer[] Spit =
    [
        Burst(9, Drop).Life(0.25, 0.45).Size(0.06, 0.15, peakAt: 0.2).In(Light, Main, Main).Lit(0.2).Aimed()
            .Forward(6, 11, cone: 0.28).Gravity(9),
        One(Hoop(0.35)).Life(0.18).Size(0.08, 0.42, 0.45, peakAt: 0.9).In(Core, Light, Main).Opacity(0.85).Across().Forward(2),
        One(Star(6)).Life(0.08).Size(0.1, 0.32, 0.1).In(Core, Light, Main),
        One(Lamp).Life(0.12).Size(2).In(Main).Strength(0.25),
    ];

    public static readonly ParticleLayer[] Breath =
    [
        Burst(5, Puff).After(0, 0.25).Life(0.5, 0.8).Size(0.06, 0.26, peakAt: 0.45).In(Core, Smoke).Lit(0.7)
            .Forward(2.5, 3.5, cone: 0.25).Gravity(-0.4).Drag(2),
    ];

    /// <summary>One gasp of it; the clip that loops asks for the next as this one ends.</summary>
    public static readonly ParticleLayer[] FireBreath =
    [
        PerSecond(120, Flame).During(0.36).Life(0.33, 0.42).Size(0.08, 0.2, 0.08, peakAt: 0.5).Stretch(2)
            .In(Core, Light, Light, Main, Deep).Forward(15, 18, cone: 0.29).Gravity(-2).Drag(0.8),
        PerSecond(20, Streak).During(0.36).Life(0.3, 0.5).Size(0.05).Stretch(5).In(Core, Light, Main).Forward(12, 18, cone: 0.3).Drag(1),
        One(Lamp).Life(0.65).Size(4).In(Main).Strength(0.4).Ahead(2.5),
    ];

    public static readonly ParticleLayer[] BurningEye =
    [
        Hold(Glow).Size(0.34).In(Main).Glowing(0.85),
        PerSecond(15, Tongue).Life(0.22, 0.36).Size(0.05, 0.12, peakAt: 0.25).Stretch(1.7).In(Core, Light, Main, Deep).Unlit().Aimed()
            .Upward(0.5, 1).Forward(-0.8, -0.3),
        PerSecond(4, Streak).Life(0.25, 0.4).Size(0.03).Stretch(5).In(Light, Main).Upward(1, 1.6),
    ];

    public static readonly ParticleLayer[] Fury =
    [
        Hold(Lamp).Size(4.5).In(Main).Strength(0.4),
        PerSecond(42, Tongue).Life(0.35, 0.55).Size(0.06, 0.21).Stretch(1.6).In(Light, Main, Deep).Unlit().Aimed(spin: 1)
            .InBall(1.3).OnLine(2).Upward(1.6, 2.6).Outward(0.5).Gravity(-1),
        PerSecond(14, Streak).Life(0.5, 0.8).Size(0.06).Stretch(5).In(Core, Light, Main)
            .InBall(1).Upward(1.5, 3, cone: 0.5).Gravity(-1),
        PerSecond(3, Puff).Life(0.7, 1).Size(0.12, 0.42, peakAt: 0.5).In(Smoke).Lit(0.5).Opacity(0.55)
            .InBall(0.7).Above(0.5).Upward(1.4, 2.2).Gravity(-1),
    ];

    public static readonly ParticleLayer[] Charge =
    [
        PerSecond(7, Hoop(0.16)).Life(0.34).Size(0.4, 1.2, 1.3, peakAt: 0.85).In(Core, Core, Light).Opacity(0.45).Across().Ahead(0.7),
        PerSecond(24, Streak).Life(0.18, 0.3).Size(0.09).Stretch(10).In(Core, Core, Light).OnRing(0.9).Above(0.1).Forward(-9, -5),
        PerMetre(2.2, Puff).Life(0.5, 0.8).Size(0.2, 0.66, peakAt: 0.35).Uneven(0.4).In(Smoke).Lit(0.3).Opacity(0.7)
            .OnRing(0.5).Above(-0.7).Spreading(0.6, 1.6).Upward(0.5, 1.3).Drag(2),
        PerMetre(0.7, Stone).Life(0.45, 0.6).Size(0.12, 0.12).In(Main, Deep).Spin(9)
            .OnRing(0.4).Above(-0.8).Upward(3, 5, cone: 0.6).Gravity(14),
    ];

    public static readonly ParticleLayer[] BlinkTrail =
    [
        PerMetre(2.2, Puff).Life(0.35, 0.55).Size(0.12, 0.34, peakAt: 0.25).In(Light, Main, Deep).Lit(0.2)
            .InBall(0.25).Outward(0.3, 0.7).Drag(1),
        PerMetre(2, Leaf).Life(0.3, 0.5).Size(0.2, 0.2).In(Core, Light, Main).Lit(0.1).Spin(6).InBall(0.35).Outward(0.4, 1),
        PerSecond(24, Streak).Life(0.2, 0.3).Size(0.08).Stretch(9).In(Core, Light, Main).InBall(0.45).Forward(-5, -3),
    ];

    public static readonly ParticleLayer[] Blink =
    [
        One(Hoop(0.18)).Life(0.28).Size(1.6, 0.25, 0.1, peakAt: 0.9).In(Core, Light, Main).Opacity(0.9).OnGround(),
        One(Star(4)).After(0.05).Life(0.12).Size(0.2, 0.75, 0.1, peakAt: 0.4).In(Core, Light, Main).Above(1),
        Burst(12, Puff).After(0, 0.1).Life(0.45, 0.8).Size(0.15, 0.5, peakAt: 0.25).In(Smoke, Light, Main, Deep).Lit(0.5)
            .InBall(0.5).Above(0.9).Outward(1, 2).Upward(0.3, 1.2).Drag(2.5),
        Burst(8, Shard).Life(0.3, 0.5).Size(0.22, 0.22).In(Light, Main).Lit(0.2).Spin(12)
            .InBall(0.4).Above(0.9).Outward(3, 5).Gravity(4),
        One(Lamp).Life(0.2).Size(3).In(Main).Strength(0.31),
    ];

    public static readonly ParticleLayer[] TailSweep =
    [
        One(Arc(angle: -2.9, roll: 0, width: 0.5, droop: 0.85)).Life(0.4).Size(3.9).In(Core, Light, Main).Above(1.5),
        Burst(9, Streak).After(0.04, 0.16).Life(0.16, 0.26).Size(0.09).Stretch(8).In(Core, Light)
            .Ahead(3).Above(0.9).Rightward(-14, -8).Forward(1, 4),
    ];

    public static readonly ParticleLayer[] Gust =
    [
        One(Arc(angle: -2.3, roll: -0.12, width: 0.55, droop: 1.1)).Life(0.5).Size(1.2, 2.6, 3, peakAt: 0.8).In(Core, Light, Main)
            .Opacity(0.95).Forward(9),
        One(Arc(angle: 2.3, roll: 0.2, width: 0.5, droop: 1.1)).After(0.12).Life(0.5).Size(1, 2.3, 2.7, peakAt: 0.8)
            .In(Core, Light, Main).Opacity(0.85).Forward(10),
        Burst(18, Streak).After(0, 0.28).Life(0.2, 0.34).Size(0.09).Stretch(12).In(Core, Light).InBall(0.9).Forward(12, 17, cone: 0.35),
        Burst(8, Leaf).After(0, 0.2).Life(0.6, 0.9).Size(0.2, 0.2).In(Light, Main, Trim).Lit(0.5).Spin(8)
            .Forward(7, 12, cone: 0.5).Upward(0.5, 1.5).Drag(1.5),
    ];

    public static readonly ParticleLayer[] Mend =
    [
        PerSecond(2, Hoop(0.14)).Life(0.9).Size(1.9, 0.5, 0.3, peakAt: 0.85).In(Core, Light, Main).Opacity(0.75).OnGround(),
        PerSecond(5, PlusSign).Life(0.8, 1.1).Size(0, 0.22, peakAt: 0.25).In(Light, Main).Lit(0.3).FacingCamera().Spin(2)
            .OnRing(1.1).Above(0.2).Upward(1.2, 1.8),
        Hold(Hoop(0.1)).Size(1.5).In(Core, Light, Main).Opacity(0.6).OnGround(),
        Hold(Lamp).Size(3.5).In(Main).Strength(0.31),
    ];

    public static readonly ParticleLayer[] Shatter =
    [
        One(Star(8)).Life(0.1).Size(0.4, 1.4, 0.4).In(Core, Light, Main).Above(0.6),
        Burst(16, Shard).Life(0.6, 1).Size(0.35, 0.35).In(Light, Main, Deep, Smoke).Lit(0.75).Spin(10)
            .InBall(0.7).Above(0.5).Outward(4, 8).Upward(2, 4).Gravity(13).Bouncing(),
        Burst(8, Puff).Life(0.6, 0.9).Size(0.2, 0.55).In(Smoke, Smoke, Soot)
            .InBall(0.6).Above(0.4).Outward(1.5, 3).Upward(0.3).Drag(2.5),
    ];

    public static readonly ParticleLayer[] Revive =
    [
        One(Wall).Life(0.9).Size(0.8, 1.6, 1.7, peakAt: 0.5).Stretch(1.8).In(Core, Main).Opacity(0.7).Spin(2),
        One(Hoop(0.25)).Life(0.45).Size(0.5, 3.6, 3.8, peakAt: 0.92).In(Core, Light, Main).Opacity(0.95).OnGround(),
        One(Star(9)).Life(0.15).Size(0.5, 1.8, 0.3, peakAt: 0.35).In(Core, Light, Main).Above(0.9),
        Burst(9, PlusSign).After(0, 0.2).Life(0.7, 1.1).Size(0, 0.26, peakAt: 0.25).In(Core, Light).Lit(0.25).FacingCamera().Spin(2)
            .OnRing(1.1).Above(0.3).Evenly().Upward(2, 3.2),
        One(Lamp).Life(0.6).Size(6).In(Main).Strength(0.62),
    ];

    public static readonly ParticleLayer[] GatherDarkness =
    [
        PerSecond(34, Shard).During(1.6).Life(0.45, 0.6).Size(0.05, 0.3, 0.05, peakAt: 0.6).Stretch(1.3).In(Light, Main, Deep)
            .Lit(0.25).Aimed().OnRing(3.4).Above(1).Spreading(-6, -5),
        PerSecond(26, Puff).During(2).Life(0.6, 0.9).Size(0.12, 0.46, peakAt: 0.35).In(Main, Deep, Deep).Lit(0.35).Opacity(0.6)
            .OnRing(1.7).Above(-1.4).Circling(2.5).Upward(0.6, 1.6),
        PerSecond(3, Hoop(0.14)).During(1.6).Life(0.5).Size(3.6, 0.7, 0.3, peakAt: 0.9).In(Light, Main, Deep).Opacity(0.8).OnGround(),
        One(Star(9)).After(1.9).Life(0.16).Size(0.6, 2.4, 0.5).In(Core, Light, Main),
        One(Hoop(0.2)).After(1.9).Life(0.45).Size(0.6, 5, 5.3, peakAt: 0.92).In(Core, Light, Main).Opacity(0.9).OnGround(),
        Burst(8, Zap).After(1.9, 2.1).Life(0.2, 0.35).Size(0.5).Stretch(4).In(Core, Light, Main).Outward(0.1),
    ];

    public static readonly ParticleLayer[] ShedDarkness =
    [
        One(Star(9)).Life(0.12).Size(0.6, 2.2, 0.5).In(Core, Light, Main),
        Burst(20, Shard).Life(0.8, 1.3).Size(0.42, 0.42).In(Deep, Soot, Main, Light).Lit(0.7).Spin(9)
            .InBall(0.9).Outward(5, 9).Upward(1, 4).Gravity(13).Bouncing(),
        Burst(10, Puff).Life(0.5, 0.9).Size(0.25, 0.62, peakAt: 0.25).In(Main, Deep, Deep).Lit(0.35).Opacity(0.7)
            .InBall(0.8).Outward(2, 4).Upward(0.5).Drag(2.5),
        One(Hoop(0.2)).Life(0.4).Size(0.6, 4.4, 4.6, peakAt: 0.92).In(Core, Light, Main).Opacity(0.9).OnGround(),
        One(Lamp).Life(0.5).Size(6).In(Main).Strength(0.5),
    ];

    public static readonly ParticleLayer[] Murk =
    [
        PerSecond(12, Puff).Life(1, 1.4).Size(0.2, 0.8, peakAt: 0.5).Uneven(0.4).In(Main).Lit(0.9).Opacity(0.5)
            .OnRing(1.5).Above(0.15).Circling(1.4).Upward(0.3, 0.7),
        PerSecond(9, Tongue).Life(0.5, 0.8).Size(0.1, 0.36).Stretch(1.6).In(Light, Main, Deep).Lit(0.1).Aimed(spin: 1)
            .OnRing(1.4).Above(0.3).Upward(1.6, 2.4),
        Hold(Hoop(0.16)).Size(1.9).In(Light, Main, Deep).Opacity(0.75).OnGround(),
    ];
}
