namespace Zelko;

/// <summary>Lets the sprite beside it, which must be set to use a texture of its own, show what a camera draws.</summary>
public sealed class FindAvatarTexture : Component
{
    public Camera? camera;

    protected override void OnStart()
    {
        if (camera?.Target is not { } picture || Node.Get<VUIMeshSprite>() is not { } sprite)
            return;

        sprite.CustomizeTexture = picture;
        sprite.CustomizeRect = new(0, 0, picture.Width, picture.Height);
        sprite.ForceUpdate();
    }
}
