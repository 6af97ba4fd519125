/*
 * Turns a piece's signed field, negative inside, into a triangle surface. The constructor lays a
 * grid of samples round the piece, and Extract then makes three passes whose order matters:
 * sampling fills the distances, placing puts a point in each crossed cell and notes its number,
 * and connecting joins those points into quads. Samples and cells share one index, a cell being
 * named by its lowest corner. A symmetric piece yields only the half from x = 0 upward.
 */
namespace Zelko.Content;

/// <summary>Meshes a piece's field on a grid: one point in each cell that the skin crosses, one quad across each crossed edge.</summary>
sealed class SurfaceNets
{
    /// <summary>The grid is sampled in cubes of this many points a side; cubes far from the skin get one value for all.</summary>
    const int BlockSide = 3;
    const float FarCells = 6;
    const int CellCorners = 8;

    /// <summary>The three bits of a corner's number are its x, y and z, so the ends of an edge differ in one bit.</summary>
    static readonly (int From, int To)[] CellEdges =
        [(0, 1), (0, 2), (0, 4), (1, 3), (1, 5), (2, 3), (2, 6), (3, 7), (4, 5), (4, 6), (5, 7), (6, 7)];

    readonly Piece piece;
    readonly Surface surface;
    readonly Vector3 origin;
    readonly int width, height, depth;
    readonly float[] distances;
    readonly int[] cellPoints;

    public SurfaceNets(Piece piece)
    {
        this.piece = piece;
        surface = new Surface([], [], piece.Symmetric);
        // The margin keeps the skin off the grid's rim, where no quads are made and the surface
        // would stay open.
        float margin = 2 * piece.Cell + piece.Chains.Max(chain => chain.Blend) / 4;
        var box = piece.Chains.Select(chain => chain.Bounds).Aggregate((all, next) => all.Including(next)).Grown(margin);
        origin = box.Min;
        // Puts the first two columns at minus and plus half a cell, so that the cells at x = 0
        // straddle the mirror plane and their points can lie on the seam.
        if (piece.Symmetric)
            origin.X = -piece.Cell / 2;

        // The cast rounds down, so two more samples are needed to pass the far side: a size of
        // 10.4 gives 12, the last at 11.
        var size = (box.Max - origin) / piece.Cell;
        (width, height, depth) = ((int)size.X + 2, (int)size.Y + 2, (int)size.Z + 2);
        distances = new float[width * height * depth];
        cellPoints = new int[distances.Length];
    }

    public Surface Extract()
    {
        ForGrid(0, BlockSide, SampleBlock);
        ForGrid(0, 1, PlacePoint);
        // Starts at 1 because CrossEdge looks one cell back in two directions. This also leaves
        // out the edges that run across the seam, so half a surface stays open there.
        ForGrid(1, 1, ConnectPoints);
        return surface;
    }

    int Index(int x, int y, int z) => (z * height + y) * width + x;

    Vector3 Place(float x, float y, float z) => origin + new Vector3(x, y, z) * piece.Cell;

    void ForGrid(int first, int step, Action<int, int, int> visit)
    {
        for (int z = first; z < depth; z += step)
            for (int y = first; y < height; y += step)
                for (int x = first; x < width; x += step)
                    visit(x, y, z);
    }

    void SampleBlock(int left, int bottom, int back)
    {
        float middle = piece.Field(Place(left + BlockSide / 2, bottom + BlockSide / 2, back + BlockSide / 2));
        // Samples lie at most 1.7 cells from the middle of their block, so beyond 6 cells its
        // value, sign included, can stand for them all.
        bool far = MathF.Abs(middle) > FarCells * piece.Cell;
        for (int z = back; z < Math.Min(depth, back + BlockSide); z++)
            for (int y = bottom; y < Math.Min(height, bottom + BlockSide); y++)
                for (int x = left; x < Math.Min(width, left + BlockSide); x++)
                    distances[Index(x, y, z)] = far ? middle : piece.Field(Place(x, y, z));
    }

    void PlacePoint(int x, int y, int z)
    {
        if (x + 1 == width || y + 1 == height || z + 1 == depth)
            return;

        Span<float> corners = stackalloc float[CellCorners];
        for (int corner = 0; corner < CellCorners; corner++)
            corners[corner] = distances[Index(x + (corner & 1), y + (corner >> 1 & 1), z + (corner >> 2))];
        if (MeanCrossing(corners) is not { } crossing)
            return;

        // Cells without a crossing keep 0, which is also a valid point number, so only cells round
        // a crossed edge may be looked up.
        cellPoints[Index(x, y, z)] = surface.Points.Count;
        surface.Points.Add(Settle(Place(x + crossing.X, y + crossing.Y, z + crossing.Z), onSeam: piece.Symmetric && x == 0));
    }

    static Vector3? MeanCrossing(ReadOnlySpan<float> corners)
    {
        static Vector3 Offset(int corner) => new(corner & 1, corner >> 1 & 1, corner >> 2);

        var sum = Vector3.Zero;
        int crossings = 0;
        foreach (var (from, to) in CellEdges)
        {
            // Zero counts as outside. The signs differ past here, so the division is sound: -1 and
            // 3 cross at 1/4 of the edge.
            if (corners[from] < 0 == corners[to] < 0)
                continue;
            sum += Vector3.Lerp(Offset(from), Offset(to), corners[from] / (corners[from] - corners[to]));
            crossings++;
        }

        return crossings == 0 ? null : sum / crossings;
    }

    /// <summary>Moves a point onto the skin, never far: where the field is flat it would shoot off.</summary>
    Vector3 Settle(Vector3 point, bool onSeam)
    {
        for (int step = 0; step < 2; step++)
        {
            var gradient = piece.Gradient(point);
            // A Newton step along the gradient, held to half a cell.
            if (gradient.LengthSquared() > Piece.FlatField)
                point -= gradient.Unit() * Math.Clamp(piece.Field(point) / gradient.Length(), -piece.Cell / 2, piece.Cell / 2);
            // Seam points stay exactly on the plane, and the others keep a twentieth of a cell
            // away, so that Surface.OnSeam tells them apart.
            if (piece.Symmetric)
                point.X = onSeam ? 0 : MathF.Max(point.X, piece.Cell * 0.05f);
        }

        return point;
    }

    void ConnectPoints(int x, int y, int z)
    {
        if (x + 1 == width || y + 1 == height || z + 1 == depth)
            return;

        // Each call turns the three directions by one place, which keeps their handedness and so
        // the winding rule in CrossEdge.
        var (right, up, forward) = (1, width, width * height);
        CrossEdge(Index(x, y, z), right, up, forward);
        CrossEdge(Index(x, y, z), up, forward, right);
        CrossEdge(Index(x, y, z), forward, right, up);
    }

    /// <summary>Joins the four cells around a grid edge that the skin crosses. The directions are steps in the grid's arrays.</summary>
    void CrossEdge(int start, int along, int first, int second)
    {
        bool inside = distances[start] < 0;
        if (inside == distances[start + along] < 0)
            return;

        int a = cellPoints[start - first - second];
        // Swapping b and d by the side on which the edge starts makes the triangles' normals point
        // outward in both cases.
        int b = cellPoints[start - (inside ? second : first)];
        int c = cellPoints[start];
        int d = cellPoints[start - (inside ? first : second)];
        var points = surface.Points;
        // Splits the quad along its shorter diagonal.
        if (Vector3.DistanceSquared(points[a], points[c]) < Vector3.DistanceSquared(points[b], points[d]))
            surface.Triangles.AddRange(new Triangle(a, b, c), new Triangle(a, c, d));
        else
            surface.Triangles.AddRange(new Triangle(a, b, d), new Triangle(b, c, d));
    }
}
