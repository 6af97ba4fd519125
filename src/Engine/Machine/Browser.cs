using System.ComponentModel;
using System.Diagnostics;

namespace Zelko.Engine;

/// <summary>The system's web browser.</summary>
public static class Browser
{
    /// <summary>Opens an http or https address; anything else could start a program, and is refused.</summary>
    public static bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Warning($"not a web address: \"{address}\"");
            return false;
        }

        try
        {
            Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            return true;
        }
        catch (Win32Exception error)
        {
            Log.Warning($"no browser for {uri}: {error.Message}");
            return false;
        }
    }
}
