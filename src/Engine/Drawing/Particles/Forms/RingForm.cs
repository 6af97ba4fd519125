namespace Zelko.Engine;

/// <summary>A ring with a bright outer edge that thins with age. Across an effect it is a cone, to show from the side.</summary>
/// <param name="width">As a share of the radius.</param>
public sealed class RingForm(float width) : ParticleForm
{
    internal override void Draw(ParticleBrush brush)
    {
        int sides = brush.Pixels switch { < 40 => 8, < 110 => 12, < 300 => 18, _ => 28 };
        float thickness = width * brush.Size * (1 - 0.6f * brush.Particle.Progress);
        var back = brush.Layer.Facing == Facing.Effect ? Vector3.Transform(-Vector3.UnitZ, brush.Particle.Frame) * thickness : Vector3.Zero;
        var darker = Vector3.Lerp(brush.Middle, brush.Outer, 0.5f);

        int first = brush.List.VertexCount;
        for (int i = 0; i < sides; i++)
        {
            float angle = (i + brush.Particle.Seed) * MathF.Tau / sides;
            brush.Add(brush.At(angle, brush.Size - thickness) + back * 1.1f, brush.Outer, 0);
            brush.Add(brush.At(angle, brush.Size - thickness * 0.45f) + back / 2, i % 2 == 0 ? brush.Middle : darker);
            brush.Add(brush.At(angle, brush.Size), brush.Inner);
        }
        brush.List.Join(first, sides, 3, closed: true);
    }
}
