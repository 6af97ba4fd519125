using System.Diagnostics;

namespace Zelko.Engine;

/// <summary>A named place in the scene, with a transform, a layer, children and components.</summary>
public sealed partial class SceneNode
{
    // The array is only made when it is asked for, so that pooled effects change parents without garbage.
    List<SceneNode>? children;
    SceneNode[]? childSnapshot = [];
    bool active = true;

    /// <summary>Makes an active node at its parent's origin; without a parent it is a root of the scene.</summary>
    public SceneNode(string name, SceneNode? parent = null)
    {
        Name = name;
        IsTemplate = parent?.IsTemplate ?? World.Current.BuildsTemplate;
        ActiveInTree = parent?.ActiveInTree ?? true;
        Join(parent);
    }

    public string Name { get; set; }

    /// <summary>One of 32 layers, by which cameras and rays choose what they see.</summary>
    public int Layer { get; set; }

    public SceneNode? Parent { get; private set; }

    /// <summary>The living children. The array is replaced on each change, so a loop over it may add, move and destroy.</summary>
    public SceneNode[] Children => Alive ? ChildSnapshot : [];

    /// <summary>The topmost node above this one, or this one itself.</summary>
    public SceneNode Root => Parent?.Root ?? this;

    /// <summary>False from the moment the node or one above it is destroyed.</summary>
    public bool Alive { get; private set; } = true;

    /// <summary>A template is no part of the scene and never wakes; it is there to be copied.</summary>
    public bool IsTemplate { get; }

    /// <summary>The node's own flag.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            RefreshActivity();
        }
    }

    /// <summary>Whether this node and all above it are active.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>The names from the root down to this node, joined by slashes.</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>This node and all below it in tree order, inactive ones too.</summary>
    public IEnumerable<SceneNode> Tree
    {
        get
        {
            List<SceneNode> nodes = [];
            Collect(nodes);
            return nodes;
        }
    }

    internal bool IsKept { get; private set; }

    /// <summary>Builds a template: the nodes that the function makes stay outside the scene and never wake.</summary>
    public static T Template<T>(Func<T> build) => World.Current.Build(World.Building.Template, build);

    /// <summary>Writes the active flag of this node and of every node below it.</summary>
    public void SetActiveWithChildren(bool on)
    {
        WriteActiveFlags(on);
        RefreshActivity();
    }

    public void SetLayerWithChildren(int layer)
    {
        Layer = layer;
        foreach (var child in ChildSnapshot)
            child.SetLayerWithChildren(layer);
    }

    /// <summary>Moves the node under another one, or to the top of the scene; it keeps its world pose or else its local one.</summary>
    public void SetParent(SceneNode? parent, bool keepWorld = true)
    {
        if (parent == Parent || !Alive)
            return;
        Trace.Assert(parent == null || parent.IsTemplate == IsTemplate, "templates and live nodes do not mix: copy the template first");
        Trace.Assert(parent == null || !parent.IsAtOrBelow(this), "a node cannot become its own descendant");

        var (position, rotation, scale) = (Position, Rotation, WorldScale);
        Leave();
        Join(parent);
        MarkMoved();
        if (keepWorld)
            SetWorldPose(position, rotation, scale);
        RefreshActivity();
    }

    /// <summary>The node at "a/b/c" below this one, inactive ones included.</summary>
    public SceneNode? Find(ReadOnlySpan<char> path)
    {
        int slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in Children)
            if (name.SequenceEqual(child.Name) && (slash < 0 ? child : child.Find(path[(slash + 1)..])) is { } found)
                return found;
        return null;
    }

    public bool IsAtOrBelow(SceneNode other) => this == other || Parent?.IsAtOrBelow(other) == true;

    /// <summary>Makes a live node from this one, which stands at its place before it wakes.</summary>
    /// <remarks>Position and rotation are in the world; where they are not given the copy has this node's local ones.</remarks>
    public SceneNode Copy(Vector3? position = null, Quaternion? rotation = null, SceneNode? parent = null)
    {
        var (copy, _) = Copier.CopyTree(this, parent);
        copy.Launch(position, rotation);
        return copy;
    }

    /// <summary>Ends the node and all below it after some scaled seconds; their last hooks run at the end of that frame.</summary>
    public void Destroy(float after = 0)
    {
        if (after > 0)
            World.Current.Schedule.Destroy(this, after);
        else if (Alive)
            Die(World.Current.Dying);
    }

    /// <summary>Ends the node and all below it and runs their last hooks at once.</summary>
    public void DestroyNow()
    {
        if (!Alive)
            return;
        List<Component> dying = [];
        Die(dying);
        World.Finish(dying);
    }

    /// <summary>Lets this node's whole tree live on when another scene is loaded.</summary>
    public void KeepAcrossScenes() => Root.IsKept = true;

    public override string ToString() => Path;

    /// <summary>A bare twin for the copier: name, layer, flag and local pose.</summary>
    internal SceneNode Twin(SceneNode? parent)
    {
        var twin = new SceneNode(Name, parent)
        {
            Layer = Layer,
            active = active,
            localPosition = localPosition,
            localRotation = localRotation,
            localScale = localScale,
        };
        twin.ActiveInTree &= active;
        return twin;
    }

    /// <summary>Names, places and wakes a fresh copy.</summary>
    internal void Launch(Vector3? position, Quaternion? rotation)
    {
        Name += "(Copy)";
        if (position is { } place)
            Position = place;
        if (rotation is { } turn)
            Rotation = turn;
        WakeTree();
    }

    SceneNode[] ChildSnapshot => childSnapshot ??= [.. children!];

    void Join(SceneNode? parent)
    {
        Parent = parent;
        if (parent == null)
        {
            if (!IsTemplate)
                World.Current.Roots.Add(this);
            return;
        }

        (parent.children ??= []).Add(this);
        parent.childSnapshot = null;
        if (!parent.Alive)
            Destroy();
    }

    void Leave()
    {
        Parent?.children?.Remove(this);
        Parent?.childSnapshot = null;
        if (Parent == null && !IsTemplate)
            World.Current.Roots.Remove(this);
    }

    void Collect(List<SceneNode> nodes)
    {
        if (!Alive)
            return;
        nodes.Add(this);
        foreach (var child in ChildSnapshot)
            child.Collect(nodes);
    }

    void WriteActiveFlags(bool on)
    {
        active = on;
        foreach (var child in ChildSnapshot)
            child.WriteActiveFlags(on);
    }

    // The flags of the whole subtree are right before the first hook hears of the change.
    void RefreshActivity()
    {
        if (InheritActivity())
            WakeTree();
    }

    bool InheritActivity()
    {
        bool before = ActiveInTree;
        ActiveInTree = active && (Parent?.ActiveInTree ?? true);
        bool changed = ActiveInTree != before;
        foreach (var child in ChildSnapshot)
            changed |= child.InheritActivity();
        return changed;
    }

    void Die(List<Component> dying)
    {
        Leave();
        MarkDead(dying);
    }

    void MarkDead(List<Component> dying)
    {
        Alive = false;
        foreach (var component in components)
            component.Die(dying);
        foreach (var child in ChildSnapshot)
            child.MarkDead(dying);
    }
}
