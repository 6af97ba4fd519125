namespace Zelko.Engine;

/// <summary>The crescent of a blow in three clean steps. Its head runs over the angle early in its life, and its tail follows.</summary>
/// <param name="angle">From left to right round the effect's direction; a negative one runs the other way.</param>
/// <param name="width">As a share of the radius.</param>
/// <param name="droop">How far the inner edge hangs down, so that it shows from the side too.</param>
/// <param name="headShare">The share of its life that the head takes for its way.</param>
public sealed class ArcForm(float angle, float roll, float width, float droop, float headShare) : ParticleForm
{
    const int Segments = 12;

    static readonly (float From, float To, float FromStrength, float ToStrength)[] Steps =
        [(0, 0.28f, 1, 1), (0.28f, 0.62f, 0.88f, 0.88f), (0.62f, 1, 0.62f, 0.3f)];

    internal override void Draw(ParticleBrush brush)
    {
        float head = Maths.SmoothStep(0, headShare, brush.Particle.Progress);
        float tail = Maths.SmoothStep(headShare / 2, 1, brush.Particle.Progress);
        var frame = brush.Particle.Frame * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, roll);
        for (int step = 0; step < Steps.Length; step++)
        {
            int first = brush.List.VertexCount;
            for (int i = 0; i <= Segments; i++)
            {
                float along = (float)i / Segments;
                var (sine, cosine) = MathF.SinCos(angle * (float.Lerp(tail, head, along) - 0.5f));
                var edge = brush.Particle.Position + Vector3.Transform(new Vector3(sine, 0, cosine), frame) * brush.Size;
                float thickness = width * MathF.Pow(along, 0.75f) * MathF.Min(1, (1 - along) * 4 + 0.04f);
                var inward = (Vector3.Transform(new Vector3(-sine, 0, -cosine), frame) - Vector3.UnitY * droop) * brush.Size * thickness;
                float strength = 0.35f + 0.65f * along;
                brush.Add(edge + inward * Steps[step].From, brush.Particle.ShadeAt(step), strength * Steps[step].FromStrength);
                brush.Add(edge + inward * Steps[step].To, brush.Particle.ShadeAt(step), strength * Steps[step].ToStrength);
            }
            brush.List.Join(first, Segments + 1, 2);
        }
    }
}
