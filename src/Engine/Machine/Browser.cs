using System.ComponentModel;
using System.Diagnostics;

namespace Zelko.Engine;

/// <summary>The system's web browser.</summary>
public static class Browser
{
    public static bool IsWebAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    /// <summary>Opens an http or https address; anything else could start a program, and is refused.</summary>
    public static bool Open(string address)
    {
        if (!IsWebAddress(address))
        {
            Log.Warning($"not a web address: \"{address}\"");
            return false;
        }

        var uri = new Uri(address);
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
