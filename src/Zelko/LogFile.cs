namespace Zelko;

/// <summary>Keeps this run's log in "log.txt" in the save folder, so that a crash leaves its last lines behind.</summary>
sealed class LogFile(StreamWriter file, bool isDetailed)
{
    bool isGivenUp;

    public static void Open(bool isDetailed)
    {
        LogFile log;
        try
        {
            Directory.CreateDirectory(Folders.Save);
            string path = Path.Combine(Folders.Save, "log.txt");
            var stream = File.Open(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
            log = new(new(stream) { AutoFlush = true }, isDetailed);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"this run keeps no log file: {error.Message}");
            return;
        }

        Log.Written += log.Take;
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => log.Write($"crash: {crash.ExceptionObject}");
    }

    void Take(LogLevel level, string text)
    {
        if (level != LogLevel.Info || isDetailed)
            Write($"{Clock.Real,9:0.00} {level,-7} {text}");
    }

    void Write(string line)
    {
        if (isGivenUp)
            return;
        try
        {
            file.WriteLine(line);
        }
        catch (IOException error)
        {
            // First, because the warning comes back here.
            isGivenUp = true;
            Log.Warning($"the log file is given up: {error.Message}");
        }
    }
}
