namespace Zelko.Content;

/// <summary>The value of every channel at one moment of a clip.</summary>
/// <param name="progress">The share of the clip that has passed.</param>
/// <param name="seconds">The clip's length.</param>
public sealed class Channels(float progress, float seconds)
{
    static readonly int Count = Enum.GetValues<Channel>().Length;

    readonly float[] values = new float[Count];

    public ref float this[Channel channel] => ref values[(int)channel];

    /// <summary>A wave of about this many cycles a second: as many as fit into the clip, which can then repeat without a jump.</summary>
    public float Wave(float frequency, float offset = 0) => Shaping.Wave(MathF.Round(frequency * seconds) * progress + offset);
}
