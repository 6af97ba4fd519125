using static Zelko.Content.HunterRig;

namespace Zelko.Content;

/// <summary>Makes one part of an outfit on the resting skeleton. What comes in pairs is described for the right side.</summary>
/// <param name="coarse">For someone who is only seen from afar.</param>
sealed partial class Tailor(Physique physique, bool coarse = false)
{
    const int RoundSides = 8;
    const float CoarseShare = 0.45f;
    const float CoarseCell = 1.5f;

    public Sculpture Model { get; } = new(HunterRig.Skeleton);

    /// <summary>Melts chains into one piece of cloth or flesh. Later panels lie over earlier ones.</summary>
    public Piece Cloth(Paint paint, int triangles, float cell, Chain[] chains, params Panel[] panels)
    {
        var piece = new Piece(chains)
        {
            Triangles = triangles,
            Cell = coarse ? cell * CoarseCell : cell,
            Painter = facet => PaintOf(facet).Speckled(facet.Center, 0.05f),
        };
        piece.Borders.AddRange(panels.Select(panel => panel.Where));
        Model.Add(piece, coarse ? CoarseShare : 1);
        return piece;

        Paint PaintOf(Facet facet) =>
            panels.Where((_, border) => facet.Within(border)).Select(panel => panel.Paint).DefaultIfEmpty(paint).Last();
    }

    /// <summary>Adds hard parts that one joint carries.</summary>
    public void On(int joint, Action<Sculpture> build)
    {
        var before = Model.Binding;
        Model.Binding = joint;
        build(Model);
        Model.Binding = before;
    }

    /// <summary>Adds hard parts to a joint, and their mirror image to its twin.</summary>
    public void OnBoth(int joint, Action<Sculpture> build) => Model.BothSides(() => On(joint, build));

    /// <summary>A strap that lies round a piece of the trunk, in the plane through a point at right angles to an axis.</summary>
    public void Strap(Piece under, Vector3 center, Vector3 axis, float width, Paint paint, float thickness = 0.012f)
    {
        const int Sides = 20;

        axis = axis.Unit();
        var (first, second) = Shaping.Frame(axis);
        var around = Sculpture.Circle(Vector3.Zero, first, second, Sides);
        Corner[] Edge(float along, float lift) =>
        [
            .. around.Select(outward => under.Surfacing(center + axis * along * width / 2, outward))
                .Select(point => point + under.Gradient(point).Unit() * lift)
                .Select(point => new Corner(point, under.BindingAt(point with { X = MathF.Abs(point.X) }))),
        ];

        Corner[][] edges = [Edge(-1, -0.01f), Edge(-1, thickness), Edge(1, thickness), Edge(1, -0.01f)];
        foreach (var (row, side) in Cells.Below(edges.Length - 1, Sides))
        {
            int next = (side + 1) % Sides;
            Model.Triangle(edges[row][side], edges[row][next], edges[row + 1][next], paint);
            Model.Triangle(edges[row][side], edges[row + 1][next], edges[row + 1][side], paint);
        }
    }

    /// <summary>Paints a small convex shape on the front of what is made so far.</summary>
    public void Mark(Paint paint, params (float X, float Y)[] outline)
    {
        const float Lift = 0.0018f;

        // With a further point on each edge, the shape bends round what it lies on.
        var bent = outline.Zip([.. outline[1..], outline[0]]).SelectMany(edge => new[]
        {
            edge.First, (X: (edge.First.X + edge.Second.X) / 2, Y: (edge.First.Y + edge.Second.Y) / 2),
        });
        Vector3[] points = [.. bent.Select(point => Front(point.X, point.Y) + Vector3.UnitZ * Lift)];
        var center = points.Middle();
        center.Z = MathF.Max(center.Z, Front(center.X, center.Y).Z + Lift);
        if (Vector3.Cross(points[0] - center, points[1] - center).Z < 0)
            Array.Reverse(points);
        for (int i = 0; i < points.Length; i++)
            Model.Triangle(points[i], points[(i + 1) % points.Length], center, paint, new(center.X * 5, 0.1f, 1));
    }

    /// <summary>The foremost point of all that is made so far, seen from the front at a place.</summary>
    public Vector3 Front(float x, float y)
    {
        var place = new Vector2(x, y);
        float depth = 0;
        foreach (var face in Model.Faces)
        {
            var (a, b, c) = (face.A.Position.AsVector2() - place, face.B.Position.AsVector2() - place, face.C.Position.AsVector2() - place);
            var shares = new Vector3(Vector2.Cross(b, c), Vector2.Cross(c, a), Vector2.Cross(a, b));
            shares /= shares.X + shares.Y + shares.Z;
            if (shares is { X: >= -1e-4f, Y: >= -1e-4f, Z: >= -1e-4f } && float.IsFinite(shares.X + shares.Y + shares.Z))
                depth = MathF.Max(depth, Vector3.Dot(shares, new(face.A.Position.Z, face.B.Position.Z, face.C.Position.Z)));
        }

        return new(place, depth);
    }

    /// <summary>A point of the right arm: 0 at the shoulder, 1 at the elbow, 2 at the wrist.</summary>
    public static Vector3 ArmAt(float way) => Along(way, UpperArm, Forearm, Hand);

    /// <summary>A point of the right leg: 0 at the hip, 1 at the knee, 2 at the ankle.</summary>
    public static Vector3 LegAt(float way) => Along(way, Thigh, Calf, Foot);

    static Vector3 Along(float way, int top, int middle, int end) =>
        way < 1 ? Vector3.Lerp(Rest(top), Rest(middle), way) : Vector3.Lerp(Rest(middle), Rest(end), way - 1);

    static Ring Oval(float x, float y, float z, float width, float depth, int joint) => Ring.Oval(x, y, z, width, depth, joint);

    static Ring Round(Vector3 center, float radius, int joint) => new(center, radius, radius * 1.06f, radius * 1.06f, joint);
}
