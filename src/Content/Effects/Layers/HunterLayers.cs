namespace Zelko.Content.EffectLayers;

using static LayerWords;
using static ParticleBodies;
using static Shade;

/// <summary>Signs round a hunter. What lasts stays below the hip or is a ring, so that the target stays in sight.</summary>
static class HunterLayers
{
    public static ParticleLayer[] Gain(BodyForm sign) => Carried(
    [
        One(Hoop(0.34)).Life(0.42).Size(0.25, 1.25, 1.3, peakAt: 0.85).In(Core, Light, Main).Opacity(0.95).OnGround(),
        One(Wall).Life(0.75).Size(0.55, 0.8, 0.85, peakAt: 0.5).Stretch(1.3).In(Core, Main).Opacity(0.55).Spin(1.6),
        Burst(7, sign).After(0, 0.3).Life(0.8, 1.1).Size(0, 0.25, peakAt: 0.2).In(Light, Main).Lit(0.15).FacingCamera().Spin(3)
            .OnRing(0.62).Above(0.15).Evenly().Upward(0.9, 1.3),
        Burst(5, Star(4)).After(0.05, 0.5).Life(0.16, 0.26).Size(0.02, 0.14, 0.02, peakAt: 0.5).In(Core, Core, Light)
            .OnRing(0.7).Above(1.1).Upward(0.4, 1.2),
        One(Lamp).Life(0.6).Size(3).In(Main).Strength(0.22),
    ]);

    public static ParticleLayer[] Keep(BodyForm sign) => Carried(
    [
        Hold(Hoop(0.13)).Size(0.62).In(Core, Light, Main).Opacity(0.55).OnGround(),
        Hold(3, sign).Size(0, 0.15).In(Light).Lit(0.15).FacingCamera().Spin(2).OnRing(0.62).Above(0.3).Evenly().Circling(1.7),
        PerSecond(2, Star(4)).Life(0.25, 0.4).Size(0.02, 0.09, 0.01, peakAt: 0.5).In(Core, Core, Light)
            .OnRing(0.5).Above(0.4).Upward(0.5, 1),
    ]);

    public static ParticleLayer[] Shield(BodyForm sign) =>
    [
        Hold(Dome).Size(0.5, 0.92).Stretch(2.25).In(Core, Light, Main).Opacity(0.9),
        Hold(3, sign).Size(0, 0.15).In(Main).Lit(0.2).FacingCamera().Spin(2).OnRing(0.92).Above(0.3).Evenly().Circling(1.1),
        Hold(Hoop(0.1)).Size(0.92).In(Core, Light, Main).Opacity(0.9).OnGround(),
    ];

    public static ParticleLayer[] Halo(BodyForm sign) => Carried(
    [
        Hold(Hoop(0.4)).Size(0.26).Exact().In(Core, Light, Main).Level().Above(0.1),

        // The follow camera is at the height of the ring, and would see only its edge.
        Hold(Wall).Size(0.26).Exact().Stretch(0.6).In(Core, Light, Main).Above(0.1),
        Hold(4, sign).Size(0, 0.085).Exact().In(Main).Lit(0.1).FacingCamera().Spin(2).OnRing(0.26).Above(0.2).Evenly().Circling(1.2),
        PerSecond(2, Star(4)).Life(0.25, 0.4).Size(0.01, 0.06, 0.01, peakAt: 0.5).In(Core, Core, Light)
            .OnRing(0.2).Above(0.14).Upward(0.15, 0.3),
    ]);

    public static readonly ParticleLayer[] Vanish =
    [
        Burst(9, Puff).After(0, 0.12).Life(0.45, 0.75).Size(0.08, 0.34).In(Smoke, Light, Main, Deep).Lit(0.5)
            .OnRing(0.3).Above(0.8).Spreading(0.6, 1.3).Upward(0.2, 1.4).Drag(2),
        Burst(5, Puff).Life(0.4, 0.6).Size(0.08, 0.3).In(Smoke, Light, Main).Lit(0.5).OnRing(0.3).Above(0.2).Spreading(1, 2).Drag(2),
        Burst(7, Leaf).Life(0.5, 0.8).Size(0.15, 0.15).In(Light, Main).Lit(0.3).Spin(7)
            .InBall(0.4).Above(1).Outward(0.6, 1.2).Upward(0.6, 1.6).Drag(1),
    ];

    public static readonly ParticleLayer[] LevelUp = Carried(
    [
        One(Hoop(0.3)).Life(0.5).Size(0.3, 1.9, 2, peakAt: 0.9).In(Core, Light, Main).OnGround(),
        One(Wall).Life(1.1).Size(0.5, 0.85, 0.9, peakAt: 0.4).Stretch(2).In(Core, Main).Opacity(0.5).Spin(2),
        Burst(3, Hoop(0.16)).After(0.05, 0.4).Life(0.6).Size(0.5, 0.95, 0.7, peakAt: 0.4).In(Core, Light, Main).Opacity(0.95).Level()
            .Above(0.3).Upward(3, 3.4).Drag(0.6),
        Burst(3, ChevronSign).After(0.05, 0.45).Life(0.7).Size(0, 0.34, peakAt: 0.25).In(Core, Light).Lit(0.25).FacingCamera().Spin(0)
            .Above(1.9).Upward(1.2, 1.5),
        One(Star(8)).After(0.25).Life(0.22).Size(0.3, 1, 0.1, peakAt: 0.4).In(Core, Light, Main).Above(2.3),
        Burst(9, StarSign).After(0.25).Life(0.9, 1.3).Size(0.12, 0.15, peakAt: 0.2).In(Light, Main, Main).Lit(0.4).Spin(8)
            .Above(2.2).Outward(1.5, 3).Upward(1, 2.5).Gravity(6).Bouncing(),
        Burst(9, Leaf).After(0.25).Life(0.9, 1.4).Size(0.15, 0.15).In(Core, Light, Main).Lit(0.4).Spin(9)
            .Above(2.2).Outward(2, 3.5).Upward(1, 2.5).Gravity(4).Drag(1),
        One(Lamp).Life(1).Size(4.5).In(Main).Strength(0.35),
    ]);

    public static readonly ParticleLayer[] PickUp = Carried(
    [
        One(Hoop(0.3)).Life(0.3).Size(0.2, 0.7, 0.75, peakAt: 0.9).In(Core, Light, Main).Opacity(0.7).OnGround(),
        Burst(5, Star(4)).After(0, 0.2).Life(0.2, 0.32).Size(0.02, 0.12, 0.02, peakAt: 0.45).In(Core, Light, Main)
            .OnRing(0.45).Above(0.4).Upward(0.8, 1.8),
        One(Lamp).Life(0.3).Size(2).In(Main).Strength(0.3),
    ]);

    public static readonly ParticleLayer[] Dizzy = Carried(
    [
        Hold(4, StarSign).Size(0, 0.145).Exact().In(Light).Lit(0.25).FacingCamera().Spin(2).OnRing(0.4).Evenly().Circling(4.2),
        Hold(Hoop(0.09)).Size(0.42).In(Core, Light, Main).Opacity(0.6).Level(),
        PerSecond(3, Star(4)).Life(0.2, 0.3).Size(0.02, 0.1, 0.01, peakAt: 0.5).In(Core, Core, Light)
            .OnRing(0.42).Above(0.1).Upward(0.2),
    ]);

    public static readonly ParticleLayer[] Alarm =
    [
        One(AlarmSign).Life(1.7).Size(0, 0.6, peakAt: 0.08).In(Main).Unlit().FacingCamera().Spin(0).Above(0.75),
        One(Star(8)).Life(0.16).Size(0.3, 0.85, 0.2, peakAt: 0.35).In(Core, Light).Above(0.75),
        One(Hoop(0.2)).Life(0.4).Size(0.3, 1.1, 1.2, peakAt: 0.9).In(Core, Light, Main).Opacity(0.9).Above(0.75),
        One(Hoop(0.16)).After(0.35).Life(0.4).Size(0.3, 0.9, 1, peakAt: 0.9).In(Core, Light, Main).Opacity(0.7).Above(0.75),
    ];

    public static readonly ParticleLayer[] Exhaust = Carried(
    [
        PerSecond(22, Tongue).Life(0.1, 0.18).Size(0.05, 0.13).Stretch(1.8).In(Core, Light, Main, Deep).Unlit().Aimed()
            .Forward(3, 5, cone: 0.1),
        PerSecond(14, Puff).Life(0.35, 0.55).Size(0.04, 0.17, peakAt: 0.4).In(Light, Smoke, Smoke).Forward(2.5, 4, cone: 0.2).Drag(2),
        Hold(Lamp).Size(1.8).In(Main).Strength(0.25),
    ]);

    /// <summary>At which his dust by time is as thick as a beast's by the metre.</summary>
    const float MetresPerSecondOfRush = 24;

    /// <summary>A beast's charge, but his dust comes by time: what comes by the metre thins out round the hunter.</summary>
    public static readonly ParticleLayer[] Rush =
    [
        .. CreatureLayers.Charge.Select(
            layer => layer with { PerSecond = layer.PerSecond + MetresPerSecondOfRush * layer.PerMetre, PerMetre = 0 }),
    ];

    public static readonly ParticleLayer[] LootRing =
    [
        Hold(Hoop(0.3)).Size(0.2).In(Core, Light, Main).Opacity(0.45).OnGround(),
        PerSecond(1.5, Star(4)).Life(0.25, 0.35).Size(0.01, 0.07, 0.01, peakAt: 0.5).In(Core, Light, Main)
            .OnDisc(0.12).Above(0.2).Upward(0.3),
    ];

    public static readonly ParticleLayer[] LootGlints =
    [
        Burst(3, Star(4)).After(0, 0.4).Life(0.2, 0.3).Size(0.02, 0.16, 0.02, peakAt: 0.5).In(Core, Light, Main)
            .OnDisc(0.4).Above(0.2).Upward(1, 2),
    ];
}
