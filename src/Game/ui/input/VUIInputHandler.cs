namespace Zelko;

/// <summary>What can be fed touches, in pixels.</summary>
public abstract class VUIInputHandleModel : Component
{
    public abstract bool HandleInput(VUIInput input);

    public abstract bool HandleWheel(Vector2 pixel, float notches);

    public abstract void Release(int finger);
}

/// <summary>Deals each frame's touches and the wheel out to the menus' roots, the highest priority first.</summary>
[Order(StepOrder.Touches)]
public class VUIInputHandler : Component
{
    /// <summary>A root, and whether those after it get even the touches that it took.</summary>
    public sealed record VUIInputHandle(VUIInputHandleModel vui, int priority = 0, bool penetrate = false);

    public VUIInputHandle[] handles = [];

    readonly List<VUIInputHandle> mHandles = [];

    /// <summary>The fingers that touch the screen.</summary>
    readonly HashSet<int> mFingers = [];

    protected override void OnWake()
    {
        mHandles.AddRange(handles);
        Sort();
    }

    protected override void OnFrame()
    {
        if (MirexGlobalUI.Instance.IsLimitInput || Dialog.IsOpen || TextEntry.Current != null)
        {
            // They may lift before the menus hear of fingers again.
            foreach (int finger in mFingers)
                Release(finger);
            mFingers.Clear();
            return;
        }

        foreach (var input in VUIInputManager.GetInput())
        {
            mFingers.Add(input.fingerId);
            Deal(input, static (root, touch) => root.HandleInput(touch));
            if (input.inputType is not (VUIInputType.Ended or VUIInputType.Canceled))
                continue;

            mFingers.Remove(input.fingerId);
            Release(input.fingerId);
        }
        if (Input.Wheel != 0)
            Deal(Input.Wheel, static (root, notches) => root.HandleWheel(Input.MousePosition, notches));
    }

    void Release(int finger) => Deal(finger, static (root, lifted) =>
    {
        root.Release(lifted);
        return false;
    });

    void Deal<T>(T happening, Func<VUIInputHandleModel, T, bool> offer)
    {
        for (int i = 0; i < mHandles.Count; i++)
            if (mHandles[i] is { vui.Alive: true } handle && offer(handle.vui, happening) && !handle.penetrate)
                return;
    }

    public void AddHandle(VUIInputHandle handle)
    {
        handles = [.. handles, handle];
        mHandles.Add(handle);
        Sort();
    }

    public void Sort()
    {
        mHandles.RemoveAll(handle => !handle.vui.Alive);
        mHandles.Sort((a, b) => b.priority.CompareTo(a.priority));
    }
}
