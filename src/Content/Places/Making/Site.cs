namespace Zelko.Content;

/// <summary>How a prop stands in the way.</summary>
public enum Footing
{
    /// <summary>Not at all: ferns, pebbles, far trees.</summary>
    None,

    /// <summary>It stops shots and the camera, but for its leaves; nobody can walk there anyway.</summary>
    Cover,

    /// <summary>
    /// It stops shots, and walkers at one outline round all of it that is below head height. It gives way to the camera, for hunters
    /// lean their backs on it.
    /// </summary>
    Solid,

    /// <summary>As solid, with one outline for its left foot and one for its right.</summary>
    Archway,
}

/// <summary>A place under construction: one sculpture for each stratum, and what is known about the room that is taken.</summary>
public sealed class Site(Place place)
{
    const float HeadHeight = 1.8f;

    /// <summary>Walls round props are low and have lids, so that the path grid finds no free room inside them.</summary>
    const float WallHeight = 1.3f;

    const float TintSpread = 0.08f;

    readonly Dictionary<Stratum, Sculpture> strata = Enum.GetValues<Stratum>().ToDictionary(stratum => stratum, _ => new Sculpture());
    readonly List<(Vector3 Center, float Radius)> taken = [];

    public Place Place => place;

    /// <summary>The one source of chance for all that is strewn here.</summary>
    public Random Dice { get; } = new(place.Name.Sum(letter => letter));

    /// <summary>Toward the sun, for what has its light painted on.</summary>
    public Vector3 Sun { get; } = place.MakeAtmosphere().SunDirection.Unit();

    public Sculpture this[Stratum stratum] => strata[stratum];

    /// <summary>Sets a prop on the ground, slightly tinted. Without a yaw (radians) it is turned at random.</summary>
    public void Set(
        Sculpture prop, float x, float z, float scale = 1, float? yaw = null, Footing footing = Footing.Solid, float sink = 0.1f)
    {
        float turn = yaw ?? Dice.Angle();
        float tint = Dice.Between(1 - TintSpread, 1 + TintSpread);
        var foot = place.OnGround(Plan.Spot(x, z), -sink);
        var placement = Plan.Placement(foot, scale, turn);
        var placed = new Sculpture();
        placed.Repainted(face => face.Paint.Finish == Finish.Glow ? face.Paint : face.Paint * tint, () => placed.Add(prop, placement));
        Stand(placed, footing);
        if (footing < Footing.Solid)
            return;

        var low = prop.Faces.SelectMany(face => new[] { face.A.Position, face.B.Position, face.C.Position })
            .Where(point => point.Y * scale < HeadHeight);
        foreach (var leg in low.GroupBy(point => footing == Footing.Archway && point.X < 0))
            Block(Outlines.Enclosing([.. leg.Select(point => Vector3.Transform(point, placement))], -turn));
    }

    /// <summary>Adds something that is already in its place. It stops no walker yet.</summary>
    /// <param name="load">What stands on it: that stops nothing, but gives way with it.</param>
    public void Stand(Sculpture placed, Footing footing, Sculpture? load = null)
    {
        bool isLeafy = placed.Faces.Exists(face => face.Sways);
        bool stopsLens = footing == Footing.Cover;

        // What stops the lens never comes between it and the hunter; anything else has to give way.
        var thing = stopsLens && !isLeafy ? null : new Thing([.. placed.Faces, .. load?.Faces ?? []]);
        this[Stratum.Props].Faces.AddRange(placed.AsPartOf(thing).Faces);
        this[Stratum.Props].Faces.AddRange(load?.AsPartOf(thing).Faces ?? []);
        if (footing != Footing.None)
            this[stopsLens ? Stratum.Cover : Stratum.Obstacles].Faces.AddRange(placed.Faces.Where(face => !face.Sways));
    }

    /// <summary>Sets a prop that stops no walker, at a size between two.</summary>
    public void Strew(Sculpture prop, Vector3 spot, float smallest, float largest, Footing footing = Footing.None) =>
        Set(prop, spot.X, spot.Z, Dice.Between(smallest, largest), footing: footing, sink: 0.14f);

    /// <summary>Strews small props over the open field, clear of the main lane.</summary>
    public void Litter(int attempts, params Sculpture[] props)
    {
        for (int i = 0; i < attempts; i++)
        {
            var spot = Plan.Around(Dice.Angle(), Dice.Between(8, 33));
            if (MathF.Abs(spot.X) > 4 && Arena.Wildness(spot) > 0.2f && HasRoom(spot, 1))
                Strew(Dice.OneOf(props), spot, 0.4f, 0.75f);
        }
    }

    /// <summary>Closes an outline to all walkers.</summary>
    public void Block(Vector3[] outline)
    {
        Wall(Stratum.Walls, outline);
        var center = outline.Middle();
        Take(center, outline.Average(point => Plan.Apart(point, center)));
    }

    /// <summary>Keeps the creatures' paths out of an outline.</summary>
    public void Shun(Vector3[] outline) => Wall(Stratum.Shunned, outline);

    /// <summary>Notes that nothing more may be strewn on a round patch, and that the ground is shaded there.</summary>
    public void Take(Vector3 center, float radius) => taken.Add((center, radius));

    public bool HasRoom(Vector3 spot, float radius) =>
        taken.TrueForAll(patch => Plan.Apart(spot, patch.Center) >= patch.Radius + radius)
        && place.Hazards.All(hazard => Plan.Apart(spot, hazard.Center) >= hazard.Radius + radius);

    /// <summary>How much light reaches the ground: less at the feet of what stands on it.</summary>
    public float Openness(Vector3 spot)
    {
        const float Darkest = 0.72f;

        float open = 1;
        foreach (var (center, radius) in taken)
            open = MathF.Min(open, Maths.SmoothStep(radius * 0.8f, radius * 1.3f + 1.2f, Plan.Apart(spot, center)));
        return float.Lerp(Darkest, 1, open);
    }

    void Wall(Stratum stratum, Vector3[] outline)
    {
        float floor = place.FloorHeight(outline.Middle());
        this[stratum].Slab(outline.Raised(floor + WallHeight), outline.Raised(floor - WallHeight), default, _ => default);
    }
}
