using Zelko.Content;

namespace Zelko.Bake;

/// <summary>The paints and the plump building blocks of small things, which must still read at forty pixels.</summary>
static class Solids
{
    public static readonly Paint Ivory = 0xf8ecca;
    public static readonly Paint Gold = Paint.Gloss(0xf6b52a);
    public static readonly Paint Steel = Paint.Gloss(0xb4c2ce);
    public static readonly Paint Wood = 0x9c5e2e;
    public static readonly Paint Cord = 0xe0402a;

    static readonly float[] TuskGirths = [1, 0.97f, 0.85f, 0.64f, 0.36f, 0];

    /// <summary>A bent cone that stays thick for long: a tooth, a claw, a horn.</summary>
    public static void Tusk(this Sculpture model, Vector3 foot, Vector3 bend, Vector3 tip, float radius, Paint root, Paint point)
    {
        float[] shares = [.. TuskGirths.Select((_, ring) => ring / (TuskGirths.Length - 1f))];
        model.Tube(
            [.. shares.Select(share => Shaping.Arc(foot, bend, tip, share))],
            [.. TuskGirths.Select(girth => girth * radius)],
            7,
            [.. shares.Select(share => root.Mix(point, MathF.Min(1, share * share * 2.2f)))]);
    }

    /// <summary>A faceted ball whose corners stray by a share of its size: a knuckle, a drop, a rock.</summary>
    public static void Lump(this Sculpture model, Vector3 center, Vector3 size, Paint paint, float roughness = 0)
    {
        const int Bands = 5;
        (float, float)[] profile =
            [.. Enumerable.Range(0, Bands + 1).Select(ring => MathF.SinCos(ring * MathF.PI / Bands)).Select(at => (at.Sin, -at.Cos))];

        // Rounded, so that the corners which meet at a pole stray together.
        float Stray(Vector3 point) => roughness * (2 * Shaping.Hash(Vector3.Round(point * 8) + size) - 1);
        model.Lathe(center, profile, 8, [paint], point => point * size * (1 + Stray(point)));
    }

    public static void Ball(this Sculpture model, Vector3 center, float radius, Paint paint) => model.Lump(center, new(radius), paint);

    /// <summary>A crystal that stands on its foot and ends in a point.</summary>
    public static void Shard(this Sculpture model, Vector3 foot, Vector3 tip, float radius, Paint paint) => model.Tube(
        [foot, Vector3.Lerp(foot, tip, 0.25f), Vector3.Lerp(foot, tip, 0.72f), tip],
        [radius * 0.75f, radius * 0.85f, radius, 0],
        5,
        [paint * 0.7f, paint * 0.8f, paint.Glossy, paint.Glossy.Mix(Vector3.One, 0.5f)]);

    /// <summary>A ring round an axis: a cord, a clasp, a bangle.</summary>
    public static void Loop(this Sculpture model, Vector3 center, Vector3 axis, float radius, float thickness, Paint paint)
    {
        const int Corners = 12;
        var (side, up) = Shaping.Frame(axis.Unit());
        var round = Sculpture.Circle(center, side * radius, up * radius, Corners);
        Vector3[] Section(int corner) =>
            Sculpture.Circle(round[corner], axis.Unit() * thickness, (round[corner] - center).Unit() * thickness, 6);

        for (int corner = 0; corner < Corners; corner++)
            model.Band(Section(corner), Section((corner + 1) % Corners), _ => paint);
    }

    /// <summary>A four-pointed glint that faces +z.</summary>
    public static void Sparkle(this Sculpture model, Vector3 center, float size) =>
        model.Fan(
            [.. Polygon.Star(4, size, size * 0.32f).Select(corner => center + new Vector3(corner, 0))],
            center,
            side => Paint.Glow(side % 2 == 0 ? 0xfffbe0 : 0xffdf6a));

    /// <summary>Turns what <paramref name="build"/> adds to the left in the picture, by degrees about a pivot, and shifts it.</summary>
    public static void Leaning(this Sculpture model, float degrees, Vector3 pivot, Vector3 shift, Action build) =>
        model.Placed(Matrix4x4.CreateRotationZ(float.DegreesToRadians(degrees), pivot) * Matrix4x4.CreateTranslation(shift), build);
}
