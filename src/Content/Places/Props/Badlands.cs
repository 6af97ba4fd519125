/*
 * Sculpts a hoodoo, a cactus and the mouth of a mine, and paints layered rock. Each sculpting
 * method fills a new Sculpture from fixed proportions and returns it. Layer paints the hoodoo and
 * can be called from elsewhere, while AddStem builds both the trunk and the arms of the cactus
 * ring by ring.
 */
namespace Zelko.Content;

/// <summary>What stands in dry, red country.</summary>
public static class Badlands
{
    public static readonly Paint Sand = 0xe2b27a;

    /// <summary>
    /// Listed from the bottom up and repeated after eight: layer 9 looks like layer 1, and numbers
    /// below 0 like layer 0.
    /// </summary>
    static readonly Paint[] Bands = [0x9a4a30, 0xb85f38, 0xd08a52, 0xa85236, 0xc87444, 0xe0a468, 0xb05a38, 0xd08850];

    /// <summary>The paint of a layer of the rock, counted from below; sand lies on whatever looks up.</summary>
    public static Paint Layer(int number, Vector3 center, Vector3 normal) =>
        (normal.Y > 0.6f ? Sand : Bands[Math.Max(number, 0) % Bands.Length]).Speckled(center, 0.12f);

    /// <summary>A banded needle of pale rock under a wide, dark slab, so that it stands out before the walls.</summary>
    public static Sculpture Hoodoo(int seed, float height, float radius)
    {
        (float Girth, float Share)[] profile =
        [
            (0, 1), (1.3f, 1), (1.5f, 0.93f), (0.45f, 0.88f),
            (0.4f, 0.74f), (0.62f, 0.6f), (0.6f, 0.4f), (0.9f, 0.2f), (1.2f, -0.06f),
        ];
        var model = new Sculpture();
        // Rings run from the tip, closed by girth 0, down to a foot sunk by 0.06 of the height.
        // Layers count the other way, so face ring 0 asks for layer 7 and ring 7 for layer 0.
        // Rings 0 to 2 are the slab and stay dark; below them cream is mixed in, by 0.2 and 0.75
        // in turn.
        model.Loft(
            profile.Length,
            7,
            knot => Plan.Around(knot.Angle, radius * profile[knot.Ring].Girth * knot.Vary(seed, 0.14f))
                + Vector3.UnitY * height * profile[knot.Ring].Share,
            face => Layer(profile.Length - 2 - face.Ring, face.Center, face.Normal)
                .Mix(Camp.Cream, face.Ring < 3 ? 0 : face.Ring % 2 == 0 ? 0.75f : 0.2f));
        return model;
    }

    public static Sculpture Cactus()
    {
        var model = new Sculpture();
        AddStem(model, ribs: 7,
            [(new(0, -0.3f, 0), 0.36f), (new(0, 1.6f, 0), 0.46f), (new(0, 3, 0), 0.4f), (new(0, 3.45f, 0), 0.26f), (new(0, 3.6f, 0), 0)]);
        foreach (var (side, root, tip) in ((int, float, float)[])[(-1, 1.25f, 2.3f), (1, 1.75f, 3.2f)])
        {
            (Vector3, float) Ring(float reach, float height, float radius) => (new(side * reach, height, 0), radius);
            // The first ring lies inside the trunk, so the joint is hidden; the last has radius 0
            // and closes the tip.
            AddStem(model, ribs: 5,
            [
                Ring(0.2f, root, 0.2f), Ring(0.8f, root, 0.25f), Ring(1.1f, root + 0.4f, 0.27f),
                Ring(1.1f, tip - 0.2f, 0.23f), Ring(1.1f, tip, 0),
            ]);
        }

        foreach (var petal in Outlines.Round(new(0.08f, 3.72f, 0), 0.2f, 5))
            model.Cone(new(0.08f, 3.52f, 0), petal, 0.09f, 0xff7a9a, 3);
        return model;
    }

    /// <summary>The timbered mouth of a mine in a heap of rock, with a lamp and an ore cart on rails that run toward +z.</summary>
    public static Sculpture Mine(Stone stone)
    {
        var model = new Sculpture();
        model.Add(Rocks.Rock(2, new(5.5f, 5, 2.6f), 120, stone), Plan.Placement(new(0, 0, -3.6f)));
        // The dark front ends at z 0.3, behind the posts at 0.45 and the lintel at 0.55, and so
        // looks like a hollow.
        model.Box(new(0, 1.4f, -0.9f), new(1.3f, 1.5f, 1.2f), 0x241a18);
        model.Box(new(0, 3.05f, -0.8f), new(1.9f, 0.22f, 1.35f), Camp.Wood);
        model.Box(new(1.85f, 2.3f, 0.6f), new(0.16f, 0.22f, 0.16f), Camp.Lamplight);
        model.BothSides(() =>
        {
            model.Box(new(1.45f, 1.4f, -0.8f), new(0.2f, 1.5f, 1.25f), Camp.DarkWood);
            model.Box(new(0.45f, 0.16f, 1.4f), new(0.04f, 0.05f, 1.3f), Camp.Iron);
            // Wheels reach down to 0.42 - 0.24 = 0.18 and the rails up to 0.21, so they meet.
            model.Rod(new(0.4f, 0.42f, 1.2f), new(0.56f, 0.42f, 1.2f), 0.24f, Camp.Iron, 6);
            model.Rod(new(0.4f, 0.42f, 2), new(0.56f, 0.42f, 2), 0.24f, Camp.Iron, 6);
        });
        model.Box(new(0, 0.85f, 1.6f), new(0.42f, 0.34f, 0.62f), 0x7a4a38, top: 1.25f);
        model.Add(Rocks.Crystals(8, 5, 0.9f, new(Paint.Glow(0xd98a14), 0xffe27a)), Plan.Placement(new(0, 1.2f, 1.6f)));
        return model;
    }

    /// <summary>A ribbed stem through rings, with dark grooves and a thorn here and there on its ribs.</summary>
    static void AddStem(Sculpture model, int ribs, (Vector3 Center, float Radius)[] rings)
    {
        const float GrooveDepth = 0.36f;
        Shades skin = new(0x3f7440, 0x86b85c);

        // Returns two corners per rib: even ones on the rib, odd ones drawn in to 0.64 of the
        // radius as grooves.
        Vector3[] RingAt(int number)
        {
            var (center, radius) = rings[number];
            // The direction from the ring before to the ring after; at either end the ring itself
            // takes the place of its missing neighbour. It must not run along z, or the cross
            // product below vanishes.
            var along = (rings[Math.Min(number + 1, rings.Length - 1)].Center - rings[Math.Max(number - 1, 0)].Center).Unit();
            var across = Vector3.Cross(along, Vector3.UnitZ);
            return [.. Enumerable.Range(0, 2 * ribs).Select(corner =>
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.PI / ribs);
                return center + (Vector3.UnitZ * cos + across * sin) * radius * (corner % 2 == 0 ? 1 : 1 - GrooveDepth);
            })];
        }

        for (int ring = 1; ring < rings.Length; ring++)
        {
            var (below, above) = (RingAt(ring - 1), RingAt(ring));
            float lightness = 0.2f + 0.2f * ring;
            model.Band(below, above, side => skin[side % 2 == 0 ? lightness : lightness - 0.2f]);
            // Odd rings start at rib 1 and even ones at rib 0, so the thorns are staggered. The
            // last two bands, where the stem closes, get none.
            for (int rib = ring % 2; rib < ribs && ring < rings.Length - 2; rib += 2)
            {
                var foot = Vector3.Lerp(below[2 * rib], above[2 * rib], 0.6f);
                var outward = (below[2 * rib] - rings[ring - 1].Center).Unit();
                model.Cone(foot, foot + outward * 0.16f + Vector3.UnitY * 0.04f, 0.035f, Camp.Cream, 3);
            }
        }
    }
}
