namespace Zelko;

/// <summary>Counts the wheel in whole steps, for what moves item by item. A touch pad turns it by small shares of a notch.</summary>
struct WheelSteps
{
    float rest;

    /// <summary>The steps that are now complete; a turn toward the player goes onward.</summary>
    public int Take(float notches)
    {
        rest = rest * notches < 0 ? rest - notches : -notches;
        int steps = (int)rest;
        rest -= steps;
        return steps;
    }
}
