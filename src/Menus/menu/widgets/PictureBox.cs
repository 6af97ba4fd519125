namespace Zelko;

/// <summary>The room for a picture that code chooses: a long gun and a square helmet each fill it as far as their shape allows.</summary>
public sealed class PictureBox : Component
{
    public Vector2 size;

    public void Fit(Vector2 picture)
    {
        if (picture.X <= 0 || picture.Y <= 0)
            return;

        float scale = MathF.Min(size.X / picture.X, size.Y / picture.Y);
        Node.LocalScale = new(scale, scale, 1);
    }
}
