/*
 * Draws a particle as an eight-sided disc whose strength drops to 0.36 at 42% of its size and to 0
 * at the rim, with the centre fanned to the inner ring.
 */
namespace Zelko.Engine;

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
        brush.List.Fan(brush.Add(brush.At(Vector2.Zero), brush.Inner), first, Sides, 2);
    }
}
