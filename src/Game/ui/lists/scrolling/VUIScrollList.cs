namespace Zelko;

/// <summary>A row or column of controls behind a window, which the player drags, flicks or turns with the wheel.</summary>
public partial class VUIScrollList : VUIControlImpl
{
    public enum Arrangement { Horizontal, Vertical }

    public const int CommandDown = 0;
    public const int CommandMove = 1;
    public const int CommandUp = 2;

    public Arrangement arrangement;

    /// <summary>The gap after every item.</summary>
    public float spacing;

    /// <summary>How far a finger must travel along the list before it scrolls.</summary>
    public float threshold;

    /// <summary>The scene's own items, added when the list starts.</summary>
    public VUIControl[] sencesControls = [];

    /// <summary>Whether the pressed item lets go, without a click, once the list scrolls.</summary>
    public bool resetCurrentControlWhenMove;

    /// <summary>How far the content can be pulled past an end, as a share of the window.</summary>
    public float overscrollAllowance = 0.5f;

    /// <summary>0 shows the start of the content and 1 its end; beyond them it is pulled past an end.</summary>
    public float scrollPos;

    readonly List<VUIScrollListObject> list = [];
    SceneNode? mover;
    VUIControl? last_control;
    float contentExtents;
    float scrollMax;

    /// <summary>Items that are laid out while the list is hidden have no size yet.</summary>
    bool needsLayout;

    // A list in a popup that was never shown is filled before it wakes.
    SceneNode Mover => mover ??= ListWindow.AddCarrier(this, "Mover");

    /// <summary>The direction in which the items follow each other.</summary>
    Vector2 Onward => arrangement == Arrangement.Horizontal ? Vector2.UnitX : -Vector2.UnitY;

    float WindowLength => LengthOf(size);

    float Travel => Math.Max(contentExtents - spacing - WindowLength, 0);

    /// <summary>The way of a finger that moves the list from its start to its end.</summary>
    float DragLength => contentExtents + spacing - WindowLength;

    protected override void OnWake()
    {
        ListWindow.Fit(this);
        BaseScrollListTo(scrollPos);
    }

    protected override void OnStart()
    {
        AddRange(sencesControls);
        ScrollListTo(0);
    }

    public void Add(VUIControl control)
    {
        Insert(list.Count, control);
        last_control = control;
    }

    /// <summary>Appends an item and keeps the view where it is.</summary>
    public void AddWhenMove(VUIControl control)
    {
        float way = scrollPos * Travel;
        Insert(list.Count, control);
        if (Travel > 0)
            BaseScrollListTo(way / Travel);
    }

    public void AddRange(VUIControl[]? controls) => InsertRange(list.Count, controls);

    public void Insert(int position, VUIControl control) => Insert(position, ControlToVUIScrollListObject(control));

    public void Insert(int position, VUIScrollListObject holder) => InsertHolders(position, [holder]);

    public void InsertRange(int position, VUIControl[]? controls)
    {
        if (controls != null)
            InsertHolders(position, Array.ConvertAll(controls, ControlToVUIScrollListObject));
    }

    void InsertHolders(int position, VUIScrollListObject[] holders)
    {
        foreach (var holder in holders)
            ListWindow.Hang(holder.Node, Mover);
        list.InsertRange(Math.Clamp(position, 0, list.Count), holders);
        PositionItems();
    }

    public VUIScrollListObject ControlToVUIScrollListObject(VUIControl control) => control.Node.GetOrAdd<VUIScrollListObject>();

    /// <summary>The other items keep their places until the next insert.</summary>
    public void Remove(int position, bool deleteObj)
    {
        if (position < 0 || position >= list.Count)
            return;

        if (deleteObj)
            list[position].Node.Destroy();
        list.RemoveAt(position);
    }

    public void Remove(VUIControl control, bool deleteObj) => Remove(list.FindIndex(holder => holder.Node == control.Node), deleteObj);

    public void RemoveEnd(bool deleteObj) => Remove(list.Count - 1, deleteObj);

    public void Clear(bool deleteObj)
    {
        while (list.Count > 0)
            RemoveEnd(deleteObj);
        PositionItems();
    }

    public List<VUIScrollListObject> GetChildList() => list;

    public VUIControl? GetLastControlONListObjs() => last_control;

    /// <summary>The items' controls, nearest first.</summary>
    public List<VUIControl> GetVUIControlONListObjs(bool includeInactive) =>
    [
        .. list.Select(holder => holder.Node.Get<VUIControl>()).OfType<VUIControl>()
            .Where(control => includeInactive || (control.Node.Active && control.Enabled))
            .OrderBy(control => control.Node.Position.Z),
    ];

    /// <summary>Stops the list and puts it at a position.</summary>
    public void ScrollListTo(float pos)
    {
        StopGliding();
        BaseScrollListTo(pos);
    }

    /// <summary>Brings an item to the start of the window, as far as the content reaches.</summary>
    public void ScrollListToItem(VUIControl control)
    {
        if (contentExtents == 0 || list.Count == 0)
        {
            Log.Info($"error! {Node} has no items to scroll to");
            return;
        }
        if (!list.Exists(holder => holder.Node == control.Node))
        {
            Log.Info($"no found: {control.Node} is not in {Node}");
            return;
        }

        ReleaseCurrentControl();
        PositionItems();
        float way = LengthOf((control.Node.LocalPosition - list[0].Node.LocalPosition).AsVector2());
        ScrollListTo(Maths.Rate(0, contentExtents - WindowLength, way));
    }

    void PositionItems()
    {
        contentExtents = 0;
        foreach (var holder in list)
        {
            float length = LengthOf(holder.Borader.Size.AsVector2());
            holder.Node.LocalPosition = new(Onward * (contentExtents + (length - WindowLength) / 2), 0);
            contentExtents += length + spacing;
        }

        scrollMax = DragLength > 0 ? overscrollAllowance * WindowLength / DragLength : 0;
        needsLayout = !Node.ActiveInTree;
        wheelGoal = null;
        ListWindow.Fit(this);
        BaseScrollListTo(Maths.Clamp01(scrollPos));
    }

    void BaseScrollListTo(float pos)
    {
        if (float.IsNaN(pos))
            return;

        Mover.LocalPosition = new(-Onward * pos * Travel, 0);
        scrollPos = pos;
    }

    float LengthOf(Vector2 extent) => Math.Abs(Vector2.Dot(extent, Onward));
}
