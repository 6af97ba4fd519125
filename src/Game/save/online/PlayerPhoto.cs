using System.Buffers.Binary;

namespace Zelko;

/// <summary>Brings players' photos to the small size in which they are saved and sent.</summary>
static class PlayerPhoto
{
    const int Size = 40;
    const int MaxFileBytes = 4 << 20;
    const int MaxSourceSize = 2048;

    /// <summary>How every PNG begins, up to its width and height.</summary>
    static ReadOnlySpan<byte> PngStart => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A, 0, 0, 0, 13, 0x49, 0x48, 0x44, 0x52];

    public static Texture Fit(Texture photo) =>
        photo.PixelWidth > Size || photo.PixelHeight > Size ? kwLoadImage.Resize(photo, Size, Size)! : photo;

    /// <summary>The fitted photo of a file; null when it is no picture or, coming from a stranger, claims to be a huge one.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file)
    {
        if (!file.StartsWith(PngStart) || file.Length < PngStart.Length + 2 * sizeof(uint) || file.Length > MaxFileBytes)
            return null;

        uint width = BinaryPrimitives.ReadUInt32BigEndian(file[PngStart.Length..]);
        uint height = BinaryPrimitives.ReadUInt32BigEndian(file[(PngStart.Length + sizeof(uint))..]);
        return Math.Max(width, height) <= MaxSourceSize && Texture.FromPng(file) is { } photo ? Fit(photo) : null;
    }
}
