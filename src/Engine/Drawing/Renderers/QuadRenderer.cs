namespace Zelko.Engine;

/// <summary>Shows flat quads, which are merged with those of its neighbours in the drawing order that have the same material.</summary>
public abstract class QuadRenderer : Renderer
{
    /// <summary>Among renderers at the same world z, a higher depth is drawn later.</summary>
    public int Depth;

    protected internal override Shader DefaultShader => Shaders.Sprite;

    /// <summary>Asked in each frame in which the renderer is drawn, and so must not allocate.</summary>
    public abstract void WriteQuads(IQuads quads);
}
