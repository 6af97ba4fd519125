namespace Zelko;

/// <summary>A component that counts real time, and so goes on while the game is paused.</summary>
public class VUIIgnoreTimeScale : Component
{
    float mTime;

    public float realTimeDelta { get; private set; }

    protected override void OnEnable() => mTime = Clock.Real;

    protected override void OnStart() => mTime = Clock.Real;

    /// <summary>The real seconds since the last call.</summary>
    public float UpdateRealTimeDelta()
    {
        realTimeDelta = Math.Max(Clock.Real - mTime, 0);
        mTime = Clock.Real;
        return realTimeDelta;
    }
}
