namespace Zelko.VNetSdk;

/// <summary>
/// Blowfish as the room protocol speaks it, which no library does: the round function takes its bytes from the low end,
/// and each word of the key is shifted one byte too far.
/// </summary>
public sealed class BlowFish
{
    const int Rounds = 16;
    const int SubKeys = Rounds + 2;
    const int Boxes = 4;
    const int BoxSize = 256;

    /// <summary>The sub-keys, then the four boxes.</summary>
    readonly uint[] tables = Pi.FractionWords(SubKeys + Boxes * BoxSize);

    public BlowFish(string key)
    {
        for (int i = 0; i < SubKeys; i++)
            tables[i] ^= KeyWord(key, i);

        uint xL = 0;
        uint xR = 0;
        for (int i = 0; i < tables.Length; i += 2)
        {
            Encrypt(ref xL, ref xR);
            (tables[i], tables[i + 1]) = (xL, xR);
        }
    }

    public void Encrypt(ref uint xL, ref uint xR) => Run(ref xL, ref xR, subKey: 0, step: 1);

    public void Decrypt(ref uint xL, ref uint xR) => Run(ref xL, ref xR, subKey: SubKeys - 1, step: -1);

    static uint KeyWord(string key, int index)
    {
        uint word = 0;
        for (int i = 0; i < sizeof(uint); i++)
            word = (word | key[(index * sizeof(uint) + i) % key.Length]) << 8;
        return word;
    }

    void Run(ref uint xL, ref uint xR, int subKey, int step)
    {
        for (int round = 0; round < Rounds; round++, subKey += step)
        {
            xL ^= tables[subKey];
            (xL, xR) = (xR ^ F(xL), xL);
        }
        (xL, xR) = (xR ^ tables[subKey + step], xL ^ tables[subKey]);
    }

    uint F(uint x) => ((Box(0, x) + Box(1, x >> 8)) ^ Box(2, x >> 16)) + Box(3, x >> 24);

    uint Box(int box, uint lowByte) => tables[SubKeys + box * BoxSize + (byte)lowByte];
}
