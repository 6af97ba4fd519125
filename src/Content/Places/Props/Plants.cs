/*
 * Builds a bush, a fern and a thicket, and offers Frond and Tuft as extensions that add a leaf or
 * some grass to a model the caller already has. Bush melts three lumps into one mesh, while Fern
 * and Brambles assemble theirs from curved leaves, tubes and cones. Frond is the shared leaf,
 * coloured from FrondGreen. Random draws come from one generator in sequence, so adding or
 * reordering a draw changes what is built after it.
 */
namespace Zelko.Content;

/// <summary>Bushes, ferns and brambles.</summary>
public static class Plants
{
    static readonly Shades FrondGreen = new(0x3c8442, 0x9cc454);

    public static Sculpture Bush(int seed, Shades leaves, Paint? berries = null)
    {
        var dice = new Random(seed);
        Chain Ball(float x, float y, float radius) => Lumps.Ball(new(x, y, dice.Between(-0.35f, 0.35f)), radius, radius, 0.45f);

        // Leaves get lighter with height and where they face up: a face at y 1 looking straight up
        // scores 0.85 before the hash adds its speckle.
        var model = Lumps.Melt(
            48,
            0.16f,
            facet => leaves[0.55f * facet.Center.Y + 0.3f * facet.Normal.Y + 0.15f * Shaping.Hash(facet.Center)],
            Ball(-0.8f, 0.25f, 0.56f),
            Ball(0, 0.45f, 0.72f),
            Ball(0.8f, 0.25f, 0.6f));
        // Berries sit on the first six faces that look upward, or fewer if there are not as many.
        // The list is made before the loop because the cones are added to the same model.
        if (berries is { } paint)
            foreach (var face in model.Faces.Where(face => face.Normal.Y > 0.2f).Take(6).ToList())
                model.Cone(face.Center, face.Center + face.Normal * 0.12f, 0.1f, paint);

        return model;
    }

    public static Sculpture Fern()
    {
        const int Fronds = 7;

        var model = new Sculpture();
        var root = Vector3.UnitY * 0.15f;
        model.Swaying(point => point.Y * 0.4f, () =>
        {
            for (int i = 0; i < Fronds; i++)
            {
                // The remainders vary the fronds without dice: reaches are 0.85, 1.05 and 1.25,
                // and the longer ones arch lower.
                var reach = Plan.Around(i * MathF.Tau / Fronds + 0.15f * (i % 2), 0.85f + 0.2f * (i % 3));
                model.Frond(root, reach * 0.4f + Vector3.UnitY * (1.1f - 0.15f * (i % 3)), reach + Vector3.UnitY * 0.4f, 0.17f, 2);
            }
        });
        return model;
    }

    /// <summary>A leaf shaped like a roof, along a curve from its root to its tip.</summary>
    public static void Frond(this Sculpture model, Vector3 root, Vector3 bend, Vector3 tip, float width, int segments)
    {
        // The tip must lie to the side of the root, not straight above it, or this product is zero
        // and gives no direction for the width.
        var across = Vector3.Cross(Vector3.UnitY, tip - root).Unit();
        Vector3 At(int segment, int side)
        {
            float share = (float)segment / segments;
            // The width starts at about 0.37 of the full one, is nearly full halfway and falls to
            // zero at the tip, which closes the leaf. Segments must be at least 1, as the share
            // divides by it.
            float breadth = width * MathF.Sin(MathF.PI * (0.12f + 0.88f * share));
            return Shaping.Arc(root, bend, tip, share) + (across * side - Vector3.UnitY * 0.28f * Math.Abs(side)) * breadth;
        }

        Paint PaintOf(int segment, int _) => FrondGreen[(float)segment / segments];
        // The three rows are the left edge, the rib and the right edge. Both edges drop by 0.28 of
        // the breadth, which gives the roof shape.
        model.Sheet(segments + 1, 3, (segment, row) => new Corner(At(segment, row - 1), 0), PaintOf);
    }

    /// <summary>A thicket of violet canes with red thorns over dark leaves, about 2.6 in radius.</summary>
    public static Sculpture Brambles()
    {
        const int Canes = 17;
        const int Joints = 6;
        const float Buried = 0.4f;

        // The fixed seed makes the same thicket on every call.
        var dice = new Random(3);
        var model = new Sculpture();
        AddUndergrowth(model);
        Paint[] bark = [0x3a2440, 0x4a2a4c, 0x5e3058, 0x743a62];
        for (int cane = 0; cane < Canes; cane++)
        {
            float angle = cane * Shaping.GoldenAngle;
            var root = Plan.Around(angle, dice.Between(0.2f, 1.9f));
            // A cane heads off 1.3 to 2.3 radians from its root's direction, so canes cross one
            // another instead of spreading like a star.
            var end = root + Plan.Around(angle + dice.Between(1.3f, 2.3f), dice.Between(1, 1.6f));
            var bend = (root + end) / 2 + Vector3.UnitY * dice.Between(2, 3.2f);
            Vector3[] way =
            [
                .. Enumerable.Range(0, Joints)
                    .Select(joint => Shaping.Arc(root, bend, end, joint / (Joints - 1f)) - Vector3.UnitY * Buried),
            ];

            // One radius per joint: change Joints and this list must change with it.
            model.Tube(way, [0.09f, 0.085f, 0.075f, 0.065f, 0.05f, 0.03f], 4, bark, caps: false);
            // The end joints are buried, so thorns go on the four between them and leaves on the
            // middle two.
            foreach (var joint in way[1..^1])
            {
                var outward = Plan.Around(dice.Angle(), 0.13f) with { Y = 0.2f };
                model.Cone(joint, joint + outward, 0.05f, 0xf05a50, 3);
            }
            foreach (var joint in way[2..^2])
                model.Frond(joint, joint + Vector3.UnitY * 0.16f, joint + Plan.Around(dice.Angle(), 0.46f), 0.2f, 2);
        }

        return model;
    }

    // Blades are lit like the ground below them, from both sides: by their own normals they would flicker dark.
    public static void Tuft(this Sculpture model, Random dice, Vector3 root, float height, Paint paint)
    {
        const int Blades = 3;
        const float HalfWidth = 0.05f;

        // The caller's dice are advanced here, so the order in which tufts are added affects their
        // shape.
        float turn = dice.Angle();
        for (int blade = 0; blade < Blades; blade++)
        {
            float angle = turn + blade * MathF.Tau / Blades;
            var foot = root + Plan.Around(angle, 0.06f);
            var side = Plan.Around(angle + MathF.PI / 2, HalfWidth);
            var reach = (Plan.Around(angle, 0.45f) + Vector3.UnitY) * height * dice.Between(0.7f, 1.1f);
            // Only the tip sways; the two foot corners stay fixed to the ground.
            var tip = new Corner(foot + reach, 0, Sway: 0.3f);
            var (left, right) = (new Corner(foot - side, 0), new Corner(foot + side, 0));
            model.Triangle(left, right, tip, paint, Vector3.UnitY);
            model.Triangle(right, left, tip, paint, Vector3.UnitY);
        }
    }

    /// <summary>A low mound of old leaves, whose rim lies in the ground.</summary>
    static void AddUndergrowth(Sculpture model)
    {
        (float Radius, float Height)[] profile = [(0, 0.4f), (1, 0.32f), (1.8f, 0.18f), (2.5f, -0.3f)];
        var leaves = new Shades(0x2e4434, 0x587440);
        // The variation multiplies the heights, so the rim's -0.3 remains below ground for any
        // factor above zero.
        model.Loft(
            profile.Length,
            sides: 11,
            knot => Plan.Around(knot.Angle, profile[knot.Ring].Radius * knot.Vary(3, 0.2f))
                + Vector3.UnitY * profile[knot.Ring].Height * knot.Vary(9, 0.5f),
            face => leaves[Shaping.Hash(face.Center)]);
    }
}
