namespace Zelko.Engine;

/// <summary>What a clip does at its end. A state's Default means the clip's own mode, and a clip's Default means once.</summary>
public enum WrapMode { Default = 0, Once = 1, Loop = 2, PingPong = 4, HoldLast = 8 }

/// <summary>A call by name to the components beside the <see cref="Animation"/>, at a second of a clip.</summary>
public readonly record struct ClipEvent(float Time, string Method, object? Argument = null);

/// <summary>A motion of some nodes, shared by all who play it.</summary>
public sealed class Clip(string name, float length, params IEnumerable<ClipTrack> tracks) : IResource
{
    public string Name => name;

    /// <summary>In seconds at speed 1.</summary>
    public float Length => length;

    public ClipTrack[] Tracks { get; } = [.. tracks];

    public WrapMode Wrap { get; set; }

    public List<ClipEvent> Events { get; init; } = [];
}
