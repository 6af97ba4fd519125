using static System.MathF;

namespace Zelko;

/// <summary>The easing curves of a track.</summary>
public enum TrackType
{
    Linear,
    EaseInQuad, EaseOutQuad, EaseInOutQuad,
    EaseInCubic, EaseOutCubic, EaseInOutCubic,
    EaseInQuart, EaseOutQuart, EaseInOutQuart,
    EaseInQuint, EaseOutQuint, EaseInOutQuint,
    EaseInSine, EaseOutSine, EaseInOutSine,
    EaseInExpo, EaseOutExpo, EaseInOutExpo,
    EaseInCirc, EaseOutCirc, EaseInOutCirc,
    EaseInBounce, EaseOutBounce, EaseInOutBounce,
    EaseInBack, EaseOutBack, EaseInOutBack,
    EaseInElastic, EaseOutElastic, EaseInOutElastic,
}

/// <summary>Easing: each family is one curve that starts slowly; its out form is that curve mirrored, its in-out form both.</summary>
public static class TrackAlgorithm
{
    const float BackOvershoot = 1.70158f;
    const float BackOvershootInOut = BackOvershoot * 1.525f;
    const float ElasticPeriod = 0.3f;
    const float BounceFall = 7.5625f;
    const float BounceSpan = 2.75f;

    /// <summary>The curves in the order of <see cref="TrackType"/>.</summary>
    static readonly Func<float, float, float, float>[] s_arrCurve =
    [
        linear,
        easeInQuad, easeOutQuad, easeInOutQuad,
        easeInCubic, easeOutCubic, easeInOutCubic,
        easeInQuart, easeOutQuart, easeInOutQuart,
        easeInQuint, easeOutQuint, easeInOutQuint,
        easeInSine, easeOutSine, easeInOutSine,
        easeInExpo, easeOutExpo, easeInOutExpo,
        easeInCirc, easeOutCirc, easeInOutCirc,
        easeInBounce, easeOutBounce, easeInOutBounce,
        easeInBack, easeOutBack, easeInOutBack,
        easeInElastic, easeOutElastic, easeInOutElastic,
    ];

    /// <summary>The curve of a type as a function of start, end and progress; null for an unknown type.</summary>
    public static Func<float, float, float, float>? GetCurve(TrackType type) =>
        (uint)type < s_arrCurve.Length ? s_arrCurve[(int)type] : null;

    public static float linear(float start, float end, float value) => float.Lerp(start, end, value);

    public static float easeInQuad(float start, float end, float value) => In(Quad, start, end, value);
    public static float easeOutQuad(float start, float end, float value) => Out(Quad, start, end, value);
    public static float easeInOutQuad(float start, float end, float value) => InOut(Quad, start, end, value);

    public static float easeInCubic(float start, float end, float value) => In(Cubic, start, end, value);
    public static float easeOutCubic(float start, float end, float value) => Out(Cubic, start, end, value);
    public static float easeInOutCubic(float start, float end, float value) => InOut(Cubic, start, end, value);

    public static float easeInQuart(float start, float end, float value) => In(Quart, start, end, value);
    public static float easeOutQuart(float start, float end, float value) => Out(Quart, start, end, value);
    public static float easeInOutQuart(float start, float end, float value) => InOut(Quart, start, end, value);

    public static float easeInQuint(float start, float end, float value) => In(Quint, start, end, value);
    public static float easeOutQuint(float start, float end, float value) => Out(Quint, start, end, value);
    public static float easeInOutQuint(float start, float end, float value) => InOut(Quint, start, end, value);

    public static float easeInSine(float start, float end, float value) => In(Sine, start, end, value);
    public static float easeOutSine(float start, float end, float value) => Out(Sine, start, end, value);
    public static float easeInOutSine(float start, float end, float value) => InOut(Sine, start, end, value);

    public static float easeInExpo(float start, float end, float value) => In(Expo, start, end, value);
    public static float easeOutExpo(float start, float end, float value) => Out(Expo, start, end, value);
    public static float easeInOutExpo(float start, float end, float value) => InOut(Expo, start, end, value);

    public static float easeInCirc(float start, float end, float value) => In(Circ, start, end, value);
    public static float easeOutCirc(float start, float end, float value) => Out(Circ, start, end, value);
    public static float easeInOutCirc(float start, float end, float value) => InOut(Circ, start, end, value);

    public static float easeInBounce(float start, float end, float value) => In(Bounce, start, end, value);
    public static float easeOutBounce(float start, float end, float value) => Out(Bounce, start, end, value);
    public static float easeInOutBounce(float start, float end, float value) => InOut(Bounce, start, end, value);

    public static float easeInBack(float start, float end, float value) => In(Back, start, end, value);
    public static float easeOutBack(float start, float end, float value) => Out(Back, start, end, value);
    public static float easeInOutBack(float start, float end, float value) => InOut(WideBack, start, end, value);

    public static float easeInElastic(float start, float end, float value) => In(Elastic, start, end, value);
    public static float easeOutElastic(float start, float end, float value) => Out(Elastic, start, end, value);
    public static float easeInOutElastic(float start, float end, float value) => InOut(Elastic, start, end, value);

    static float In(Func<float, float> curve, float start, float end, float t) => linear(start, end, curve(t));

    static float Out(Func<float, float> curve, float start, float end, float t) => linear(start, end, 1 - curve(1 - t));

    static float InOut(Func<float, float> curve, float start, float end, float t) =>
        linear(start, end, t < 0.5f ? curve(2 * t) / 2 : 1 - curve(2 - 2 * t) / 2);

    static float Quad(float t) => t * t;

    static float Cubic(float t) => t * t * t;

    static float Quart(float t) => Pow(t, 4);

    static float Quint(float t) => Pow(t, 5);

    static float Sine(float t) => 1 - Cos(t * PI / 2);

    static float Expo(float t) => Pow(2, 10 * (t - 1));

    static float Circ(float t) => 1 - Sqrt(1 - t * t);

    static float Back(float t) => Overshoot(t, BackOvershoot);

    static float WideBack(float t) => Overshoot(t, BackOvershootInOut);

    static float Overshoot(float t, float amount) => t * t * ((amount + 1) * t - amount);

    static float Elastic(float t) => t is 0 or 1 ? t : -Expo(t) * Sin((t - 1 - ElasticPeriod / 4) * Tau / ElasticPeriod);

    // A ball that falls and bounces three times, played backwards.
    static float Bounce(float t) => 1 - ((1 - t) * BounceSpan) switch
    {
        < 1 and var time => Hop(time, 0),
        < 2 and var time => Hop(time - 1.5f, 0.75f),
        < 2.5f and var time => Hop(time - 2.25f, 0.9375f),
        var time => Hop(time - 2.625f, 0.984375f),
    };

    static float Hop(float timeFromTop, float top) => BounceFall * Quad(timeFromTop / BounceSpan) + top;
}
