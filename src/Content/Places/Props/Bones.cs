/*
 * Sculpts a rib cage and a skull in ivory shades. Ribs first lays vertebrae along a curve, then
 * hangs ribs from the same curve through Rib, so both follow when the curve changes. Skull joins
 * lumps into one piece, puts dark boxes behind its holes and adds teeth.
 */
namespace Zelko.Content;

/// <summary>The remains of giants.</summary>
public static class Bones
{
    static readonly Shades Ivory = new(0xc4a878, 0xf0e2c0);

    /// <summary>A half-sunk rib cage that lies along z, with some ribs broken.</summary>
    public static Sculpture Ribs(int pairs, float length, float height)
    {
        var model = new Sculpture();
        int vertebrae = pairs + 3;
        float girth = height / 15;

        // Takes a place counted in vertebrae, fractions included. The spine stands at 0.75 of the
        // height at the -z end, at full height in the middle and at 0.45 at the +z end, where the
        // droop sets in after 0.85 of the length.
        Vector3 Spine(float number)
        {
            float share = number / vertebrae;
            float droop = 2 * MathF.Max(0, share - 0.85f);
            return new(0, height * (0.55f + 0.45f * MathF.Sin(MathF.PI * (0.15f + 0.7f * share)) - droop), (share - 0.5f) * length);
        }

        for (int i = 0; i < vertebrae; i++)
        {
            float radius = girth * (1.15f - 0.5f * i / vertebrae);
            // Running from 0.06 to 0.94 leaves a gap of 0.12 between neighbours.
            Vector3[] vertebra = [Spine(i + 0.06f), Spine(i + 0.5f), Spine(i + 0.94f)];
            model.Tube(vertebra, [radius * 1.25f, radius * 0.8f, radius * 1.2f], 5, [Ivory[0.7f]]);
            model.Cone(Spine(i + 0.5f), Spine(i + 0.3f) + Vector3.UnitY * radius * 3.6f, radius * 0.6f, Ivory.Light);
        }

        for (int rib = 0; rib < pairs * 2; rib++)
        {
            // Whole-number division gives both ribs of a pair the same place: ribs 0 and 1 hang at
            // 1.5, the middle of the second vertebra. The first vertebra and the last two stay
            // bare.
            float number = rib / 2 + 1.5f;
            float width = height * (0.62f + 0.2f * MathF.Sin(MathF.PI * number / vertebrae));
            // Even ribs bend to +x, odd ones to -x; ribs 2, 9, 16 and so on are broken off at half
            // their reach.
            Rib(model, Spine(number), rib % 2 == 0 ? width : -width, girth, reach: rib % 7 == 2 ? 0.5f : 1);
        }

        return model;
    }

    /// <summary>The skull of a great predator without its jaw, about 4 long, the snout toward +z.</summary>
    public static Sculpture Skull()
    {
        Paint hollow = 0x3a2a24;
        Chain[] lumps =
        [
            Lumps.Block(new(0, 1.25f, -1.2f), new(0, 1.35f, -0.3f), 1, 0.85f, 0.9f, 0.55f),
            Lumps.Block(new(0, 1.2f, 0.2f), new(0, 1.05f, 1.2f), 0.72f, 0.62f, 0.45f, 0.55f),
            Lumps.Block(new(0, 1, 1.6f), new(0, 0.9f, 2), 0.55f, 0.5f, 0.4f, 0.55f),
            Lumps.Block(new(0.72f, 1.85f, -0.2f), new(0.5f, 1.95f, 0.7f), 0.26f, 0.2f, 0.2f, 0.3f),
            Lumps.Block(new(0.85f, 1.1f, -1.6f), new(0.95f, 0.5f, -1.9f), 0.25f, 0.4f, 0.4f, 0.3f),
            Lumps.Hole(new(0.6f, 1.5f, 0.05f), new(1.6f, 1.45f, 0.05f), 0.36f, 0.34f),
            Lumps.Hole(new(0.45f, 1.15f, 1.05f), new(1.2f, 1.1f, 1.05f), 0.34f, 0.2f),
            Lumps.Hole(new(0.9f, 1.4f, -1), new(1.8f, 1.3f, -1), 0.24f, 0.38f),
        ];

        var model = new Sculpture();
        model.Add(new Piece(lumps) { Triangles = 420, Cell = 0.1f, Painter = Ivory.Weathered, RigidJoint = 0 });
        // Seen through the holes in the bone, this box and the next look like shadow.
        model.Box(new(0, 1.4f, 0), new(0.5f, 0.3f, 0.4f), hollow);
        model.Box(new(0, 1.12f, 1.05f), new(0.36f, 0.18f, 0.3f), hollow);
        model.BothSides(() =>
        {
            for (int tooth = 0; tooth < 7; tooth++)
            {
                var root = new Vector3(0.56f - tooth * 0.035f, 0.85f, 0.35f + tooth * 0.3f);
                model.Cone(root, root + new Vector3(0.03f, -0.6f - 0.16f * (tooth % 2), -0.08f), 0.12f, Ivory.Light, 5);
            }
        });
        return model;
    }

    static void Rib(Sculpture model, Vector3 root, float width, float girth, float reach)
    {
        // In radians. From a root at height 3 a whole rib ends at 3 - 1.83 * 0.54 * 3.5 = -0.46,
        // in the ground, while a broken one, with half the sweep, stops in the air at 1.66.
        const float Sweep = 2.55f;
        float[] shares = [0, 0.2f, 0.4f, 0.6f, 0.8f, 1];

        Vector3 At(float share)
        {
            var (sin, cos) = MathF.SinCos(share * reach * Sweep);
            return root + new Vector3(sin * width, (cos - 1) * 0.54f * (root.Y + 0.5f), share * reach / 2);
        }

        float[] radii = [.. shares.Select(share => girth * (0.82f - 0.45f * share))];
        model.Tube([.. shares.Select(At)], radii, 4, [Ivory[0.6f], Ivory[0.8f], Ivory.Light]);
    }
}
