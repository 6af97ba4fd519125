namespace Zelko.Bake;

/// <summary>A step of the scale, or a rest, with its length in sixteenths.</summary>
readonly record struct WrittenNote(int? Step, int Length);

/// <summary>Reads tunes such as "5:4 .:2 8 | 7,:6": steps with their lengths.</summary>
/// <remarks>A missing length repeats the last, "." rests, and "," is an octave down.</remarks>
static class Notation
{
    public static List<WrittenNote> Read(string tune)
    {
        List<WrittenNote> notes = [];
        int length = 4;
        foreach (string word in tune.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries))
        {
            string[] halves = word.Split(':');
            if (halves is [_, var written])
                length = int.Parse(written);
            string step = halves[0];
            notes.Add(new(step == "." ? null : int.Parse(step.TrimEnd(',')) - step.Count(',') * MusicalScale.Steps, length));
        }
        return notes;
    }
}
