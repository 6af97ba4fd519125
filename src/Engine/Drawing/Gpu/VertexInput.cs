using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Zelko.Engine;

/// <summary>What a shader gets of each vertex, numbered as in "Common.glsl".</summary>
enum VertexInput : uint { Position, Normal, Color, Data, MoreData, Uv }

static unsafe class VertexInputs
{
    /// <summary>Feeds an input from a field of the bound buffer's vertices; without a field, from all of each.</summary>
    public static void Read<TVertex>(this VertexInput input, string? field = null) where TVertex : unmanaged
    {
        var (parts, type, normalised) = input switch
        {
            VertexInput.Position => (3, VertexAttribPointerType.Float, false),
            VertexInput.Uv => (2, VertexAttribPointerType.Float, false),
            VertexInput.Normal => (4, VertexAttribPointerType.Byte, true),
            VertexInput.Data => (4, VertexAttribPointerType.UnsignedByte, false),
            _ => (4, VertexAttribPointerType.UnsignedByte, true),
        };
        nint offset = field == null ? 0 : Marshal.OffsetOf<TVertex>(field);
        Gl.Api.VertexAttribPointer((uint)input, parts, type, normalised, (uint)sizeof(TVertex), offset);
        Gl.Api.EnableVertexAttribArray((uint)input);
    }
}
