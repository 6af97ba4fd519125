namespace Zelko.Content;

/// <summary>The parts with which all co-op menus show a player.</summary>
static class CoopParts
{
    const float BarHeight = 8;

    /// <summary>The room for a player's portrait or photo.</summary>
    public static VUIMeshSprite Photo(this VUIControl parent, float x, float y, float size) => parent.Picture(x, y, size, size);

    /// <summary>The badge with the number of a hunter level.</summary>
    public static VUILabel RankBadge(this VUIControl parent, float x, float y, float size)
    {
        parent.Icon("level", x, y, size);
        return parent.Label("", x, y + 0.3f, size * 0.46f).Fitted(size * 0.62f);
    }

    /// <summary>A track about a point, and its fill. The width is in points, as code sets it.</summary>
    public static VUIMeshSpriteSliced Bar(this VUIControl parent, Filling fill, float x, float y, float points)
    {
        float width = points / AtlasFrame.PointsPerUnit;
        parent.Node.Track(x, y, width, BarHeight);
        return parent.Group("Bar", x, y).Sliced(fill.Frame(BarHeight), 0, 0, width, BarHeight);
    }

    /// <summary>A heart in a well, with the count of a player's admirers.</summary>
    public static VUILabel Likes(this VUIControl parent, float x, float y)
    {
        parent.Slab("well", x, y, 70, 22);
        parent.Icon(Emblems.Heart, x - 22, y, 17);
        return parent.Label("", x + 27, y, 12, pivot: Pivot.Right).Fitted(38);
    }

    public static VUILabel Rating(this VUIControl parent, float x, float y, float width)
    {
        parent.Slab("well", x, y, width, 22);
        return parent.Label("", x, y, 12).Fitted(width - 14);
    }

    /// <summary>The hunter level's badge with the bar of its experience, from a left edge.</summary>
    public static (VUILabel Level, VUIMeshSpriteSliced Bar, VUILabel Exp) Rank(this VUIControl parent, float left, float y)
    {
        const float Width = CoopFaces.ExpWidth / AtlasFrame.PointsPerUnit;
        parent.Text("HUNTER LV", left + 32, y + 7, 7.6f, Tones.Mute, Pivot.Left);
        var bar = parent.Bar(Filling.Sky, left + 32 + Width / 2, y - 5, CoopFaces.ExpWidth);
        var exp = parent.Label("", left + 32 + Width, y + 7, 7.6f, pivot: Pivot.Right).Fitted(46);
        return (parent.RankBadge(left + 14, y, 28), bar, exp);
    }
}
