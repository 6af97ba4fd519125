using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>The baked form of a mesh: its arrays as they lie in memory, so that loading is little more than reading.</summary>
public static class MeshFile
{
    public const string Extension = ".mesh";

    static ReadOnlySpan<byte> Signature => "ZMS2"u8;

    public static byte[] Write(Mesh mesh)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(Signature);
        WriteArray(writer, mesh.Vertices);
        WriteArray(writer, mesh.Triangles);
        WriteArray(writer, mesh.Uv);
        WriteArray(writer, mesh.BindPoses);
        WriteArray(writer, mesh.Balls);
        writer.Write(string.Join('\n', mesh.BoneNames));
        return bytes.ToArray();
    }

    /// <summary>Null when the bytes are no whole mesh.</summary>
    public static Mesh? Read(byte[] bytes)
    {
        if (!bytes.AsSpan().StartsWith(Signature))
            return null;

        using var reader = new BinaryReader(new MemoryStream(bytes, Signature.Length, bytes.Length - Signature.Length));
        try
        {
            return new Mesh(ReadArray<Vertex>(reader), ReadArray<int>(reader), ReadArray<Vector2>(reader))
            {
                BindPoses = ReadArray<Matrix4x4>(reader),
                Balls = ReadArray<Ball>(reader),
                BoneNames = reader.ReadString().Split('\n', StringSplitOptions.RemoveEmptyEntries),
            };
        }
        catch (Exception broken) when (broken is IOException or ArgumentException)
        {
            return null;
        }
    }

    static void WriteArray<T>(BinaryWriter writer, T[] array) where T : unmanaged
    {
        writer.Write(array.Length);
        writer.Write(MemoryMarshal.AsBytes(array.AsSpan()));
    }

    static T[] ReadArray<T>(BinaryReader reader) where T : unmanaged
    {
        int count = reader.ReadInt32();
        if (count < 0 || count > reader.BaseStream.Length)
            throw new EndOfStreamException();

        var array = new T[count];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(array.AsSpan()));
        return array;
    }
}
