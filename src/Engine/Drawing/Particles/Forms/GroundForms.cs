/*
 * Draws marks that lie on the ground, as blots or cracks, and adds nothing when the brush is not
 * on the ground. Shapes come from the particle's seed and the brush's noise; only the blot also
 * moves with age, by a slight ripple of its radius. Both add vertices in fixed rows, which Join
 * then connects.
 */
namespace Zelko.Engine;

/// <summary>An uneven blot on the ground with a bright middle: a puddle, or with a fading rim a scorch mark.</summary>
public sealed class BlotForm(bool fadingRim) : ParticleForm
{
    const int Sides = 9;

    internal override void Draw(ParticleBrush brush)
    {
        if (!brush.OnGround)
            return;

        int first = brush.List.VertexCount;
        for (int i = 0; i < Sides; i++)
        {
            float angle = (i / (float)Sides + brush.Particle.Seed) * MathF.Tau;
            float radius = brush.Size * (0.78f + 0.36f * brush.Noise(i) + 0.03f * MathF.Sin(brush.Particle.Age * 2.2f + i * 2));
            brush.Add(brush.At(angle, radius * 0.66f), i % 3 == 0 ? brush.Inner : brush.Middle);
            // Only 4% of the radius lies between this vertex and the one before, so the colour
            // changes in a crisp line instead of a wide blend.
            brush.Add(brush.At(angle, radius * 0.7f), brush.Outer);
            brush.Add(brush.At(angle, radius), brush.Outer, fadingRim ? 0 : 1);
        }
        brush.List.Join(first, Sides, 3, closed: true);
        brush.List.Fan(brush.Add(brush.At(Vector2.Zero), brush.Middle), first, Sides, 3);
    }
}

/// <summary>Cracks that run out from a blow, dark with a seam of the second shade.</summary>
public sealed class CrackForm(int arms) : ParticleForm
{
    const int Bends = 3;
    const float PixelsForSeam = 90;

    internal override void Draw(ParticleBrush brush)
    {
        if (!brush.OnGround)
            return;

        // Allocated once outside the loop, since stackalloc memory is freed only when the method
        // returns; each arm overwrites it.
        Span<Vector2> way = stackalloc Vector2[Bends + 1];
        for (int arm = 0; arm < arms; arm++)
        {
            // Noise places -1 and -2 keep the arm's angle and length apart from its bends, which
            // use 0 to 3.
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
            // A quarter turn of the direction gives the side. The width reaches 0 at the last
            // point, so both edges meet in a tip.
            var side = new Vector2(-along.Y, along.X) * brush.Size * width * (1 - (float)i / Bends);
            brush.Add(brush.At(way[i] + side), color);
            brush.Add(brush.At(way[i] - side), color);
        }
        brush.List.Join(first, Bends + 1, 2);
    }
}
