using System.Diagnostics;

namespace Zelko.Engine;

public sealed partial class SceneNode
{
    Component[] components = [];

    /// <summary>The living components in the order of adding. The array is replaced on each change.</summary>
    public Component[] Components => Alive ? components : [];

    /// <summary>Adds a new component; on an active node of the running scene it wakes before this call returns.</summary>
    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds a component whose fields are already filled in.</summary>
    public T Add<T>(T component) where T : Component
    {
        Attach(component);
        if (MayWake && ActiveInTree)
            component.Wake();
        return component;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The first component of this node that is a <typeparamref name="T"/>: a class, a base class or an interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in Components)
            if (component is T found)
                return found;
        return null;
    }

    /// <summary>The first component whose class, or one of its base classes, has this name.</summary>
    public Component? Get(string className)
    {
        foreach (var component in Components)
            for (var type = component.GetType(); type != null; type = type.BaseType)
                if (type.Name == className)
                    return component;
        return null;
    }

    public List<T> GetAll<T>() where T : class => [.. Components.OfType<T>()];

    /// <summary>The first such component on this node or below it, in tree order.</summary>
    public T? GetBelow<T>(bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !ActiveInTree)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Children)
            if (child.GetBelow<T>(inactiveToo) is { } found)
                return found;
        return null;
    }

    /// <summary>All such components on this node and below it, in tree order.</summary>
    public List<T> GetAllBelow<T>(bool inactiveToo = false) where T : class
    {
        List<T> found = [];
        GetAllBelow(found, inactiveToo);
        return found;
    }

    /// <summary>Appends all such components on this node and below it to a list that the caller keeps.</summary>
    public void GetAllBelow<T>(List<T> found, bool inactiveToo = false) where T : class
    {
        if (!inactiveToo && !ActiveInTree)
            return;
        foreach (var component in Components)
            if (component is T match)
                found.Add(match);
        foreach (var child in Children)
            child.GetAllBelow(found, inactiveToo);
    }

    /// <summary>The nearest such component from the parent upward.</summary>
    public T? GetAbove<T>() where T : class => Parent?.Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>Calls a method by name on every component that has it; one without parameters drops the argument.</summary>
    public void Send(string method, object? argument = null)
    {
        foreach (var component in Components)
            component.Call(method, [argument]);
    }

    bool MayWake => !IsTemplate && World.Current.RunsHooks;

    internal void Attach(Component component)
    {
        Trace.Assert(component.Node == null, "a component belongs to one node");
        component.Node = this;
        components = [.. components, component];
        if (!Alive)
            component.Discard();
    }

    internal void Detach(Component component) => components = Arrays.Without(components, component);

    /// <summary>Wakes what is active and still asleep in this tree, and tells the others when they were switched on or off.</summary>
    internal void WakeTree()
    {
        if (MayWake)
            World.Current.Wake([this]);
    }
}
