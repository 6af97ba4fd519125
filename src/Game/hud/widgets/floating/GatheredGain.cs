namespace Zelko;

/// <summary>Shows what comes in quick succession as one number: a rain of coins would climb the screen as a ladder.</summary>
public sealed class GatheredGain(string caption = "")
{
    const float GatherTime = 0.5f;

    kwUILabelDmg? number;
    float sum;
    float began;

    /// <summary>Adds to the latest number; false when that is no longer fresh.</summary>
    public bool TakesIn(float value)
    {
        if (number is not { Alive: true, InProcess: true } || Clock.Time - began >= GatherTime)
            return false;

        Show(sum + value);
        return true;
    }

    /// <summary>Shows this and what follows soon on a new number.</summary>
    public void Begin(kwUILabelDmg newNumber, float value)
    {
        (number, began) = (newNumber, Clock.Time);
        Show(value);
    }

    void Show(float value)
    {
        sum = value;
        number?.SetLabel($"{caption}{sum:G7}");
    }
}
