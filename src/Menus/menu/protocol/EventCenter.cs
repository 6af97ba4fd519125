namespace Zelko.EventCenter;

/// <summary>Carries requests from the menus to the data server and answers back: at once, and by the class of the event.</summary>
public sealed class EventCenter
{
    public delegate void EventHandler<T>(object? sender, T evt);

    readonly Dictionary<Type, List<Delegate>> handlers = [];

    public static EventCenter Instance => Single<EventCenter>.Instance;

    /// <summary>Adds a handler, unless one for the same object and method is listed.</summary>
    public void Register<T>(EventHandler<T>? handler)
    {
        var listed = handlers.GetOrAdd(typeof(T), static _ => []);
        if (handler != null && !listed.Contains(handler))
            listed.Add(handler);
    }

    public void Unregister<T>(EventHandler<T> handler)
    {
        if (handlers.TryGetValue(typeof(T), out var listed) && listed.Remove(handler) && listed.Count == 0)
            handlers.Remove(typeof(T));
    }

    /// <summary>Calls the handlers of a class in the order of their registration; none of them may change that list.</summary>
    public void Publish<T>(object? sender, T evt)
    {
        if (!handlers.TryGetValue(typeof(T), out var listed))
            return;

        foreach (EventHandler<T> handler in listed)
            handler(sender, evt);
    }

    public void Clear() => handlers.Clear();
}
