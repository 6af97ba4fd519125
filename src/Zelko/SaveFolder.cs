namespace Zelko;

/// <summary>This run's hold on its save folder. A second game in the same folder would write its old state over the newer one.</summary>
sealed class SaveFolder : IDisposable
{
    FileStream? claim;

    /// <summary>Chooses the folder and takes it; the answer is one line on why it cannot be had, or null.</summary>
    public string? Take(Options options)
    {
        Folders.Save = options.Save ?? Folders.Save;
        if (options.Account != null)
        {
            Folders.Save = Path.Combine(Folders.Save, "accounts", options.Account);
            MyUtils.g_sWindowsAccount = options.Account;
        }

        string[] kept = options is { Save: not null, JumpsAhead: true } ? FindSaves() : [];
        if ((kept.Length > 0 || options is { Save: null, IsPractice: true }) && StartPractice(kept) is { } problem)
            return problem;
        return Claim();
    }

    static string[] FindSaves() => Directory.Exists(Utils.PathOf("")) ? Directory.GetFiles(Utils.PathOf("")) : [];

    /// <summary>Plays in a folder that goes with the program, and begins there with copies of these saves.</summary>
    static string? StartPractice(string[] saves)
    {
        try
        {
            if (saves.Length > 0)
                Console.WriteLine($"The save in {Folders.Save} stays as it is: this run plays with a copy.");
            string folder = Folders.Save = Directory.CreateTempSubdirectory("zelko-practice-").FullName;
            AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
            foreach (string save in saves)
                File.Copy(save, Path.Combine(Utils.SavePath(), Path.GetFileName(save)));
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return $"cannot keep a practice save in {Path.GetTempPath()}: {error.Message}";
        }
    }

    // The system lets go of an open file however the game ends, so no stale claim is ever left behind.
    string? Claim()
    {
        string file = Path.Combine(Folders.Save, "in-use");
        try
        {
            Directory.CreateDirectory(Folders.Save);
            claim = File.Open(file, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException) when (File.Exists(file))
        {
            return $"Zelko is already running with the save in {Folders.Save}. Close it, or give this one its own with --account NAME.";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A folder that takes no file takes no save either, and the player is told that on the screen.
            Log.Warning($"cannot mark the save folder as in use: {error.Message}");
        }
        return null;
    }

    public void Dispose()
    {
        SafeFile.Finish();
        claim?.Dispose();
    }
}
