namespace Zelko.Engine;

/// <summary>A shield of facets, clear in the middle and bright at its outline, on which single facets glint.</summary>
public sealed class DomeForm : ParticleForm
{
    const int Rows = 4;
    const int Columns = 10;

    internal override void Draw(ParticleBrush brush)
    {
        for (int row = 0; row < Rows; row++)
            DrawRow(brush, row);
    }

    static void DrawRow(ParticleBrush brush, int row)
    {
        for (int column = 0; column < Columns; column++)
        {
            int above = column + row % 2;
            Facet(brush, Corner(row, column), Corner(row, column + 1), Corner(row + 1, above));
            if (row < Rows - 1)
                Facet(brush, Corner(row + 1, above), Corner(row, column + 1), Corner(row + 1, above + 1));
        }
    }

    static Vector3 Corner(int row, int column)
    {
        var (height, radius) = MathF.SinCos(row * MathF.PI / 2 / Rows);
        return ParticleBrush.Level((column + row % 2 / 2f) * MathF.Tau / Columns, radius) with { Y = height };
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
