namespace Zelko;

/// <summary>This run's hold on its save folder. A second game in the same folder would write its old state over the newer one.</summary>
sealed class SaveFolder : IDisposable
{
    FileStream? claim;

    /// <summary>Chooses the folder and takes it; the answer is one line on why it cannot be had, or null.</summary>
    public string? Take(Options options)
    {
        if (options.Save != null)
            Folders.Save = options.Save;
        else if (options.IsPractice && StartPractice() is { } problem)
            return problem;

        if (options.Account != null)
        {
            Folders.Save = Path.Combine(Folders.Save, "accounts", options.Account);
            MyUtils.g_sWindowsAccount = options.Account;
        }
        return Claim();
    }

    static string? StartPractice()
    {
        try
        {
            string folder = Folders.Save = Directory.CreateTempSubdirectory("zelko-practice-").FullName;
            AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return $"cannot make a folder for a practice save in {Path.GetTempPath()}; name one with --save";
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

    public void Dispose() => claim?.Dispose();
}
