using System.Buffers.Binary;
using System.Text;

namespace Zelko;

/// <summary>The XXTEA block cipher over bytes and texts; it keeps a casual editor out of tables and saves, no more.</summary>
public static class XXTEAUtils
{
    const uint Delta = 0x9E3779B9;
    const int WordSize = sizeof(uint);
    const int KeyWords = 4;

    /// <summary>Enciphers a text that is not empty into Base64.</summary>
    public static string Encrypt(string text, string key) => Convert.ToBase64String(
        Encrypt(Encoding.UTF8.GetBytes(text), Encoding.UTF8.GetBytes(key)) ?? throw new ArgumentException("empty text", nameof(text)));

    /// <summary>Deciphers Base64; throws when it is damaged or was made under another key.</summary>
    public static string Decrypt(string text, string key) => Encoding.UTF8.GetString(
        Decrypt(Convert.FromBase64String(text), Encoding.UTF8.GetBytes(key)) ?? throw new InvalidDataException("text does not decipher"));

    public static byte[]? Encrypt(byte[] Data, byte[] Key)
    {
        if (Data.Length == 0)
            return null;

        uint[] block = ToWords(Data, (Data.Length + WordSize - 1) / WordSize + 1);
        block[^1] = (uint)Data.Length;
        return ToBytes(InnerEncrypt(block, ToWords(Key, KeyWords)));
    }

    /// <summary>The plain bytes, or null when the length kept in the last word does not fit the block.</summary>
    public static byte[]? Decrypt(byte[] Data, byte[] Key)
    {
        if (Data.Length == 0)
            throw new InvalidDataException("nothing to decipher");
        if (Data.Length % WordSize != 0)
            return null;

        uint[] block = InnerDecrypt(ToWords(Data, Data.Length / WordSize), ToWords(Key, KeyWords));
        long length = block[^1];
        long room = Data.Length - WordSize;
        return length > room - WordSize && length <= room ? ToBytes(block)[..(int)length] : null;
    }

    public static uint[] InnerEncrypt(uint[] v, uint[] k)
    {
        uint sum = 0;
        for (int round = Rounds(v); round > 0; round--)
        {
            sum += Delta;
            for (int position = 0; position < v.Length; position++)
                v[position] += Mix(v, k, sum, position);
        }
        return v;
    }

    public static uint[] InnerDecrypt(uint[] v, uint[] k)
    {
        uint sum = (uint)Rounds(v) * Delta;
        for (int round = Rounds(v); round > 0; round--)
        {
            for (int position = v.Length - 1; position >= 0; position--)
                v[position] -= Mix(v, k, sum, position);
            sum -= Delta;
        }
        return v;
    }

    static int Rounds(uint[] block) => block.Length < 2 ? 0 : 6 + 52 / block.Length;

    static uint Mix(uint[] block, uint[] key, uint sum, int position)
    {
        uint before = block[(position == 0 ? block.Length : position) - 1];
        uint after = block[position == block.Length - 1 ? 0 : position + 1];
        uint keyWord = key[(position ^ (sum >> 2)) & 3];
        return (((before >> 5) ^ (after << 2)) + ((after >> 3) ^ (before << 4))) ^ ((sum ^ after) + (keyWord ^ before));
    }

    /// <summary>Exactly that many little-endian words: the bytes are cut off or padded with zeros.</summary>
    static uint[] ToWords(byte[] bytes, int count)
    {
        Array.Resize(ref bytes, count * WordSize);
        uint[] words = new uint[count];
        for (int i = 0; i < count; i++)
            words[i] = BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan(i * WordSize));
        return words;
    }

    static byte[] ToBytes(uint[] words)
    {
        byte[] bytes = new byte[words.Length * WordSize];
        for (int i = 0; i < words.Length; i++)
            BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan(i * WordSize), words[i]);
        return bytes;
    }
}
