namespace Zelko.Content;

/// <summary>A corner of a face: carried by joints in a skinned model, swayed by the wind (0 to 1) in a rigid one.</summary>
public readonly record struct Corner(Vector3 Position, Binding Binding, float Sway = 0);

/// <summary>A flat triangle of one paint, clockwise from the front.</summary>
public readonly record struct Face(Corner A, Corner B, Corner C, Vector3 Normal, Paint Paint)
{
    /// <summary>What the face is a part of: it gives way to the lens as a whole. Without one the face never does.</summary>
    public Thing? Thing { get; init; }

    /// <summary>What the lamps of its place throw on it after dark.</summary>
    public Vector3 Lamplight { get; init; }

    public Corner this[int corner] => (corner % 3) switch { 0 => A, 1 => B, _ => C };

    public (Vector3 A, Vector3 B, Vector3 C) Positions => (A.Position, B.Position, C.Position);

    public bool Sways => A.Sway + B.Sway + C.Sway > 0;

    public Vector3 Center => (A.Position + B.Position + C.Position) / 3;
}

/// <summary>
/// A model in the making: flat faces gathered from melted pieces and hard parts, then packed into a mesh.
/// Models look along +z with their right side at +x, and a face's front is where Cross(b - a, c - a) points.
/// </summary>
public sealed partial class Sculpture(Skeleton? skeleton = null)
{
    /// <summary>How far a skin's normals lean from the smooth surface toward the facet.</summary>
    const float Faceting = 0.4f;

    public List<Face> Faces { get; } = [];

    /// <summary>The joints that carry the hard parts added from now on.</summary>
    public Binding Binding { get; set; } = 0;

    /// <summary>Set for a model seen from afar, so that makers of small parts can spare triangles.</summary>
    public bool Coarse { get; init; }

    /// <summary>Sets the <see cref="Binding"/>, for a call that adds parts right away.</summary>
    public Sculpture On(Binding binding)
    {
        Binding = binding;
        return this;
    }

    /// <summary>Adds a triangle that is lit by its own normal unless another is given. One without area is left out.</summary>
    public void Triangle(Vector3 a, Vector3 b, Vector3 c, Paint paint, Vector3? normal = null) =>
        Triangle(new Corner(a, Binding), new Corner(b, Binding), new Corner(c, Binding), paint, normal);

    public void Triangle(Corner a, Corner b, Corner c, Paint paint, Vector3? normal = null)
    {
        var own = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
        if (own.Length() > 1e-10f)
            Faces.Add(new Face(a, b, c, (normal ?? own).Unit(), paint));
    }

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Paint paint, Vector3? normal = null)
    {
        normal ??= Vector3.Cross(c - a, d - b);
        Triangle(a, b, c, paint, normal);
        Triangle(a, c, d, paint, normal);
    }

    /// <summary>Adds a quad whose front looks toward a direction, whichever way round its corners are given.</summary>
    public void QuadFacing(Vector3 direction, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Paint paint)
    {
        if (Vector3.Dot(Vector3.Cross(c - a, d - b), direction) > 0)
            Quad(a, b, c, d, paint);
        else
            Quad(d, c, b, a, paint);
    }

    /// <summary>Meshes a piece with a share of its triangles and paints it.</summary>
    public void Add(Piece piece, float share = 1)
    {
        var surface = new Thinning(piece.FineSurface, piece.DetailAt).DownTo((int)(piece.Triangles * share) / (piece.Symmetric ? 2 : 1));
        if (piece.Symmetric)
            BothSides(() => AddSkin(piece, surface));
        else
            AddSkin(piece, surface);
    }

    /// <summary>Adds another sculpture's faces, moved to a place.</summary>
    public void Add(Sculpture other, Matrix4x4 placement) => Placed(placement, () => Faces.AddRange(other.Faces));

    /// <summary>Moves all that <paramref name="build"/> adds.</summary>
    public void Placed(Matrix4x4 placement, Action build)
    {
        Corner Moved(Corner corner) => corner with { Position = Vector3.Transform(corner.Position, placement) };

        Matrix4x4.Invert(placement, out var inverse);
        var forNormals = Matrix4x4.Transpose(inverse);
        bool flips = placement.GetDeterminant() < 0;
        foreach (var (a, b, c, normal, paint) in Take(build))
        {
            var turned = Vector3.TransformNormal(normal, forNormals).Unit();
            Faces.Add(new Face(Moved(flips ? b : a), Moved(flips ? a : b), Moved(c), turned, paint));
        }
    }

    /// <summary>Adds what <paramref name="build"/> makes for the right side, and its mirror image on the left side's joints.</summary>
    public void BothSides(Action build)
    {
        var right = Take(build);
        Faces.AddRange(right);
        Faces.AddRange(right.Select(face => new Face(Mirror(face.B), Mirror(face.A), Mirror(face.C), face.Normal.Mirrored(), face.Paint)));
    }

    /// <summary>Adds what <paramref name="build"/> makes with backs to its faces, for leaves, sails and cloth.</summary>
    public void TwoSided(Action build)
    {
        var fronts = Take(build);
        Faces.AddRange(fronts);
        Faces.AddRange(fronts.Select(face => new Face(face.B, face.A, face.C, -face.Normal, face.Paint)));
    }

    /// <summary>Lets the wind move what <paramref name="build"/> adds, each corner as much as its place says.</summary>
    public void Swaying(Func<Vector3, float> swayAt, Action build)
    {
        Corner Swayed(Corner corner) => corner with { Sway = swayAt(corner.Position) };
        Faces.AddRange(Take(build).Select(face => face with { A = Swayed(face.A), B = Swayed(face.B), C = Swayed(face.C) }));
    }

    /// <summary>Changes the paint of all that <paramref name="build"/> adds.</summary>
    public void Repainted(Func<Face, Paint> paintOf, Action build) =>
        Faces.AddRange(Take(build).Select(face => face with { Paint = paintOf(face) }));

    public Sculpture AsOneThing() => AsPartOf(new Thing(Faces));

    public Sculpture AsPartOf(Thing? thing)
    {
        for (int i = 0; i < Faces.Count; i++)
            Faces[i] = Faces[i] with { Thing = thing };
        return this;
    }

    /// <summary>The finished mesh: skinned when the sculpture has a skeleton, else rigid.</summary>
    public Mesh ToMesh()
    {
        if (skeleton != null)
        {
            var body = ToMesh(Faces, complete: null);
            body.Balls = [.. Faces.GroupBy(face => face.C.Binding.First).SelectMany(faces => Thing.Fill(faces, faces.Key))];
            return body;
        }

        Thing?[] things = [null, .. Faces.Select(face => face.Thing).OfType<Thing>().Distinct()];
        ArgumentOutOfRangeException.ThrowIfGreaterThan(things.Length - 1, Mesh.MaxThings);
        var mesh = ToMesh(Faces, (face, vertex) => vertex with { Thing = Array.IndexOf(things, face.Thing), Lamplight = face.Lamplight });
        mesh.Balls = [.. things.Index().SelectMany(entry => entry.Item?.Balls.Select(ball => ball with { Part = entry.Index }) ?? [])];
        return mesh;
    }

    /// <summary>A mesh of some faces on this sculpture's skeleton, whose vertices a function may add to.</summary>
    public Mesh ToMesh(IEnumerable<Face> faces, Func<Face, Vertex, Vertex>? complete)
    {
        var mesh = new FacePacker(skinned: skeleton != null, complete).Pack(faces);
        skeleton?.Describe(mesh);
        return mesh;
    }

    List<Face> Take(Action build)
    {
        int first = Faces.Count;
        build();
        var added = Faces[first..];
        Faces.RemoveRange(first, added.Count);
        return added;
    }

    Corner Mirror(Corner corner) =>
        corner with { Position = corner.Position.Mirrored(), Binding = skeleton?.Opposite(corner.Binding) ?? corner.Binding };

    void AddSkin(Piece piece, Surface surface)
    {
        var corners = surface.Points.ConvertAll(point => new Corner(point, piece.BindingAt(point)));
        var smooth = surface.SmoothNormals();
        foreach (var triangle in surface.Triangles)
        {
            var (a, b, c, zones) = triangle;
            var center = (surface.Points[a] + surface.Points[b] + surface.Points[c]) / 3;
            var normal = surface.AreaNormal(triangle).Unit();
            var chain = piece.NearestChain(center);
            var paint = piece.Painter(new Facet(center, normal, chain, chain.Locate(center), zones));
            if (paint.Finish != Finish.Glow)
                paint *= piece.Openness(center, normal);

            Triangle(corners[a], corners[b], corners[c], paint, Vector3.Lerp((smooth[a] + smooth[b] + smooth[c]).Unit(), normal, Faceting));
        }
    }
}
