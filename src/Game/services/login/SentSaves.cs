using System.Text;

namespace Zelko;

/// <summary>Remembers, for each server, which packs are known to be this machine's own past, and so are no loss when replaced.</summary>
static class SentSaves
{
    static string FileName => $"sent-{MyUtils.GetMD5(AccountServer.Realm)}.txt";

    public static bool Contains(string pack)
    {
        string digests = "";
        return Utils.FileGetString(FileName, ref digests) && digests.Split(',').Contains(MyUtils.GetMD5(pack));
    }

    /// <summary>An upload may never arrive, so the pack that the server has until then is noted too.</summary>
    public static void Note(string onServer, string sent)
    {
        // Not through SafeFile, whose wait for the disk would hold up a frame of the hunt. A lost note costs only a needless copy.
        try
        {
            using var file = File.OpenWrite(Utils.PathOf(FileName));
            file.Write(Encoding.ASCII.GetBytes($"{MyUtils.GetMD5(onServer)},{MyUtils.GetMD5(sent)}"));
            file.SetLength(file.Position);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"cannot write {FileName}: {error.Message}");
        }
    }
}
