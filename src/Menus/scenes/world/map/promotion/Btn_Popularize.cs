namespace Zelko;

/// <summary>A button that advertises other games, with a clip that draws the eye and pictures of its own if there are any.</summary>
public class Btn_Popularize : Component
{
    public string texture_path = "VUI/Popularize/";
    public string img_bg_path01 = "icon_1", img_bg_path02 = "icon_2";
    public string img_texture_path01 = "icon_3", img_texture_path02 = "halo_icon_3";
    public string img_title_path01 = "icon_2", img_title_path02 = "halo_icon_2";

    public void Show()
    {
        Node.SetActiveWithChildren(true);
        Node.Get<VUIButton>()?.Reset();
        Node.PlayLoop();
    }

    public void Hide() => Node.SetActiveWithChildren(false);

    /// <summary>Shows the whole texture at a resource path in a sprite.</summary>
    public void SetCustomizeTexture(VUIMeshSprite sprite, string path)
    {
        (sprite.texture, sprite.UseCustomize, sprite.CustomizeTexture) = ("", true, Resources.Texture(path));
        if (sprite.CustomizeTexture is { } texture)
            sprite.CustomizeRect = new(0, 0, texture.Width, texture.Height);
        else
            Log.Warning($"lose texture! {path}");
    }
}
