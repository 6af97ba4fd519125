namespace Zelko.Content;

/// <summary>The joints that carry a point: the first with its share, the second with the rest. A joint converts to its binding.</summary>
public readonly record struct Binding(int First, int Second, float Share)
{
    public static implicit operator Binding(int joint) => new(joint, joint, 1);

    public int Strongest => Share >= 0.5f ? First : Second;
}
