namespace Zelko.Engine;

/// <summary>Where the program reads and writes.</summary>
public static class Folders
{
    sealed class State
    {
        public string? Save;
        public string? Resources;
    }

    static State Own => Single<State>.Instance;

    /// <summary>The player's persistent data folder. It may not exist yet.</summary>
    public static string Save
    {
        get => Own.Save ??= Path.Combine(UserData, AppDomain.CurrentDomain.FriendlyName);
        set => Own.Save = Path.GetFullPath(value);
    }

    /// <summary>The baked resources: the nearest folder "Resources" beside the program or above it.</summary>
    public static string Resources
    {
        get => Own.Resources ??= Above("Resources") ?? Path.Combine(AppContext.BaseDirectory, "Resources");
        set => Own.Resources = Path.GetFullPath(value);
    }

    static string UserData =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>The nearest file or folder of this name beside the program or above it.</summary>
    public static string? Above(string name)
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, name) is var path && Path.Exists(path))
                return path;
        return null;
    }
}
