namespace Zelko.Content.EffectLayers;

using static LayerWords;
using static ParticleBodies;
using static Shade;

/// <summary>What a hit looks like: one bright star, a few chunky pieces, a soft end.</summary>
static class ImpactLayers
{
    public static readonly ParticleLayer[] Hit =
    [
        One(Star(5)).Life(0.09).Size(0.1, 0.34, 0.08, peakAt: 0.25).In(Core, Light, Main),
        Burst(5, Streak).Life(0.14, 0.24).Size(0.05).Stretch(5).In(Core, Light, Main).Forward(3, 7, cone: 1).Gravity(9),
        Burst(3, Shard).Life(0.3, 0.45).Size(0.1, 0.1).In(Light, Main).Lit(0.3).Spin(14).Forward(2, 4, cone: 0.9).Gravity(11),
        One(Lamp).Life(0.07).Size(1.5).In(Main).Strength(0.22),
    ];

    public static readonly ParticleLayer[] Flames =
    [
        Burst(5, Tongue).Life(0.28, 0.5).Size(0.05, 0.2).In(Light, Main, Deep).Unlit().Aimed(spin: 1)
            .InBall(0.08).Outward(0.3, 0.8).Upward(1, 2).Gravity(-1),
        Burst(3, Streak).Life(0.3, 0.5).Size(0.03).Stretch(4).In(Light, Main).Upward(1.5, 3, cone: 0.5).Outward(0.5).Gravity(-1),
    ];

    public static readonly ParticleLayer[] IceBloom =
    [
        Burst(6, Spike).Life(0.35, 0.55).Size(0.02, 0.3, peakAt: 0.14).In(Core, Light, Main).Lit(0.35).Aimed().Forward(0.12, cone: 1.2),
        Burst(3, Gem).Life(0.4, 0.6).Size(0.09, 0.09).In(Light, Main).Lit(0.5).Spin(9)
            .Forward(2, 4, cone: 0.8).Gravity(10).EndingOnGround(),
    ];

    public static readonly ParticleLayer[] Lightning =
    [
        Burst(4, Zap).Life(0.12, 0.22).Size(0.2).Stretch(3.4).In(Core, Light, Main).Forward(0.1, cone: 1.35),
        Burst(4, Streak).Life(0.12, 0.2).Size(0.04).Stretch(5).In(Core, Accent).Outward(4, 7).Gravity(4),
    ];

    /// <summary>Teeth that close on the wound.</summary>
    public static readonly ParticleLayer[] Fangs =
    [
        Burst(7, Spike).Life(0.2, 0.26).Size(0.2, 0.42, peakAt: 0.4).In(Core, Core, Light).Lit(0.3).Aimed().InBall(0.7).Outward(-5).Drag(7),
    ];

    public static readonly ParticleLayer[] Chips =
    [
        Burst(3, Stone).Life(0.4, 0.6).Size(0.07, 0.07).In(Accent, Soot).Spin(12).Upward(2.5, 4.5, cone: 0.6).Gravity(12).Bouncing(),
        Burst(2, Ball).After(0.04).Life(0.3, 0.45).Size(0.04, 0.13, peakAt: 0.35).In(Smoke).Upward(0.8, 1.6, cone: 0.8).Drag(2),
    ];

    public static readonly ParticleLayer[] Smash =
    [
        One(Star(4)).Life(0.13).Size(0.15, 0.48, 0.12, peakAt: 0.25).In(Core, Light, Main),
        One(Hoop(0.3)).Life(0.18).Size(0.1, 0.4, 0.43, peakAt: 0.9).In(Core, Light, Main).Opacity(0.35).Resting(0.3),
        Burst(8, Streak).Life(0.18, 0.3).Size(0.07).Stretch(5).In(Core, Light, Main).Outward(5, 10).Gravity(6),
        One(Lamp).Life(0.12).Size(2.6).In(Main).Strength(0.37),
    ];

    public static readonly ParticleLayer[] Clang =
    [
        One(Star(4)).Life(0.09).Size(0.1, 0.4, 0.08, peakAt: 0.25).In(Core, Light, Main),
        Burst(5, Shard).Life(0.25, 0.4).Size(0.15, 0.15).In(Deep, Main, Light).Lit(0.5).Spin(14).Forward(3, 6, cone: 0.9).Gravity(12),
        Burst(4, Streak).Life(0.12, 0.2).Size(0.05).Stretch(6).In(Core, Light, Accent).Forward(6, 10, cone: 1),
        One(Hoop(0.3)).Life(0.14).Size(0.1, 0.42, 0.45, peakAt: 0.9).In(Core, Light, Main).Opacity(0.8).Across(),
    ];

    public static readonly ParticleLayer[] Blood =
    [
        One(Star(5)).Life(0.08).Size(0.1, 0.3, 0.05, peakAt: 0.25).In(Core, Core, Light),
        Burst(7, Drop).Life(0.35, 0.55).Size(0.07, 0.14, 0.04, peakAt: 0.15).In(Light, Main).Lit(0.45).Aimed()
            .Outward(2, 4).Upward(0.8, 2).Gravity(11).EndingOnGround(),
        Burst(2, Shard).Life(0.3, 0.45).Size(0.1, 0.1).In(Light).Lit(0.5).Spin(12).Outward(2, 4).Upward(1).Gravity(11),
    ];

    public static readonly ParticleLayer[] MuchBlood =
    [
        One(Hoop(0.22)).Life(0.2).Size(0.1, 0.45, 0.48, peakAt: 0.9).In(Core, Light).Opacity(0.35).Resting(0.3),
        Burst(10, Drop).Life(0.4, 0.65).Size(0.08, 0.16, 0.04, peakAt: 0.12).In(Light, Main, Main).Lit(0.45).Aimed()
            .Outward(3, 6).Upward(1.5, 3).Gravity(12).EndingOnGround(),
        Burst(4, Shard).Life(0.4, 0.6).Size(0.12, 0.12).In(Light, Main).Lit(0.5).Spin(11)
            .Outward(3, 5).Upward(1.5).Gravity(12).Bouncing(),
    ];

    /// <summary>A flash, a ball that glows from its heart, and smoke that takes over from its rim and soon shows again who bites.</summary>
    public static readonly ParticleLayer[] Explosion =
    [
        One(Star(9)).Life(0.05).Size(0.9, 1.3, 1.1).In(Core, Core, Light).Above(0.5),
        One(Glow).Life(0.24).Size(2.2, 2, 1.2).In(Light).Glowing(0.8).Above(0.5),
        One(Lamp).Life(0.35).Size(6).In(Main).Strength(0.75),
        One(Hoop(0.32)).After(0.02).Life(0.26).Size(0.6, 4.2, 4.4, peakAt: 0.92).Exact().In(Core, Light, Main).Opacity(0.5).OnGround(),
        One(Billow).After(0.02).Life(0.24).Size(0.6, 1.35, 1.6, peakAt: 0.35).Exact()
            .In(Core, Core, Light, Light, Main, Deep, Soot).Unlit().Opacity(0.95).Above(0.5).Upward(1),
        Burst(5, Billow).After(0.02, 0.04).Life(0.18, 0.28).Size(0.3, 0.75, 0.95, peakAt: 0.35)
            .In(Core, Light, Light, Main, Deep, Soot).Unlit().Opacity(0.9)
            .OnRing(0.6).Above(0.5).Evenly().Spreading(3, 5).Upward(1, 6).Drag(4),
        Burst(4, Puff).After(0.12, 0.18).Life(0.3, 0.4).Size(0.3, 0.5, 0.7).In(Smoke, Soot).Lit(0.9).Opacity(0.3)
            .OnRing(0.6).Above(1.4).Evenly().Spreading(1).Upward(2, 3.5).Drag(2),
        Burst(6, Stone).Life(0.9, 1.3).Size(0.14, 0.14).In(Soot, Deep).Spin(11).Upward(6, 11, cone: 0.75).Gravity(14).Bouncing(),
        Burst(9, Streak).Life(0.2, 0.35).Size(0.1).Stretch(7).In(Core, Light, Main).Outward(10, 17).Gravity(8),
        One(Scorch).Life(4).Size(1.3, 1.45, 1.3, peakAt: 0.03).In(Soil).Opacity(0.5).OnGround(),
    ];

    public static readonly ParticleLayer[] Rubble =
    [
        One(Star(6)).Life(0.08).Size(0.2, 0.6, 0.2).In(Core, Light),
        Burst(11, Stone).Life(0.6, 1).Size(0.19, 0.19).In(Main, Deep, Accent).Spin(11)
            .Outward(3, 6).Upward(2.5, 5).Gravity(14).Bouncing(),
        Burst(6, Puff).AsDust().Life(0.5, 0.8).Size(0.15, 0.5).Outward(1.2, 2.6).Upward(0.6).Drag(2.5),
    ];

    public static readonly ParticleLayer[] Splash =
    [
        One(Star(7)).Life(0.1).Size(0.15, 0.55, 0.15).In(Core, Light, Main),
        Burst(12, Drop).Life(0.4, 0.65).Size(0.08, 0.19, 0.03, peakAt: 0.15).In(Light, Main, Main, Deep).Lit(0.25).Aimed()
            .Upward(3, 6, cone: 1).Gravity(12).EndingOnGround(),
        Burst(2, Billow).Life(0.2, 0.3).Size(0.1, 0.3, 0.45).In(Core, Core, Light, Light, Main).Unlit().InBall(0.15).Outward(1, 2).Drag(2),
        One(Lamp).Life(0.16).Size(2.4).In(Main).Strength(0.28),
    ];

    public static readonly ParticleLayer[] SplashCrown =
    [
        Burst(9, Spike).Life(0.2, 0.3).Size(0.1, 0.6, peakAt: 0.4).In(Light, Main).Lit(0.25).Aimed()
            .OnRing(0.5).Evenly().Upward(0.2, cone: 0.5).Spreading(0.12),
    ];
}
