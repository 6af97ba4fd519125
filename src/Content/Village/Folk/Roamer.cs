namespace Zelko.Content.VillageParts;

/// <summary>Moves its node round and round a smooth, closed way.</summary>
sealed class Roamer : Component
{
    /// <summary>The corners that the way rounds off, in the parent's space.</summary>
    public Vector3[] Way = [];

    public float Speed;

    /// <summary>How many corners it has passed.</summary>
    public float Progress;

    protected override void OnFrame()
    {
        const float Ahead = 0.01f;

        var here = At(Progress);
        var step = At(Progress + Ahead) - here;
        (Node.LocalPosition, Node.LocalRotation) = (here, Maths.Look(Maths.Flat(step)));
        Progress = (Progress + Speed * Clock.Delta * Ahead / step.Length()) % Way.Length;
    }

    Vector3 At(float progress)
    {
        Vector3 Corner(int ahead) => Way[((int)progress + ahead) % Way.Length];
        return Shaping.Arc((Corner(0) + Corner(1)) / 2, Corner(1), (Corner(1) + Corner(2)) / 2, progress % 1);
    }
}
