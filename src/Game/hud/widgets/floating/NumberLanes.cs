namespace Zelko;

/// <summary>Keeps the numbers of a fight clear of the crosshair and of each other. Positions are pixels from the screen's centre.</summary>
public sealed class NumberLanes
{
    /// <summary>Half the size, in units, of the space round the crosshair in which no number begins.</summary>
    static readonly Vector2 Clear = new(30, 34);

    /// <summary>What the hunter gains rises left of all hits.</summary>
    const float GainLane = 90;

    const float GainPitch = 17;
    const float HitLane = 6;
    const int GainLanes = 3;

    /// <summary>Under rapid fire the oldest numbers end early to make room.</summary>
    const int MostNumbers = 6;

    readonly List<kwUILabelDmg> shown = [];
    readonly List<kwUILabelDmg> rising = [];
    kwUILabelDmg? gain;
    int hits;
    int gains;

    /// <summary>To be called before a label is taken from the pool, so that none is counted twice.</summary>
    public void MakeRoom()
    {
        shown.RemoveAll(static number => number is not { Alive: true, InProcess: true });
        if (shown.Count < MostNumbers)
            return;
        shown[0].Finish();
        shown.RemoveAt(0);
    }

    /// <summary>Where the number of a hit begins: at the wound, or from beside the crosshair by turns right and left.</summary>
    public Vector2 PlaceHit(kwUILabelDmg number, Vector2 wound)
    {
        shown.Add(number);
        var units = Vector2.Abs(wound) / HudScreen.Scale;
        if (units.X >= Clear.X || units.Y >= Clear.Y)
            return wound;

        return new Vector2(hits++ % 2 == 0 ? Clear.X : -Clear.X, HitLane) * HudScreen.Scale;
    }

    /// <summary>Once all have moved: from the lowest up, each rises until it covers none below it.</summary>
    public void KeepApart()
    {
        rising.Clear();
        rising.AddRange(shown);
        rising.Sort(static (a, b) => a.Height.CompareTo(b.Height));
        for (int number = 0; number < rising.Count; number++)
            Raise(number);
    }

    void Raise(int number)
    {
        // It passes each one below it, and the gain, once at most.
        for (int passed = 0; passed <= number; passed++)
            if (!RisesOffAny(number))
                return;
    }

    bool RisesOffAny(int number)
    {
        if (rising[number].RiseOff(gain))
            return true;

        for (int lower = 0; lower < number; lower++)
            if (rising[number].RiseOff(rising[lower]))
                return true;
        return false;
    }

    /// <summary>Where the experience for a kill begins: beside the hits, on its way to the portrait.</summary>
    public Vector2 PlaceGain(kwUILabelDmg number, Vector2 kill)
    {
        gain = number;
        return new(
            Math.Min(kill.X, -GainLane * HudScreen.Scale),
            Math.Max(kill.Y, Clear.Y * HudScreen.Scale) + gains++ % GainLanes * GainPitch * HudScreen.Scale);
    }
}
