using System.Diagnostics;
using System.Text;
using System.Threading.Tasks;

namespace Zelko.Engine;

/// <summary>Writes files of value so that a crash at any moment leaves a whole one behind.</summary>
public static class SafeFile
{
    /// <summary>How long a frame stands still for a file that is held up; the rest is done behind it.</summary>
    static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(0.02);

    static readonly TimeSpan Pause = TimeSpan.FromSeconds(0.01);

    internal sealed class State
    {
        /// <summary>How long to go on trying: on Windows nobody can replace a file that a virus scanner or a backup has just opened.</summary>
        public TimeSpan Patience = TimeSpan.FromSeconds(OperatingSystem.IsWindows() ? 1 : 0);

        /// <summary>Tells whether it went well. Each begins after the one before, so that an older text never replaces a newer one.</summary>
        public Task<bool> Latest = Task.FromResult(true);
    }

    static State Own => Single<State>.Instance;

    /// <summary>Where the content before the last write is kept.</summary>
    public static string Previous(string path) => path + ".previous";

    /// <summary>Writes beside the old file, flushes, then swaps and keeps the old one. Logs and answers false when it cannot.</summary>
    /// <remarks>What another program holds up is written a little later. Should that fail, the next write answers false.</remarks>
    public static bool Write(string path, string text, bool ownerOnly = false)
    {
        string fresh = path + ".new";
        return Do(path, LongestWait, WriteFresh, Swap);

        void WriteFresh()
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using var stream = Create(fresh, ownerOnly);
            stream.Write(Encoding.UTF8.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }

        void Swap()
        {
            if (File.Exists(path))
                File.Replace(fresh, path, Previous(path));
            else
                File.Move(fresh, path);
        }
    }

    /// <summary>Moves a file out of the way, where it can still be looked at; the added ending tells why.</summary>
    public static bool SetAside(string path, string ending = ".damaged")
    {
        Finish();
        return Do(path, Timeout.InfiniteTimeSpan, () => File.Move(path, path + ending, overwrite: true));
    }

    /// <summary>Waits until all is written.</summary>
    public static void Finish() => Own.Latest.Wait();

    static FileStream Create(string path, bool ownerOnly)
    {
        // On Windows the user's folders are closed to others as they are.
        if (!ownerOnly || OperatingSystem.IsWindows())
            return new FileStream(path, FileMode.Create, FileAccess.Write);

        // A file that a crash has left behind would keep its rights.
        File.Delete(path);
        const UnixFileMode Rights = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, UnixCreateMode = Rights });
    }

    static bool Do(string path, TimeSpan longestWait, params Action[] steps)
    {
        var (before, patience) = (Own.Latest, Own.Patience);
        var how = patience > TimeSpan.Zero ? TaskContinuationOptions.None : TaskContinuationOptions.ExecuteSynchronously;
        // On a full disk each would wait in vain, and they would pile up.
        var latest = Own.Latest = before.ContinueWith(last => Attempt(path, last.Result ? patience : patience / 2, steps), how);
        bool isDone = latest.Wait(before.IsCompleted ? longestWait : TimeSpan.Zero);
        return isDone ? latest.Result : !before.IsCompleted || before.Result;
    }

    static bool Attempt(string path, TimeSpan patience, Action[] steps)
    {
        var since = Stopwatch.StartNew();
        for (int step = 0; step < steps.Length;)
        {
            try
            {
                steps[step]();
                step++;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (since.Elapsed >= patience)
                {
                    Log.Error($"cannot write {path}: {error.Message}");
                    return false;
                }
                Thread.Sleep(Pause);
            }
        }
        return true;
    }
}
