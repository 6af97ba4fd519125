namespace Zelko.Engine;

/// <summary>Pushes a ball out of what it touches. The result follows a moving ball steadily, also round edges and into corners.</summary>
sealed class BallRoom
{
    const int Rounds = 4;

    readonly Surroundings around = new();

    public Vector3 PushOut(Vector3 center, float radius, int layers)
    {
        var start = center;
        around.Gather(Extent.Around(center, new(2 * radius)), layers);
        for (int round = 0; round < Rounds; round++)
        {
            var nearest = (Gap: radius, Away: Vector3.Zero);
            foreach (var triangle in around.Triangles)
                TakeIfNearer(triangle, center, ref nearest);
            foreach (var convex in around.Convexes)
                TakeIfNearer(convex, center, ref nearest);
            if (nearest.Gap >= radius)
                break;
            center += Maths.Normal(nearest.Away) * (radius - nearest.Gap);
        }

        // In a gap narrower than the ball the pushes of its sides would add up, or drive it through one of them.
        float push = Math.Min(Vector3.Distance(start, center), radius);
        bool isBlocked = Physics.Ray(start, Maths.Normal(center - start), push, layers, out var hit);
        return Maths.MoveToward(start, center, isBlocked ? hit.Distance / 2 : push);
    }

    static void TakeIfNearer<T>(in T shape, Vector3 center, ref (float Gap, Vector3 Away) nearest) where T : struct, IObstacle
    {
        float gap = shape.GapToPole(center, 0, out _, out var away);
        if (gap < nearest.Gap)
            nearest = (gap, away);
    }
}
