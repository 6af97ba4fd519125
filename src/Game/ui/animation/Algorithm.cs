using static Zelko.VUIAnimation;

namespace Zelko;

/// <summary>The easing curves of the menus' animations.</summary>
public static class Algorithm
{
    /// <summary>A damped swing makes so many quarter turns in its length, and loses this share of itself in a second.</summary>
    const float QuarterSwings = 5, Damping = 0.5f;

    /// <summary>The value at a time; a length of 0 is over at once.</summary>
    /// <param name="delta">How far a damped value swings about its end.</param>
    public static float Lerp(Method method, float begin, float end, float delta, float time, float deltaTime, float timeLength)
    {
        if (timeLength <= 0)
            return end;

        float share = time / timeLength;
        return method == Method.Damped
            ? end - MathF.Exp(-Damping * time) * delta * MathF.Cos(share * QuarterSwings * MathF.PI / 2)
            : float.Lerp(begin, end, Eased(method, share));
    }

    static float Eased(Method method, float share) => method switch
    {
        Method.ExponentialOut => 1 - MathF.Pow(2, -10 * share),
        Method.ExponentialIn => MathF.Pow(2, 10 * (share - 1)) - 0.001f,
        Method.SineIn => Ease.In.At(share),
        Method.SineOut => Ease.Out.At(share),
        Method.SineInAndOut => (1 - MathF.Cos(MathF.PI * share)) / 2,
        _ => share,
    };
}
