namespace Zelko.Content.EffectLayers;

using static LayerWords;
using static ParticleBodies;
using static Shade;

/// <summary>What flies, and what it leaves in the air.</summary>
static class FlightLayers
{
    public static readonly ParticleLayer[] Tracer =
    [
        Hold(Streak).Size(0.12).Exact().Stretch(32).In(Core, Light, Main),
    ];

    public static readonly ParticleLayer[] FireWake =
    [
        PerSecond(90, Tongue).Life(0.1, 0.18).Size(0.04, 0.11).In(Light, Main, Deep).Unlit().Aimed().Forward(6, 9),
    ];

    public static readonly ParticleLayer[] IceWake =
    [
        PerSecond(80, Shard).Life(0.14, 0.24).Size(0.08, 0.08).In(Core, Light, Main).Lit(0.3).Spin(10).Outward(0.8, 1.6),
    ];

    public static readonly ParticleLayer[] LightningWake =
    [
        PerSecond(70, Zap).Life(0.05, 0.1).Size(0.16).Stretch(5).In(Core, Light, Main).Forward(0.1, cone: 0.3),
    ];

    public static readonly ParticleLayer[] ShoutWake =
    [
        PerSecond(50, Hoop(0.3)).Life(0.1, 0.14).Size(0.04, 0.14, 0.16, peakAt: 0.9).In(Core, Light, Main).Opacity(0.8).Across(),
    ];

    public static readonly ParticleLayer[] Quarrel =
    [
        Hold(Bolt).Size(0.85).Exact().Aimed(),
        Hold(Streak).Size(0.055).Exact().Stretch(24).In(Core, Light).Ahead(-0.5),
    ];

    public static readonly ParticleLayer[] Missile =
    [
        Hold(Rocket).Size(0.46).Exact().Aimed(spin: 5),
        PerSecond(50, Tongue).Life(0.06, 0.11).Size(0.14, 0.26, 0.05).Stretch(1.8).In(Core, Light, Main, Deep).Unlit().Aimed()
            .Ahead(-0.5).Forward(-4, -2),
        PerMetre(2.6, Puff).Life(0.55, 0.9).Size(0.1, 0.34, peakAt: 0.4).In(Light, Smoke, Smoke, Soot).Lit(0.9).Opacity(0.85)
            .Ahead(-0.6).Outward(0.3).Gravity(-0.4).Drag(1),
        Hold(Lamp).Size(2.6).In(Main).Strength(0.35),
    ];

    public static readonly ParticleLayer[] Orb =
    [
        Hold(Ball).Size(0.17).Exact().In(Core).Unlit().Spin(5),
        Hold(9, Spike).Size(0.46).In(Main).Unlit().Spin(4),
        Hold(Glow).Size(0.8).In(Main).Glowing(0.9),
        PerSecond(18, Zap).Life(0.08, 0.14).Size(0.26).Stretch(2.6).In(Core, Light, Main).Outward(0.1),
        PerMetre(2, Star(4)).Life(0.22, 0.36).Size(0.2, 0.2, 0.02, peakAt: 0.2).In(Core, Light, Main).Outward(0.4),
        Hold(Lamp).Size(3.2).In(Main).Strength(0.45),
    ];

    public static readonly ParticleLayer[] Phoenix =
    [
        Hold(Bird).Size(0.85).Exact().Aimed(),
        PerMetre(2.4, Leaf).Life(0.3, 0.5).Size(0.26, 0.26).In(Light, Main, Deep).Unlit().Spin(5).Ahead(-0.4).OnDisc(0.3).Outward(0.6),
        PerMetre(3, Tongue).Life(0.16, 0.28).Size(0.1, 0.28).Stretch(1.6).In(Core, Light, Main, Deep).Unlit().Aimed()
            .Ahead(-0.5).Forward(-3, -1),
        Hold(Glow).Size(1.1).In(Main).Glowing(0.5),
        Hold(Lamp).Size(3.2).In(Main).Strength(0.4),
    ];

    public static readonly ParticleLayer[] FlyingBoulder =
    [
        Hold(Rock).Size(0.6).Exact().Spin(5),
        PerMetre(1.4, Puff).Life(0.35, 0.55).Size(0.12, 0.32, peakAt: 0.2).In(Smoke).Lit(0.25).Opacity(0.55).Outward(0.4),
        PerMetre(0.8, Stone).Life(0.4, 0.6).Size(0.1, 0.1).In(Main, Deep).Spin(8).Outward(0.8).Gravity(8),
    ];

    public static readonly ParticleLayer[] Glob =
    [
        Hold(Puff).Size(0.26).Exact().In(Main).Lit(0.3).Spin(7),
        Hold(Puff).Size(0.17).Exact().In(Light).Lit(0.2).Spin(-6).Above(0.12).Ahead(0.08),
        PerSecond(34, Drop).Life(0.18, 0.32).Size(0.1, 0.15).In(Light, Soot, Soot).Lit(0.25).Aimed().InBall(0.12).Forward(3, 6),
        Hold(Lamp).Size(1.6).In(Main).Strength(0.19),
    ];

    public static readonly ParticleLayer[] Twister =
    [
        PerSecond(16, Hoop(0.16)).Life(0.5).Size(0.3, 1.5, 1.6, peakAt: 0.9).In(Core, Light, Soot).Opacity(0.75).Level().Upward(5, 6),
        PerSecond(12, Puff).AsDust().Life(0.4, 0.6).Size(0.12, 0.34).OnRing(0.6).Above(0.1).Circling(4).Upward(0.6),
        PerSecond(14, Leaf).Life(0.5, 0.7).Size(0.15, 0.15).In(Light, Main, Trim).Lit(0.6).Spin(8)
            .OnRing(0.7).Above(0.3).Circling(5).Upward(3, 4.5),
    ];
}
