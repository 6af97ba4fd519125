using System.Runtime.CompilerServices;

namespace Zelko.Engine;

/// <summary>Finds the colours of the creature at a point, so that what flies off it looks like it.</summary>
static class BodyColors
{
    static readonly ConditionalWeakTable<Mesh, Palette> ByMesh = [];

    /// <summary>The palette of the skinned mesh that has the nearest bone. An ornament, which casts no shadow, does not count.</summary>
    public static Palette Near(Vector3 point)
    {
        Mesh? nearest = null;
        float least = float.MaxValue;
        foreach (var renderer in Single<Scenery>.Instance.Renderers)
        {
            if (renderer is not SkinnedRenderer { Shadows: not Shadows.None, Mesh.Triangles.Length: > 0 } skin
                || skin.Bounds.DistanceTo(point) > 0)
                continue;

            float distance = DistanceToBones(skin, point);
            if (distance < least)
                (nearest, least) = (skin.Mesh, distance);
        }
        return nearest == null ? Palette.OfBody : ByMesh.GetValue(nearest, static mesh => Palette.From(MainColor(mesh)));
    }

    static float DistanceToBones(SkinnedRenderer skin, Vector3 point)
    {
        float least = float.MaxValue;
        foreach (var bone in skin.Bones)
            if (bone != null)
                least = MathF.Min(least, Vector3.Distance(bone.Position, point));
        return least;
    }

    // A creature is known by one hue; its pale belly and its accents would only make a mean muddy.
    static Vector3 MainColor(Mesh mesh)
    {
        // A hue is told by the order of red, green and blue, which takes three bits.
        var byHue = new Vector4[1 << 3];
        foreach (int[] face in mesh.Triangles.Chunk(3))
        {
            var (a, b, c) = (mesh.Vertices[face[0]], mesh.Vertices[face[1]], mesh.Vertices[face[2]]);
            var color = c.Color.AsVector3();
            float brightest = Colors.Brightest(color) + 0.01f;
            float purity = 1 - MathF.Min(color.X, MathF.Min(color.Y, color.Z)) / brightest;
            float area = Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Length();
            int hue = (color.X > color.Y ? 1 : 0) + (color.Y > color.Z ? 2 : 0) + (color.Z > color.X ? 4 : 0);
            byHue[hue] += new Vector4(color, 1) * purity * purity * area;
        }

        const float Brightening = 1.25f;
        var sum = byHue.MaxBy(each => each.W);
        return sum.W > 0 ? Vector3.Min(sum.AsVector3() / sum.W * Brightening, Vector3.One) : Vector3.One;
    }
}
