namespace Zelko.Content;

/// <summary>Where the baked sounds lie: a folder for each, with one file for each take.</summary>
public static class SoundFiles
{
    public const string Folder = "Sounds/";

    public static string FolderOf(string sound) => $"{Folder}{sound}/";

    public static SoundClip?[] TakesOf(string sound) => [.. Resources.Below(FolderOf(sound)).Select(Resources.Sound)];
}
