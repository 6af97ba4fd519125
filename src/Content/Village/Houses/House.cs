namespace Zelko.Content.VillageParts;

/// <summary>Where a camera stands to look at a house.</summary>
readonly record struct Viewpoint(Vector3 Eye, Vector3 Target, float FieldOfView);

/// <summary>Where smoke rises, and how thickly.</summary>
readonly record struct Chimney(Vector3 Top, float Size);

/// <summary>One place of the village, in a space of its own: x to the visitor's right, z toward him, the ground at 0.</summary>
abstract class House
{
    /// <summary>For the picture behind its menu; null for a house whose menu shows a room.</summary>
    public virtual Viewpoint? View => null;

    public virtual Chimney[] Chimneys => [];
    public virtual Villager[] People => [];

    /// <summary>Only the bake calls it.</summary>
    public abstract void Build(Yard yard);
}
