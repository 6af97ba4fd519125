namespace Zelko.Bake;

/// <summary>A scale on D, the key of all music and of the interface. Its steps count from 1; 8 is the key note above.</summary>
sealed class MusicalScale(params int[] halfTones)
{
    public const int Steps = 7;
    public const int Octave = 12;

    const int MiddleD = 62;
    const int ConcertA = 69;

    public static readonly MusicalScale Mixolydian = new(0, 2, 4, 5, 7, 9, 10);
    public static readonly MusicalScale Dorian = new(0, 2, 3, 5, 7, 9, 10);
    public static readonly MusicalScale Aeolian = new(0, 2, 3, 5, 7, 8, 10);
    public static readonly MusicalScale Phrygian = new(0, 1, 3, 5, 7, 8, 10);

    public static double Hertz(int key) => 440 * Math.Pow(2, (key - ConcertA) / (double)Octave);

    /// <summary>The MIDI key of a step, counted from the D of that octave.</summary>
    public int Key(int step, int octave)
    {
        int above = (int)Math.Floor((step - 1.0) / Steps);
        return MiddleD + (octave - 4 + above) * Octave + halfTones[step - 1 - above * Steps];
    }
}
