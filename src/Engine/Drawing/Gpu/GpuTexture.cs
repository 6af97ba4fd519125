using System.Buffers;
using Raylib_cs;

namespace Zelko.Engine;

/// <summary>A texture on the graphics card; for a render texture also the framebuffer that draws into it.</summary>
sealed unsafe class GpuTexture : IDisposable
{
    const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;

    /// <summary>A picture is sent so many rows at a time, which spares a second copy of all of it.</summary>
    const int BandRows = 32;

    int version = -1;

    public uint Id { get; private set; }
    public uint Framebuffer { get; private set; }
    public int Width { get; private set; }
    public int Height { get; private set; }

    public GpuTexture Refreshed(Texture texture, bool oversampled)
    {
        if (version == texture.Version)
            return this;

        version = texture.Version;
        Dispose();
        if (texture is RenderTexture target)
            MakeTarget(target, oversampled ? target.Oversampling : 1);
        else
            Upload(texture);

        int wrap = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, wrap);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        return this;
    }

    /// <summary>What was drawn into it, made opaque.</summary>
    public Texture Read()
    {
        void* data = Rlgl.ReadTexturePixels(Id, Width, Height, Format);
        var pixels = new ReadOnlySpan<Bytes4>(data, Width * Height).ToArray();
        Raylib.MemFree(data);
        foreach (ref var pixel in pixels.AsSpan())
            pixel.W = byte.MaxValue;
        return new(Width, Height, pixels);
    }

    public void Dispose()
    {
        if (Framebuffer != 0)
            Rlgl.UnloadFramebuffer(Framebuffer);
        if (Id != 0)
            Rlgl.UnloadTexture(Id);
        (Id, Framebuffer) = (0, 0);
    }

    void MakeTarget(RenderTexture target, int oversampling)
    {
        uint before = Rlgl.GetActiveFramebuffer();
        (Width, Height) = (target.PixelWidth * oversampling, target.PixelHeight * oversampling);
        Id = Rlgl.LoadTexture(null, Width, Height, Format, 1);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);

        Framebuffer = Rlgl.LoadFramebuffer();
        uint depth = Rlgl.LoadTextureDepth(Width, Height, true);
        Rlgl.FramebufferAttach(Framebuffer, Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(Framebuffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        Rlgl.EnableFramebuffer(before);
    }

    void Upload(Texture texture)
    {
        (Width, Height) = (texture.PixelWidth, texture.PixelHeight);

        // With room for all levels from the start, the driver need not move the picture to make them.
        int levels = 1 + int.Log2(Math.Max(Width, Height));
        Id = Rlgl.LoadTexture(null, Width, Height, Format, levels);
        var band = ArrayPool<Bytes4>.Shared.Rent(Width * BandRows);
        for (int y = 0; y < Height; y += BandRows)
        {
            int rows = Math.Min(BandRows, Height - y);
            Premultiply(texture.Pixels.AsSpan(y * Width, rows * Width), band);
            fixed (Bytes4* data = band)
                Rlgl.UpdateTexture(Id, 0, y, Width, rows, Format, data);
        }
        ArrayPool<Bytes4>.Shared.Return(band);

        Gl.FillLevels(Id, levels);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST);
    }

    // Premultiplied pixels blend with their neighbours without dark fringes.
    static void Premultiply(ReadOnlySpan<Bytes4> plain, Span<Bytes4> result)
    {
        plain.CopyTo(result);
        foreach (ref var pixel in result[..plain.Length])
            if (pixel.W is var alpha and < byte.MaxValue)
                pixel = new((byte)(pixel.X * alpha / 255), (byte)(pixel.Y * alpha / 255), (byte)(pixel.Z * alpha / 255), alpha);
    }
}
