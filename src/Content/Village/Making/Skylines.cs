namespace Zelko.Content.VillageParts;

/// <summary>A lone mountain.</summary>
/// <param name="Angle">Its direction, in degrees to the right.</param>
/// <param name="SnowLine">The share of its height above which snow lies.</param>
sealed record Peak(float Angle, float Distance, float Height, float Radius, float SnowLine = float.PositiveInfinity);

/// <summary>The makers of peaks and of what stands in the sky above them.</summary>
static class Skylines
{
    const float SkyDistance = 310;

    static readonly Shades Snow = new(0xa59ad0, 0xffdcc4);
    static readonly (float Radius, float Height)[] Slope = [(0, 1), (0.22f, 0.7f), (0.48f, 0.43f), (0.8f, 0.18f), (1.15f, -0.12f)];

    /// <summary>A cone of uneven rings with a ridge on every second side, in light that comes from one side.</summary>
    public static void Mountain(this Sculpture model, Peak peak, Shades rock, Vector3 towardLight)
    {
        const int Sides = 10;

        var foot = Plot.Spot(peak.Angle, peak.Distance);
        int seed = (int)(peak.Angle + peak.Distance);
        Vector3 PointAt(Knot knot)
        {
            var (radius, height) = Slope[knot.Ring];
            float ridge = (knot.Side + knot.Ring / 2) % 2 == 0 ? 1.16f : 0.78f;
            float angle = knot.Angle + (knot.Vary(seed, 0.27f) - 1) * MathF.Tau / Sides;
            var outward = Plan.Around(angle, peak.Radius * radius * ridge * knot.Vary(seed + 7, 0.12f));
            return foot + outward with { Y = peak.Height * height * (knot.Ring == 0 ? 1 : knot.Vary(seed + 14, 0.1f)) };
        }

        model.Loft(Slope.Length, Sides, PointAt, face =>
        {
            float light = Maths.SmoothStep(-0.05f, 0.85f, Vector3.Dot(face.Normal, towardLight.Unit()));
            float snow = face.Center.Y > peak.Height * peak.SnowLine ? 0.72f : 0;
            return rock[light].Mix(Snow[light * 2 - 0.4f], snow).Speckled(face.Center, 0.06f);
        });
    }

    /// <summary>Builds something that faces the front, and hangs it in the sky: so many degrees to the right and up.</summary>
    public static void InSky(this Sculpture model, float angle, float elevation, float size, Action build, float distance = SkyDistance) =>
        model.Placed(
            Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateTranslation(0, 0, distance)
                * Matrix4x4.CreateFromQuaternion(Maths.Euler(-elevation, angle, 0)),
            build);
}
