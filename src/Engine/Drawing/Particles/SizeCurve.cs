namespace Zelko.Engine;

/// <summary>A size over a life: a quick attack up to the peak, which comes at a share of the life, and a late, soft end.</summary>
public readonly record struct SizeCurve(float Start, float Peak, float End, float PeakAt = 0.3f)
{
    public float Largest => MathF.Max(Start, Peak);

    public float At(float progress)
    {
        if (progress < PeakAt)
        {
            float rest = 1 - progress / PeakAt;
            return float.Lerp(Peak, Start, rest * rest);
        }

        float late = (progress - PeakAt) / (1 - PeakAt);
        return float.Lerp(Peak, End, End < Peak ? late * late * late : late * (2 - late));
    }
}
