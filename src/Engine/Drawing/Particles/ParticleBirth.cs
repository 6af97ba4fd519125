/*
 * Make builds a complete particle from an emitter and one part of an effect. It draws two
 * directions first, one level and one free, and hands both to Offset and Velocity, so that a
 * particle flies away from the side on which it was born. The helpers share one Random, so adding
 * or moving a draw changes the later results of a seeded one.
 */
namespace Zelko.Engine;

/// <summary>Draws the place, the speed and the life of a new particle from its layer.</summary>
static class ParticleBirth
{
    /// <summary>
    /// In radians, and below a quarter turn of about 1.57, where the tangent in InCone would grow
    /// without bound and then change sign.
    /// </summary>
    const float WidestCone = 1.4f;

    /// <param name="turn">Its share of the way round the effect, for layers that spread their particles evenly.</param>
    public static Particle Make(Emitter emitter, ParticleEffect.Part part, Vector3 origin, float turn, Random random)
    {
        var (layer, palette, size) = part;
        // Speeds and times both grow with the root of the size, so distances grow with the size
        // itself. At size 4, a particle flies twice as fast for twice as long and gets four times
        // as far.
        float slowness = MathF.Sqrt(size);
        var ahead = Vector3.Transform(Vector3.UnitZ, emitter.Rotation);
        // Subtracting 0.5 centres the sector on the emitter's heading.
        float aside = ((layer.Even ? turn : random.NextSingle()) - 0.5f) * layer.Sector;
        var (sine, cosine) = MathF.SinCos(MathF.Atan2(ahead.X, ahead.Z) + aside);
        var level = new Vector3(sine, 0, cosine);
        var outward = AnyDirection(random);
        var offset = Offset(layer, emitter.Rotation, level, outward, random) * size;
        return new()
        {
            Layer = layer,
            Palette = palette.At(origin),
            SceneLayer = emitter.SceneLayer,
            Position = origin + offset,
            Velocity = Velocity(layer, emitter.Rotation, level, outward, random) * slowness,
            Frame = emitter.Rotation,
            Axis = AnyDirection(random),
            Turned = random.NextSingle() * MathF.Tau,
            Age = -layer.Delay.Draw(random) * slowness,
            Life = layer.Held ? float.PositiveInfinity : layer.Life.Draw(random) * slowness,
            Scale = size * (1 + layer.Unevenness * (random.NextSingle() * 2 - 1)),
            Seed = random.NextSingle(),
            Holder = layer.Held ? emitter : null,
            Run = emitter.Run,
            Carrier = layer.Carried ? emitter.Node : null,
            CarriedFrom = origin,
            CarriedFacing = emitter.Node?.Root.Rotation ?? Quaternion.Identity,
            HeldAt = Vector3.Transform(offset, Quaternion.Conjugate(emitter.Rotation)),
        };
    }

    /// <summary>
    /// The roots offset the greater room further out: the square root spreads a plain disc evenly,
    /// and the cube root keeps the ball's draws between 0.67 and 1 of its radius.
    /// </summary>
    static Vector3 Offset(ParticleLayer layer, Quaternion frame, Vector3 level, Vector3 outward, Random random) =>
        outward * layer.BallRadius * MathF.Cbrt(new Between(0.3f, 1).Draw(random))
        + level * (layer.RingRadius + layer.DiscRadius * MathF.Sqrt(random.NextSingle()))
        + Vector3.Transform(Vector3.UnitZ, frame) * (layer.Ahead + layer.LineLength * (random.NextSingle() - 0.5f))
        + Vector3.UnitY * layer.Above;

    static Vector3 Velocity(ParticleLayer layer, Quaternion frame, Vector3 level, Vector3 outward, Random random)
    {
        var forward = InCone(layer.ForwardCone, random) * layer.ForwardSpeed.Draw(random);
        var up = InCone(layer.UpCone, random) * layer.UpSpeed.Draw(random);
        // Forward and right speeds turn with the emitter. The upward cone has y and z swapped to
        // point along +y and stays upright however the emitter is turned.
        return Vector3.Transform(forward + Vector3.UnitX * layer.RightSpeed.Draw(random), frame)
            + new Vector3(up.X, up.Z, up.Y)
            + outward * layer.OutwardSpeed.Draw(random)
            + level * layer.LevelSpeed.Draw(random)
            + new Vector3(-level.Z, 0, level.X) * layer.CirclingSpeed;
    }

    /// <summary>A direction within an angle of +z.</summary>
    static Vector3 InCone(float angle, Random random)
    {
        if (angle <= 0)
            return Vector3.UnitZ;

        var (sine, cosine) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        // The root spreads directions evenly over a disc at z = 1. For an angle of 45 degrees and
        // a draw of 0.25, the spread is 1 * 0.5, about 27 degrees off the axis.
        float spread = MathF.Tan(MathF.Min(angle, WidestCone)) * MathF.Sqrt(random.NextSingle());
        return Vector3.Normalize(new(cosine * spread, sine * spread, 1));
    }

    static Vector3 AnyDirection(Random random)
    {
        // Slices of equal height on a sphere have equal area, so an even height gives even
        // directions. A height of 0.6 leaves a radius of 0.8, which keeps the length at 1.
        float height = random.NextSingle() * 2 - 1;
        var (sine, cosine) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        float radius = MathF.Sqrt(1 - height * height);
        return new(cosine * radius, height, sine * radius);
    }
}
