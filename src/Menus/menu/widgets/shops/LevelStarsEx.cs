namespace Zelko;

/// <summary>A level, shown as one star and a count.</summary>
public class LevelStarsEx : Component
{
    public VUIMeshSprite img_star;
    public VUILabel label_value;
    public string texture_empty = "shenjixingxing2";
    public string texture_full = "shenjixingxing1";
    public SceneNode star_blink_template;

    protected override void OnStart() => CheckTextures();

    /// <summary>Shows the badge at a place; with a blink of 1 its star flashes.</summary>
    public void SetStars(int count, float x, float y, float z, int blink)
    {
        if (!CheckTextures())
            return;

        Node.LocalPosition = new(x, y, z);
        SetStarsEx(count);
        if (blink == 1)
            StarBlink.Flash(star_blink_template, img_star.Node);
    }

    /// <summary>Shows a level just after the text of a label that has the same parent; below 1 there is none to show.</summary>
    public void ShowAfter(VUILabel title, int level, bool blink = false)
    {
        const float Gap = 12;
        var place = title.Node.LocalPosition;
        float end = title.CalculateBounds(title.Text).Max.X * title.Node.LocalScale.X;
        if (level < 1)
            SetStarsDisable();
        else
            SetStars(level, place.X + end + Gap, place.Y, place.Z, blink ? 1 : 0);
    }

    public void SetStarsEx(int count)
    {
        Node.SetActiveWithChildren(true);
        label_value.Text = $"x {count}";
    }

    public void SetStarsDisable() => Node.SetActiveWithChildren(false);

    bool CheckTextures()
    {
        if (texture_empty != "" && texture_full != "")
            return true;

        Log.Error($"no texture! {this}");
        return false;
    }
}
