namespace Zelko.Engine;

/// <summary>Draws what an orthographic camera sees: menus and the head-up display.</summary>
sealed class FlatPass(Gpu gpu, FlatBatch batch, View view)
{
    readonly FlatOrder order = new();
    bool depthIsClear;

    public void Draw()
    {
        depthIsClear = false;
        foreach (var (renderer, cut, _) in order.Gather(view))
        {
            var material = renderer.MaterialInUse;
            switch (renderer)
            {
                case QuadRenderer quads:
                    batch.Add(quads, cut);
                    break;
                case MeshRenderer { Mesh: { } mesh } when material.Shader.Surface == Surface.Flat:
                    batch.Add(mesh, renderer.Node.WorldMatrix, material, cut);
                    break;
                case MeshRenderer { Mesh: { } mesh } body:
                    DrawBody(body, mesh, cut);
                    break;
            }
        }
        batch.Flush();
    }

    /// <summary>A model among the flat things. Only such a one needs the depth, so it is cleared for the first.</summary>
    void DrawBody(MeshRenderer body, Mesh mesh, Rect? cut)
    {
        batch.Flush();
        if (!depthIsClear)
            Gl.Clear(null);
        depthIsClear = true;

        var material = body.MaterialInUse;
        Gl.Cut(cut);
        gpu.Draw(view, body, mesh, material, DrawMode.Of(material.Shader.Surface));
        Gl.Cut(null);
    }
}
