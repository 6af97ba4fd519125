using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>The sound server of many Linux desktops.</summary>
static class PulseAudio
{
    const int ToPlay = 1, FloatSamples = 5, NoSuchEntity = 5;

    /// <summary>Whether it runs without any device, where SDL would crash while it looks for one.</summary>
    public static bool LacksDevice()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libpulse-simple.so.0", out _))
            return false;

        var format = new Format(FloatSamples, Playback.Rate, LoadedClip.Channels);
        nint stream = pa_simple_new(0, "Zelko", ToPlay, 0, "", format, 0, 0, out int error);
        if (stream == 0)
            return error == NoSuchEntity;

        pa_simple_free(stream);
        return false;
    }

    [DllImport("libpulse-simple.so.0")]
    static extern nint pa_simple_new(
        nint server, string program, int way, nint device, string stream, in Format format, nint channels, nint buffer, out int error);

    [DllImport("libpulse-simple.so.0")]
    static extern void pa_simple_free(nint stream);

    readonly record struct Format(int Samples, int Rate, byte Channels);
}
