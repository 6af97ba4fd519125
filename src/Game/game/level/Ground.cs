namespace Zelko;

/// <summary>Finds the floor of the level.</summary>
public static class Ground
{
    /// <summary>Looks straight down from some height above a position, so far at most; without ground it gives the position.</summary>
    public static bool Find(Vector3 position, float above, float length, out Vector3 ground)
    {
        bool found = Physics.Ray(position + Vector3.UnitY * above, -Vector3.UnitY, length, RayMask.Floor, out var hit);
        ground = found ? hit.Point : position;
        return found;
    }
}
