namespace Zelko.Engine;

/// <summary>Draws what an orthographic camera sees: menus and the head-up display.</summary>
sealed class FlatPass(Gpu gpu, FlatBatch batch, View view)
{
    readonly FlatOrder order = new();

    public void Draw()
    {
        bool depthIsClear = false;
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
                    batch.Flush();
                    if (!depthIsClear)
                        gpu.Gl.Clear(null);
                    depthIsClear = true;
                    gpu.Gl.Cut(cut);
                    gpu.Draw(view, body, mesh, material, DrawMode.Of(material.Shader.Surface));
                    gpu.Gl.Cut(null);
                    break;
            }
        }
        batch.Flush();
    }
}
