using System.Numerics;
using System.Runtime.CompilerServices;

namespace Zelko.VNetSdk;

/// <summary>Whole numbers of any width at a place in a buffer. One that does not fit touches nothing and answers false.</summary>
static class BigEndian
{
    public static bool Watch<T>(ReadOnlySpan<byte> bytes, int position, out T value) where T : struct, IBinaryInteger<T>
    {
        int width = Unsafe.SizeOf<T>();
        bool fits = Fits(bytes, position, width);
        value = fits ? T.ReadBigEndian(bytes.Slice(position, width), isUnsigned: T.IsPositive(T.AllBitsSet)) : default;
        return fits;
    }

    public static bool Pop<T>(ReadOnlySpan<byte> bytes, ref int position, out T value) where T : struct, IBinaryInteger<T>
    {
        if (!Watch(bytes, position, out value))
            return false;

        position += Unsafe.SizeOf<T>();
        return true;
    }

    public static bool Push<T>(Span<byte> bytes, ref int position, T value) where T : struct, IBinaryInteger<T>
    {
        if (!Fits(bytes, position, Unsafe.SizeOf<T>()))
            return false;

        position += value.WriteBigEndian(bytes[position..]);
        return true;
    }

    public static void Append<T>(List<byte> bytes, T value) where T : struct, IBinaryInteger<T>
    {
        Span<byte> written = stackalloc byte[Unsafe.SizeOf<T>()];
        value.WriteBigEndian(written);
        bytes.AddRange(written);
    }

    public static bool Fits(ReadOnlySpan<byte> bytes, int position, int count) =>
        position >= 0 && count >= 0 && count <= bytes.Length - position;
}
