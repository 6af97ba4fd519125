namespace Zelko;

/// <summary>The pictures of things, which the menus name by paths and the bake keeps as frames of atlases.</summary>
public static class MenuPictures
{
    public const string Weapons = "Artist/Textrues/Weapon/";
    public const string Materials = "Artist/Textrues/Material/";
    public const string Skills = "VUI/Skill/";

    /// <summary>The atlas that holds the picture of a name, by the folder in which the menus look for it.</summary>
    static readonly Dictionary<string, Func<string, string>> Atlases = new()
    {
        [Weapons] = name => IconAtlas.Weapon + name,
        ["VUI/Weapon/"] = name => IconAtlas.Weapon + name,
        ["Artist/Textrues/Armor/"] = name => IconAtlas.Weapon + name,
        ["Artist/Textrues/Accessory/"] = name => IconAtlas.Weapon + name,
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
        sprite.ClearPicture();
        if (Find(path) is not { } frame)
        {
            Log.Warning($"lose texture! {path}");
            return;
        }

        sprite.ShowTexture(frame.Page.Material.MainTexture, frame.Points);
        sprite.Node.Get<PictureBox>()?.Fit(frame.NaturalSize);
    }

    /// <summary>Shows an atlas frame in a sprite that may have shown a picture before.</summary>
    public static void ShowFrame(this VUIMeshSprite sprite, string frame)
    {
        sprite.ClearPicture();
        sprite.texture = frame;
        if (sprite.texInfo is { } info)
            sprite.Node.Get<PictureBox>()?.Fit(info.Frame.NaturalSize);
    }

    /// <summary>Shows what another sprite shows as its picture.</summary>
    public static void CopyPicture(this VUIMeshSprite sprite, VUIMeshSprite source)
    {
        sprite.ClearPicture();
        sprite.ShowTexture(source.CustomizeTexture, source.CustomizeRect);
        sprite.Node.Get<PictureBox>()?.Fit(source.CustomizeRect.Size / AtlasFrame.PointsPerUnit);
    }

    /// <summary>Shows a whole texture, such as a player's photo.</summary>
    public static void ShowPhoto(this VUIMeshSprite sprite, Texture photo)
    {
        var points = new Rect(0, 0, photo.Width, photo.Height);
        sprite.ClearPicture();
        sprite.ShowTexture(photo, points);
        sprite.Node.Get<PictureBox>()?.Fit(points.Size / AtlasFrame.PointsPerUnit);
    }

    public static void ClearPicture(this VUIMeshSprite sprite)
    {
        sprite.texture = "";
        sprite.ShowTexture(null, default);
    }

    static void ShowTexture(this VUIMeshSprite sprite, Texture? texture, Rect points)
    {
        sprite.UseCustomize = texture != null;
        sprite.CustomizeTexture = texture;
        sprite.CustomizeRect = points;
    }
}
