using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Solids raised from a flat outline toward +z: the building blocks of signs.</summary>
static class Relief
{
    /// <summary>A flat piece with a bevelled rim, from any outline without holes.</summary>
    public static void Slice(
        this Sculpture model, Vector2[] outline, Paint paint, float z = 0, float thickness = 0.12f, float bevel = 0.09f)
    {
        outline = outline.Wound();
        var face = outline.Inset(bevel);
        model.Band(At(outline, z - thickness), At(outline, z + thickness - bevel), _ => paint * 0.8f);
        model.Band(At(outline, z + thickness - bevel), At(face, z + thickness), _ => paint);
        foreach (var corners in face.Triangles().Select(triangle => At(triangle, z + thickness)))
            model.Triangle(corners[0], corners[1], corners[2], paint);
    }

    /// <summary>A piece whose every edge rises to one peak, which gives it facets.</summary>
    public static void Gem(this Sculpture model, Vector2[] outline, Paint paint, Vector3 peak, float z = 0)
    {
        const float HalfRim = 0.06f;
        outline = outline.Wound();
        model.Band(At(outline, z - HalfRim), At(outline, z + HalfRim), _ => paint * 0.8f);
        model.Fan(At(outline, z + HalfRim), peak + Vector3.UnitZ * z, _ => paint);
    }

    /// <summary>A ring that lies flat in the picture.</summary>
    public static void Hoop(this Sculpture model, Vector2 center, float radius, float thickness, Paint paint, int corners = 10)
    {
        foreach (var (from, to) in Polygon.Disc(radius, corners, center.X, center.Y).Edges())
            model.Tube([new(Vector2.Lerp(from, to, -0.1f), 0), new(Vector2.Lerp(from, to, 1.1f), 0)], [thickness, thickness], 5, [paint]);
    }

    static Vector3[] At(Vector2[] outline, float z) => [.. outline.Select(corner => new Vector3(corner, z))];
}
