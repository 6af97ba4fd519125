namespace Zelko.Content;

/// <summary>The toolkit's sprites, for what code exchanges, tints, greys or fades.</summary>
static class Sprites
{
    /// <summary>The widths at which the frames are painted.</summary>
    public const float PaintedCell = 40, PaintedPortrait = 46, PaintedUnit = 28;

    /// <summary>A frame in its painted size times a scale, which holds for every frame that code puts in its place.</summary>
    public static VUIMeshSprite Sprite(this VUIControl parent, string frame, float x = 0, float y = 0, float scale = 1)
    {
        var node = parent.Node.Group(frame == "" ? "sprite" : frame, x, y);
        node.LocalScale = new(scale, scale, 1);
        return node.Add(new VUIMeshSprite { m_texture = frame });
    }

    /// <summary>A frame stretched to a size; it keeps its corners, and so must be no smaller than they are.</summary>
    public static VUIMeshSpriteSliced Sliced(this VUIControl parent, string frame, float x, float y, float width, float height) =>
        parent.Node.Group(frame, x, y)
            .Add(new VUIMeshSpriteSliced { m_texture = frame, size = new Vector2(width, height) * AtlasFrame.PointsPerUnit });

    /// <summary>The room for the picture of a thing, which <see cref="MenuPictures"/> fits into it.</summary>
    public static VUIMeshSprite Picture(this VUIControl parent, float x, float y, float width, float height)
    {
        var sprite = parent.Sprite("", x, y);
        sprite.Add(new PictureBox { size = new(width, height) });
        return sprite;
    }

    /// <summary>The place of a hunter's portrait, which brings its frame along.</summary>
    public static VUIMeshSprite Portrait(this VUIControl parent, float x, float y, float size) =>
        parent.Sprite("", x, y, size / PaintedPortrait);

    /// <summary>The frame round a material, which <see cref="MenuFrames.ShowQuality"/> exchanges.</summary>
    public static VUIMeshSprite QualityFrame(this VUIControl parent, float x, float y, float size) =>
        parent.Sprite("kuangdj_1", x, y, size / PaintedCell);

    /// <summary>The place of a unit's icon, a coin until code says otherwise.</summary>
    public static VUIMeshSprite UnitIcon(this VUIControl parent, float x, float y, float size) =>
        parent.Sprite(Emblems.Coin, x, y, size / PaintedUnit);

    /// <summary>The place of the ribbon or the mark that <see cref="MenuFrames.ShowMark"/> chooses.</summary>
    public static VUIMeshSprite Badge(this VUIControl parent, float x, float y) => parent.Sprite("", x, y);

    public static T Tinted<T>(this T sprite, Vector4 color) where T : VUIFrameSprite
    {
        sprite.color = color;
        return sprite;
    }
}
