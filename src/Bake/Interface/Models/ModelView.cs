namespace Zelko.Bake;

/// <summary>How a model stands in its picture. Unturned, it shows its +z side, with +x to the right and +y up.</summary>
/// <param name="Yaw">Degrees about the upright axis; then the pitch tips it to the viewer and the roll turns the picture.</param>
sealed record ModelView(float Yaw = 0, float Pitch = 0, float Roll = 0)
{
    /// <summary>The share of the picture into which the whole model is fitted.</summary>
    public float Fill { get; init; } = 0.86f;

    /// <summary>In place of fitting: the model's point in the picture's middle, and the metres from its bottom to its top.</summary>
    public (Vector3 Center, float Height)? CloseUp { get; init; }

    /// <summary>The width of the ink round it, in units.</summary>
    public float Ink { get; init; } = 0.8f;

    /// <summary>The width in units of the dark line along which a part stands out from what lies behind it.</summary>
    public float Contour { get; init; }

    /// <summary>Samples per pixel along each axis; a large picture is smooth enough with fewer.</summary>
    public int Samples { get; init; } = 4;

    public float Brightness { get; init; } = 1;

    public Matrix4x4 Turn =>
        Matrix4x4.CreateRotationY(float.DegreesToRadians(Yaw))
        * Matrix4x4.CreateRotationX(float.DegreesToRadians(Pitch))
        * Matrix4x4.CreateRotationZ(float.DegreesToRadians(Roll));
}
