namespace Zelko;

/// <summary>Turns its node toward the camera; with y off it stays upright.</summary>
public sealed class iBillBoard : Component
{
    public bool x = true;
    public bool y = true;
    public bool z = true;

    protected override void OnFrame()
    {
        if (Camera.Main is { } camera)
            Node.Forward = (camera.Node.Position - Node.Position) * new Vector3(x ? 1 : 0, y ? 1 : 0, z ? 1 : 0);
    }
}
