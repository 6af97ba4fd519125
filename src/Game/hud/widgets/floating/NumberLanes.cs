namespace Zelko;

/// <summary>Keeps the numbers of a fight clear of the crosshair and of each other. Positions are pixels from the screen's centre.</summary>
public sealed class NumberLanes
{
    /// <summary>Half the size, in units, of the space round the crosshair in which no number begins.</summary>
    static readonly Vector2 Clear = new(30, 34);

    /// <summary>What the hunter gains rises left of all hits.</summary>
    const float GainLane = 90;

    const float GainPitch = 17;
    const float LowestLane = 6;
    const float LanePitch = 11;
    const int LanesPerSide = 3;

    /// <summary>Under rapid fire the oldest numbers end early to make room.</summary>
    const int MostNumbers = 6;

    readonly List<kwUILabelDmg> shown = [];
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

    /// <summary>Where the number of a hit begins: at or above the wound, or from under the crosshair by turns right and left.</summary>
    public Vector2 PlaceHit(kwUILabelDmg number, Vector2 wound)
    {
        shown.Add(number);
        var units = Vector2.Abs(wound) / HudScreen.Scale;
        int lane = hits++ % (2 * LanesPerSide);
        if (units.X >= Clear.X || units.Y >= Clear.Y)
            return wound + Vector2.UnitY * (lane % LanesPerSide) * LanePitch * HudScreen.Scale;

        return new Vector2(lane % 2 == 0 ? Clear.X : -Clear.X, LowestLane + lane / 2 * LanePitch) * HudScreen.Scale;
    }

    /// <summary>Where the experience for a kill begins: beside the hits, on its way to the portrait.</summary>
    public Vector2 PlaceGain(Vector2 kill) => new(
        Math.Min(kill.X, -GainLane * HudScreen.Scale),
        Math.Max(kill.Y, Clear.Y * HudScreen.Scale) + gains++ % LanesPerSide * GainPitch * HudScreen.Scale);
}
