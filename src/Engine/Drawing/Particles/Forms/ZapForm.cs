/*
 * Draws a bolt from the particle's position along its heading, Size * Stretch long. Draw lays out
 * six points, and Band turns them into a tapering strip. From 60 pixels a wide rim goes into the
 * list before a narrow bright band; below that, a single band runs from bright to dark across its
 * width.
 */
namespace Zelko.Engine;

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
        int shape = (int)(brush.Particle.Age * ShapesPerSecond) * 2;

        Span<Vector3> way = stackalloc Vector3[Bends + 1];
        for (int i = 0; i <= Bends; i++)
        {
            var bend = side * (brush.Noise(i, shape) - 0.5f) * 0.42f + deep * (brush.Noise(i, shape + 1) - 0.5f) * 0.25f;
            // Both ends stay unbent, so the bolt keeps its start and its target while the middle
            // jumps.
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
            // Width follows Size but not Stretch, so a longer bolt does not grow thicker.
            var side = brush.Beside(way[Math.Min(i + 1, Bends)] - way[Math.Max(i - 1, 0)]) * brush.Size * width * (1.1f - 0.9f * i / Bends);
            brush.Add(way[i] + side, oneEdge);
            brush.Add(way[i] - side, otherEdge);
        }
        brush.List.Join(first, Bends + 1, 2);
    }
}
