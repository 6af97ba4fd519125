namespace Zelko.Content;

/// <summary>The ground plan that all places share: a rounded square round the origin, with the hunters' home in the south.</summary>
public static class Arena
{
    /// <summary>The <see cref="Edge"/> at which an unseen wall stops hunters and creatures.</summary>
    public const float Border = 34.2f;

    public static readonly Vector3 Birth = new(0, 0, -13);
    public static readonly Vector3 Fence = new(0, 0, -20);
    public static readonly Vector3 BossEntrance = new(0, 0, 24);
    public static readonly Vector3 SkyBossEntrance = new(0, 12, 24);

    const float Squareness = 0.55f;

    /// <summary>How far out a spot lies, measured so that equal values form a rounded square.</summary>
    public static float Edge(Vector3 spot) =>
        float.Lerp(Maths.Flat(spot).Length(), MathF.Max(MathF.Abs(spot.X), MathF.Abs(spot.Z)), Squareness);

    /// <summary>The spot at an angle that has this <see cref="Edge"/>.</summary>
    public static Vector3 OnEdge(float angle, float edge) => Plan.Around(angle, edge / Edge(Plan.Around(angle)));

    /// <summary>0 on the level ground under the birth point and the fence, 1 in the open field.</summary>
    public static float Wildness(Vector3 spot) =>
        Maths.SmoothStep(0, 7, Vector3.Distance(spot, Vector3.Clamp(spot, new(-7, -99, -22), new(7, 99, -12))));
}
