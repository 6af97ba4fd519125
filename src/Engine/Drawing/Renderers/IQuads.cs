namespace Zelko.Engine;

/// <summary>A corner of a quad, with its texture coordinate.</summary>
public readonly record struct QuadCorner(Vector2 Position, Vector2 Uv, Vector4 Color);

/// <summary>Takes the quads of a <see cref="QuadRenderer"/>, in the space of its node.</summary>
public interface IQuads
{
    /// <summary>Draws the quads that follow with this material instead of the renderer's shared one.</summary>
    void Use(Material material);

    /// <summary>Four corners in their order round the quad; a triangle repeats its last one.</summary>
    void Add(in QuadCorner a, in QuadCorner b, in QuadCorner c, in QuadCorner d);

    /// <summary>An upright rectangle from its lower left to its upper right corner.</summary>
    void Add(Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax, Vector4 color) => Add(
        new(min, uvMin, color),
        new(new(min.X, max.Y), new(uvMin.X, uvMax.Y), color),
        new(max, uvMax, color),
        new(new(max.X, min.Y), new(uvMax.X, uvMin.Y), color));
}
