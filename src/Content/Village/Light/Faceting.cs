namespace Zelko.Content.VillageParts;

/// <summary>Cuts faces where the lamplight changes along them, so that it falls in facets.</summary>
static class Faceting
{
    const float ShortestCutEdge = 0.45f;
    const float LargestStep = 0.18f;
    const int MostCuts = 8;

    public static IEnumerable<Face> Cut(Face face, Func<Vector3, float> brightnessAt, int cutsLeft = MostCuts)
    {
        float[] lengths = [.. Enumerable.Range(0, 3).Select(edge => LengthToCut(face[edge].Position, face[edge + 1].Position))];
        if (cutsLeft == 0 || face.Paint.Finish == Finish.Glow || lengths.Max() == 0)
            return [face];

        int longest = Array.IndexOf(lengths, lengths.Max());
        var (first, second, opposite) = (face[longest], face[longest + 1], face[longest + 2]);
        var middle = first with { Position = (first.Position + second.Position) / 2, Sway = (first.Sway + second.Sway) / 2 };
        return
        [
            .. Cut(face with { A = first, B = middle, C = opposite }, brightnessAt, cutsLeft - 1),
            .. Cut(face with { A = middle, B = second, C = opposite }, brightnessAt, cutsLeft - 1),
        ];

        // The rule looks at the edge alone, so that neighbours cut it alike and no crack opens between them.
        float LengthToCut(Vector3 start, Vector3 end)
        {
            float length = Vector3.Distance(start, end);
            if (length < ShortestCutEdge)
                return 0;

            float[] levels = [brightnessAt(start), brightnessAt((start + end) / 2), brightnessAt(end)];
            return levels.Max() - levels.Min() > LargestStep ? length : 0;
        }
    }
}
