namespace Zelko;

/// <summary>A filled star whose corners can be drawn in one by one, as a chart of several values.</summary>
public class VUIPolygon : VUIControl
{
    /// <summary>A corner: its degrees from the datum line, its full distance from the origin, and its colour.</summary>
    public record struct VertexData(float angle, float length, Vector4 color);

    /// <summary>Whether the last corner is joined to the first.</summary>
    public bool around;

    public Shader? shader;
    public Vector3 center;
    public Vector4 centerColor = Colors.White;

    /// <summary>The direction of the angle 0.</summary>
    public Vector3 datumLine = Vector3.UnitY;

    /// <summary>The axis about which the angles turn.</summary>
    public Vector3 normalLine = Vector3.UnitZ;

    public VertexData[] vertices = [];

    readonly List<float> lengths = [];
    readonly VUIGeometry geometry = new();

    public Vector3 DatumLine => Vector3.Transform(datumLine, Node.Rotation);

    public Vector3 NormalLine => Vector3.Transform(normalLine, Node.Rotation);

    VUIDrawSprite drawSprite => Node.GetOrAdd<VUIDrawSprite>();

    protected override void OnWake()
    {
        lengths.AddRange(vertices.Select(_ => 1f));
        drawSprite.material = new(shader ?? Shaders.Sprite);
    }

    protected override void OnStart() => Draw();

    protected override void OnGizmos()
    {
        var from = Node.Position + center;
        foreach (var corner in vertices)
            Guide(corner.color, from + Vector3.Transform(DirectionOf(corner), Node.Rotation) * corner.length);
        Guide(new(1, 0, 0, 1), Node.Position + DatumLine);
        Guide(new(0, 0, 1, 1), Node.Position + NormalLine);

        void Guide(Vector4 color, Vector3 to)
        {
            Gizmos.Color = color;
            Gizmos.Line(from, to);
        }
    }

    /// <summary>Sets the share of its full distance that a corner stands at; false when there is no such corner.</summary>
    public bool SetLength(int index, float length, bool immediately)
    {
        if (!GetLength(index, out float before))
            return false;

        lengths[index] = Maths.Clamp01(length);
        if (immediately && lengths[index] != before)
            UpdateDraw(index);
        return true;
    }

    public bool GetLength(int index, out float length)
    {
        length = lengths.ElementAtOrDefault(index);
        return index >= 0 && index < lengths.Count;
    }

    public void UpdateDraw(int index)
    {
        if (index < 0 || index + 1 >= geometry.Vertices.Count)
            return;

        geometry.Vertices[index + 1] = PlaceOf(index);
        drawSprite.Draw(geometry);
    }

    public void UpdateDraw() => Draw();

    public void Draw()
    {
        var corners = Enumerable.Range(0, lengths.Count);
        geometry.Clear();
        geometry.Vertices.AddRange([center, .. corners.Select(PlaceOf)]);
        geometry.Colors.AddRange([centerColor, .. vertices.Select(corner => corner.color)]);

        var order = corners.OrderBy(index => Maths.Repeat(vertices[index].angle, 360)).ToList();
        if (around && order.Count > 0)
            order.Add(order[0]);
        for (int i = 1; i < order.Count; i++)
            geometry.Triangles.AddRange([0, order[i - 1] + 1, order[i] + 1]);
        drawSprite.Draw(geometry);
    }

    Vector3 PlaceOf(int index) => DirectionOf(vertices[index]) * vertices[index].length * lengths[index];

    Vector3 DirectionOf(VertexData corner) => Maths.Normal(Vector3.Transform(datumLine, Maths.AngleAxis(corner.angle, normalLine)));
}
