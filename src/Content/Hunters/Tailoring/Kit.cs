namespace Zelko.Content;

/// <summary>The small things that hang on belts and packs. All stand out along z from the point they are given, or against it.</summary>
static class Kit
{
    public static readonly Paint Brass = Paint.Gloss(0xe0b040);
    public static readonly Paint Steel = Paint.Gloss(0xa8b0ba);
    public static readonly Paint Iron = 0x454a54;
    public static readonly Paint Ivory = 0xf3e6c4;
    public static readonly Paint Rope = 0xc9a868;

    /// <summary>A box whose upright edges and ends are rounded off.</summary>
    public static void Bale(this Sculpture model, Vector3 center, Vector3 half, Paint paint)
    {
        (float X, float Z)[] outline = [(0.7f, 1), (1, 0.6f), (1, -0.6f), (0.7f, -1), (-0.7f, -1), (-1, -0.6f), (-1, 0.6f), (-0.7f, 1)];
        Vector3[] Level(float y, float size) =>
            [.. outline.Select(point => center + new Vector3(point.X * size, y, point.Z * size) * half)];

        model.Fan([.. Enumerable.Reverse(Level(-1, 0.8f))], center - Vector3.UnitY * half.Y, _ => paint * 0.8f);
        model.Band(Level(-1, 0.8f), Level(-0.72f, 1), _ => paint * 0.9f);
        model.Band(Level(-0.72f, 1), Level(0.72f, 0.97f), _ => paint);
        model.Band(Level(0.72f, 0.97f), Level(1, 0.78f), _ => paint * 1.05f);
        model.Fan(Level(1, 0.78f), center + Vector3.UnitY * half.Y, _ => paint * 1.05f);
    }

    /// <summary>A bag with a flap, buttoned on both its faces.</summary>
    public static void Pouch(this Sculpture model, Vector3 center, Vector3 half, Paint paint)
    {
        model.Bale(center, half, paint);
        model.Box(center + Vector3.UnitY * half.Y * 0.6f, half * new Vector3(1.02f, 0.45f, 1.1f), paint * 0.78f, top: 0.9f);
        model.Box(center + Vector3.UnitY * half.Y * 0.2f, new(0.009f, 0.011f, half.Z * 1.1f + 0.004f), Brass);
    }

    public static void BeltPouch(this Sculpture model, Paint paint) =>
        model.Pouch(new(0, -0.035f, 0.025f), new(0.045f, 0.055f, 0.03f), paint);

    /// <summary>A closed ring round an axis.</summary>
    public static void Hoop(this Sculpture model, Vector3 center, Vector3 axis, float radius, float thickness, Paint paint, int sides = 10)
    {
        axis = axis.Unit();
        var (first, second) = Shaping.Frame(axis);
        Vector3[] Edge(float outward, float along) => Sculpture.Circle(
            center + axis * along * thickness, first * (radius + outward * thickness), second * (radius + outward * thickness), sides);

        Vector3[][] edges = [Edge(0, -1), Edge(1, 0), Edge(0, 1), Edge(-1, 0)];
        for (int edge = 0; edge < edges.Length; edge++)
            model.Band(edges[edge], edges[(edge + 1) % edges.Length], _ => paint);
    }

    public static void Ball(this Sculpture model, Vector3 center, float radius, Paint paint, int sides = 7) => model.Lathe(
        center, [(0, -radius), (radius * 0.7f, -radius * 0.7f), (radius, 0), (radius * 0.7f, radius * 0.7f), (0, radius)], sides, [paint]);

    /// <summary>A crystal: a prism that swells from its foot and ends in a point.</summary>
    public static void Shard(this Sculpture model, Vector3 foot, Vector3 tip, float radius, Paint paint) => model.Repainted(
        face => paint.Speckled(face.Normal, 0.3f),
        () => model.Tube([foot, Vector3.Lerp(foot, tip, 0.62f), tip], [radius * 0.6f, radius, 0], 5, [paint]));

    /// <summary>A tooth or claw that curves toward a side on its way to the tip.</summary>
    public static void Fang(this Sculpture model, Vector3 foot, Vector3 tip, Vector3 bow, float radius, Paint? root = null) =>
        model.Horn(foot, (foot + tip) / 2 + bow, tip, radius, root ?? Ivory * 0.85f, Ivory, sides: 5);

    public static void Quill(this Sculpture model, Vector3 foot, Vector3 tip, Vector3 across, Paint heart, Paint rim)
    {
        var along = tip - foot;
        var wide = across.Across(along.Unit()).Unit() * along.Length();
        model.Plate(foot, along, wide, 0.005f, [(0, -0.03f), (0.6f, -0.15f), (1, 0), (0.6f, 0.15f), (0, 0.03f)], heart, rim);
    }

    /// <summary>A blanket rolled up across the back and strapped twice.</summary>
    public static void Bedroll(this Sculpture model, Vector3 center, float radius, Paint blanket, Paint strap)
    {
        Vector3 At(float x) => center + Vector3.UnitX * x;

        model.Rod(At(-0.19f), At(0.19f), radius, blanket);
        model.Rod(At(-0.196f), At(0.196f), radius * 0.55f, blanket * 0.65f);
        model.BothSides(() => model.Rod(At(0.09f), At(0.118f), radius + 0.006f, strap));
    }

    /// <summary>An upright bottle or tank with a stopper.</summary>
    public static void Flask(this Sculpture model, Vector3 foot, float radius, float height, Paint body, Paint stopper) => model.Lathe(
        foot,
        [(0, 0), (radius * 0.8f, 0), (radius, height * 0.1f), (radius, height * 0.65f), (radius * 0.42f, height * 0.82f),
            (radius * 0.48f, height), (0, height)],
        8,
        [body, body, body, body, stopper]);

    /// <summary>A knife that hangs in its sheath.</summary>
    public static void Knife(this Sculpture model, Paint sheath)
    {
        model.Tube([new(0, 0, 0.02f), new(0.02f, -0.16f, 0.04f), new(0.045f, -0.24f, 0.045f)], [0.026f, 0.024f, 0.004f], 4, [sheath]);
        model.Box(new(0, 0.005f, 0.02f), new(0.036f, 0.007f, 0.016f), Brass);
        model.Rod(new(0, 0, 0.02f), new(-0.012f, 0.09f, 0.02f), 0.014f, Ivory, 5);
    }
}
