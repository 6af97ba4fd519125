namespace Zelko.Engine;

/// <summary>How a tween spreads its way over its time.</summary>
public enum Ease
{
    Linear,

    /// <summary>Starts slowly.</summary>
    In,

    /// <summary>Ends slowly.</summary>
    Out,

    /// <summary>Arrives like a ball that drops on its goal.</summary>
    BounceIn,

    /// <summary>Bounces on its start before it leaves.</summary>
    BounceOut,
}

/// <summary>The curves that the kinds of <see cref="Ease"/> stand for.</summary>
public static class Easing
{
    /// <summary>The share of the way at a share of the time, both from 0 to 1.</summary>
    public static float At(this Ease ease, float time) => ease switch
    {
        Ease.In => 1 - MathF.Cos(time * MathF.PI / 2),
        Ease.Out => MathF.Sin(time * MathF.PI / 2),
        Ease.BounceIn => Drop(time),
        Ease.BounceOut => 1 - Drop(1 - time),
        _ => time,
    };

    // Time counts in falls here: the first fall takes 1, and each bounce is half as long and a quarter as high as the one before.
    static float Drop(float time)
    {
        const float FallsInAll = 2.75f;
        float sincePeak = time * FallsInAll;
        float halfFlight = 1;
        while (sincePeak > halfFlight)
        {
            sincePeak -= halfFlight * 1.5f;
            halfFlight /= 2;
        }
        return 1 - halfFlight * halfFlight + sincePeak * sincePeak;
    }
}
