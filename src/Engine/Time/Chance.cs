namespace Zelko.Engine;

/// <summary>The one source of chance, so that a seed repeats a whole run.</summary>
public static class Chance
{
    const int FloatSteps = 1 << 24;

    sealed class State
    {
        public Random Source = new();
    }

    static Random Source => Single<State>.Instance.Source;

    public static void Seed(int seed) => Single<State>.Instance.Source = new(seed);

    /// <summary>A number between two ends, both included.</summary>
    public static float Float(float from, float to) => from + (to - from) * (Source.Next(FloatSteps + 1) / (float)FloatSteps);

    /// <summary>A whole number between two ends, both included.</summary>
    public static int Int(int from, int to) => (int)Source.NextInt64(Math.Min(from, to), Math.Max(from, to) + 1L);

    /// <summary>0 to count - 1; 0 for an empty range.</summary>
    public static int Index(int count) => Source.Next(Math.Max(count, 0));

    public static T Pick<T>(IReadOnlyList<T> items) => items[Index(items.Count)];

    /// <summary>A direction of length 1.</summary>
    public static Vector3 OnSphere()
    {
        float height = Float(-1, 1);
        var (sin, cos) = MathF.SinCos(Float(0, MathF.Tau));
        float radius = MathF.Sqrt(1 - height * height);
        return new(radius * cos, height, radius * sin);
    }
}
