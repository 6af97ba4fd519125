/*
 * Bakes the floor of an area into a grid once, in the constructor, and then answers from two
 * arrays that hold a height and a clearance for each cell, row by row along x. Rays find the floor
 * first; then blocked cells, and after them the obstacles' shapes, cut down the clearances around
 * them. Questions about straight lines step along the blended clearances, while PathFinder works
 * with cell numbers.
 */
namespace Zelko.Engine;

/// <summary>The floor in square cells, each with its height and its distance to the nearest obstacle.</summary>
/// <remarks>One height to a cell: there are no bridges and no caves.</remarks>
sealed class NavigationGrid
{
    public const float Cell = 0.5f;
    public const float WidestRadius = 3;

    /// <summary>Any narrower, a walker would slip through thin walls between the cells' centres.</summary>
    public const float NarrowestRadius = 0.3f;

    /// <summary>
    /// Limits the height difference between neighbouring cells, and is also the height below which
    /// obstacles are ignored. Over a cell of 0.5 it holds floors that rise along x or z to about 38
    /// degrees, whatever the SlopeLimit.
    /// </summary>
    const float StepHeight = 0.4f;
    const float HeadHeight = 2;
    const float Sky = 1000;

    // A line between two cell centres that are just wide enough still counts as clear.
    const float Leeway = 0.02f;

    readonly Vector2 corner;
    /// <summary>
    /// NaN where the ray met no floor. Such a cell has clearance 0, so a free cell has a real
    /// height.
    /// </summary>
    readonly float[] heights;
    readonly float[] clearances;

    public NavigationGrid(NavigationArea area)
    {
        corner = area.Min;
        (Columns, Rows) = (Math.Max((int)((area.Max.X - corner.X) / Cell), 2), Math.Max((int)((area.Max.Y - corner.Y) / Cell), 2));
        heights = new float[Count];
        clearances = new float[Count];
        // The order matters: with obstacles first, cells they bring to 0 would count as edges too,
        // and measure by whole cells instead of by shape.
        MeasureFloor(area);
        KeepOffEdges();
        KeepOffObstacles(area);
        // PathFinder sizes its visits by Count and keeps the areas it numbers for each radius, so
        // clearances must not change after this.
        Paths = new(this);
    }

    public int Columns { get; }

    public int Rows { get; }

    public int Count => Columns * Rows;

    public PathFinder Paths { get; }

    public bool Fits(int cell, float radius) => clearances[cell] >= radius;

    public int CellAt(Vector3 point) => Row(point.Z) * Columns + Column(point.X);

    public Vector3 CenterOf(int cell) =>
        new(corner.X + (cell % Columns + 0.5f) * Cell, heights[cell], corner.Y + (cell / Columns + 0.5f) * Cell);

    public float ClearanceAt(Vector3 point) => Sample(clearances, point);

    public float HeightAt(Vector3 point) => Sample(heights, point);

    public bool IsClear(Vector3 from, Vector3 to, float radius) => ClearShare(from, to, RoomFor(radius)) == 1;

    /// <summary>
    /// With radius 0.6 but only 0.4 at the start, the room asked for is 0.4 instead of 0.58, so the
    /// first check passes.
    /// </summary>
    public Vector3 Reach(Vector3 from, Vector3 to, float radius) =>
        Vector3.Lerp(from, to, ClearShare(from, to, Math.Min(RoomFor(radius), ClearanceAt(from))));

    static float RoomFor(float radius) => Math.Clamp(radius, NarrowestRadius, WidestRadius) - Leeway;

    /// <summary>The share of a straight line, from its start, that has this much room.</summary>
    float ClearShare(Vector3 from, Vector3 to, float room)
    {
        float length = Math.Max(Maths.Flat(to - from).Length(), Leeway);
        float clear = 0;
        // The spare room at a point is how far the line is sure to be clear from there.
        for (float share = 0; clear < 1;)
        {
            float spare = ClearanceAt(Vector3.Lerp(from, to, share)) - room;
            if (!(spare >= 0))
                break;
            clear = share;
            // At a room of 0.58, a clearance of 2.58 spares 2, and the next look is 1.8 further
            // on. The least step of 0.125 keeps the loop moving when nothing is spare. The cap
            // gives exactly 1, which IsClear compares with.
            share = Math.Min(share + Math.Max(spare * 0.9f, Cell / 4) / length, 1);
        }
        return clear;
    }

    /// <summary>
    /// A point outside the area falls into a border cell, which is blocked.
    /// </summary>
    int Column(float x) => Math.Clamp((int)((x - corner.X) / Cell), 0, Columns - 1);

    int Row(float z) => Math.Clamp((int)((z - corner.Y) / Cell), 0, Rows - 1);

    float Sample(float[] field, Vector3 point)
    {
        // Values belong to cell centres, so 0.5 from the corner lies midway between columns 0 and
        // 1. The 1.001 keeps the next column inside the field, which takes at least two columns.
        float x = Math.Clamp((point.X - corner.X) / Cell - 0.5f, 0, Columns - 1.001f);
        float z = Math.Clamp((point.Z - corner.Y) / Cell - 0.5f, 0, Rows - 1.001f);
        int cell = (int)z * Columns + (int)x;
        // A single NaN among the four heights makes the result NaN.
        float near = float.Lerp(field[cell], field[cell + 1], x - (int)x);
        float far = float.Lerp(field[cell + Columns], field[cell + Columns + 1], x - (int)x);
        return float.Lerp(near, far, z - (int)z);
    }

    // The outermost cells count as blocked, so that no search needs to mind the border.
    void MeasureFloor(NavigationArea area)
    {
        float flattest = MathF.Cos(area.SlopeLimit * Maths.ToRadians);
        for (int cell = 0; cell < Count; cell++)
        {
            bool found = Physics.Ray(CenterOf(cell) with { Y = Sky }, -Vector3.UnitY, 2 * Sky, area.FloorLayers, out var floor);
            bool inner = cell % Columns > 0 && cell % Columns < Columns - 1 && cell >= Columns && cell < Count - Columns;
            heights[cell] = found ? floor.Point.Y : float.NaN;
            clearances[cell] = found && inner && floor.Normal.Y >= flattest ? WidestRadius : 0;
        }

        // Too high a step blocks both cells; the negated comparison catches NaN as well. At a
        // row's end, cell + 1 is in the next row, but both are border cells and already blocked.
        for (int cell = 0; cell < Count - Columns; cell++)
            foreach (int next in (ReadOnlySpan<int>)[cell + 1, cell + Columns])
                if (!(Math.Abs(heights[cell] - heights[next]) <= StepHeight))
                    clearances[cell] = clearances[next] = 0;
    }

    void KeepOffEdges()
    {
        bool Free(int cell) => cell >= 0 && cell < Count && clearances[cell] > 0;
        bool IsEdge(int cell) => !Free(cell) && (Free(cell - 1) || Free(cell + 1) || Free(cell - Columns) || Free(cell + Columns));

        foreach (int edge in Enumerable.Range(0, Count).Where(IsEdge).ToList())
        {
            // Flat drops the height, whose NaN would spoil the distance. The cell beside an edge
            // gets 0.5 - 0.25 = 0.25, too little for the narrowest walker; the one after it gets
            // 0.75.
            var center = Maths.Flat(CenterOf(edge));
            foreach (int cell in CellsNear(new(center, center)))
                clearances[cell] = Math.Min(clearances[cell], Vector3.Distance(Maths.Flat(CenterOf(cell)), center) - Cell / 2);
        }
    }

    void KeepOffObstacles(NavigationArea area)
    {
        var around = new Surroundings();
        around.Gather(new Extent(new(area.Min.X, -Sky, area.Min.Y), new(area.Max.X, Sky, area.Max.Y)), area.ObstacleLayers);
        foreach (var convex in around.Convexes)
            KeepOff(convex, convex.Extent);
        foreach (var triangle in around.Triangles)
            KeepOff(triangle, triangle.Extent);
    }

    void KeepOff<T>(in T obstacle, Extent extent) where T : struct, IObstacle
    {
        const float Half = (HeadHeight - StepHeight) / 2;
        foreach (int cell in CellsNear(extent))
        {
            // The pole reaches from 0.4 to 2 above the cell's floor.
            var middle = CenterOf(cell) + Vector3.UnitY * (StepHeight + Half);
            var body = Extent.Around(middle, new(clearances[cell], Half, clearances[cell]));
            if (body.Meets(extent))
                clearances[cell] = Math.Min(clearances[cell], obstacle.GapToPole(middle, Half, out _, out _));
        }
    }

    /// <summary>The free cells whose clearance a thing in this box can lessen.</summary>
    IEnumerable<int> CellsNear(Extent extent)
    {
        // Clearances start at WidestRadius at most, so nothing farther away can lessen them.
        // Callers may lower the cell just yielded, as its test is past.
        var (min, max) = extent.Grown(WidestRadius);
        for (int row = Row(min.Z); row <= Row(max.Z); row++)
            for (int cell = row * Columns + Column(min.X), last = row * Columns + Column(max.X); cell <= last; cell++)
                if (clearances[cell] > 0)
                    yield return cell;
    }
}
