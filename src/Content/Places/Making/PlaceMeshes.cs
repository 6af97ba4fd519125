namespace Zelko.Content;

/// <summary>Turns a place's recipe into its meshes, cut into squares so that those out of sight cost nothing.</summary>
public static class PlaceMeshes
{
    /// <summary>Squares farther out than this many are joined to their inner neighbours.</summary>
    const int OutermostSquare = 3;

    static readonly Dictionary<Stratum, float> SquareSizes = new()
    {
        [Stratum.Props] = 16,
        [Stratum.Paving] = 14,
        [Stratum.Growth] = 11,
        [Stratum.Ground] = 16,
        [Stratum.Backdrop] = 90,
    };

    /// <summary>The resource folder that holds a place's meshes of one stratum.</summary>
    public static string Folder(Place place, Stratum stratum) => $"Places/{place.Name}/{stratum}/";

    /// <summary>Whether a stratum is so far away that its light is painted on.</summary>
    public static bool IsFar(Stratum stratum) => stratum is Stratum.Backdrop or Stratum.Clouds or Stratum.Stars;

    public static IEnumerable<(string Path, Mesh Mesh)> Make(Place place)
    {
        var site = new Site(place);
        place.Build(site);
        HangLanterns(site);
        site.NightSky(stars: 220);
        Enclose(site);
        var lamplighter = new Lamplighter(site);
        return Enum.GetValues<Stratum>().SelectMany(stratum => site[stratum].Faces
            .GroupBy(face => SquareOf(face, stratum))
            .Select((faces, number) => (Folder(place, stratum) + number, Pack(faces, stratum, lamplighter))));
    }

    static void HangLanterns(Site site)
    {
        var lantern = Lantern.Sculpt();
        var props = site[Stratum.Props].Faces;
        foreach (var placement in site.Place.Lanterns.Select(each => each.PlacementIn(site.Place)))
        {
            // Cover and lantern give way to the lens together, or the lantern would be left in the air.
            var cover = props.Select(face => face.Thing).OfType<Thing>().MinBy(thing => Plan.Apart(thing.Center, placement.Translation));
            var whole = new Sculpture();
            whole.Faces.AddRange(props.Where(face => face.Thing == cover));
            whole.Add(lantern, placement);
            props.RemoveAll(face => face.Thing == cover);
            props.AddRange(whole.AsOneThing().Faces);
        }
    }

    // The floor, the wall round it and what paths avoid, which every place has in the same way.
    static void Enclose(Site site)
    {
        const int WallSides = 48;
        const float FloorStep = 1.8f;
        const float FloorReach = 60;

        foreach (var (a, b, c) in Lofts.Grid(FloorStep, Arena.Border, FloorReach, site.Place.FloorHeight))
            site[Stratum.Floor].Triangle(a, b, c, default);

        var border = Ring(Arena.Border);
        site[Stratum.Walls].Band(border.Raised(-3), border.Raised(30), _ => default);

        // Creatures that were shoved against the border would else take the ground beyond it for the nearest, and be lost there.
        site[Stratum.Shunned].Band(AtBreastHeight(Ring(Arena.Border + 0.5f)), AtBreastHeight(Ring(Arena.Border + 9)), _ => default);
        foreach (var hazard in site.Place.Hazards)
            site.Shun(Outlines.Round(hazard.Center, hazard.Radius * 0.9f, 12));

        Vector3[] Ring(float edge) => [.. Enumerable.Range(0, WallSides).Select(side => Arena.OnEdge(side * MathF.Tau / WallSides, edge))];
        Vector3[] AtBreastHeight(Vector3[] ring) => [.. ring.Select(spot => spot with { Y = site.Place.FloorHeight(spot) + 1.2f })];
    }

    static (int Column, int Row) SquareOf(Face face, Stratum stratum)
    {
        if (!SquareSizes.TryGetValue(stratum, out float size))
            return default;

        int Square(float along) => Math.Clamp((int)MathF.Floor(along / size), -OutermostSquare, OutermostSquare - 1);
        var spot = face.Thing?.Center ?? face.C.Position;
        return (Square(spot.X), Square(spot.Z));
    }

    static Mesh Pack(IEnumerable<Face> faces, Stratum stratum, Lamplighter lamplighter)
    {
        var piece = new Sculpture();
        piece.Faces.AddRange(stratum switch
        {
            >= Stratum.Floor => faces.Select(Bare),
            _ when IsFar(stratum) => faces,
            _ => faces.AsParallel().AsOrdered().Select(lamplighter.Light),
        });
        var mesh = piece.ToMesh();
        mesh.Balls = [.. mesh.Balls.Where(ball => IsBeforeLens(ball.Center))];
        return stratum <= Stratum.Ground ? HidingFirst(mesh, stratum) : mesh;
    }

    /// <summary>Whether the lens that follows a hunter can come so far.</summary>
    static bool IsBeforeLens(Vector3 spot)
    {
        const float FarthestLens = Arena.Border + 6, HighestLens = 8;
        return spot.Y < HighestLens && Arena.Edge(spot) < FarthestLens;
    }

    /// <summary>
    /// Puts the triangles first that hide others from an eye in the field: the inner before the outer, and the tops of plates before
    /// all flanks. A pixel that is covered later has cost as much as one that is seen.
    /// </summary>
    static Mesh HidingFirst(Mesh mesh, Stratum stratum)
    {
        const float LeastRiseOfTop = 0.5f;

        // Neighbours share vertices, so within such a width they stay together.
        const float BandWidth = 2;

        // A triangle's normal is that of its last vertex.
        bool IsFlank(int[] corners) => stratum == Stratum.Paving && mesh.Vertices[corners[2]].Normal.Y < LeastRiseOfTop;
        int Band(int[] corners) =>
            (int)(Arena.Edge(corners.Aggregate(Vector3.Zero, (sum, corner) => sum + mesh.Vertices[corner].Position) / 3) / BandWidth);
        int[] order = [.. mesh.Triangles.Chunk(3).OrderBy(IsFlank).ThenBy(Band).SelectMany(corners => corners)];

        // Vertices that lie in the order of their use are worked out fewer times.
        int[] used = [.. order.Distinct()];
        var numbers = used.Index().ToDictionary(entry => entry.Item, entry => entry.Index);
        return new([.. used.Select(corner => mesh.Vertices[corner])], [.. order.Select(corner => numbers[corner])]) { Balls = mesh.Balls };
    }

    // Faces that all look alike share all their vertices.
    static Face Bare(Face face) =>
        new(face.A with { Sway = 0 }, face.B with { Sway = 0 }, face.C with { Sway = 0 }, Vector3.UnitY, default);
}
