/*
 * Builds the stone ruins: a stele, a fallen pillar, a stepped pyramid, a seated idol and a pit of
 * stakes. Each public method fills a new Sculpture and returns it, while the private helpers add
 * to the model they are given. Block, Shrine and Head work around their own origin and rely on the
 * caller's Placed to put them in position; Terrace takes its heights directly. Box sizes are half
 * extents, which the stacking sums depend on. The stone colours are shared, and multiplying them
 * gives lighter or darker variants.
 */
namespace Zelko.Content;

/// <summary>What the builders of the old city left behind.</summary>
public static class Masonry
{
    public static readonly Paint Limestone = 0xb0a88e;
    public static readonly Paint Moss = 0x6f9a40;
    public static readonly Paint Ochre = 0xc2563a;

    static readonly Paint Hollow = 0x2a2c28;
    /// <summary>
    /// Used for the signs on the stele and the eyes of the idol.
    /// </summary>
    static readonly Paint Jade = new(Colors.Rgb(0x4ad0a8), Finish.Glow, Pulse: 0.2f);

    /// <summary>A square pillar of uneven blocks with a broken top; every second block bears a sign that still glows.</summary>
    public static Sculpture Stele(int blocks)
    {
        const float HalfWidth = 1.05f;

        var model = new Sculpture();
        model.Box(new(0, 0.1f, 0), new(HalfWidth * 1.3f, 0.34f, HalfWidth * 1.3f), Limestone * 0.82f, top: 0.94f);
        // This is the top of the base, 0.1 + 0.34. Change the base and this must follow, or the
        // first block floats or sinks.
        float height = 0.44f;
        for (int block = 0; block < blocks; block++)
        {
            float half = 0.42f + 0.16f * Noise.Cell(block, blocks);
            // A block is placed by its middle, so it goes half its height above the stack; the
            // full height is added after it. The block count also feeds the noise, so steles of
            // different heights differ in their blocks too.
            var placement = Plan.Placement(Vector3.UnitY * (height + half), yaw: 0.22f * (Noise.Cell(block, blocks + 4) - 0.5f));
            var (paint, isCarved) = (Limestone * Noise.Vary(block, blocks + 1, 0.08f), block % 2 == 1);
            model.Placed(placement, () => Block(model, new(HalfWidth * (isCarved ? 0.9f : 1), half), paint, isCarved));
            height += 2 * half;
        }

        // The broken piece is centred 0.2 above the stack but reaches 0.32 down, so its tilted
        // underside is sunk into the block below.
        model.Box(new(-0.3f, height + 0.2f, 0), new(0.62f, 0.32f, 0.88f), Limestone * 1.05f, Shaping.Turn(0, 0.1f, 0.22f), top: 0.8f);
        model.Box(new(0.42f, height + 0.04f, 0.1f), new(0.62f, 0.09f, 0.9f), Moss, top: 0.8f);
        return model;
    }

    /// <summary>The drums of a round pillar as they fell, along z.</summary>
    public static Sculpture FallenPillar()
    {
        var model = new Sculpture();
        for (int drum = -1; drum <= 1; drum++)
        {
            // The drums are 1.9 long and 2.05 apart, which leaves gaps of about 0.15. With a
            // radius of 0.82 around y 0.7 they sink 0.12 into the ground.
            var middle = new Vector3(0.3f * Noise.Cell(drum, 3), 0.7f, drum * 2.05f);
            // The sideways part is opposite for the two outer drums and zero for the middle one,
            // so they lie askew to each other.
            var half = new Vector3(0.12f * drum, 0, 0.95f);
            model.Rod(middle - half, middle + half, 0.82f, Limestone * Noise.Vary(drum, 7, 0.08f));
            model.Box(middle + Vector3.UnitY * 0.78f, new(0.3f, 0.06f, 0.6f), Moss, Shaping.Turn(0, drum * 0.3f), top: 0.7f);
        }

        return model;
    }

    /// <summary>Five overgrown terraces, with a stair on the -z side that leads to a shrine with a fire in it.</summary>
    public static Sculpture Pyramid()
    {
        const int Terraces = 5;
        const float Rise = 2.9f, Inset = 2.2f, HalfBase = 13;

        var model = new Sculpture();
        for (int terrace = 0; terrace < Terraces; terrace++)
            Terrace(model, HalfBase - terrace * Inset, terrace * Rise, (terrace + 1) * Rise);

        // Four steps climb one terrace, each 0.725 high and set 0.55 further in. The twentieth
        // ends at 14.5, level with the top terrace and the shrine's floor.
        const int Steps = Terraces * 4;
        for (int step = 0; step < Steps; step++)
        {
            var tread = new Vector3(0, (step + 0.5f) * Rise / 4, step * Inset / 4 - HalfBase - 0.7f);
            model.Box(tread, new(2, Rise / 8, 1.4f), Limestone * (step % 2 == 0 ? 1.14f : 1));
            // The side blocks are 3.2 long and come every 1.1, so they overlap into a stepped kerb
            // without one for each step.
            if (step % 2 == 0)
                model.BothSides(() => model.Box(tread + new Vector3(2.4f, 0.3f, 0), new(0.42f, 0.85f, 1.6f), Ochre.Mix(Limestone, 0.45f)));
        }

        model.Placed(Plan.Placement(Vector3.UnitY * Terraces * Rise), () => Shrine(model));
        return model;
    }

    /// <summary>A seated beast of stone with glowing eyes, looking toward +z: a roaring tyrant, or a three-horn with its frill.</summary>
    public static Sculpture Idol(bool horned)
    {
        var stone = Limestone * 0.92f;
        var model = new Sculpture();
        model.Box(new(0, 0.4f, 0), new(2.1f, 0.8f, 2.4f), stone * 0.85f, top: 0.92f);
        model.Box(new(0, 1.24f, -0.2f), new(1.8f, 0.07f, 1.9f), Moss, top: 0.9f);
        model.Box(new(0, 3, -0.3f), new(1.25f, 1.9f, 1.3f), stone, Shaping.Turn(0.12f), top: 0.72f);
        model.BothSides(() =>
        {
            model.Box(new(1.25f, 2, -0.3f), new(0.48f, 0.85f, 1.1f), stone * 0.94f, top: 0.7f);
            model.Box(new(1.2f, 1.48f, 1.2f), new(0.45f, 0.28f, 0.8f), stone * 1.04f, front: 0.8f);
            model.Box(new(0.85f, 3.5f, 1.1f), new(0.2f, 0.2f, 0.6f), stone * 1.04f, Shaping.Turn(0.5f));
        });
        for (int spine = 0; spine < 3; spine++)
            model.Cone(new(0, 2 + spine, 0.3f * spine - 1.6f), new(0, 2.5f + spine, 0.3f * spine - 2.4f), 0.4f, Ochre);

        // The rotation comes first in the product, so the head tilts about its own origin before
        // it moves onto the neck. A positive angle dips the face, so the three-horn looks slightly
        // down and the tyrant raises its head.
        var neck = Matrix4x4.CreateRotationX(horned ? 0.1f : -0.2f) * Plan.Placement(new(0, 5.4f, 0.4f));
        model.Placed(neck, () => Head(model, stone, horned));
        return model;
    }

    /// <summary>Sharpened stakes for a pit of this radius, in a kerb of red and pale stones that warns of it.</summary>
    public static Sculpture Spikes(float radius)
    {
        var model = new Sculpture();
        Paint[] shaft = [0xb08a58, 0xb08a58, 0xc8402c];
        // The count grows with the area: a radius of 1.5 gives 11 stakes.
        int stakes = (int)(radius * radius * 5);
        for (int stake = 0; stake < stakes; stake++)
        {
            var foot = Plan.Seed(stake, stakes, radius * 0.82f);
            var tip = foot + Plan.Around(stake, 0.2f) + Vector3.UnitY * (0.85f + 0.45f * Noise.Cell(stake, 2));
            // The last radius is 0, which closes the stake to a point without a cap.
            model.Tube([foot, Vector3.Lerp(foot, tip, 0.62f), tip], [0.075f, 0.06f, 0], 4, shaft, caps: false);
        }

        Paint[] kerb = [Ochre * 0.85f, Limestone];
        // Doubling after the cast keeps the count even, so the two colours still alternate where
        // the ring closes. A radius of 1.5 gives 10 stones.
        int stones = (int)(radius * 3.5f) * 2;
        foreach (var (stone, spot) in Outlines.Round(Vector3.UnitY * 0.2f, radius * 1.1f, stones).Index())
            model.Box(spot, new(0.24f, 0.24f, 0.46f), kerb[stone % 2], Shaping.Turn(0, -Plan.AngleOf(spot)), top: 0.9f);
        return model;
    }

    static void Block(Sculpture model, Vector2 half, Paint paint, bool isCarved)
    {
        model.Box(Vector3.Zero, new(half.X, half.Y, half.X), paint, top: 0.97f);
        if (!isCarved)
            return;

        // Each bar runs through the block and shows on two of its sides.
        foreach (var turn in new[] { Quaternion.Identity, Shaping.Turn(0, MathF.PI / 2) })
        {
            // The panel stands 0.01 out of the block and the sign 0.04, so their faces do not
            // coincide and the sign lies in front.
            model.Box(Vector3.Zero, new(half.X * 0.66f, half.Y * 0.62f, half.X + 0.01f), paint * 0.66f, turn);
            // The right-hand turn applies first: the square is rolled into a diamond, then swung
            // to its side.
            model.Box(Vector3.Zero, new(0.16f, 0.16f, half.X + 0.04f), Jade, turn * Shaping.Turn(0, 0, MathF.PI / 4));
        }
    }

    static void Terrace(Sculpture model, float half, float foot, float top)
    {
        // The box ends at the given top but starts 1 below the given foot, so it is sunk into the
        // terrace or ground beneath.
        model.Box(new(0, (foot + top) / 2 - 0.5f, 0), new(half, (top - foot) / 2 + 0.5f, half), Limestone * 0.96f, top: 0.95f);
        model.Box(new(0, top - 0.25f, 0), new(half * 0.98f, 0.3f, half * 0.98f), Limestone * 1.1f);
        for (int patch = -3; patch <= 3; patch++)
        {
            float chance = Noise.Cell(patch, (int)top);
            var edge = new Vector3(patch * half * 0.28f, top, -half * 0.98f);
            // Besides thinning the moss by chance, this keeps it off the stair, whose side blocks
            // reach x 2.82. On the top terrace, 4.2 in half width, only the outermost patches can
            // remain.
            if (chance < 0.4f || MathF.Abs(edge.X) < 3)
                continue;
            model.Box(edge + Vector3.UnitZ * 0.5f, new(0.9f, 0.2f, 0.65f), Moss, top: 0.8f);
            // The same chance sets the length, so a strand that passes the test hangs at least
            // 1.04 down.
            model.Cone(edge, edge - new Vector3(0, 2.6f * chance, 0.25f), 0.55f, Moss * 0.82f, 3);
        }
    }

    static void Shrine(Sculpture model)
    {
        model.Box(new(0, 1.7f, 0), new(2.9f, 1.7f, 2.6f), Limestone, top: 0.95f);
        // The doorway is a dark plate on a solid wall, not an opening, so the fire stands just in
        // front of it.
        model.Box(new(0, 1.2f, -2.56f), new(0.95f, 1.2f, 0.1f), Hollow);
        model.Cone(new(0, 0.2f, -2.75f), new(0, 1.8f, -2.75f), 0.5f, Camp.Lamplight);
        model.Box(new(0, 3.6f, 0), new(3.4f, 0.35f, 3.1f), Ochre.Mix(Limestone, 0.3f));
        model.Box(new(0, 4.7f, 0), new(2.2f, 0.8f, 0.8f), Limestone * 1.05f, top: 0.7f);
    }

    static void Head(Sculpture model, Paint stone, bool horned)
    {
        model.Box(Vector3.Zero, new(0.95f, 0.8f, 0.95f), stone * 1.06f, top: 0.85f);
        model.Box(new(0, 0.12f, 1.6f), new(0.78f, 0.52f, 0.95f), stone * 1.1f, front: horned ? 0.5f : 0.8f);
        model.Box(new(0, horned ? -0.55f : -0.95f, 1.3f), new(0.62f, 0.2f, 1.05f), stone, Shaping.Turn(horned ? 0 : 0.42f), front: 0.75f);
        model.BothSides(() =>
        {
            model.Box(new(0.7f, 0.38f, 0.72f), new(0.22f, 0.14f, 0.22f), Jade);
            model.Box(new(0.66f, 0.64f, 0.7f), new(0.3f, 0.12f, 0.36f), stone * 0.8f, Shaping.Turn(0.25f));
            if (horned)
                model.Horn(new(0.5f, 0.6f, 0.5f), new(0.7f, 1.2f, 1.4f), new(0.75f, 2, 2.1f), 0.26f, stone, Camp.Cream);
            else
                for (float along = 1.1f; along < 2.5f; along += 0.42f)
                    model.Cone(new(0.5f, -0.25f, along), new(0.5f, -0.78f, along), 0.14f, Camp.Cream);
        });
        if (!horned)
            return;

        model.Cone(new(0, 0.3f, 1.9f), new(0, 1.05f, 2.2f), 0.22f, Camp.Cream);
        (float, float)[] frill =
            [(1.3f, -0.6f), (2, 0.5f), (1.6f, 1.7f), (0.6f, 2.3f), (-0.6f, 2.3f), (-1.6f, 1.7f), (-2, 0.5f), (-1.3f, -0.6f)];
        // The second axis leans back but has length 1, so the frill keeps the proportions of its
        // outline.
        model.Plate(new(0, 0, -0.5f), Vector3.UnitX, new(0, 0.96f, -0.28f), 0.22f, frill, stone * 1.06f, Ochre, heartShare: 0.76f);
    }
}
