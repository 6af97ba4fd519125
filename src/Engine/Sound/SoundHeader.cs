using System.Buffers.Binary;

namespace Zelko.Engine;

/// <summary>How a sound file begins: a QOA file, or a WAV file with the plain header that the bake writes.</summary>
readonly record struct SoundHeader(bool IsQoa, int Channels, int Rate, float Seconds)
{
    public const int Bytes = 44;

    public static SoundHeader Read(ReadOnlySpan<byte> file)
    {
        var header = file.StartsWith("qoaf"u8) ? ReadQoa(file)
            : file.StartsWith("RIFF"u8) && file[36..].StartsWith("data"u8) ? ReadWav(file)
            : default;
        return header is { Channels: 1 or 2, Rate: >= 8000, Seconds: > 0 }
            ? header : throw new InvalidDataException("neither a plain WAV nor a QOA file");
    }

    // The count of samples, then the first frame's header with the channels in its upper byte and the rate in the others.
    static SoundHeader ReadQoa(ReadOnlySpan<byte> file)
    {
        int rate = BinaryPrimitives.ReadInt32BigEndian(file[8..]) & 0xFFFFFF;
        return new(true, file[8], rate, (float)BinaryPrimitives.ReadUInt32BigEndian(file[4..]) / rate);
    }

    // The seconds are bytes of data over bytes a second.
    static SoundHeader ReadWav(ReadOnlySpan<byte> file) => new(
        false, file[22], BinaryPrimitives.ReadInt32LittleEndian(file[24..]),
        (float)BinaryPrimitives.ReadUInt32LittleEndian(file[40..]) / BinaryPrimitives.ReadUInt32LittleEndian(file[28..]));
}
