namespace Zelko.Content.VillageParts;

/// <summary>The kinds of baked meshes that a setting consists of, in their drawing order.</summary>
/// <remarks>Hidden are the solids that cannot be seen from the setting's <see cref="Setting.Eyes"/>.</remarks>
enum Course { Solids, Hidden, Ground, Skyline, Halos }

/// <summary>How the distance fades, beyond what an <see cref="Atmosphere"/> tells.</summary>
/// <param name="GlowFog">The fog's light toward the glow in the sky.</param>
/// <param name="Narrowness">The higher, the nearer to the glow one must look to see that.</param>
/// <param name="ClearFrom">The height at which peaks come out of the horizon; they are clear at <paramref name="ClearAt"/>.</param>
sealed record Haze(Vector3 GlowFog, float Narrowness, float ClearFrom, float ClearAt)
{
    /// <summary>Whether fog runs smoothly over flat faces, which costs a little more.</summary>
    public bool IsMisty { get; init; }
}

/// <summary>A scenery whose light is baked: the square, a room or the title's valley.</summary>
abstract class Setting
{
    public static IEnumerable<Setting> All => [new Square(), new Room(new Taproom()), new Room(new Den()), new Valley()];

    public virtual string Name => GetType().Name;
    public virtual Plot[] Plots => [];
    public virtual IEnumerable<Extra> Folk => Plots.SelectMany(plot => plot.People);
    public abstract Haze Haze { get; }

    /// <summary>The points from which it is usually seen, if that saves drawing much of it.</summary>
    public virtual Vector3[] Eyes => [];

    public abstract Atmosphere MakeAtmosphere();

    /// <summary>Adds all that belongs to no house. Only the bake calls it.</summary>
    public virtual void Build(Yard yard)
    {
    }

    public virtual float Height(Vector3 spot) => 0;

    public virtual Paint GroundAt(Vector3 spot) => default;

    public Vector3 OnGround(Vector3 spot, float lift = 0) => spot with { Y = Height(spot) + lift };

    public string Folder(Course course) => $"Village/{Name}/{course}/";

    public string PathOf(Extra extra) => $"Village/{Name}/Folk/{extra.Name}";

    /// <summary>Lays as much of a widening grid as can be seen.</summary>
    protected void LayGround(Yard yard, float fine, Func<Vector3, bool> isSeen)
    {
        foreach (var (a, b, c) in Lofts.Grid(step: 0.75f, fine, reach: 110, Height).Where(face => isSeen(face.C)))
            yard.Ground.Triangle(a, b, c, default);
    }
}
