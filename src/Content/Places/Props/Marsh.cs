/*
 * Builds a mangrove, a toadstool, a reed clump and a stilt hut from written-out coordinates and
 * noise. Each public method starts an empty Sculpture, adds tubes, cones, boxes and turned
 * profiles, and returns it; HangMoss adds to the model that Mangrove passes in. Y points up with
 * the ground near 0, so roots and stilts reach below it. Parts that move in the wind are added
 * inside Swaying, whose function gives the strength at a point.
 */
namespace Zelko.Content;

/// <summary>What grows and stands in wet ground.</summary>
public static class Marsh
{
    static readonly Paint[] Bark = [0x4a4034, 0x5c4e3c, 0x6a5a46];
    static readonly Shades Leaves = new(0x2a5040, 0x7aa456);

    /// <summary>A tree on stilt roots, hung with moss. Without moss it is a plain one for the distance.</summary>
    public static Sculpture Mangrove(int seed, bool mossy = true)
    {
        var model = new Sculpture();
        model.Tube([new(0, 1.3f, 0), new(0.2f, 3, 0.1f), new(-0.1f, 5.4f, 0.2f)], [0.5f, 0.34f, 0.2f], 5, Bark, caps: false);
        int roots = mossy ? 6 : 3;
        for (int root = 0; root < roots; root++)
        {
            // The noise shifts a root by a share of its own sector, so the roots look irregular
            // but still go round the trunk.
            var outward = Plan.Around((root + 0.6f * Noise.Cell(root, seed)) * MathF.Tau / roots);
            // An arch starts at y 1.8 inside the trunk, whose open lower end is at 1.3, and ends
            // at y -1, so neither uncapped end shows.
            Vector3[] arch = [outward * 0.1f + Vector3.UnitY * 1.8f, outward * 0.9f + Vector3.UnitY * 1.2f, outward * 1.4f - Vector3.UnitY];
            model.Tube(arch, [0.24f, 0.17f, 0.1f], mossy ? 4 : 3, [Bark[1], Bark[1], Bark[0]], caps: false);
        }

        // The seed serves as an angle in radians, so it turns the two side lumps of the crown,
        // which lie opposite each other.
        var side = Plan.Around(seed, 1.5f);
        var top = Vector3.UnitY * 5.4f;
        var crown = Trees.Crown(mossy ? 90 : 44, Leaves, (top + Vector3.UnitY * 0.5f, 1.7f), (top + side, 1.3f), (top - side, 1.4f));
        model.Swaying(_ => 0.2f, () => model.Add(crown, Matrix4x4.Identity));
        // Moss moves more the lower it hangs: 0.06 at its knot at y 5.2, but 0.45 at y 3.9.
        if (mossy)
            model.Swaying(point => (top.Y - point.Y) * 0.3f, () => HangMoss(model, seed));
        return model;
    }

    /// <summary>A toadstool whose gills and spots glow.</summary>
    public static Sculpture Mushroom(float height, float radius, Paint cap, Paint glow)
    {
        const float LargeRadius = 1;
        Paint stalk = 0xe4d8c0;

        var model = new Sculpture();
        var top = new Vector3(0.06f * height, height, 0);
        // A cap wider than 1 gets 11 sides and 9 spots on a 7-sided stem; a smaller one gets 5
        // sides, 3 spots and a 4-sided stem.
        int sides = radius > LargeRadius ? 11 : 5;
        Vector3[] stem = [-Vector3.UnitY * 0.3f, new(-0.05f * height, height / 2, 0), top];
        model.Tube(stem, [0.26f * radius, 0.15f * radius, 0.19f * radius], sides / 2 + 2, [stalk, stalk * 0.85f, stalk], caps: false);

        (float, float)[] dome = [(0, 0.05f), (1, -0.08f), (0.82f, 0.26f), (0.42f, 0.5f), (0, 0.58f)];
        // The dome is drawn for a radius of 1 and sized by the placement. Its profile starts under
        // the middle, so the first of its four bands is the glowing underside.
        model.Placed(Plan.Placement(top, radius), () =>
        {
            model.Lathe(Vector3.Zero, dome, sides, [glow * 0.72f, cap * 0.88f, cap, cap * 1.1f]);
            for (int spot = 0; spot < sides - 2; spot++)
            {
                // Spots alternate between a low outer ring and a high inner one. Both start
                // slightly inside the dome's profile, so their bases are hidden and the tips stick
                // out.
                var at = spot % 2 == 0 ? Plan.Around(spot * Shaping.GoldenAngle, 0.86f) with { Y = 0.1f }
                    : Plan.Around(spot * Shaping.GoldenAngle, 0.58f) with { Y = 0.36f };
                model.Cone(at, at + (at + Vector3.UnitY * 0.5f).Unit() * 0.1f, 0.14f, glow, 5);
            }
        });
        return model;
    }

    /// <summary>A clump of reeds, some with brown heads.</summary>
    public static Sculpture Reeds()
    {
        var model = new Sculpture();
        model.Swaying(point => point.Y * 0.4f, () =>
        {
            for (int reed = 0; reed < 7; reed++)
            {
                var foot = Plan.Around(reed * Shaping.GoldenAngle, 0.08f * reed);
                // Stretching the foot by 1.7 makes outer reeds lean further: the last stands 0.48
                // from the middle and ends at 0.82.
                var tip = foot * 1.7f + Vector3.UnitY * (1 + 0.6f * Noise.Cell(reed, 2));
                model.Cone(foot, tip, 0.05f, new Shades(0x6a8a44, 0xb0b860)[Noise.Cell(reed, 5)], 3);
                if (reed % 3 == 0)
                    model.Rod(Vector3.Lerp(foot, tip, 0.68f), Vector3.Lerp(foot, tip, 0.88f), 0.05f, Camp.DarkWood, sides: 3);
            }
        });
        return model;
    }

    /// <summary>A thatched hut on stilts, with its ladder and its lamp toward +z.</summary>
    public static Sculpture StiltHut()
    {
        Paint wood = 0x8a6444, thatch = 0xb89a5a;
        var model = new Sculpture();
        model.BothSides(() =>
        {
            model.Pole(new(2, -0.6f, 1.7f), new(1.8f, 3, 1.5f), 0.14f, Camp.DarkWood);
            model.Pole(new(2, -0.6f, -1.7f), new(1.8f, 3, -1.5f), 0.14f, Camp.DarkWood);
            model.Pole(new(1.95f, 0.4f, -1.65f), new(1.8f, 2.8f, 1.5f), 0.07f, wood);
            model.Pole(new(0.45f, -0.3f, 3), new(0.45f, 3.6f, 2.1f), 0.06f, Camp.DarkWood);
            model.Box(new(1.15f, 4.2f, 1.52f), new(0.3f, 0.32f, 0.04f), Camp.Lamplight);
        });
        // The rungs follow the rails, which run from z 3 at y -0.3 to z 2.1 at y 3.6, a slope of
        // about -0.23. Move the rails and both numbers here must change.
        for (float height = 0.3f; height < 3; height += 0.45f)
            model.Box(new(0, height, 2.93f - height * 0.23f), new(0.45f, 0.04f, 0.06f), Camp.Wood);

        model.Box(new(0, 3, 0), new(2.5f, 0.12f, 2.2f), wood * 0.9f);
        // Sizes are half extents, so planks 0.4 apart touch. They rise from the floor's top at
        // 3.12 to 5.12, into the roof.
        for (int plank = 0; plank < 5; plank++)
            model.Box(new(0, 3.32f + plank * 0.4f, 0), new(1.8f, 0.2f, 1.5f), wood * (plank % 2 == 0 ? 1.12f : 1));
        model.Box(new(0, 3.9f, 1.52f), new(0.42f, 0.78f, 0.04f), 0x3a2a20);
        (float, float)[] roof = [(0, 5.1f), (3, 4.85f), (1.9f, 5.9f), (2.05f, 5.85f), (0, 7.6f)];
        model.Lathe(Vector3.Zero, roof, 8, [thatch * 0.45f, thatch, thatch * 0.6f, thatch * 1.12f]);
        // Two strings leave a gap from x -0.6 to 0.6 for the ladder.
        model.Pennants(new(-2.4f, 3, 2.25f), new(-0.6f, 3, 2.25f), Camp.Flags, sag: 0.2f, size: 0.4f);
        model.Pennants(new(0.6f, 3, 2.25f), new(2.4f, 3, 2.25f), Camp.Flags, sag: 0.2f, size: 0.4f);
        return model;
    }

    static void HangMoss(Sculpture model, int seed)
    {
        for (int strand = 0; strand < 6; strand++)
        {
            // Steps of 1.05 radians bring six strands almost exactly once round. The seed turns
            // them along with the crown.
            var knot = Plan.Around(strand * 1.05f + seed, 1.4f) with { Y = 5.2f };
            model.Cone(knot, knot - Vector3.UnitY * (1.3f + 1.2f * Noise.Cell(strand, seed)), 0.17f, 0x7f9e66, 3);
        }
    }
}
