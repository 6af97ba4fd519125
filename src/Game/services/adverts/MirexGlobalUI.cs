namespace Zelko;

/// <summary>Holds the lock under which no menu hears the pointer.</summary>
public sealed class MirexGlobalUI : Component
{
    int _SetLimitDelayFrame;
    bool _LimitValue;

    public static MirexGlobalUI Instance => Singles.OnNode<MirexGlobalUI>(nameof(MirexGlobalUI));

    public bool IsLimitInput { get; private set; }

    protected override void OnFrame()
    {
        if (_SetLimitDelayFrame > 0 && --_SetLimitDelayFrame == 0)
            IsLimitInput = _LimitValue;
    }

    /// <summary>Sets the lock at once, and cancels a change that is pending.</summary>
    public void SetLimit(bool isLimited) => (IsLimitInput, _SetLimitDelayFrame) = (isLimited, -1);

    /// <summary>Sets the lock after so many frames; after none or fewer, never.</summary>
    public void SetLimitDelayFrame(bool isLimited, int frames) => (_LimitValue, _SetLimitDelayFrame) = (isLimited, frames);
}
