namespace Zelko.Engine;

/// <summary>The triangles of one mesh in nested boxes, so that a ray or a box looks at only a few of them.</summary>
sealed class TriangleTree
{
    const int LeafSize = 4;
    const int Deepest = 64;

    // Keeps a ray that runs exactly along the face of a box from missing it.
    const float Slack = 1e-4f;

    /// <summary>A leaf holds <c>Count</c> triangles from <c>First</c> on; a fork has none, and its two halves stand there.</summary>
    readonly record struct Branch(Extent Extent, int First, int Count);

    readonly Triangle[] triangles;
    readonly Branch[] branches;
    int used = 1;

    public TriangleTree(Triangle[] all)
    {
        triangles = all.Length > 0 ? all : [default];
        branches = new Branch[triangles.Length + 1];
        Split(0, 0, triangles.Length, new float[triangles.Length]);
    }

    public Extent Extent => branches[0].Extent;

    public bool Cast(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        var inverse = Extent.Inverse(direction);
        Span<int> open = stackalloc int[Deepest];
        (distance, open[0]) = (length, 0);
        int found = -1;
        for (int count = 1; count > 0;)
        {
            ref readonly var branch = ref branches[open[--count]];
            var (enters, leaves) = branch.Extent.Cut(origin, inverse);
            if (Math.Max(Extent.Greatest(enters), 0) > Math.Min(leaves, distance))
                continue;
            if (branch.Count == 0)
                (open[count++], open[count++]) = (branch.First, branch.First + 1);
            for (int i = branch.First; i < branch.First + branch.Count; i++)
                if (triangles[i].Cast(origin, direction) is var hit && hit < distance)
                    (distance, found) = (hit, i);
        }
        normal = found < 0 ? Vector3.Zero : triangles[found].Normal;
        return found >= 0;
    }

    /// <summary>Whether any triangle lies on a way, whichever side it turns to it.</summary>
    public bool Blocks(Vector3 origin, Vector3 direction, float length)
    {
        var (inverse, end) = (Extent.Inverse(direction), origin + direction * length);
        Span<int> open = stackalloc int[Deepest];
        open[0] = 0;
        for (int count = 1; count > 0;)
        {
            ref readonly var branch = ref branches[open[--count]];
            var (enters, leaves) = branch.Extent.Cut(origin, inverse);
            if (float.MaxNative(Extent.Greatest(enters), 0) > float.MinNative(leaves, length))
                continue;
            if (branch.Count == 0)
                (open[count++], open[count++]) = (branch.First, branch.First + 1);
            foreach (ref readonly var triangle in triangles.AsSpan(branch.Count == 0 ? 0 : branch.First, branch.Count))
                if (triangle.Cast(origin, direction) < length || triangle.Cast(end, -direction) < length)
                    return true;
        }
        return false;
    }

    /// <summary>Appends the triangles whose boxes meet this one.</summary>
    public void Gather(in Extent extent, List<Triangle> found)
    {
        Span<int> open = stackalloc int[Deepest];
        open[0] = 0;
        for (int count = 1; count > 0;)
        {
            ref readonly var branch = ref branches[open[--count]];
            if (!branch.Extent.Meets(extent))
                continue;
            if (branch.Count == 0)
                (open[count++], open[count++]) = (branch.First, branch.First + 1);
            for (int i = branch.First; i < branch.First + branch.Count; i++)
                if (triangles[i].Extent.Meets(extent))
                    found.Add(triangles[i]);
        }
    }

    void Split(int branch, int first, int count, float[] keys)
    {
        var extent = triangles[first].Extent;
        for (int i = first + 1; i < first + count; i++)
            extent = extent.With(triangles[i].Extent);
        if (count <= LeafSize)
        {
            branches[branch] = new(extent.Grown(Slack), first, count);
            return;
        }

        var size = extent.Max - extent.Min;
        int axis = Extent.Greatest(size) == size.X ? 0 : Extent.Greatest(size) == size.Y ? 1 : 2;
        for (int i = first; i < first + count; i++)
            keys[i] = (triangles[i].A + triangles[i].B + triangles[i].C)[axis];
        Array.Sort(keys, triangles, first, count);

        int halves = used;
        used += 2;
        branches[branch] = new(extent.Grown(Slack), halves, 0);
        Split(halves, first, count / 2, keys);
        Split(halves + 1, first + count / 2, count - count / 2, keys);
    }
}
