namespace Zelko.Engine;

/// <summary>A picture that a camera draws into, with depth and alpha. Its pixels live on the graphics card alone.</summary>
public sealed class RenderTexture(int pixelWidth, int pixelHeight) : Texture(pixelWidth, pixelHeight, [])
{
    /// <summary>How many times as wide and as high it is really drawn, which keeps it sharp in a large window.</summary>
    public int Oversampling { get; init; } = 3;
}
