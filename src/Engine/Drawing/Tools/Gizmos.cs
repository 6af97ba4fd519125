namespace Zelko.Engine;

/// <summary>Marks in the world for developers, asked for in <c>OnGizmos</c> and shown for one frame in developer mode.</summary>
public static class Gizmos
{
    internal enum Shape { Line, Sphere, Box }

    /// <summary>A line has its other end in <paramref name="Reach"/>, a body its size.</summary>
    internal readonly record struct Mark(Shape Shape, Vector3 Position, Vector3 Reach, Vector4 Color);

    sealed class State
    {
        public readonly List<Mark> Marks = [];
        public Vector4 Color = Colors.White;
    }

    /// <summary>The colour of the marks that follow.</summary>
    public static Vector4 Color
    {
        get => Single<State>.Instance.Color;
        set => Single<State>.Instance.Color = value;
    }

    public static void Line(Vector3 from, Vector3 to) => Add(Shape.Line, from, to);

    public static void Sphere(Vector3 center, float radius) => Add(Shape.Sphere, center, new(radius * 2));

    public static void Box(Vector3 center, Vector3 size) => Add(Shape.Box, center, size);

    /// <summary>Asks all components for their marks.</summary>
    internal static List<Mark> Collect()
    {
        var marks = Single<State>.Instance.Marks;
        marks.Clear();
        if (Developer.Mode)
            World.Current.Step(Hook.Gizmos);
        return marks;
    }

    static void Add(Shape shape, Vector3 position, Vector3 reach) => Single<State>.Instance.Marks.Add(new(shape, position, reach, Color));
}
