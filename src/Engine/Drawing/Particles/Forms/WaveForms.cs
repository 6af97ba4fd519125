namespace Zelko.Engine;

/// <summary>A ring with a bright outer edge that thins with age. Across an effect it is a cone, to show from the side.</summary>
/// <param name="width">As a share of the radius.</param>
public sealed class RingForm(float width) : ParticleForm
{
    internal override void Draw(ParticleBrush brush)
    {
        int sides = brush.Pixels switch { < 40 => 8, < 110 => 12, _ => 18 };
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

/// <summary>The crescent of a blow in three clean steps. Its head runs over the angle early in its life, and its tail follows.</summary>
/// <param name="angle">From left to right round the effect's direction; a negative one runs the other way.</param>
/// <param name="width">As a share of the radius.</param>
/// <param name="droop">How far the inner edge hangs down, so that it shows from the side too.</param>
public sealed class ArcForm(float angle, float roll, float width, float droop) : ParticleForm
{
    const int Segments = 12;

    static readonly (float From, float To, float FromStrength, float ToStrength)[] Steps =
        [(0, 0.28f, 1, 1), (0.28f, 0.62f, 0.88f, 0.88f), (0.62f, 1, 0.62f, 0.3f)];

    internal override void Draw(ParticleBrush brush)
    {
        float head = Maths.SmoothStep(0, 0.4f, brush.Particle.Progress);
        float tail = Maths.SmoothStep(0.22f, 1, brush.Particle.Progress);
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
                var inward = Vector3.Transform(new Vector3(-sine, -droop, -cosine), frame) * brush.Size * thickness;
                float strength = 0.35f + 0.65f * along;
                brush.Add(edge + inward * Steps[step].From, brush.Particle.ShadeAt(step), strength * Steps[step].FromStrength);
                brush.Add(edge + inward * Steps[step].To, brush.Particle.ShadeAt(step), strength * Steps[step].ToStrength);
            }
            brush.List.Join(first, Segments + 1, 2);
        }
    }
}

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
            var round = ParticleBrush.Polar(i * MathF.Tau / Stripes + brush.Particle.Turned, brush.Size);
            var foot = brush.Particle.Position + new Vector3(round.X, 0, round.Y);
            var rise = Vector3.UnitY * height * (i % 2 == 0 ? 1 : 0.45f);
            brush.Add(foot, brush.Inner);
            brush.Add(foot + rise * 0.35f, brush.Middle, 0.55f);
            brush.Add(foot + rise, brush.Middle, 0);
        }
        brush.List.Join(first, Stripes, 3, closed: true);
    }
}

/// <summary>A shield of facets, clear in the middle and bright at its outline, on which single facets glint.</summary>
public sealed class DomeForm : ParticleForm
{
    const int Rows = 4;
    const int Columns = 10;

    internal override void Draw(ParticleBrush brush)
    {
        for (int row = 0; row < Rows; row++)
        {
            for (int column = 0; column < Columns; column++)
            {
                int above = column + row % 2;
                Facet(brush, Corner(row, column), Corner(row, column + 1), Corner(row + 1, above));
                if (row < Rows - 1)
                    Facet(brush, Corner(row + 1, above), Corner(row, column + 1), Corner(row + 1, above + 1));
            }
        }
    }

    static Vector3 Corner(int row, int column)
    {
        var (height, radius) = MathF.SinCos(row * MathF.PI / 2 / Rows);
        var round = ParticleBrush.Polar((column + row % 2 / 2f) * MathF.Tau / Columns, radius);
        return new(round.X, height, round.Y);
    }

    static void Facet(ParticleBrush brush, Vector3 a, Vector3 b, Vector3 c)
    {
        var scale = new Vector3(1, brush.Layer.Stretch, 1) * brush.Size;
        var foot = brush.Particle.Position;
        var normal = Vector3.Normalize((a + b + c) / scale);
        float edge = 1 - MathF.Abs(Vector3.Dot(normal, Maths.Normal(brush.View.Eye - foot - a * scale)));
        float glint = 0.5f + 0.5f * MathF.Sin(brush.Particle.Age * 3 + Vector3.Dot(a + b, new(7, 11, 13)));
        float strength = 0.035f + 0.55f * edge * edge * edge + 0.16f * glint * glint * glint * glint;
        brush.List.Triangle(
            brush.Add(foot + a * scale, brush.Middle, strength * 1.25f),
            brush.Add(foot + b * scale, brush.Middle, strength),
            brush.Add(foot + c * scale, (brush.Inner + brush.Middle) / 2, strength * 0.8f));
    }
}
