using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Takes pictures of the game's own models, from their baked meshes.</summary>
static class Likeness
{
    const float TipWidth = 270, TipHeight = 180;

    /// <summary>The faces of the mesh at a resource path.</summary>
    public static List<Face> FacesOf(string path)
    {
        var mesh = Resources.Mesh(path) ?? throw new FileNotFoundException($"no mesh was baked as \"{path}\"");
        Corner CornerOf(int index)
        {
            var vertex = mesh.Vertices[index];
            return new(vertex.Position, new Binding(vertex.Bone, vertex.SecondBone, 1 - vertex.SecondWeight));
        }

        return
        [
            .. from triangle in mesh.Triangles.Chunk(3)
               let last = mesh.Vertices[triangle[2]]
               let paint = new Paint(last.Color.AsVector3(), last.Finish)
               select new Face(CornerOf(triangle[0]), CornerOf(triangle[1]), CornerOf(triangle[2]), last.Normal, paint),
        ];
    }

    /// <summary>The faces where a pose has them. Those that it shrinks to nothing are left out.</summary>
    public static List<Face> In(this IEnumerable<Face> faces, Pose pose)
    {
        const float Hidden = 0.1f;
        Corner Moved(Corner corner) => corner with { Position = pose.Position(corner) };
        return
        [
            .. from face in faces
               let normal = Vector3.TransformNormal(face.Normal, pose[face.C.Binding.Strongest])
               where normal.Length() > Hidden
               select new Face(Moved(face.A), Moved(face.B), Moved(face.C), normal.Unit(), face.Paint),
        ];
    }

    /// <summary>The large picture over a tip of the loading screen.</summary>
    public static PaintedFrame ForTip(string name, IReadOnlyList<Face> faces, ModelView view) =>
        ModelPicture.Frame(name, TipWidth, TipHeight, faces, view with { Fill = 0.97f, Ink = 0, Contour = 0, Samples = 2 });

    /// <summary>A close-up that shows only within a window, both as large as the frame's body and margin.</summary>
    public static PaintedFrame Through(
        Vector2[] window, string name, float side, float margin, IReadOnlyList<Face> faces, ModelView view, Action<Brush>? ground = null)
    {
        // Drawn larger than the frame, so that no ink runs along the cut.
        float reach = margin + 2;
        using var picture = ModelPicture.Frame(name, side + 2 * reach, side + 2 * reach, faces, view).Image;
        var place = new Rect(-reach, -reach, side + 2 * reach, side + 2 * reach);
        return PaintedFrame.Paint(name, side, side, Paint, margin);

        void Paint(Brush brush)
        {
            ground?.Invoke(brush);
            brush.Within(window, () => brush.Picture(picture, place));
        }
    }
}
