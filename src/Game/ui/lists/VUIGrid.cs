using System.Globalization;

namespace Zelko;

/// <summary>Lays the children of its node out in equal cells, from its origin to the right and down.</summary>
public class VUIGrid : Component
{
    /// <summary>The direction in which a line grows.</summary>
    public enum Arrangement { Horizontal, Vertical }

    public Arrangement arrangement;

    /// <summary>0 or less is one endless line.</summary>
    public int maxPerLine;

    public float cellWidth = 200;
    public float cellHeight = 200;
    public bool repositionStart = true;

    /// <summary>Asks for one layout in the next frame step.</summary>
    public bool repositionNow;

    /// <summary>Whether the children stand in the order of their names.</summary>
    public bool sorted;

    public bool hideInactive = true;

    protected override void OnStart()
    {
        if (!repositionStart)
            return;

        repositionStart = false;
        Reposition();
    }

    protected override void OnFrame()
    {
        if (!repositionNow)
            return;

        repositionNow = false;
        Reposition();
    }

    public void Reposition()
    {
        var children = Node.Children.Where(child => child.Active || !hideInactive).ToList();
        if (sorted)
            children.Sort(SortByName);

        for (int i = 0; i < children.Count; i++)
        {
            var (line, place) = maxPerLine > 0 ? Math.DivRem(i, maxPerLine) : (0, i);
            var (column, row) = arrangement == Arrangement.Horizontal ? (place, line) : (line, place);
            children[i].LocalPosition = new(column * cellWidth, -row * cellHeight, 0);
        }
    }

    public static int SortByName(SceneNode a, SceneNode b) =>
        CultureInfo.InvariantCulture.CompareInfo.Compare(a.Name, b.Name, CompareOptions.IgnoreCase);
}
