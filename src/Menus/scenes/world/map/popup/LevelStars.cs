namespace Zelko;

/// <summary>A level, shown as so many full stars out of five.</summary>
public class LevelStars : Component
{
    public VUIMeshSprite star01, star02, star03, star04, star05;
    public string texture_full = "shenjixingxing1";
    public string texture_empty = "shenjixingxing2";
    public SceneNode? star_blink_template;

    VUIMeshSprite[] Stars => [star01, star02, star03, star04, star05];

    /// <summary>A count that the row cannot show changes nothing.</summary>
    public void SetStars(int count)
    {
        if (count < 0 || count > Stars.Length)
            return;

        foreach (var (index, star) in Stars.Index())
            star.texture = index < count ? texture_full : texture_empty;
    }

    /// <summary>Shows the row at a place; the star of the number <paramref name="blink"/> flashes.</summary>
    public void SetStars(int count, Vector3 position, int blink)
    {
        Node.SetActiveWithChildren(true);
        Node.LocalPosition = position;
        SetStars(count);
        if (Stars.ElementAtOrDefault(blink - 1) is { } star && star_blink_template != null)
            StarBlink.Flash(star_blink_template, star.Node);
    }

    public void SetStarsDisable() => Node.SetActiveWithChildren(false);
}
