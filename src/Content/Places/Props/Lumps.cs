namespace Zelko.Content;

/// <summary>Short ways to melt rocks, crowns and clouds from a few lumps.</summary>
public static class Lumps
{
    const float Blend = 0.25f;

    public static Chain Ball(Vector3 center, float radius, float above, float below) =>
        new([new Ring(center, radius, above, below)]) { Blend = Blend };

    /// <summary>A lump along an axis, round (0) to boxy (1).</summary>
    public static Chain Block(Vector3 from, Vector3 to, float width, float above, float below, float boxiness, float blend = Blend) =>
        new([new Ring(from, width, above, below), new Ring(to, width, above, below)]) { Boxiness = boxiness, Blend = blend };

    /// <summary>A bore through the other lumps.</summary>
    public static Chain Hole(Vector3 from, Vector3 to, float width, float height) =>
        new([new Ring(from, width, height, height), new Ring(to, width, height, height)]) { Hollow = true, Blend = 0.08f };

    public static Sculpture Melt(int triangles, float cell, Func<Facet, Paint> painter, params Chain[] lumps)
    {
        var model = new Sculpture();
        model.Add(new Piece(lumps) { Symmetric = false, Triangles = triangles, Cell = cell, Painter = painter, RigidJoint = 0 });
        return model;
    }
}
