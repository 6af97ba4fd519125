namespace Zelko;

/// <summary>Finds the one-picture atlases that the tables name as icons.</summary>
public static class IconAtlas
{
    public const string Material = "Artist/Atlas/Material/";
    public const string Weapon = "Artist/Atlas/Weapon/";
    public const string Skills = "Artist/Atlas/Skills";
    public const string Monster = "Artist/Atlas/MonstersIcon/";
    public const string LoadTip = "Artist/Atlas/LoadUI/";

    public static Atlas? Find(string folder, string icon) => PrefabManager.Get(folder + icon)?.Get<Atlas>();

    /// <summary>Exchanges the sprite's atlas; a missing icon leaves the picture as it was.</summary>
    public static void ShowIcon(this Sprite sprite, string folder, string icon) => sprite.Atlas = Find(folder, icon) ?? sprite.Atlas;
}
