namespace Zelko.Bake;

/// <summary>A value over time: a number, a line through points, the envelope of a blow.</summary>
readonly struct Contour(Func<double, double> valueAt, bool isConstant = false)
{
    public double this[double time] => valueAt(time);

    public bool IsConstant => isConstant;

    public static implicit operator Contour(double value) => new(_ => value, isConstant: true);

    public static Contour operator *(Contour left, Contour right) => new(time => left[time] * right[time]);

    /// <summary>Straight lines between the points, and level before and after them.</summary>
    public static Contour Line(params (double Time, double Value)[] points) => new(time =>
    {
        if (time <= points[0].Time)
            return points[0].Value;

        for (int i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            if (time < to.Time)
                return double.Lerp(from.Value, to.Value, (time - from.Time) / (to.Time - from.Time));
        }
        return points[^1].Value;
    });

    /// <summary>Equal ratios between the points, as the ear wants them for frequencies.</summary>
    public static Contour Glide(params (double Time, double Value)[] points)
    {
        var logarithms = Line([.. points.Select(point => (point.Time, Math.Log(point.Value)))]);
        return new(time => Math.Exp(logarithms[time]));
    }

    /// <summary>Rises to 1, then loses all but 1/e in each fall time.</summary>
    public static Contour Hit(double attack, double fall) => new(time => time < attack ? time / attack : Math.Exp((attack - time) / fall));

    /// <summary>Straight up from 0 to 1 at the top, and straight down to 0 at the end.</summary>
    public static Contour Swell(double top, double end) => Line((0, 0), (top, 1), (end, 0));

    /// <summary>Half a sine; a higher power makes it narrower.</summary>
    public static Contour Arch(double seconds, double power) =>
        new(time => Math.Pow(Math.Sin(Math.PI * Math.Clamp(time / seconds, 0, 1)), power));

    /// <summary>A factor that swings round 1, as deep as the depth is at each time.</summary>
    public static Contour Sway(double hertz, Contour depth, double phase = 0) =>
        new(time => 1 + depth[time] * Math.Sin((time * hertz + phase) * Math.Tau));
}
