/*
 * Turns one particle of a flash, glow, spark or lightning bolt into coloured triangles in the
 * brush's list. Each Draw takes its measures from the brush, adds vertices and then ties them
 * together by index, so vertices must go in just the order that the index sums and the Join and
 * Fan calls expect. Star, streak and zap drop detail when brush.Pixels is small.
 */
namespace Zelko.Engine;

/// <summary>A flash: spikes of three lengths, each folded into a light and a dark half, round a bright core.</summary>
public sealed class StarForm(int points) : ParticleForm
{
    const float Notch = 0.34f;
    const float CoreShare = 0.52f;
    const float PixelsForCore = 13;

    internal override void Draw(ParticleBrush brush)
    {
        var list = brush.List;
        // The centre is added twice because a vertex carries one colour; a shared one would blend
        // the light half of a spike into the dark.
        int light = brush.Add(brush.At(Vector2.Zero), brush.Middle);
        int dark = brush.Add(brush.At(Vector2.Zero), brush.Outer);
        for (int i = 0; i < points * 2; i += 2)
        {
            var tip = Corner(brush, i, 1);
            list.Triangle(light, brush.Add(tip, brush.Middle), brush.Add(Corner(brush, i + 1, 1), brush.Middle));
            // Adding points * 2 - 1 reaches the notch before the tip without a negative index: -1
            // % 2 is -1 in C#, so Corner would take -1 for a tip.
            list.Triangle(dark, brush.Add(tip, brush.Outer), brush.Add(Corner(brush, i + points * 2 - 1, 1), brush.Outer));
        }
        if (brush.Pixels < PixelsForCore)
            return;

        int core = brush.Add(brush.At(Vector2.Zero), brush.Inner);
        // Corner i must land at core + 1 + i, so nothing else may be added during this loop. Each
        // triangle names the next corner before it exists, and the modulo leads the last one back
        // to core + 1.
        for (int i = 0; i < points * 2; i++)
            list.Triangle(core, brush.Add(Corner(brush, i, CoreShare), brush.Inner), core + 1 + (i + 1) % (points * 2));
    }

    Vector3 Corner(ParticleBrush brush, int index, float share)
    {
        float seed = brush.Particle.Seed;
        // Odd indices are notches, even ones tips of length 1, 0.81 or 0.62, with the seed
        // choosing where the cycle starts. For seed 0.5, (int)4.5 is 4 and 4 % 3 is 1, so tip 0
        // gets 0.81.
        float length = index % 2 == 1 ? Notch : 1 - 0.19f * ((index / 2 + (int)(seed * 9)) % 3);
        return brush.At(seed * MathF.Tau + index * MathF.PI / points, length * share * brush.Size);
    }
}

/// <summary>A soft round shine.</summary>
public sealed class GlowForm : ParticleForm
{
    const int Sides = 8;

    internal override void Draw(ParticleBrush brush)
    {
        int first = brush.List.VertexCount;
        for (int i = 0; i < Sides; i++)
        {
            brush.Add(brush.At(i * MathF.Tau / Sides, brush.Size * 0.42f), brush.Inner, 0.36f);
            brush.Add(brush.At(i * MathF.Tau / Sides, brush.Size), brush.Inner, 0);
        }
        brush.List.Join(first, Sides, 2, closed: true);
        // The step of 2 picks the inner vertex of each side and skips the faded outer one.
        brush.List.Fan(brush.Add(brush.At(Vector2.Zero), brush.Inner), first, Sides, 2);
    }
}

/// <summary>A spark drawn out along its flight, folded lengthwise and widest just behind its head.</summary>
public sealed class StreakForm : ParticleForm
{
    const float PixelsForFold = 11;
    const float GrowthPerSecond = 50;

    internal override void Draw(ParticleBrush brush)
    {
        var head = brush.Particle.Position;
        var heading = brush.Heading();
        // A held streak grows from nothing to full length in its first 0.02 seconds; others have
        // full length at once.
        float length = brush.Size * brush.Layer.Stretch * (brush.Layer.Held ? MathF.Min(1, brush.Particle.Age * GrowthPerSecond) : 1);
        var side = brush.Beside(heading) * brush.Size / 2;
        int tail = brush.Add(head - heading * length, brush.Outer, 0);
        if (brush.Pixels < PixelsForFold)
        {
            brush.List.Triangle(tail, brush.Add(head + side, brush.Middle), brush.Add(head - side, brush.Inner));
            return;
        }

        var widest = head - heading * MathF.Min(length * 0.22f, brush.Size * 3);
        // Both halves share the tail, where their colour is the same, but need their own widest
        // and head vertices to keep the fold sharp.
        brush.List.Quad(brush.Add(widest, brush.Inner), tail, brush.Add(widest + side, brush.Middle), brush.Add(head, brush.Inner));
        brush.List.Quad(brush.Add(widest, brush.Middle), tail, brush.Add(widest - side, brush.Outer), brush.Add(head, brush.Middle));
    }
}

/// <summary>Lightning: a white zigzag in a wider dark one, bent anew many times a second.</summary>
public sealed class ZapForm : ParticleForm
{
    const int Bends = 5;
    const float ShapesPerSecond = 26;
    const float PixelsForRim = 60;

    internal override void Draw(ParticleBrush brush)
    {
        var heading = brush.Heading();
        var side = brush.Beside(heading);
        var deep = Vector3.Cross(heading, side);
        // Doubling gives each shape two noise numbers of its own. At age 0.1, 2.6 is cut to 2,
        // giving 4 and 5; the next shape uses 6 and 7.
        int shape = (int)(brush.Particle.Age * ShapesPerSecond) * 2;

        Span<Vector3> way = stackalloc Vector3[Bends + 1];
        for (int i = 0; i <= Bends; i++)
        {
            var bend = side * (brush.Noise(i, shape) - 0.5f) * 0.42f + deep * (brush.Noise(i, shape + 1) - 0.5f) * 0.25f;
            var point = heading * i / Bends + (i is 0 or Bends ? Vector3.Zero : bend);
            way[i] = brush.Particle.Position + point * brush.Size * brush.Layer.Stretch;
        }

        bool rimmed = brush.Pixels >= PixelsForRim;
        if (rimmed)
            Band(brush, way, 0.22f, brush.Outer, brush.Middle);
        Band(brush, way, rimmed ? 0.085f : 0.13f, brush.Inner, rimmed ? brush.Inner : brush.Outer);
    }

    static void Band(ParticleBrush brush, Span<Vector3> way, float width, Vector3 oneEdge, Vector3 otherEdge)
    {
        int first = brush.List.VertexCount;
        for (int i = 0; i <= Bends; i++)
        {
            // Direction comes from the neighbours on both sides, clamped at the ends. The width
            // factor shrinks from 1.1 at the start to 0.2 at the last bend.
            var side = brush.Beside(way[Math.Min(i + 1, Bends)] - way[Math.Max(i - 1, 0)]) * brush.Size * width * (1.1f - 0.9f * i / Bends);
            brush.Add(way[i] + side, oneEdge);
            brush.Add(way[i] - side, otherEdge);
        }
        brush.List.Join(first, Bends + 1, 2);
    }
}
