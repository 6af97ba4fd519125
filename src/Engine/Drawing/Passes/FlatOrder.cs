namespace Zelko.Engine;

/// <summary>Puts what an orthographic camera sees in order: far to near by world z, then by depth, then as it stands in the tree.</summary>
sealed class FlatOrder
{
    // Rounding keeps the noise of scaled parents out of the order.
    const float StepsPerUnit = 2048;

    /// <summary>A renderer with the pixels to which it is cut.</summary>
    public readonly record struct Entry(Renderer Renderer, Rect? Cut, (float, int, int) Rank) : IComparable<Entry>
    {
        public int CompareTo(Entry other) => Rank.CompareTo(other.Rank);
    }

    readonly List<Entry> entries = [];
    readonly List<(int Layers, Rect Pixels)> boxes = [];

    public ReadOnlySpan<Entry> Gather(View view)
    {
        entries.Clear();
        foreach (var root in World.Current.Roots)
            Gather(root, view);

        return entries.Sorted();
    }

    void Gather(SceneNode node, View view)
    {
        if (!node.Active)
            return;

        int boxesAbove = boxes.Count;
        foreach (var component in node.Components)
            if (component is ClipBox { Running: true } box)
                boxes.Add((box.Layers, view.PixelsOf(box.Bounds)));

        if (view.Sees(node.Layer))
            AddRenderers(node);

        foreach (var child in node.Children)
            Gather(child, view);
        boxes.RemoveRange(boxesAbove, boxes.Count - boxesAbove);
    }

    void AddRenderers(SceneNode node)
    {
        foreach (var component in node.Components)
            if (component is Renderer { Running: true } renderer)
                Add(renderer);
    }

    void Add(Renderer renderer)
    {
        Rect? cut = null;
        foreach (var (layers, pixels) in boxes)
            if ((layers & 1 << renderer.Node.Layer) != 0)
                cut = cut?.Overlap(pixels) ?? pixels;

        float nearness = -MathF.Round(renderer.Node.Position.Z * StepsPerUnit);
        entries.Add(new(renderer, cut, (nearness, (renderer as QuadRenderer)?.Depth ?? 0, entries.Count)));
    }
}
