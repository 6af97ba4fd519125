namespace Zelko;

/// <summary>The pictures of things, which the menus name by paths and the bake keeps as frames of atlases.</summary>
public static class MenuPictures
{
    public const string Weapons = "Artist/Textrues/Weapon/";
    public const string Armor = "Artist/Textrues/Armor/";
    public const string Accessories = "Artist/Textrues/Accessory/";
    public const string Materials = "Artist/Textrues/Material/";
    public const string Skills = "VUI/Skill/";
    public const string RecommendedWeapons = "VUI/Weapon/";

    /// <summary>The atlas that holds the picture of a name, by the folder in which the menus look for it.</summary>
    static readonly Dictionary<string, Func<string, string>> Atlases = new()
    {
        [Weapons] = name => IconAtlas.Weapon + name,
        [RecommendedWeapons] = name => IconAtlas.Weapon + name,
        [Armor] = name => IconAtlas.Weapon + name,
        [Accessories] = name => IconAtlas.Weapon + name,
        [Materials] = name => IconAtlas.Material + name,
        [Skills] = _ => IconAtlas.Skills,
    };

    public static AtlasFrame? Find(string path)
    {
        int cut = path.LastIndexOf('/') + 1;
        string name = path[cut..];
        return Atlases.TryGetValue(path[..cut], out var atlasOf) ? Resources.Template(atlasOf(name))?.Get<Atlas>()?.Find(name) : null;
    }

    /// <summary>The path of an item's picture, which its record names or else its id.</summary>
    public static string PicturePath(this ShopItem item, int id) =>
        $"{item.GetIconPath()}/{(item.m_sIcon != "" ? item.m_sIcon : VUIMappingInfo.Instance().GetWeaponTexture(id))}";

    /// <summary>Shows the picture at a path in place of an atlas frame; a missing one is told and shows nothing.</summary>
    public static void ShowPicture(this VUIMeshSprite sprite, string path)
    {
        if (Find(path) is { } frame)
        {
            sprite.ShowTexture(frame.Page.Material.MainTexture, frame.Points, frame.NaturalSize);
            return;
        }

        sprite.ClearPicture();
        Log.Warning($"lose texture! {path}");
    }

    public static void ShowMaterial(this VUIMeshSprite sprite, int materialID) =>
        sprite.ShowPicture(Materials + VUIMappingInfo.Instance().GetStashTexture(materialID));

    /// <summary>Shows an atlas frame in a sprite that may have shown a picture before.</summary>
    public static void ShowFrame(this VUIMeshSprite sprite, string frame)
    {
        sprite.ClearPicture();
        sprite.texture = frame;
        if (sprite.texInfo is { } info)
            sprite.Node.Get<PictureBox>()?.Fit(info.Frame.NaturalSize);
    }

    /// <summary>Shows what another sprite shows as its picture.</summary>
    public static void CopyPicture(this VUIMeshSprite sprite, VUIMeshSprite source) =>
        sprite.ShowTexture(source.CustomizeTexture, source.CustomizeRect);

    /// <summary>Shows a whole texture, such as a player's photo.</summary>
    public static void ShowPhoto(this VUIMeshSprite sprite, Texture photo) =>
        sprite.ShowTexture(photo, new(0, 0, photo.Width, photo.Height));

    public static void ClearPicture(this VUIMeshSprite sprite) => sprite.ShowTexture(null, default);

    /// <param name="size">In units, where it is not that of the points.</param>
    static void ShowTexture(this VUIMeshSprite sprite, Texture? texture, Rect points, Vector2? size = null)
    {
        (sprite.texture, sprite.UseCustomize, sprite.CustomizeTexture, sprite.CustomizeRect) = ("", texture != null, texture, points);
        sprite.Node.Get<PictureBox>()?.Fit(size ?? points.Size / AtlasFrame.PointsPerUnit);
    }
}
