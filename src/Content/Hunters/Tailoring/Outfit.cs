namespace Zelko.Content;

/// <summary>One look in three parts that can be worn with those of any other look.</summary>
abstract class Outfit
{
    public virtual Physique Physique => Physique.Average;

    /// <summary>The neck and all above it.</summary>
    public abstract void Head(Tailor tailor);

    /// <summary>Trunk, arms, hands and the pack.</summary>
    public abstract void Upper(Tailor tailor);

    /// <summary>The belt and all below it.</summary>
    public abstract void Lower(Tailor tailor);
}

/// <summary>A build, as factors on the average girths. The waist is the same for all, so that any upper part meets any lower one.</summary>
/// <param name="Bust">How far the chest stands out, in metres.</param>
/// <param name="Belly">How far the belly stands out, in metres.</param>
sealed record Physique(float Chest = 1, float Hips = 1, float Arms = 1, float Legs = 1, float Bust = 0, float Belly = 0)
{
    public static readonly Physique Average = new();
    public static readonly Physique Burly = new(Chest: 1.16f, Hips: 1.04f, Arms: 1.22f, Legs: 1.12f);
    public static readonly Physique Stout = new(Chest: 1.05f, Hips: 1.05f, Arms: 1.05f, Legs: 1.04f, Belly: 0.055f);
    public static readonly Physique Slender = new(Chest: 0.85f, Hips: 1.03f, Arms: 0.82f, Legs: 0.92f, Bust: 0.035f);
}

/// <summary>A patch of another paint on a piece of cloth: wherever its function is above zero.</summary>
readonly record struct Panel(Paint Paint, Func<Vector3, float> Where);
