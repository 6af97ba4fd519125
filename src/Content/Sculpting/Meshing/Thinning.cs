/*
 * Reduces a triangle surface toward a wanted count and returns the remainder as a new surface. The
 * constructor copies the surface and sums into each point the planes of its triangles and zone
 * borders. DownTo then queues an offer for each edge, takes the cheapest, drops it if it is stale
 * or would harm the mesh, and otherwise merges the two ends and offers the kept point's edges
 * afresh. Points and triangles keep their indices throughout, since face lists and offers refer to
 * them; only Remainder renumbers. An instance serves one call of DownTo, because the merging uses
 * up its state.
 */
namespace Zelko.Content;

/// <summary>Thins a fine surface out by collapsing, again and again, the edge whose loss changes the shape least.</summary>
sealed class Thinning
{
    /// <summary>What a long edge costs beside its error; this keeps the facets of even size.</summary>
    const double Evenness = 0.004;

    /// <summary>The cosine of the largest turn a triangle may make in one collapse.</summary>
    const float LeastAlignment = 0.35f;

    /// <summary>Below this ratio of doubled area to squared edges a triangle is a sliver.</summary>
    const float Sliver = 0.06f;

    readonly Surface surface;
    readonly PointState[] states;
    readonly bool[] removed;
    readonly PriorityQueue<Collapse, double> queue = new();
    /// <summary>
    /// Scratch sets, refilled by CollectNeighbours before each use; nothing may rely on their
    /// contents between calls.
    /// </summary>
    readonly HashSet<int> neighbours = [], otherNeighbours = [];

    public Thinning(Surface fine, Func<Vector3, float> detailAt)
    {
        surface = new Surface([.. fine.Points], [.. fine.Triangles], fine.IsHalf);
        states = [.. fine.Points.Select((point, index) => new PointState { Detail = detailAt(point), OnSeam = fine.OnSeam(index) })];
        removed = new bool[fine.Triangles.Count];
        WeighFaces();
        WeighBorders();
    }

    List<Vector3> Points => surface.Points;

    /// <summary>
    /// The result may miss the target: a merge takes two triangles, or one along the seam, so 101
    /// thinned to 100 can end at 99, and the count stays higher if the offers run out first.
    /// </summary>
    public Surface DownTo(int triangles)
    {
        // Each edge comes twice, once in either direction, but one along the seam only once.
        foreach (var (_, from, to) in surface.Edges())
            if (from < to || BothOnSeam(from, to))
                Offer(from, to);

        int left = surface.Triangles.Count;
        while (left > triangles && queue.TryDequeue(out var collapse, out _))
            if (IsCurrent(collapse) && KeepsSkinWhole(collapse.Kept, collapse.Lost) && KeepsFacesSound(collapse))
                left -= Apply(collapse);

        return Remainder();
    }

    void WeighFaces()
    {
        foreach (var (index, triangle) in surface.Triangles.Index())
        {
            var normal = surface.AreaNormal(triangle);
            float detail = (states[triangle.A].Detail + states[triangle.B].Detail + states[triangle.C].Detail) / 3;
            for (int corner = 0; corner < 3; corner++)
            {
                states[triangle[corner]].Faces.Add(index);
                // Weighting by area and detail makes large or detailed faces hold their points
                // more firmly.
                AddPlane(triangle[corner], normal.Unit(), normal.Length() / 2 * detail);
            }
        }
    }

    /// <summary>An upright wall through each edge between two zones keeps the border where it is.</summary>
    void WeighBorders()
    {
        Dictionary<(int, int), Triangle> firstAtEdge = [];
        foreach (var (triangle, start, end) in surface.Edges())
        {
            var (from, to) = (Math.Min(start, end), Math.Max(start, end));
            // The first triangle at an edge is only remembered; a wall is added when a later one
            // there has other zones.
            if (firstAtEdge.TryAdd((from, to), triangle) || firstAtEdge[(from, to)].Zones == triangle.Zones)
                continue;

            var edge = Points[to] - Points[from];
            // The cross product is perpendicular to both the edge and the summed face normals, so
            // the wall holds the edge and stands upright on the surface.
            var wall = Vector3.Cross(edge, surface.AreaNormal(triangle) + surface.AreaNormal(firstAtEdge[(from, to)])).Unit();
            float weight = edge.LengthSquared() * (states[from].Detail + states[to].Detail);
            AddPlane(from, wall, weight);
            AddPlane(to, wall, weight);
        }
    }

    void AddPlane(int point, Vector3 normal, float weight)
    {
        states[point].Error += Quadric.OfPlane(normal, Points[point], weight);
        // A seam point also borders the mirrored half, so that half's planes must weigh on it too.
        if (states[point].OnSeam)
            states[point].Error += Quadric.OfPlane(normal.Mirrored(), Points[point], weight);
    }

    void Offer(int kept, int lost)
    {
        var error = states[kept].Error + states[lost].Error;
        bool onSeam = states[kept].OnSeam || states[lost].OnSeam;
        var middle = (Points[kept] + Points[lost]) / 2;
        float squaredLength = Vector3.DistanceSquared(Points[kept], Points[lost]);

        var (best, leastError) = (middle, double.MaxValue);
        // The comparison is strict, so on a tie the earlier candidate wins, the middle first. The
        // computed minimum can lie far off, hence the limit of about 1.22 edge lengths from the
        // middle.
        foreach (var candidate in (ReadOnlySpan<Vector3>)[middle, Points[kept], Points[lost], error.Minimum(middle, onSeam)])
        {
            // A merge that touches the seam must stay on it, while any other point of a half
            // surface must not reach it, or the halves would no longer meet cleanly.
            var place = onSeam ? candidate with { X = 0 } : candidate;
            bool crossesSeam = surface.IsHalf && !onSeam && place.X < 1e-4f;
            if (!crossesSeam && Vector3.DistanceSquared(place, middle) <= squaredLength * 1.5f && error.ErrorAt(place) < leastError)
                (best, leastError) = (place, error.ErrorAt(place));
        }

        // This grows with the fourth power of length: at detail 1, an edge of length 1 adds 0.004
        // and one of length 2 adds 0.064.
        double unevenness = Evenness * squaredLength * squaredLength * (states[kept].Detail + states[lost].Detail) / 2;
        var collapse = new Collapse(kept, lost, states[kept].Changes + states[lost].Changes, best);
        if (leastError < double.MaxValue)
            queue.Enqueue(collapse, Math.Max(0, leastError) + unevenness);
    }

    bool BothOnSeam(int a, int b) => states[a].OnSeam && states[b].OnSeam;

    /// <summary>
    /// Counts only rise, so an equal sum means that neither end has changed. An offer made at 0 + 0
    /// lapses once either end reaches 1.
    /// </summary>
    bool IsCurrent(Collapse collapse) => states[collapse.Kept].Changes + states[collapse.Lost].Changes == collapse.Changes;

    /// <summary>The two ends may share no neighbour but the tips of the edge's own triangles, or the skin would be pinched.</summary>
    bool KeepsSkinWhole(int kept, int lost)
    {
        int sharedFaces = 0;
        foreach (int face in states[kept].Faces)
            sharedFaces += surface.Triangles[face].Has(lost) ? 1 : 0;
        // An inner edge has a triangle on both sides, a seam edge only one. An edge that joins two
        // seam points through the inside has two and is refused.
        if (sharedFaces != (BothOnSeam(kept, lost) ? 1 : 2))
            return false;

        CollectNeighbours(kept, neighbours);
        CollectNeighbours(lost, otherNeighbours);
        neighbours.IntersectWith(otherNeighbours);
        return neighbours.Count == sharedFaces;
    }

    void CollectNeighbours(int point, HashSet<int> found)
    {
        found.Clear();
        foreach (int face in states[point].Faces)
            for (int corner = 0; corner < 3; corner++)
                found.Add(surface.Triangles[face][corner]);
        found.Remove(point);
    }

    bool KeepsFacesSound(Collapse collapse) =>
        CanMove(collapse.Kept, collapse.Lost, collapse.Place) && CanMove(collapse.Lost, collapse.Kept, collapse.Place);

    bool CanMove(int point, int partner, Vector3 place)
    {
        foreach (int face in states[point].Faces)
        {
            var triangle = surface.Triangles[face];
            if (triangle.Has(partner))
                continue;

            // Brings the moving point to corner A; this ends only because the face lists hold just
            // triangles that contain the point.
            while (triangle.A != point)
                triangle = triangle.Rotated();

            var (oldNormal, oldShape) = Judge(Points[point], Points[triangle.B], Points[triangle.C]);
            var (newNormal, newShape) = Judge(place, Points[triangle.B], Points[triangle.C]);
            // The turn may be about 70 degrees at most, and is not tested for a triangle without
            // area, which has no direction. One that is a sliver already may stay so, but not get
            // thinner.
            if (oldShape > 0 && Vector3.Dot(oldNormal, newNormal) < LeastAlignment || newShape < MathF.Min(Sliver, oldShape))
                return false;
        }

        return true;
    }

    static (Vector3 Normal, float Shape) Judge(Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        // A right angle with legs 1 and 1 gives 1 / 4 = 0.25; legs 1 and 0.1 give 0.1 / 2.02,
        // about 0.05, a sliver. The tiny addend avoids dividing zero by zero.
        return (normal.Unit(), normal.Length() / ((b - a).LengthSquared() + (c - b).LengthSquared() + (a - c).LengthSquared() + 1e-20f));
    }

    /// <summary>Merges an edge's ends and tells how many triangles went with it.</summary>
    int Apply(Collapse collapse)
    {
        var (kept, lost) = (states[collapse.Kept], states[collapse.Lost]);
        Points[collapse.Kept] = collapse.Place;
        kept.Absorb(lost);

        int gone = 0;
        // Loops over a copy, because Remove takes faces out of this very list.
        foreach (int face in lost.Faces.ToArray())
        {
            var triangle = surface.Triangles[face];
            if (triangle.Has(collapse.Kept))
            {
                Remove(face);
                gone++;
                continue;
            }

            surface.Triangles[face] = triangle.Replace(collapse.Lost, collapse.Kept);
            kept.Faces.Add(face);
        }

        CollectNeighbours(collapse.Kept, neighbours);
        // Needs the new place, the summed error and the raised count, so it comes last; Absorb has
        // made all older offers of both points lapse.
        foreach (int neighbour in neighbours)
            Offer(collapse.Kept, neighbour);
        return gone;
    }

    void Remove(int face)
    {
        removed[face] = true;
        for (int corner = 0; corner < 3; corner++)
            states[surface.Triangles[face][corner]].Faces.Remove(face);
    }

    Surface Remainder()
    {
        var remainder = new Surface([], [], surface.IsHalf);
        Dictionary<int, int> renumbered = [];
        foreach (var (a, b, c, zones) in surface.Triangles.Where((_, face) => !removed[face]))
            remainder.Triangles.Add(new Triangle(Keep(a), Keep(b), Keep(c), zones));
        return remainder;

        int Keep(int point)
        {
            // Points are numbered at first use, so those without a remaining triangle drop out: a
            // first triangle 7, 3, 9 becomes 0, 1, 2.
            if (renumbered.TryAdd(point, remainder.Points.Count))
                remainder.Points.Add(Points[point]);
            return renumbered[point];
        }
    }

    /// <summary>An offer to merge two points at a place; it lapses when either has changed since.</summary>
    readonly record struct Collapse(int Kept, int Lost, int Changes, Vector3 Place);

    /// <summary>What is known of a point: its triangles, the planes it should stay on, and how often it has changed.</summary>
    sealed class PointState
    {
        public readonly List<int> Faces = [];
        public Quadric Error;
        public float Detail;
        public bool OnSeam;
        public int Changes;

        public void Absorb(PointState lost)
        {
            Error += lost.Error;
            // Taking the larger detail keeps a fine region from losing its weight by merging with
            // a coarse one.
            Detail = MathF.Max(Detail, lost.Detail);
            OnSeam |= lost.OnSeam;
            Changes++;
            lost.Changes++;
        }
    }
}
