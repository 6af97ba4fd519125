namespace Zelko.Engine;

/// <summary>A picture. Pixel (0, 0) and the texture coordinate (0, 0) are at the lower left.</summary>
public class Texture : IResource
{
    public string Name = "";

    /// <summary>How many pixels make one of the points in which sizes and rectangles are told.</summary>
    public int PixelsPerPoint = 1;

    /// <summary>Whether coordinates beyond 0..1 start over; else they keep the edge's colour.</summary>
    public bool Repeats;

    /// <summary>A transparent picture.</summary>
    public Texture(int pixelWidth, int pixelHeight) : this(pixelWidth, pixelHeight, new Bytes4[pixelWidth * pixelHeight])
    {
    }

    internal Texture(int pixelWidth, int pixelHeight, Bytes4[] pixels)
    {
        PixelWidth = pixelWidth;
        PixelHeight = pixelHeight;
        Pixels = pixels;
    }

    public int PixelWidth { get; }
    public int PixelHeight { get; }

    /// <summary>In points.</summary>
    public int Width => PixelWidth / PixelsPerPoint;

    /// <summary>In points.</summary>
    public int Height => PixelHeight / PixelsPerPoint;

    /// <summary>Red, green, blue and plain alpha, row by row from the bottom. Call <see cref="Changed"/> after writing.</summary>
    public Bytes4[] Pixels { get; }

    internal int Version { get; private set; }

    /// <summary>The colour of a pixel; reading outside the picture gives the nearest one.</summary>
    public Vector4 this[int x, int y]
    {
        get => Pixels[Math.Clamp(y, 0, PixelHeight - 1) * PixelWidth + Math.Clamp(x, 0, PixelWidth - 1)].ToUnit();
        set
        {
            Pixels[y * PixelWidth + x] = Bytes4.FromUnit(value);
            Changed();
        }
    }

    /// <summary>Reads JPEG as well; null when the bytes are no picture.</summary>
    public static Texture? FromPng(ReadOnlySpan<byte> bytes) => Png.Decode(bytes);

    public byte[] ToPng() => Png.Encode(this);

    /// <summary>The colour at a texture coordinate, blended from the four pixels around it.</summary>
    public Vector4 Sample(float u, float v)
    {
        float x = u * PixelWidth - 0.5f;
        float y = v * PixelHeight - 0.5f;
        int left = (int)MathF.Floor(x);
        int bottom = (int)MathF.Floor(y);
        var lower = Vector4.Lerp(this[left, bottom], this[left + 1, bottom], x - left);
        var upper = Vector4.Lerp(this[left, bottom + 1], this[left + 1, bottom + 1], x - left);
        return Vector4.Lerp(lower, upper, y - bottom);
    }

    /// <summary>The picture at another size. At half the size each pixel is the mean of four.</summary>
    public Texture Resized(int pixelWidth, int pixelHeight)
    {
        var resized = new Texture(pixelWidth, pixelHeight);
        for (int y = 0; y < pixelHeight; y++)
            for (int x = 0; x < pixelWidth; x++)
                resized[x, y] = Sample((x + 0.5f) / pixelWidth, (y + 0.5f) / pixelHeight);
        return resized;
    }

    public void Changed() => Version++;
}
