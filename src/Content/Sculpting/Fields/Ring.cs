namespace Zelko.Content;

/// <summary>A cross-section of a chain: its centre, its half-width, its heights above and below, and the joint from here on.</summary>
public readonly record struct Ring(Vector3 Center, float Width, float Above, float Below, int Joint = 0)
{
    /// <summary>A ring that is as high above its centre as below.</summary>
    public static Ring Oval(float x, float y, float z, float width, float height, int joint = 0) =>
        new(new Vector3(x, y, z), width, height, height, joint);

    public Vector3 Radii => new(Width, Above, Below);

    public Ring WithRadii(Vector3 radii) => this with { Width = radii.X, Above = radii.Y, Below = radii.Z };

    public Ring Toward(Ring other, float share) =>
        WithRadii(Vector3.Lerp(Radii, other.Radii, share)) with { Center = Vector3.Lerp(Center, other.Center, share) };
}
