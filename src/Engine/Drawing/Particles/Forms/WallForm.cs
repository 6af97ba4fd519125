namespace Zelko.Engine;

/// <summary>A turning crown of light: upright stripes, every other one low, that fade toward their tips and where the crown turns its edge to the eye.</summary>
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
            float faced = MathF.Abs(Vector3.Dot(Maths.Normal(foot - brush.Particle.Position), Maths.Normal(Maths.Flat(brush.View.Eye - foot))));
            brush.Add(foot, brush.Inner, faced);
            brush.Add(foot + rise * 0.35f, brush.Middle, 0.55f * faced);
            brush.Add(foot + rise, brush.Middle, 0);
        }
        brush.List.Join(first, Stripes, 3, closed: true);
    }
}
