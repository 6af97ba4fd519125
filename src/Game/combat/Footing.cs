namespace Zelko;

/// <summary>Moves actors for casts and trees so that walkers stay on the floor and out of walls, and flyers above the floor.</summary>
public static class Footing
{
    const float FloorSearchAbove = 100;
    const float FloorSearchLength = 1000;
    const float AnkleHeight = 0.2f;

    /// <summary>Big monsters share one wider radius, because the navigation prepares itself anew for each.</summary>
    const float WideRadius = 1.2f;

    /// <summary>A monster that is shoved or charges may come nearer to a wall than its paths do.</summary>
    const float SqueezeShare = 0.7f;

    public static float? FloorHeight(Vector3 point) =>
        Physics.Ray(point + Vector3.UnitY * FloorSearchAbove, -Vector3.UnitY, FloorSearchLength, RayMask.Floor, out var floor)
            ? floor.Point.Y
            : null;

    /// <summary>The end of a way, or the point a gap before the wall that stands on it or just behind it.</summary>
    public static Vector3 ShortOfWall(Vector3 from, Vector3 way, float gap, int walls) =>
        way != Vector3.Zero && Physics.Ray(from + Vector3.UnitY * AnkleHeight, way, way.Length() + gap, walls, out var wall)
            ? from + Maths.Normal(way) * (wall.Distance - gap)
            : from + way;

    public static bool Flies(CCharBase actor) =>
        actor is CCharMob mob
        && (iGameApp.GetInstance().m_GameData.GetAIInfo(mob.m_nCurAIID)?.nBehavior ?? mob.MobBehavior) == iBehaviorCenter.Flyer;

    /// <summary>The distance that the monster's paths keep from obstacles.</summary>
    public static float PathRadius(CCharMob mob) => Footprint.BodyRadius(mob) >= WideRadius ? WideRadius : Navigation.UsualRadius;

    /// <summary>Fills the list with the corners of the monster's way to a point, or as near to it as it can get.</summary>
    public static bool FindPath(CCharMob mob, Vector3 goal, List<Vector3> corners) =>
        Navigation.Path(mob.Pos, goal, corners, PathRadius(mob));

    /// <summary>How far the actor gets on the straight line to a point. Only walking monsters are bound to the walkable floor.</summary>
    public static Vector3 Reach(CCharBase actor, Vector3 point) =>
        actor is CCharMob mob && !Flies(mob) ? Navigation.Reach(mob.Pos, point, PathRadius(mob) * SqueezeShare) : point;

    /// <summary>Moves the actor by a step if all of it is free, and tells whether it was.</summary>
    public static bool Step(CCharBase actor, Vector3 step)
    {
        var point = actor.Pos + step;
        if (!Maths.Near(Reach(actor, point), point))
            return false;

        Place(actor, point);
        return true;
    }

    /// <summary>Puts the actor at a point that it can reach. A walker follows the ground instead of taking the point's height.</summary>
    public static void Place(CCharBase actor, Vector3 point)
    {
        if (actor is CCharUser { m_Controller: { } mover })
        {
            mover.Move(Maths.Flat(point - actor.Pos) - Vector3.UnitY * mover.SnapDown);
            return;
        }

        bool dropsFromSky = actor.IsDown && iGameApp.GetInstance().m_GameScene is { IsSkyScene: true };
        if (!dropsFromSky && Navigation.HeightAt(point) is { } ground)
            point.Y = Flies(actor) ? Math.Max(point.Y, ground) : ground + Altitude(actor);
        actor.Pos = point;
    }

    /// <summary>
    /// Puts the actor at a share of a course. Whom the fence has held back goes on from there: the course moves along, instead of having
    /// them catch up in one leap at the fence's end.
    /// </summary>
    public static void Slide(CCharBase actor, ref Vector3 start, ref Vector3 end, float share)
    {
        var point = Maths.Lerp(start, end, share);
        Place(actor, point);

        var shortfall = Maths.Flat(actor.Pos - point);
        start += shortfall;
        end += shortfall;
    }

    /// <summary>Turns the actor along a direction; only a flyer also pitches.</summary>
    public static void Face(CCharBase actor, Vector3 direction) => actor.Dir3D = Flies(actor) ? direction : Maths.Flat(direction);

    /// <summary>How high the actor is above the ground; 0 on it, below it, and where there is none.</summary>
    public static float Altitude(CCharBase actor) => Math.Max(actor.Pos.Y - Navigation.HeightAt(actor.Pos) ?? 0, 0);
}
