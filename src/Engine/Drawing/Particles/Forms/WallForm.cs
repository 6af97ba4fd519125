namespace Zelko.Engine;

/// <summary>A turning crown of light: upright stripes, every other one low, that fade toward their tips.</summary>
public sealed class WallForm : ParticleForm
{
    const int Stripes = 14;

    internal override void Draw(ParticleBrush brush)
    {
        float height = brush.Size * brush.Layer.Stretch * (brush.Layer.Held ? 1 : MathF.Min(1, brush.Particle.Progress * 4));
        int first = brush.List.VertexCount;
        for (int i = 0; i < Stripes; i++)
        {
            var foot = brush.Particle.Position + ParticleBrush.Level(i * MathF.Tau / Stripes + brush.Particle.Turned, brush.Size);
            var rise = Vector3.UnitY * height * (i % 2 == 0 ? 1 : 0.45f);
            var outward = Maths.Normal(foot - brush.Particle.Position);

            // Seen along its wall, it would end left and right in an upright edge, as a glass jar does.
            float faced = MathF.Abs(Vector3.Dot(outward, Maths.Normal(Maths.Flat(brush.View.Eye - foot))));
            brush.Add(foot, brush.Inner, faced);
            brush.Add(foot + rise * 0.35f, brush.Middle, 0.55f * faced);
            brush.Add(foot + rise, brush.Middle, 0);
        }
        brush.List.Join(first, Stripes, 3, closed: true);
    }
}
