using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>Four bytes of a vertex.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Bytes4(byte X, byte Y, byte Z, byte W)
{
    /// <summary>Each part from 0..1 to 0..255.</summary>
    public static Bytes4 FromUnit(Vector4 value)
    {
        var scaled = Vector4.Clamp(value, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return new((byte)scaled.X, (byte)scaled.Y, (byte)scaled.Z, (byte)scaled.W);
    }

    public readonly Vector4 ToUnit() => new Vector4(X, Y, Z, W) / 255;
}
