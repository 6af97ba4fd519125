namespace Zelko;

/// <summary>A leaf that chooses where a monster goes and lays its path, all in one tick.</summary>
public abstract class PathMakerTask : CharTask<CCharMob>
{
    const float ShortestWalk = 0.3f;

    readonly List<Vector3> m_Path = [];

    /// <summary>Replaces the monster's path by one to the goal; when there is none, the old path stays.</summary>
    protected bool LayPath(CCharMob mob, Vector3 goal)
    {
        if (!Footing.FindPath(mob, goal, m_Path))
            return false;

        mob.m_ltPath.Clear();
        mob.m_ltPath.AddRange(m_Path);
        return true;
    }

    /// <summary>Pulls the end of the path back along its last leg to a distance from the goal, if it is nearer than that.</summary>
    protected static void StopShort(CCharMob mob, Vector3 goal, float distance)
    {
        var path = mob.m_ltPath;
        float gap = Maths.Flat(path[^1] - goal).Length();
        if (gap >= distance)
            return;

        // A line to the goal itself may be blocked from the start when that stands against a wall, and the monster would not set out.
        var stop = path[^1] + Maths.Normal(Maths.Flat(path[^2] - path[^1])) * (distance - gap);
        path[^1] = Navigation.Reach(path[^2], stop, Footing.PathRadius(mob));
    }

    /// <summary>A monster that is as near as it can get had better idle than tread on the spot and search again every frame.</summary>
    protected static bool LeadsSomewhere(CCharMob mob) => mob.FlatDistanceTo(mob.m_ltPath[^1]) > ShortestWalk;
}
