namespace Zelko;

/// <summary>Beats once per interval and at most once per step; the time beyond the interval is dropped.</summary>
public struct Metronome(float interval)
{
    float count;

    public bool Tick(float deltaTime) => Tick(ref count, interval, deltaTime);

    /// <summary>The same for a count and an interval that their owner keeps.</summary>
    public static bool Tick(ref float count, float interval, float deltaTime)
    {
        count += deltaTime;
        if (count < interval)
            return false;

        count = 0;
        return true;
    }
}
