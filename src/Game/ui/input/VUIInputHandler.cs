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

    protected override void OnWake()
    {
        mHandles.AddRange(handles);
        Sort();
    }

    protected override void OnFrame()
    {
        if (MirexGlobalUI.Instance.IsLimitInput || Dialog.IsOpen)
            return;

        foreach (var input in VUIInputManager.GetInput())
        {
            Deal(input, static (root, touch) => root.HandleInput(touch));
            if (input.inputType is VUIInputType.Ended or VUIInputType.Canceled)
                Deal(input.fingerId, ReleaseIn);
        }
        if (Input.Wheel != 0)
            Deal(Input.Wheel, static (root, notches) => root.HandleWheel(Input.MousePosition, notches));
    }

    static bool ReleaseIn(VUIInputHandleModel root, int finger)
    {
        root.Release(finger);
        return false;
    }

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
