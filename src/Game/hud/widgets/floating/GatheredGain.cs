namespace Zelko;

/// <summary>Shows what is picked up in quick succession as one number: a rain of coins would climb the screen as a ladder.</summary>
public sealed class GatheredGain
{
    const float GatherTime = 0.5f;

    kwUILabelDmg? number;
    float sum;
    float began;

    /// <summary>Adds to the latest number while that is fresh, else takes a new one from the pool.</summary>
    public void Add(CPoolManage? pool, float value, Vector3 position)
    {
        bool isFresh = number is { Alive: true, InProcess: true } && Clock.Time - began < GatherTime;
        if (!isFresh)
        {
            (number, sum, began) = (iGameUIBase.Take<kwUILabelDmg>(pool), 0, Clock.Time);
            number?.Go(position.X, position.Y, kwUILabelDmg.kMode.None);
        }

        sum += value;
        number?.SetLabel($"{sum:G7}");
    }
}
