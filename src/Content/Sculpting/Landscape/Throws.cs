namespace Zelko.Content;

/// <summary>Throws of seeded dice, for what is strewn in turn and not by its place.</summary>
public static class Throws
{
    /// <summary>A number between two others.</summary>
    public static float Between(this Random dice, float from, float to) => float.Lerp(from, to, dice.NextSingle());

    public static float Angle(this Random dice) => dice.Between(0, MathF.Tau);

    public static T OneOf<T>(this Random dice, params T[] choices) => choices[dice.Next(choices.Length)];
}
