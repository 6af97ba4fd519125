namespace Zelko.Engine;

/// <summary>Matrices from our left-handed space to OpenGL's cube, whose depth runs from -1 to 1, unlike that of .NET's own.</summary>
static class Projections
{
    public static Matrix4x4 View(Vector3 position, Quaternion rotation) =>
        Matrix4x4.CreateTranslation(-position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(rotation));

    public static Matrix4x4 Perspective(Vector2 halfExtentAtOne, float near, float far) => new(
        1 / halfExtentAtOne.X, 0, 0, 0,
        0, 1 / halfExtentAtOne.Y, 0, 0,
        0, 0, (far + near) / (far - near), 1,
        0, 0, -2 * far * near / (far - near), 0);

    public static Matrix4x4 Orthographic(Vector2 halfExtent, float near, float far) => new(
        1 / halfExtent.X, 0, 0, 0,
        0, 1 / halfExtent.Y, 0, 0,
        0, 0, 2 / (far - near), 0,
        0, 0, -(far + near) / (far - near), 1);
}
