namespace Zelko.Engine;

/// <summary>A shape from which someone who stands upright keeps a distance.</summary>
interface IObstacle
{
    /// <summary>The gap to an upright line, 0 inside; with the shape's nearest point and a direction from there to the line.</summary>
    float GapToPole(Vector3 middle, float halfLength, out Vector3 point, out Vector3 away);
}
