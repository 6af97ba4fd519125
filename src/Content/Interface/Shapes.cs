namespace Zelko.Content;

/// <summary>The colours of bars. A ghost shows what a bar has just lost; the game itself colours a tinted one.</summary>
enum Filling { Life, Foe, Exp, Sky, Ghost, Tinted }

/// <summary>The plain shapes that the HUD and the menus share.</summary>
static class Shapes
{
    const float ThinBar = 6;

    /// <summary>The dark ground of a bar of this size.</summary>
    public static SlicedSprite Track(this SceneNode parent, float x, float y, float width, float height) =>
        parent.Slab("bar" + Weight(height), x + 0.3f, y, width + 1.8f, height + 1.2f);

    /// <summary>The frame that fills a bar of this height.</summary>
    public static string Frame(this Filling fill, float height) => $"fill.{fill}{Weight(height)}".ToLowerInvariant();

    /// <summary>The ending of the frames that fit a bar of this height.</summary>
    static string Weight(float height) => height < ThinBar ? ".thin" : "";

    /// <summary>A panel with a title plate on its upper edge.</summary>
    public static void Window(this SceneNode parent, string title, float width, float height)
    {
        parent.Slab("panel", 0, 0, width, height);
        parent.Title(title, height / 2);
    }

    public static Label Title(this SceneNode parent, string title, float y)
    {
        parent.Slab("title", 0, y, MathF.Max(112, Pieces.WidthOf(title, 13) + 60), 19);
        return parent.Text(title, 0, y + 0.4f, 13);
    }

    /// <summary>Plays a clip whenever the node appears.</summary>
    public static void Playing(this SceneNode node, Clip clip) =>
        node.Add(new Animation { DefaultClip = clip.Name, PlaysByItself = true }).Add(clip);
}
