using System.Globalization;

namespace Zelko.Content;

/// <summary>
/// One channel over time, written as its name and keys "seconds:value". It begins at 0:0 unless it says otherwise, and keeps its last
/// value. A key is reached softly; or gathering speed, as a blow, when it ends in i; losing speed when in o; evenly when in l.
/// </summary>
sealed class Curve
{
    readonly List<(float Time, float Value, char Easing)> keys = [];

    public Curve(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Channel = Enum.Parse<Channel>(words[0]);
        foreach (string key in words[1..])
        {
            string[] parts = key.TrimEnd('i', 'o', 'l').Split(':');
            keys.Add((float.Parse(parts[0], CultureInfo.InvariantCulture), float.Parse(parts[1], CultureInfo.InvariantCulture), key[^1]));
        }

        if (keys[0].Time > 0)
            keys.Insert(0, (0, 0, ' '));
    }

    public Channel Channel { get; }

    public float At(float time)
    {
        int next = keys.FindIndex(key => key.Time > time);
        if (next < 0)
            return keys[^1].Value;

        var (from, to) = (keys[next - 1], keys[next]);
        float share = (time - from.Time) / (to.Time - from.Time);
        return float.Lerp(from.Value, to.Value, to.Easing switch
        {
            'i' => share * share,
            'o' => share * (2 - share),
            'l' => share,
            _ => Maths.SmoothStep(0, 1, share),
        });
    }
}
