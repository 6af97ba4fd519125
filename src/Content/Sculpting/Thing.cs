namespace Zelko.Content;

/// <summary>Something that gives way to a lens as a whole.</summary>
public sealed class Thing(IReadOnlyCollection<Face> faces)
{
    /// <summary>The side of the cubes whose content each makes one ball.</summary>
    const float CubeSize = 0.7f;

    public Vector3 Center { get; } = Bounds.Around(faces.SelectMany(CornersOf)).Center;

    /// <summary>The room that it takes up, in balls that are yet to be numbered.</summary>
    public Ball[] Balls { get; } = [.. Fill(faces, part: 0)];

    /// <summary>Fills the room that faces take up with balls of one part.</summary>
    public static IEnumerable<Ball> Fill(IEnumerable<Face> faces, int part) => faces
        .SelectMany(face => Crumble(face.A.Position, face.B.Position, face.C.Position))
        .GroupBy(point => Vector3.Round(point / CubeSize))
        .Select(points =>
        {
            var box = Bounds.Around(points);
            return new Ball(box.Center, box.Size.Length() / 2, part);
        });

    static Vector3[] CornersOf(Face face) => [face.A.Position, face.B.Position, face.C.Position];

    /// <summary>Points so close together that no cube between them is left out.</summary>
    static IEnumerable<Vector3> Crumble(Vector3 a, Vector3 b, Vector3 c)
    {
        const float Spacing = CubeSize / 2;
        float longest = MathF.Max(Vector3.Distance(a, b), MathF.Max(Vector3.Distance(b, c), Vector3.Distance(c, a)));
        int steps = 1 + (int)(longest / Spacing);
        for (int i = 0; i <= steps; i++)
            for (int j = 0; i + j <= steps; j++)
                yield return a + (b - a) * i / steps + (c - a) * j / steps;
    }
}
