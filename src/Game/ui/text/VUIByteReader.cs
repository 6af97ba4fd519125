using System.Text;

namespace Zelko;

/// <summary>Reads the lines of a text from its bytes, and passes over blank ones.</summary>
public class VUIByteReader(byte[]? mBuffer)
{
    int mOffset;

    public bool canRead => mOffset < mBuffer?.Length;

    /// <summary>Null at the end.</summary>
    public string? ReadLine()
    {
        while (canRead && mBuffer![mOffset] < ' ')
            mOffset++;
        if (!canRead)
            return null;

        var rest = mBuffer.AsSpan(mOffset);
        int length = rest.IndexOfAny((byte)'\n', (byte)'\r') is >= 0 and var end ? end : rest.Length;
        mOffset += length + 1;
        return Encoding.UTF8.GetString(rest[..length]);
    }

    /// <summary>The remaining lines of the form "key = value"; a key that comes twice is logged and ends the reading.</summary>
    public Dictionary<string, string> ReadDictionary()
    {
        Dictionary<string, string> pairs = [];
        while (ReadLine() is { } line)
            if (line.Split('=', StringSplitOptions.RemoveEmptyEntries) is [var key, var value] && !pairs.TryAdd(key.Trim(), value.Trim()))
            {
                Log.Error($"the key {key.Trim()} comes twice");
                break;
            }
        return pairs;
    }
}
