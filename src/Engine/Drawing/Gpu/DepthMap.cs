using Silk.NET.OpenGL;

namespace Zelko.Engine;

/// <summary>A square texture of depths, and the framebuffer that draws into it.</summary>
sealed unsafe class DepthMap
{
    public DepthMap(int size)
    {
        // Left to the driver it would be 32 bits: twice as much for a software renderer to copy in each frame and to read for each pixel.
        const InternalFormat Format = InternalFormat.DepthComponent16;

        Texture = Gl.Api.GenTexture();
        Gl.BindTexture(0, Texture);
        Gl.Api.TexImage2D(
            TextureTarget.Texture2D, 0, Format, (uint)size, (uint)size, 0, PixelFormat.DepthComponent, PixelType.UnsignedShort, null);
        Gl.SetReading(TextureMinFilter.Nearest, TextureMagFilter.Nearest, TextureWrapMode.ClampToEdge);

        Framebuffer = Gl.Api.GenFramebuffer();
        Gl.Api.BindFramebuffer(FramebufferTarget.Framebuffer, Framebuffer);
        Gl.Api.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, Texture, 0);

        // It has no colours, and a strict driver draws nothing into one that merely lacks them.
        Gl.Api.DrawBuffer(DrawBufferMode.None);
        Gl.Api.ReadBuffer(ReadBufferMode.None);
        Gl.Api.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public uint Texture { get; }
    public uint Framebuffer { get; }

    /// <summary>Copies these areas of whole pixels.</summary>
    public void CopyTo(DepthMap other, List<Rect> areas)
    {
        Fences.Hold();
        Gl.Api.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Framebuffer);
        Gl.Api.BindFramebuffer(FramebufferTarget.DrawFramebuffer, other.Framebuffer);
        foreach (var area in areas)
        {
            var (left, bottom, right, top) = ((int)area.Min.X, (int)area.Min.Y, (int)area.Max.X, (int)area.Max.Y);
            Gl.Api.BlitFramebuffer(left, bottom, right, top, left, bottom, right, top,
                ClearBufferMask.DepthBufferBit, BlitFramebufferFilter.Nearest);
            Fences.Hold();
        }
    }
}
