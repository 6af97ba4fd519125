namespace Zelko.Content;

/// <summary>
/// Leads an actor, whom its script moves along a straight line, in a bow round the place where the camera ends. So it can come straight at
/// the camera, and stays in the picture to the last moment.
/// </summary>
sealed class Passage : Component
{
    /// <summary>So many metres before the camera an actor begins to give way to it.</summary>
    const float BowLength = 10;

    static readonly Vector3 Lens = Arena.Birth + iCameraTrail.Shoulder;

    /// <summary>How far aside of the camera it passes.</summary>
    public float Gap;

    /// <summary>It keeps its feet on the bumps of the floor.</summary>
    public bool IsOnFoot;

    protected override void OnLate()
    {
        var (here, next) = (Bend(Node.Position), Bend(Node.Position + Node.Forward));
        Node.Forward = next - here;
        Node.Position = IsOnFoot && Navigation.HeightAt(here) is { } height ? here with { Y = height } : here;
    }

    Vector3 Bend(Vector3 place)
    {
        float aside = place.X - Lens.X;
        float nearness = Maths.SmoothStep(BowLength, 0, MathF.Abs(place.Z - Lens.Z));
        return place with { X = Lens.X + Maths.Lerp(aside, MathF.CopySign(Gap, aside), nearness) };
    }
}
