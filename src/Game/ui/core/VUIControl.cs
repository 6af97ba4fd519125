namespace Zelko;

/// <summary>A node of a menu's tree: touches come down through it, nearest child first, and events go up through it.</summary>
/// <remarks>A node without a control cuts off all that lies below it, in both directions.</remarks>
public class VUIControl : Component
{
    public const string ResetMethod = "OnReset";

    protected const int NoFinger = -1;

    /// <summary>Whether this control's events go to the method that the three fields below name.</summary>
    public bool invokeOnEvent;

    public SceneNode? invokeObject;
    public string? componentName;
    public string? invokeFunctionName;

    /// <summary>For the owner's use.</summary>
    public object? data;

    // Kept from touch to touch, because a pressed mouse sends one in every frame.
    [NotCopied] readonly List<VUIControl> m_ltSearched = [];

    public void Bind(SceneNode target, string component, string function) =>
        (invokeOnEvent, invokeObject, componentName, invokeFunctionName) = (true, target, component, function);

    public virtual void Reset()
    {
        ResetChild();
        PostMessage(ResetMethod);
    }

    public void ResetChild()
    {
        foreach (var child in Node.Children)
            if (child.Active && child.Get<VUIControl>() is { Enabled: true } control)
                control.Reset();
    }

    public virtual void Activate(bool active) { }

    /// <summary>Takes a touch in world units; true keeps it from the controls behind.</summary>
    public virtual bool HandleInput(VUIInput input)
    {
        foreach (var child in GatherChildren(m_ltSearched, includeInactive: false))
            if (child.HandleInput(input))
                return true;
        return false;
    }

    /// <summary>Takes a turn of the wheel, in notches away from the player, as it would take a touch at that point.</summary>
    public virtual bool HandleWheel(Vector2 point, float notches) =>
        GetChildren(includeInactive: false).Exists(child => child.HandleWheel(point, notches));

    /// <summary>
    /// A finger has left the screen. Every control hears it after the touch has been dealt out, so that none goes on holding a finger
    /// whose end a popup, a fade or a drag has taken.
    /// </summary>
    public virtual void Release(int finger) { }

    public virtual void HandleEvent(VUIControl control, int eventType, float wparam, float lparam, object? data) =>
        PostEvent(control, eventType, wparam, lparam, data);

    public virtual void PostEvent(VUIControl control, int eventType, float wparam, float lparam, object? data) =>
        Node.Parent?.Get<VUIControl>()?.HandleEvent(control, eventType, wparam, lparam, data);

    /// <summary>Raises an event of this control's own.</summary>
    protected void Post(int eventType, float wparam = 0, float lparam = 0, object? data = null) =>
        PostEvent(this, eventType, wparam, lparam, data);

    public void PostMessage(string methodName, object? parameter = null) => Node.Send(methodName, parameter);

    /// <summary>The controls of the direct children, nearest first; of two as near, the one that is drawn on top.</summary>
    public List<VUIControl> GetChildren(bool includeInactive) => GatherChildren([], includeInactive);

    List<VUIControl> GatherChildren(List<VUIControl> controls, bool includeInactive)
    {
        controls.Clear();
        foreach (var child in Node.Children)
        {
            if (child.Get<VUIControl>() is not { } control || !(includeInactive || (child.Active && control.Enabled)))
                continue;

            int place = 0;
            while (place < controls.Count && CompareControl(controls[place], control) < 0)
                place++;
            controls.Insert(place, control);
        }
        return controls;
    }

    public static int CompareControl(VUIControl a, VUIControl b) => a.Node.Position.Z.CompareTo(b.Node.Position.Z);

    public T? GetControl<T>(string name) where T : class => Node.Find(name)?.Get<T>();

    public T? GetControlInParent<T>() where T : class => Node.GetAbove<T>();
}
