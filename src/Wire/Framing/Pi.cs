using System.Buffers.Binary;
using System.Numerics;

namespace Zelko.VNetSdk;

/// <summary>The digits of pi with which the cipher's tables begin, worked out instead of typed in.</summary>
static class Pi
{
    /// <summary>Spare bits that take up the rounding.</summary>
    const int GuardBits = 64;

    /// <summary>The first 32-bit words behind the point: 0x243F6A88, 0x85A308D3 and so on.</summary>
    public static uint[] FractionWords(int count)
    {
        int bits = count * 32 + GuardBits;
        var machin = 16 * ArcCotangent(5, bits) - 4 * ArcCotangent(239, bits);
        byte[] fraction = machin.ToByteArray(isUnsigned: true, isBigEndian: true)[1..];
        return [.. fraction.Chunk(sizeof(uint)).Take(count).Select(word => BinaryPrimitives.ReadUInt32BigEndian(word))];
    }

    /// <summary>1/x - 1/3x³ + 1/5x⁵ - ..., with that many bits behind the point.</summary>
    static BigInteger ArcCotangent(int x, int bits)
    {
        int terms = (int)(bits / Math.Log2(x * x)) + 1;
        var (sum, divisor, power) = Series(-x * x, 0, terms);
        return (sum * -x << bits) / (divisor * power);
    }

    /// <summary>
    /// The sum of 1 / ((2k + 1) ratio^(k - from + 1)) for k from "from" up to "to", as Sum / (Divisor Power).
    /// Joining halves takes a few large products where adding term by term takes thousands of large divisions.
    /// </summary>
    static (BigInteger Sum, BigInteger Divisor, BigInteger Power) Series(int ratio, int from, int to)
    {
        if (to - from == 1)
            return (1, 2 * from + 1, ratio);

        var first = Series(ratio, from, (from + to) / 2);
        var second = Series(ratio, (from + to) / 2, to);
        var sum = first.Sum * second.Divisor * second.Power + second.Sum * first.Divisor;
        return (sum, first.Divisor * second.Divisor, first.Power * second.Power);
    }
}
