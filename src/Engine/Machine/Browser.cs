using static SDL.SDL3;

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

        string uri = new Uri(address).AbsoluteUri;
        if (SDL_OpenURL(uri))
            return true;

        Log.Warning($"no browser for {uri}: {SDL_GetError()}");
        return false;
    }
}
