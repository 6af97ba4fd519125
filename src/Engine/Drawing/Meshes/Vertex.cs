using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>How a lit face answers the light. The value is kept in the alpha of the vertex colour.</summary>
public enum Finish : byte
{
    Matte = 0,

    /// <summary>Dark near the eye; from afar as light as it is painted, like the plates round it.</summary>
    Crack = 50,
    Glow = 128,
    Gloss = 255,
}

/// <summary>
/// A corner of a mesh, as the graphics card reads it. Lit faces are flat: a triangle takes colour, normal and finish from its LAST
/// corner, so its other two corners may be any vertices at the right place.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public const float BrightestLamplight = 4;

    public Vector3 Position;
    public Bytes4 PackedNormal;
    public Bytes4 PackedColor;

    /// <summary>
    /// Skinned: the two bones in X and Y. Rigid: sway in X, pulse in Y and the <see cref="Thing"/> in Z. The rest is free for shaders
    /// of one's own.
    /// </summary>
    public Bytes4 Data;

    /// <summary>
    /// Skinned: the share of the second bone in X. The rest is free, unless it holds <see cref="Outward"/>.
    /// </summary>
    public Bytes4 MoreData;

    /// <summary>A corner of a lit mesh.</summary>
    public Vertex(Vector3 position, Vector3 normal, Vector3 color, Finish finish = Finish.Matte)
    {
        Position = position;
        Normal = normal;
        Color = new(color, 0);
        Finish = finish;
    }

    /// <summary>A corner of an unlit mesh, where alpha means opacity.</summary>
    public Vertex(Vector3 position, Vector4 color)
    {
        Position = position;
        Color = color;
    }

    public Vector3 Normal
    {
        readonly get => new Vector3((sbyte)PackedNormal.X, (sbyte)PackedNormal.Y, (sbyte)PackedNormal.Z) / 127;
        set => PackedNormal = new(Signed(value.X), Signed(value.Y), Signed(value.Z), PackedNormal.W);
    }

    public Vector4 Color
    {
        readonly get => PackedColor.ToUnit();
        set => PackedColor = Bytes4.FromUnit(value);
    }

    public Finish Finish
    {
        readonly get => (Finish)PackedColor.W;
        set => PackedColor.W = (byte)value;
    }

    public int Bone
    {
        readonly get => Data.X;
        set => Data.X = (byte)value;
    }

    public int SecondBone
    {
        readonly get => Data.Y;
        set => Data.Y = (byte)value;
    }

    /// <summary>How much the vertex follows <see cref="SecondBone"/>, 0 to 1.</summary>
    public float SecondWeight
    {
        readonly get => MoreData.X / 255f;
        set => MoreData.X = Unsigned(value);
    }

    /// <summary>The direction in which an outline swells, kept in the rest of <see cref="MoreData"/>.</summary>
    public Vector3 Outward
    {
        readonly get => new Vector3(MoreData.Y, MoreData.Z, MoreData.W) / 127.5f - Vector3.One;
        set => MoreData = Bytes4.FromUnit(new Vector4(0, value.X, value.Y, value.Z) / 2 + new Vector4(0.5f)) with { X = MoreData.X };
    }

    /// <summary>
    /// The light that the lamps of its place throw on a rigid mesh, each part up to <see cref="BrightestLamplight"/>, kept in the rest
    /// of <see cref="MoreData"/>. It shines as strongly as the material's <see cref="Shaders.LamplightName"/> says.
    /// </summary>
    public Vector3 Lamplight
    {
        readonly get
        {
            var root = new Vector3(MoreData.Y, MoreData.Z, MoreData.W) / 255;
            return root * root * BrightestLamplight;
        }
        set
        {
            var root = Vector3.SquareRoot(value / BrightestLamplight);
            MoreData = Bytes4.FromUnit(new(0, root.X, root.Y, root.Z)) with { X = MoreData.X };
        }
    }

    /// <summary>How far the wind moves the vertex of a rigid mesh, 0 to 1 (15 cm).</summary>
    public float Sway
    {
        readonly get => Data.X / 255f;
        set => Data.X = Unsigned(value);
    }

    /// <summary>How strongly a glowing face of a rigid mesh breathes, 0 to 1.</summary>
    public float Pulse
    {
        readonly get => Data.Y / 255f;
        set => Data.Y = Unsigned(value);
    }

    /// <summary>The number of the thing of a rigid mesh that the vertex belongs to: each but 0 gives way to a lens as a whole.</summary>
    public int Thing
    {
        readonly get => Data.Z;
        set => Data.Z = (byte)value;
    }

    static byte Signed(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);

    static byte Unsigned(float value) => (byte)MathF.Round(Maths.Clamp01(value) * 255);
}
