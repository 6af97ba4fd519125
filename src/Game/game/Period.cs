namespace Zelko;

/// <summary>Times what happens again and again.</summary>
static class Period
{
    /// <summary>Adds to a count of seconds; true, with the count begun anew, when it has reached the period.</summary>
    public static bool IsDue(ref float count, float period, float deltaTime)
    {
        count += deltaTime;
        if (count < period)
            return false;

        count = 0;
        return true;
    }
}
