namespace Zelko.Content;

/// <summary>Builds the tree of a menu. All of the kit extends a control, so no plain node can come between one and the root.</summary>
static class Controls
{
    /// <summary>A control on a new node below a parent.</summary>
    public static T Place<T>(this VUIControl parent, T control, string name, float x = 0, float y = 0, float z = 0) where T : VUIControl =>
        parent.Node.Group(name, x, y, z).Add(control);

    /// <summary>A control that only holds others.</summary>
    public static VUIControl Group(this VUIControl parent, string name, float x = 0, float y = 0, float z = 0) =>
        parent.Place(new VUIControl(), name, x, y, z);

    /// <summary>Adds a component to the node of another.</summary>
    public static T Add<T>(this Component host, T component) where T : Component => host.Node.Add(component);

    /// <summary>Sends a control's events to a method of a component, named with <c>nameof</c>.</summary>
    public static T Calls<T>(this T control, Component receiver, string handler) where T : VUIControl
    {
        control.Bind(receiver.Node, receiver.GetType().Name, handler);
        return control;
    }

    /// <summary>Lays a part out switched off, for code to show.</summary>
    public static T Hidden<T>(this T part) where T : Component
    {
        part.Node.Active = false;
        return part;
    }

    /// <summary>A row, tile or popup that code copies; the function lays it out on its top control.</summary>
    public static TPart Template<TTop, TPart>(string name, TTop top, Func<TTop, TPart> layOut) where TTop : VUIControl =>
        SceneNode.Template(() => layOut(Pieces.Root(name).Add(top)));

    /// <summary>An area that reports drags, such as the one that turns a preview; the wheel drags it by a step, if it has one.</summary>
    public static VUIMove DragArea(this VUIControl parent, float x, float y, float width, float height, Vector2 wheelStep = default) =>
        parent.Place(new VUIMove { size = new(width, height), minX = 2, minY = 2, wheelStep = wheelStep }, "Drag", x, y, Band.Backdrop);

    /// <summary>A column of rows behind a window, which scrolls.</summary>
    public static VUIScrollList Rows(this VUIControl parent, string name, Vector2 size, float y = 0, float spacing = 0) => parent.Place(
        new VUIScrollList
        {
            size = size,
            arrangement = VUIScrollList.Arrangement.Vertical,
            spacing = spacing,
            threshold = 4,
            resetCurrentControlWhenMove = true,
        },
        name, 0, y);

    /// <summary>Puts parts side by side about a point, from left to right.</summary>
    public static T[] Row<T>(float x, float y, float pitch, params IEnumerable<T> parts) where T : Component =>
        Grid(x, y, int.MaxValue, new(pitch, 0), parts);

    /// <summary>Puts parts one below the other about a point.</summary>
    public static T[] Column<T>(float x, float y, float pitch, params IEnumerable<T> parts) where T : Component =>
        Grid(x, y, 1, new(0, pitch), parts);

    /// <summary>Puts parts in rows about a point, from the upper left.</summary>
    public static T[] Grid<T>(float x, float y, int columns, Vector2 pitch, params IEnumerable<T> parts) where T : Component
    {
        T[] all = [.. parts];
        var last = new Vector2(Math.Min(all.Length, columns) - 1, (all.Length - 1) / columns);
        foreach (var (index, part) in all.Index())
        {
            var offset = (new Vector2(index % columns, index / columns) - last / 2) * pitch;
            part.Node.MoveTo(x + offset.X, y - offset.Y);
        }
        return all;
    }
}
