using System.Runtime.InteropServices;

namespace Zelko.Bake;

/// <summary>Writes samples of 16 bits as a WAV file with the plain header.</summary>
static class WavFile
{
    const int FormatBytes = 16;
    const int HeaderBytesAfterSize = 36;
    const short Uncompressed = 1;
    const short Bits = 16;

    public static byte[] Write(short[] samples, int channels)
    {
        var data = MemoryMarshal.AsBytes<short>(samples);
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(HeaderBytesAfterSize + data.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(FormatBytes);
        writer.Write(Uncompressed);
        writer.Write((short)channels);
        writer.Write(Signal.Rate);
        writer.Write(Signal.Rate * channels * sizeof(short));
        writer.Write((short)(channels * sizeof(short)));
        writer.Write(Bits);
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
        return file.ToArray();
    }
}
