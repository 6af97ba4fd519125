namespace Zelko.VNetSdk;

/// <summary>Puts the key of the packet headers together, so that it stands nowhere in the program as a text.</summary>
public static class KeyHolder
{
    const int Codes = 128;

    /// <summary>Odd, so that stepping by it meets every code once.</summary>
    const int Stride = 37;

    const int FirstCode = 11;

    static ReadOnlySpan<byte> KeyPositions => [3, 82, 13, 96, 20, 89, 34, 103, 117, 82, 27, 72];

    public static int[] GetKeyMap() => [.. Enumerable.Range(0, Codes).Select(position => (FirstCode + position * Stride) % Codes)];

    public static string GetKey()
    {
        int[] map = GetKeyMap();
        return string.Concat(KeyPositions.ToArray().Select(position => (char)map[position]));
    }

    /// <summary>For whoever changes the key: a line that spells out the positions of a new one.</summary>
    public static string Create(string key)
    {
        int[] map = GetKeyMap();
        return "ret = " + string.Join(" + ", key.Select(letter => $"map[{Array.IndexOf(map, (int)letter)}]"));
    }
}
