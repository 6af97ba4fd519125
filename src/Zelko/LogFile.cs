namespace Zelko;

/// <summary>Keeps this run's log in "log.txt" in the save folder, so that a crash leaves its last lines behind.</summary>
static class LogFile
{
    public static void Open()
    {
        StreamWriter file;
        try
        {
            Directory.CreateDirectory(Folders.Save);
            string path = Path.Combine(Folders.Save, "log.txt");
            file = new(File.Open(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete)) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"this run keeps no log file: {error.Message}");
            return;
        }

        Log.Written += (level, text) => file.WriteLine($"{Clock.Real,9:0.00} {level,-7} {text}");
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => file.WriteLine($"crash: {crash.ExceptionObject}");
    }
}
