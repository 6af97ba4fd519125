namespace Zelko.Engine;

/// <summary>One square picture in several sizes, as a program on Windows carries it: PNG files behind a list of them.</summary>
public static class IconFile
{
    const int HeadBytes = 6, EntryBytes = 16;

    /// <param name="pictures">Each with its side, of 256 pixels at most.</param>
    public static byte[] Write(IReadOnlyList<(int Side, byte[] Png)> pictures)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0, (byte)pictures.Count, 0]);
        int start = HeadBytes + EntryBytes * pictures.Count;
        foreach (var (side, png) in pictures)
        {
            // One plane of 32 bits; a side of 256 is written as 0.
            writer.Write([(byte)side, (byte)side, 0, 0, 1, 0, 32, 0]);
            writer.Write(png.Length);
            writer.Write(start);
            start += png.Length;
        }
        foreach (var (_, png) in pictures)
            writer.Write(png);
        return file.ToArray();
    }

    /// <summary>The PNG files in it.</summary>
    public static IEnumerable<byte[]> Read(byte[] file)
    {
        for (int entry = HeadBytes; entry < BitConverter.ToInt32(file, HeadBytes + 12); entry += EntryBytes)
            yield return file.AsSpan(BitConverter.ToInt32(file, entry + 12), BitConverter.ToInt32(file, entry + 8)).ToArray();
    }
}
