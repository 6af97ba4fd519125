namespace Zelko.Content;

/// <summary>Where the baked frames, fonts and icons of the interface are found.</summary>
public static class InterfaceArt
{
    public const string FramesPath = "Interface/Frames";

    /// <summary>The frames that only the menus use.</summary>
    public const string MenuFramesPath = "Interface/Menus";

    /// <summary>The picture of the window and of the program's file.</summary>
    public const string ProgramIconPath = "Interface/Icon";

    /// <summary>Bold and set wide, for letters up to about ten units.</summary>
    public const string SmallFontPath = "Interface/Small";

    public const string LargeFontPath = "Interface/Large";

    /// <summary>An atlas description baked as this folder + NAME answers as the template "Artist/Atlas/" + NAME.</summary>
    public const string IconFolder = "Icons/";

    public const string PortraitsPath = IconFolder + "Portraits";
    public const string SkillsPath = IconFolder + "Skills";

    /// <summary>The atlases in which a menu's sprites find their frames.</summary>
    public static readonly string[] MenuAtlases = [FramesPath, MenuFramesPath, PortraitsPath, SkillsPath];

    const string AtlasFolder = "Artist/Atlas/";

    public static Atlas? Frames => Resources.Template(AtlasFolder + "Frames")?.Get<Atlas>();

    public static Atlas? Portraits => Icon("Portraits");

    public static Atlas? Skills => Icon("Skills");

    public static Atlas? Icon(string name) => Resources.Template(AtlasFolder + name)?.Get<Atlas>();

    /// <summary>Reads the pictures that every menu needs; any thread may call it.</summary>
    /// <remarks>A page is asked for without the "@2x" of its file, or it would be read a second time.</remarks>
    public static void ReadMenuPages() => MenuAtlases
        .SelectMany(atlas => Resources.Below(atlas + "_"))
        .Select(file => file.Split('@')[0])
        .Append(LargeFontPath)
        .AsParallel()
        .ForAll(page => Resources.Texture(page));

    [Template(AtlasFolder + "Frames")]
    static SceneNode FramesTemplate() => AtlasTemplate(FramesPath);

    [Template(AtlasFolder)]
    static SceneNode? IconTemplate(string name) => Resources.Has(IconFolder + name) ? AtlasTemplate(IconFolder + name) : null;

    static SceneNode AtlasTemplate(string description) =>
        new SceneNode(Path.GetFileName(description)).Add(new Atlas { Description = description }).Node;
}
