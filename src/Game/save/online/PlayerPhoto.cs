using static System.Buffers.Binary.BinaryPrimitives;

namespace Zelko;

/// <summary>Brings players' photos to the small size in which they are saved and sent.</summary>
static class PlayerPhoto
{
    const int Size = 40;
    const int MaxFileBytes = 4 << 20;
    const int MaxSourceSize = 2048;
    const byte JpegMark = 0xFF;
    const byte JpegBegin = 0xD8;
    const byte JpegBaselineFrame = 0xC0;
    const byte JpegProgressiveFrame = 0xC2;

    /// <summary>How every PNG begins, up to its width and height.</summary>
    static ReadOnlySpan<byte> PngStart => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A, 0, 0, 0, 13, 0x49, 0x48, 0x44, 0x52];

    public static Texture Fit(Texture photo) =>
        photo.PixelWidth > Size || photo.PixelHeight > Size ? kwLoadImage.Resize(photo, Size, Size)! : photo;

    /// <summary>The fitted photo of a PNG or JPEG; null when it is neither or, coming from a stranger, claims to be a huge one.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file)
    {
        bool isSmallPicture = file.Length <= MaxFileBytes && (LongerSideOfPng(file) ?? LongerSideOfJpeg(file)) <= MaxSourceSize;
        return isSmallPicture && Texture.FromPng(file) is { } photo ? Fit(photo) : null;
    }

    static uint? LongerSideOfPng(ReadOnlySpan<byte> file) =>
        file.StartsWith(PngStart) && file[PngStart.Length..] is { Length: >= 2 * sizeof(uint) } size
            ? Math.Max(ReadUInt32BigEndian(size), ReadUInt32BigEndian(size[sizeof(uint)..]))
            : null;

    // A JPEG is a row of segments: the mark, a kind and a length that counts itself. That of a frame goes on: depth, height, width.
    static uint? LongerSideOfJpeg(ReadOnlySpan<byte> file)
    {
        if (file is not [JpegMark, JpegBegin, .. var rest])
            return null;

        while (rest is [JpegMark, var kind, _, _, _, _, _, _, _, ..])
        {
            if (kind is >= JpegBaselineFrame and <= JpegProgressiveFrame)
                return Math.Max(ReadUInt16BigEndian(rest[5..]), ReadUInt16BigEndian(rest[7..]));

            // The mark may be repeated as padding.
            int length = kind == JpegMark ? 1 : 2 + ReadUInt16BigEndian(rest[2..]);
            rest = rest[Math.Min(length, rest.Length)..];
        }
        return null;
    }
}
