namespace Zelko;

/// <summary>Lets the camera beside it draw into a texture.</summary>
public sealed class RenderToTextureSetting : Component
{
    /// <summary>Twice as many pixels each way smooth the edges.</summary>
    const int Oversampling = 2;

    /// <summary>In pixels.</summary>
    public Vector2 TextureSize = new(256, 256);

    public RenderTexture? rt { get; private set; }

    protected override void OnWake()
    {
        if (Node.Get<Camera>() is not { } m_camera)
            return;

        m_camera.Target = rt = new((int)TextureSize.X, (int)TextureSize.Y) { Oversampling = Oversampling };
        m_camera.Aspect = (float)rt.PixelWidth / rt.PixelHeight;
    }
}
