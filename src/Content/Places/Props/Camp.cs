/*
 * Holds the palette that other props and the mission models share, small parts to be added to a
 * sculpture, and whole pieces of a camp. The small parts are extension methods that change the
 * sculpture they are called on and return nothing; the pieces start a new sculpture, use those
 * parts on it and return it.
 */
namespace Zelko.Content;

/// <summary>What hunters bring and leave: tents, crates, fires, stakes and flags, all in warm colours.</summary>
public static class Camp
{
    public static readonly Paint Red = 0xd8452e;
    public static readonly Paint Amber = 0xffb32c;
    public static readonly Paint Cream = 0xf4ead2;
    public static readonly Paint Wood = 0xa8783e;
    public static readonly Paint DarkWood = 0x6a4630;
    public static readonly Paint Iron = 0x4c525c;
    public static readonly Paint Lamplight = Paint.Glow(0xffc860);

    /// <summary>What fires, and windows and lanterns, shed after dark.</summary>
    public static readonly Paint Firelight = 0xff8a30, Windowlight = 0xff9a3c;

    /// <summary>
    /// Place.Flags hands out this very array by default, so writing to it would recolour the flags
    /// of other places.
    /// </summary>
    public static readonly Paint[] Flags = [Red, Amber, Cream];

    /// <summary>
    /// In units of the banner's half width: with across 0.4 long, the point hangs 2.5 * 0.4 = 1
    /// below the top.
    /// </summary>
    static readonly (float, float)[] BannerOutline = [(-1, 0), (-1, -1.8f), (0, -2.5f), (1, -1.8f), (1, 0)];

    public static void Pole(this Sculpture model, Vector3 from, Vector3 to, float radius, Paint paint) =>
        model.Tube([from, to], [radius, radius], 5, [paint]);

    /// <summary>A sharpened post that stands at a point and reaches a little below it.</summary>
    public static void Stake(this Sculpture model, Vector3 foot, float height, float radius = 0.16f, Vector3 lean = default)
    {
        var up = (Vector3.UnitY + lean).Unit();
        // The half unit below the foot hides the open lower end. With height 1.25 and radius 0.16
        // the tip is at 1.25 + 0.288 = 1.54, measured along the lean.
        Vector3[] points = [foot - up * 0.5f, foot + up * height, foot + up * (height + radius * 1.8f)];
        model.Tube(points, [radius * 1.08f, radius * 0.94f, 0], 6, [Wood, Wood.Speckled(foot, 0.3f) * 0.9f, 0xe0b880], caps: false);
    }

    /// <summary>A pointed cloth that hangs from a point, as wide to each side as <paramref name="across"/>.</summary>
    public static void Banner(this Sculpture model, Vector3 top, Vector3 across) =>
        model.Plate(top, across, Vector3.UnitY * across.Length(), 0.03f, BannerOutline, Amber, Red);

    /// <summary>A sagging rope with little flags.</summary>
    public static void Pennants(this Sculpture model, Vector3 from, Vector3 to, Paint[] flags, float sag, float size)
    {
        // Rounds down: ends 10 apart with size 0.5 give 10 / 0.95, so 10 flags. Ends closer than
        // one flag's stretch give 0, and then neither rope nor flags are drawn, nor is At reached
        // with its division by count.
        int count = (int)(Vector3.Distance(from, to) / (size * 1.9f));
        Vector3 At(float flag) => Shaping.Arc(from, (from + to) / 2 - Vector3.UnitY * sag * 2, to, flag / count);

        for (int flag = 0; flag < count; flag++)
        {
            model.Tube([At(flag), At(flag + 1)], [size * 0.07f, size * 0.07f], 3, [0x7a6248], caps: false);
            var (left, right) = (new Corner(At(flag + 0.14f), 0), new Corner(At(flag + 0.86f), 0));
            // The tip alone has sway; the upper corners stay on the rope.
            var tip = new Corner(At(flag + 0.5f) - Vector3.UnitY * size * 1.5f, 0, Sway: 0.75f);

            // Lit as if they lay flat, flags are bright from both sides.
            model.Triangle(left, right, tip, flags[flag % flags.Length], Vector3.UnitY);
            model.Triangle(right, left, tip, flags[flag % flags.Length], Vector3.UnitY);
        }
    }

    /// <summary>A striped ridge tent, open toward +z.</summary>
    public static Sculpture Tent()
    {
        const int Stripes = 5;
        const float HalfLength = 1.9f;

        var model = new Sculpture();
        Vector3 Ridge(float z) => new(0, 2.2f, z);
        // The hem lies 0.2 under the ground so that no gap shows; share 0 is the middle of the
        // tent, 1 its edge.
        Vector3 Hem(float z, float share = 1) => new(1.6f * share, -0.2f, z);

        model.BothSides(() =>
        {
            for (int stripe = 0; stripe < Stripes; stripe++)
            {
                // Stripes run from -1.9 in steps of 0.76; their odd number gives both ends the
                // same pale cloth.
                float back = HalfLength * (2f * stripe / Stripes - 1);
                float front = back + HalfLength * 2 / Stripes;
                model.Quad(Hem(front), Hem(back), Ridge(back), Ridge(front), stripe % 2 == 0 ? 0xe6d3a0 : 0xc9553a);
            }

            model.Triangle(Hem(-HalfLength), Hem(-HalfLength, 0), Ridge(-HalfLength), 0xd8c494);
            model.Triangle(Hem(HalfLength + 0.15f, 0.35f), Hem(HalfLength), Ridge(HalfLength), 0xe6d3a0);
            // A dark sheet 0.1 behind the front makes the inside look deep.
            model.Triangle(Hem(HalfLength - 0.1f, 0), Hem(HalfLength - 0.1f, 0.9f), Ridge(HalfLength - 0.1f), 0x3a2a22);
        });
        model.Pole(Hem(2, 0), Ridge(2) + Vector3.UnitY * 0.4f, 0.05f, Wood);
        model.Pole(Ridge(-2), Ridge(2), 0.05f, Wood);
        return model;
    }

    /// <summary>Three crates and a barrel.</summary>
    public static Sculpture Crates()
    {
        var model = new Sculpture();
        (Vector3 Center, float Half, float Yaw)[] crates =
            [(new(0, 0.45f, 0), 0.45f, 0.2f), (new(0.95f, 0.4f, 0.15f), 0.4f, -0.4f), (new(0.3f, 1.28f, 0.05f), 0.36f, 0.6f)];
        foreach (var (center, half, yaw) in crates)
        {
            model.Box(center, new(half), 0xb07a42, Shaping.Turn(0, yaw));
            // Boards near top and bottom, 5% wider than the crate so that they stand out from its
            // sides.
            foreach (float level in new[] { -0.8f, 0.8f })
                model.Box(center + Vector3.UnitY * half * level, new Vector3(1.05f, 0.13f, 1.05f) * half, DarkWood, Shaping.Turn(0, yaw));
        }

        (float, float)[] barrel = [(0.29f, 0), (0.35f, 0.25f), (0.36f, 0.32f), (0.36f, 0.6f), (0.35f, 0.67f), (0.29f, 0.92f), (0, 0.92f)];
        // Iron falls on the two narrow steps, 0.25 to 0.32 and 0.6 to 0.67, so paints and steps
        // must change together.
        model.Lathe(new(-0.85f, 0, 0.5f), barrel, 9, [0x8a5a34, Iron, 0xa06c3e, Iron, 0x8a5a34]);
        return model;
    }

    /// <summary>A ring of stones round burning logs.</summary>
    public static Sculpture Fire()
    {
        var model = new Sculpture();
        foreach (var stone in Outlines.Round(Vector3.UnitY * 0.15f, 0.6f, 8))
            model.Box(stone, new(0.16f, 0.14f, 0.14f), 0x8a8680, Shaping.Turn(0.2f, stone.X * 9), top: 0.7f);
        foreach (var end in Outlines.Round(Vector3.UnitY * 0.1f, 0.42f, 4))
            model.Pole(end, Vector3.UnitY * 0.5f, 0.06f, 0x4a3222);

        var flames = new Shades(new Paint(Colors.Rgb(0xff7a22), Finish.Glow, Pulse: 1), 0xffd84a);
        model.Swaying(point => point.Y - 0.3f, () =>
        {
            // One hash sets both height and shade, so taller flames are also nearer to the light
            // shade.
            foreach (var root in Outlines.Round(Vector3.UnitY * 0.2f, 0.14f, 5))
                model.Cone(root, root with { Y = 0.7f + 0.35f * Shaping.Hash(root) }, 0.15f, flames[Shaping.Hash(root)]);
        });
        return model;
    }

    /// <summary>Logs stacked along z under a cover of snow.</summary>
    public static Sculpture WoodPile(Paint snow)
    {
        var model = new Sculpture();
        for (int layer = 0; layer < 3; layer++)
            for (int log = 0; log < 4 - layer; log++)
            {
                // Rows of 4, 3 and 2 are centred on x 0, so a log lies over the gap between two
                // below. With 0.72 between centres, the rows nest at about 0.62.
                var center = new Vector3((log - (3 - layer) / 2f) * 0.72f, 0.36f + layer * 0.62f, 0);
                var half = Vector3.UnitZ * 1.6f * Noise.Vary(log, layer, 0.06f);
                model.Tube([center - half, center + half], [0.37f, 0.37f], 7, [Paint.Matte(0x84603c).Speckled(center, 0.25f)]);
                // Thinner but 1% longer, so only its pale ends show, as cut wood inside a ring of
                // bark.
                model.Tube([center - half * 1.01f, center + half * 1.01f], [0.29f, 0.29f], 7, [0xe0b880]);
            }

        model.Box(new(0, 1.98f, 0), new(0.68f, 0.12f, 1.5f), snow, top: 0.8f);
        return model;
    }

    /// <summary>A striped balloon over a basket.</summary>
    public static Sculpture Balloon()
    {
        // Even, so that cream and red still alternate where the last gore meets the first.
        const int Gores = 12;
        (float Radius, float Height)[] hull =
            [(0, 3.4f), (0.55f, 3.2f), (1.5f, 4.4f), (2.65f, 6), (3.2f, 7.8f), (2.75f, 9.6f), (1.55f, 10.7f), (0, 11.15f)];
        Vector3[][] rings = [.. hull.Select(step => Outlines.Round(Vector3.UnitY * step.Height, step.Radius, Gores))];

        var model = new Sculpture();
        for (int ring = 1; ring < rings.Length; ring++)
            model.Band(rings[ring], rings[ring - 1], gore => gore % 2 == 0 ? Cream : Red);
        model.Box(new(0, 0.55f, 0), new(0.75f, 0.5f, 0.75f), Wood, top: 1.12f);
        model.Box(new(0, 1.08f, 0), new(0.88f, 0.08f, 0.88f), DarkWood);
        // A radius of 1.06 at 45 degrees is 0.75 on each axis, the corners of the basket; at 3.3
        // the ropes stand 0.59 out, close to the hull's mouth.
        foreach (var corner in Outlines.Round(Vector3.UnitY, 1.06f, 4, MathF.PI / 4))
            model.Pole(corner, (corner * 0.56f) with { Y = 3.3f }, 0.035f, DarkWood);
        return model;
    }
}
