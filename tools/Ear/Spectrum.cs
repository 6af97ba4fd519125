using Zelko.Bake;

namespace Zelko.Tests;

/// <summary>Tells in which bands a part of a mix is stronger than all the rest of it together.</summary>
static class Spectrum
{
    public const int Window = 4096;

    /// <summary>The borders of the bands, each about as wide as the ear's own.</summary>
    public static readonly int[] Borders =
        [100, 200, 300, 400, 510, 630, 770, 920, 1080, 1270, 1480, 1720, 2000, 2320, 2700, 3150, 3700, 4400, 5300, 6400, 7700, 9500, 12000];

    /// <summary>Silence wins nothing.</summary>
    const double LeastPower = 1e-4;

    static readonly double[] Hann = [.. Enumerable.Range(0, Window).Select(i => 0.5 - 0.5 * Math.Cos(Math.Tau * i / Window))];
    static readonly Complex[] Turns =
        [.. Enumerable.Range(0, Window / 2).Select(i => Complex.FromPolarCoordinates(1, -Math.Tau * i / Window))];

    /// <summary>For each window within the length of a part that begins at that sample of the mix: whether it wins each band.</summary>
    public static IEnumerable<bool[]> Wins(Signal part, Signal mix, int start, int length)
    {
        for (int from = 0; from + Window <= length && start + from + Window <= mix.Length; from += Window / 2)
        {
            // Two real signals go through one transform, as its real and its imaginary part.
            var both = new Complex[Window];
            for (int i = 0; i < Window; i++)
            {
                double own = from + i < part.Length ? part.Samples[from + i] : 0;
                both[i] = new Complex(own, mix.Samples[start + from + i] - own) * Hann[i];
            }
            Transform(both);
            yield return [.. Borders.Zip(Borders.Skip(1), (low, high) => IsWon(both, low, high))];
        }
    }

    static bool IsWon(Complex[] both, int lowHertz, int highHertz)
    {
        double own = 0, rest = 0;
        for (int i = lowHertz * Window / Signal.Rate + 1; i <= highHertz * Window / Signal.Rate; i++)
        {
            var mirrored = Complex.Conjugate(both[Window - i]);
            own += Square(both[i] + mirrored);
            rest += Square(both[i] - mirrored);
        }
        return own > rest && own > LeastPower;
    }

    static double Square(Complex value) => value.Real * value.Real + value.Imaginary * value.Imaginary;

    static void Transform(Complex[] values)
    {
        for (int i = 1, mirrored = 0; i < Window; i++)
        {
            int bit = Window / 2;
            for (; (mirrored & bit) != 0; bit /= 2)
                mirrored ^= bit;
            mirrored ^= bit;
            if (i < mirrored)
                (values[i], values[mirrored]) = (values[mirrored], values[i]);
        }

        for (int half = 1; half < Window; half *= 2)
            for (int block = 0; block < Window; block += 2 * half)
                for (int i = 0; i < half; i++)
                {
                    var (even, odd) = (values[block + i], values[block + half + i] * Turns[i * (Window / 2 / half)]);
                    (values[block + i], values[block + half + i]) = (even + odd, even - odd);
                }
    }
}
