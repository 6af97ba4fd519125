using System.Runtime.CompilerServices;

namespace Zelko.Engine;

/// <summary>Finds the colours of the creature at a point, so that what flies off it looks like it.</summary>
static class BodyColors
{
    static readonly ConditionalWeakTable<Mesh, Palette> ByMesh = [];

    /// <summary>The palette of the skinned mesh that has the nearest bone.</summary>
    public static Palette Near(Vector3 point)
    {
        Mesh? nearest = null;
        float least = float.MaxValue;
        foreach (var renderer in Single<Scenery>.Instance.Renderers)
        {
            if (renderer is not SkinnedRenderer { Mesh.Triangles.Length: > 0 } skin || skin.Bounds.DistanceTo(point) > 0)
                continue;

            foreach (var bone in skin.Bones)
                if (bone is not null && Vector3.Distance(bone.Position, point) is var distance && distance < least)
                    (nearest, least) = (skin.Mesh, distance);
        }
        return nearest is null ? Palette.OfBody : ByMesh.GetValue(nearest, static mesh => Palette.From(MainColor(mesh)));
    }

    // Strong colours count most: a creature is known by its hue, not by its pale belly or its teeth.
    static Vector3 MainColor(Mesh mesh)
    {
        var sum = Vector4.Zero;
        foreach (var face in mesh.Triangles.Chunk(3))
        {
            var (a, b, c) = (mesh.Vertices[face[0]], mesh.Vertices[face[1]], mesh.Vertices[face[2]]);
            var color = c.Color.AsVector3();
            float strength = MathF.Max(color.X, MathF.Max(color.Y, color.Z)) - MathF.Min(color.X, MathF.Min(color.Y, color.Z));
            sum += new Vector4(color, 1) * (strength + 0.01f) * Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Length();
        }
        return sum.W > 0 ? sum.AsVector3() / sum.W : Vector3.One;
    }
}
