namespace Zelko.Engine;

/// <summary>Searches a grid for the way between two points and pulls it straight.</summary>
sealed class PathFinder(NavigationGrid grid)
{
    // Overrating what is left makes paths 2 % longer and the search three times as fast.
    const float Haste = 1.3f;
    const float Diagonal = 1.41421356f;
    const float RadiusSteps = 10;
    const int NoArea = 0;

    // How many cells a walker that stands in an obstacle may be from free floor.
    const int FarthestStart = 16;

    // Into a spot any smaller a walker can only have been squeezed, and must get out again as if it stood in an obstacle.
    const int SmallestArea = 8;

    static readonly (int X, int Z)[] Neighbours = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)];

    /// <summary>How a cell was reached. It counts only in the search of its number, so nothing needs clearing between two.</summary>
    record struct Visit(int Search, int From, float Cost, bool Done);

    readonly Dictionary<int, int[]> areasByRadius = [];
    readonly Visit[] visits = new Visit[grid.Count];
    readonly PriorityQueue<int, float> open = new();
    readonly List<Vector3> trail = [];
    int search;

    public bool Find(Vector3 from, Vector3 to, float radius, List<Vector3> corners)
    {
        radius = Rounded(radius);
        int[] areas = AreasFor(radius);
        if (NearestCell(from, areas, NoArea, FarthestStart) is not { } start)
            return false;

        // A goal that cannot be reached would make the search flood the map: aim at the nearest cell that can.
        int goal = NearestCell(to, areas, areas[start], int.MaxValue)!.Value;
        var end = goal == grid.CellAt(to) ? to with { Y = grid.HeightAt(to) } : grid.CenterOf(goal);
        corners.Add(from);
        if (!grid.IsClear(from, end, radius))
        {
            Search(start, goal, areas);
            PullStraight(start, goal, end, radius, corners);
        }
        corners.Add(end);
        return true;
    }

    public Vector3? Nearest(Vector3 point, float radius)
    {
        if (NearestCell(point, AreasFor(Rounded(radius)), NoArea, int.MaxValue) is not { } cell)
            return null;
        return cell == grid.CellAt(point) ? point with { Y = grid.HeightAt(point) } : grid.CenterOf(cell);
    }

    static float Rounded(float radius) =>
        MathF.Round(Math.Clamp(radius, NavigationGrid.NarrowestRadius, NavigationGrid.WidestRadius) * RadiusSteps) / RadiusSteps;

    int[] AreasFor(float radius)
    {
        int key = (int)MathF.Round(radius * RadiusSteps);
        return areasByRadius.GetValueOrDefault(key) ?? (areasByRadius[key] = NumberAreas(radius));
    }

    /// <summary>Gives cells between which a walker of this radius can go the same number.</summary>
    int[] NumberAreas(float radius)
    {
        int[] areas = new int[grid.Count];
        Stack<int> spreading = [];
        List<int> area = [];
        for (int seed = 0; seed < grid.Count; seed++)
        {
            Flood(seed);
            if (area.Count < SmallestArea)
                area.ForEach(cell => areas[cell] = NoArea);
        }
        return areas;

        void Flood(int seed)
        {
            area.Clear();
            spreading.Push(seed);
            while (spreading.TryPop(out int cell))
            {
                if (areas[cell] != NoArea || !grid.Fits(cell, radius))
                    continue;
                areas[cell] = seed + 1;
                area.Add(cell);
                foreach (var (x, z) in Neighbours.AsSpan(0, 4))
                    spreading.Push(cell + x + z * grid.Columns);
            }
        }
    }

    /// <summary>Looks in growing squares for the nearest cell of one area, or of any.</summary>
    int? NearestCell(Vector3 point, int[] areas, int area, int farthest)
    {
        var (row, column) = Math.DivRem(grid.CellAt(point), grid.Columns);
        (int? Cell, int Square) best = (null, int.MaxValue);
        for (int ring = 0; ring <= Math.Min(farthest, grid.Columns + grid.Rows) && ring * ring < best.Square; ring++)
            for (int z = -ring; z <= ring; z++)
                for (int x = -ring; x <= ring; x += Math.Abs(z) == ring ? 1 : 2 * ring)
                    Consider(x, z);
        return best.Cell;

        void Consider(int x, int z)
        {
            int cell = (row + z) * grid.Columns + column + x;
            bool inside = (uint)(row + z) < grid.Rows && (uint)(column + x) < grid.Columns;
            if (inside && x * x + z * z < best.Square && (area == NoArea ? areas[cell] != NoArea : areas[cell] == area))
                best = (cell, x * x + z * z);
        }
    }

    // From the goal to the start, so that the visits lead the way the walker goes.
    void Search(int start, int goal, int[] areas)
    {
        visits[goal] = new(++search, goal, 0, false);
        open.Clear();
        open.Enqueue(goal, 0);
        while (open.TryDequeue(out int cell, out _) && cell != start)
        {
            if (visits[cell].Done)
                continue;
            visits[cell].Done = true;
            foreach (var (x, z) in Neighbours)
            {
                int next = cell + x + z * grid.Columns;
                if (areas[next] != NoArea && areas[cell + x] != NoArea && areas[cell + z * grid.Columns] != NoArea)
                    Reach(next, cell, visits[cell].Cost + (x * z == 0 ? 1 : Diagonal), start);
            }
        }
    }

    void Reach(int cell, int from, float cost, int start)
    {
        if (visits[cell].Search == search && (visits[cell].Done || visits[cell].Cost <= cost))
            return;
        visits[cell] = new(search, from, cost, false);
        int across = Math.Abs(cell % grid.Columns - start % grid.Columns);
        int along = Math.Abs(cell / grid.Columns - start / grid.Columns);
        open.Enqueue(cell, cost + Haste * (Math.Max(across, along) + (Diagonal - 1) * Math.Min(across, along)));
    }

    /// <summary>Adds the corners between start and end: a cell becomes one when the next cannot be seen from the last corner.</summary>
    void PullStraight(int start, int goal, Vector3 end, float radius, List<Vector3> corners)
    {
        trail.Clear();
        for (int cell = start; cell != goal; cell = visits[cell].From)
            trail.Add(grid.CenterOf(cell));
        trail.Add(end);

        for (int i = 0; i + 1 < trail.Count; i++)
            if (!grid.IsClear(corners[^1], trail[i + 1], radius))
                corners.Add(trail[i]);

        // Going forward keeps some corners too early; looking back finds them.
        for (int i = corners.Count - 1; i > 0; i--)
            if (grid.IsClear(corners[i - 1], i + 1 < corners.Count ? corners[i + 1] : end, radius))
                corners.RemoveAt(i);
    }
}
