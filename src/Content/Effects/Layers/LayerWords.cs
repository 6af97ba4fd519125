namespace Zelko.Content.EffectLayers;

/// <summary>The words in which layers of particles are written: how many of what, then its look, its place and its motion.</summary>
/// <remarks>
/// Two numbers are the ends of a random range; all are doubles, so that the tables need no suffixes. The tables import these short
/// words inside a namespace of their own, where no type of the same name can hide them.
/// </remarks>
static class LayerWords
{
    const float SmokeOpacity = 0.92f;

    public static readonly ParticleForm Glow = new GlowForm();
    public static readonly ParticleForm Lamp = new LightForm();
    public static readonly ParticleForm Streak = new StreakForm();
    public static readonly ParticleForm Flame = new FlameForm();
    public static readonly ParticleForm Zap = new ZapForm();
    public static readonly ParticleForm Wall = new WallForm();
    public static readonly ParticleForm Dome = new DomeForm();
    public static readonly ParticleForm Blot = new BlotForm(fadingRim: false);
    public static readonly ParticleForm Scorch = new BlotForm(fadingRim: true);

    public static ParticleForm Star(int points) => new StarForm(points);

    public static ParticleForm Hoop(double width) => new RingForm((float)width);

    public static ParticleForm Cracks(int arms) => new CrackForm(arms);

    public static ParticleForm Arc(double angle, double roll, double width, double droop, double headShare = 0.4) =>
        new ArcForm((float)angle, (float)roll, (float)width, (float)droop, (float)headShare);

    public static ParticleLayer One(ParticleForm form) => Burst(1, form);

    public static ParticleLayer Burst(int count, ParticleForm form) =>
        new(form) { Count = count, Opacity = IsSmoke(form) ? SmokeOpacity : 1 };

    public static ParticleLayer PerSecond(double count, ParticleForm form) => Burst(0, form) with { PerSecond = (float)count };

    public static ParticleLayer PerMetre(double count, ParticleForm form) => Burst(0, form) with { PerMetre = (float)count };

    public static ParticleLayer Hold(ParticleForm form) => Hold(1, form);

    public static ParticleLayer Hold(int count, ParticleForm form) => Burst(count, form) with { Held = true };

    /// <summary>The layers stay on a moving owner. Left behind, they would hang in the air for the camera to run into.</summary>
    public static ParticleLayer[] Carried(ParticleLayer[] layers) => [.. layers.Select(layer => layer with { Carried = !layer.Held })];

    static bool IsSmoke(ParticleForm form) => form is BodyForm { IsSmoke: true };

    static Between Range(double least, double? most) => new((float)least, (float)(most ?? least));

    extension(ParticleLayer layer)
    {
        public ParticleLayer Resting(double seconds) => layer with { Rest = (float)seconds };
        public ParticleLayer During(double seconds) => layer with { Duration = (float)seconds };
        public ParticleLayer After(double least, double? most = null) => layer with { Delay = Range(least, most) };
        public ParticleLayer Life(double least, double? most = null) => layer with { Life = Range(least, most) };

        public ParticleLayer Size(double size) => layer.Size(size, size, size);

        /// <summary>Without an end it shrinks to nothing; smoke that has one thins out instead.</summary>
        public ParticleLayer Size(double start, double peak, double end = 0, double peakAt = 0.3) =>
            layer with { Size = new((float)start, (float)peak, (float)end, (float)peakAt) };

        public ParticleLayer Uneven(double share) => layer with { Unevenness = (float)share };
        public ParticleLayer Exact() => layer.Uneven(0);
        public ParticleLayer Stretch(double length) => layer with { Stretch = (float)length };

        public ParticleLayer In(params Shade[] shades) => layer with { Shades = shades };
        public ParticleLayer Opacity(double opacity) => layer with { Opacity = (float)opacity };
        public ParticleLayer Strength(double strength) => layer.Opacity(strength);
        public ParticleLayer Glowing(double opacity) => layer.Opacity(opacity) with { Glows = true };
        public ParticleLayer Lit(double share) => layer with { Lit = (float)share };
        public ParticleLayer Unlit() => layer.Lit(0);

        /// <summary>Thin and nearly unlit; opaque and lit, dust looks like flying stones.</summary>
        public ParticleLayer AsDust() => layer.In(Shade.Smoke).Opacity(0.8).Lit(0.25).Uneven(0.42);

        public ParticleLayer Aimed(double spin = 0) => layer.Spin(spin) with { Facing = Facing.Flight };
        public ParticleLayer FacingCamera() => layer with { Facing = Facing.Camera };
        public ParticleLayer Across() => layer with { Facing = Facing.Effect };
        public ParticleLayer OnGround() => layer with { Facing = Facing.Ground };
        public ParticleLayer Level() => layer with { Facing = Facing.Level };
        public ParticleLayer Spin(double spin) => layer with { Spin = (float)spin };

        public ParticleLayer Ahead(double distance) => layer with { Ahead = (float)distance };
        public ParticleLayer Above(double height) => layer with { Above = (float)height };
        public ParticleLayer InBall(double radius) => layer with { BallRadius = (float)radius };
        public ParticleLayer OnRing(double radius) => layer with { RingRadius = (float)radius };
        public ParticleLayer OnDisc(double radius) => layer with { DiscRadius = (float)radius };
        public ParticleLayer OnLine(double length) => layer with { LineLength = (float)length };
        public ParticleLayer Within(double degrees) => layer with { Sector = (float)degrees * Maths.ToRadians };
        public ParticleLayer Evenly() => layer with { Even = true };

        public ParticleLayer Forward(double least, double? most = null, double cone = 0) =>
            layer with { ForwardSpeed = Range(least, most), ForwardCone = (float)cone };

        public ParticleLayer Upward(double least, double? most = null, double cone = 0) =>
            layer with { UpSpeed = Range(least, most), UpCone = (float)cone };

        public ParticleLayer Rightward(double least, double? most = null) => layer with { RightSpeed = Range(least, most) };
        public ParticleLayer Outward(double least, double? most = null) => layer with { OutwardSpeed = Range(least, most) };
        public ParticleLayer Spreading(double least, double? most = null) => layer with { LevelSpeed = Range(least, most) };
        public ParticleLayer Circling(double speed) => layer with { CirclingSpeed = (float)speed };

        public ParticleLayer Gravity(double pull) => layer with { Gravity = (float)pull };
        public ParticleLayer Drag(double drag) => layer with { Drag = (float)drag };
        public ParticleLayer Bouncing() => layer with { Landing = Landing.Bounce };
        public ParticleLayer EndingOnGround() => layer with { Landing = Landing.End };
    }
}
