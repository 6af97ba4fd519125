namespace Zelko;

/// <summary>Beats once per interval and at most once per step; the time beyond the interval is dropped.</summary>
public struct Metronome(float interval)
{
    float count;

    public bool Tick(float deltaTime)
    {
        count += deltaTime;
        if (count < interval)
            return false;

        count = 0;
        return true;
    }
}
