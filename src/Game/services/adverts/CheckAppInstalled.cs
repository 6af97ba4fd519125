using Zelko.Mirex.Plugin;

namespace Zelko;

/// <summary>Tells whether another application is installed, and keeps each answer until it is told to forget them.</summary>
public static class CheckAppInstalled
{
    sealed class State
    {
        public readonly Dictionary<string, bool> IsInstallAppTable = [];
    }

    static Dictionary<string, bool> Answers => Single<State>.Instance.IsInstallAppTable;

    public static bool IsInstallApp(string package)
    {
        bool isInstalled = Answers.GetOrAdd(package, AdvertPlatform.Current.IsInstalled);
        Log.Info($"App安装检测结果 {package} {isInstalled}");
        return isInstalled;
    }

    public static void ClearInstallApp() => Answers.Clear();

    /// <summary>False when there is no store to show the page in, as on every desktop; the caller then opens the link itself.</summary>
    public static bool OpenAppInStore(string url, Action? onComplete) => false;
}

/// <summary>For trying the launch of another application.</summary>
public sealed class CheckAppInstall : Component
{
    protected override void OnStart() => openPackage("com.mirexgame.android.vandrel3lisko");

    static void openPackage(string package) => InstalledAppPlugin.Run(package, "");
}
