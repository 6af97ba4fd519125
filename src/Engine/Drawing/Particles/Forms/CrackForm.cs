namespace Zelko.Engine;

/// <summary>Cracks that run out from a blow, dark with a seam of the second shade.</summary>
public sealed class CrackForm(int arms) : ParticleForm
{
    const int Bends = 3;
    const float PixelsForSeam = 90;

    internal override void Draw(ParticleBrush brush)
    {
        if (!brush.OnGround)
            return;

        Span<Vector2> way = stackalloc Vector2[Bends + 1];
        for (int arm = 0; arm < arms; arm++)
        {
            float angle = (arm + brush.Particle.Seed + brush.Noise(arm, -1) / 2) * MathF.Tau / arms;
            float length = brush.Size * (0.65f + brush.Noise(arm, -2) / 2);
            for (int i = 0; i <= Bends; i++)
                way[i] = ParticleBrush.Polar(angle + (brush.Noise(arm, i) - 0.5f) * 0.55f, length * i / Bends);

            Band(brush, way, 0.115f, brush.Inner);
            if (brush.Pixels >= PixelsForSeam)
                Band(brush, way, 0.045f, brush.Middle);
        }
    }

    static void Band(ParticleBrush brush, Span<Vector2> way, float width, Vector3 color)
    {
        int first = brush.List.VertexCount;
        for (int i = 0; i <= Bends; i++)
        {
            var along = Maths.Normal(way[Math.Min(i + 1, Bends)] - way[Math.Max(i - 1, 0)]);
            var side = new Vector2(-along.Y, along.X) * brush.Size * width * (1 - (float)i / Bends);
            brush.Add(brush.At(way[i] + side), color);
            brush.Add(brush.At(way[i] - side), color);
        }
        brush.List.Join(first, Bends + 1, 2);
    }
}
