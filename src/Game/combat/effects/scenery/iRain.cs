namespace Zelko;

/// <summary>Keeps a small volume of weather over the camera, so that it seems to be everywhere.</summary>
public sealed class iRain : Component
{
    public Vector3 offset;

    protected override void OnFrame()
    {
        if (Camera.Main is { } camera)
            Node.Position = camera.Node.Position + offset;
    }
}
