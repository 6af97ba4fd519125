namespace Zelko.Engine;

/// <summary>The local poses of one node in a clip. Keys are spread evenly from start to end; one key holds still; none leaves be.</summary>
/// <param name="Path">From the node of the <see cref="Animation"/>; empty for that node itself.</param>
public sealed record ClipTrack(string Path, Vector3[]? Positions = null, Quaternion[]? Rotations = null, Vector3[]? Scales = null)
{
    /// <summary>Samples a function of the clip's fraction, 0 to 1, into keys; a function that never changes gives one key.</summary>
    public static T[] Keys<T>(int steps, Func<float, T> at) where T : IEquatable<T>
    {
        var keys = new T[steps + 1];
        for (int i = 0; i <= steps; i++)
            keys[i] = at((float)i / steps);
        return Array.TrueForAll(keys, keys[0].Equals) ? [keys[0]] : keys;
    }
}
