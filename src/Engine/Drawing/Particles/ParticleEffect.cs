namespace Zelko.Engine;

/// <summary>Layers of particles, each with its palette and its size, that play together.</summary>
public sealed class ParticleEffect : IResource
{
    /// <summary>One layer with the colours and the size in which it plays.</summary>
    internal readonly record struct Part(ParticleLayer Layer, Palette Palette, float Size);

    public ParticleEffect(IEnumerable<ParticleLayer> layers, Palette palette, float size = 1)
        : this([.. layers.Select(layer => new Part(layer, palette, size))])
    {
    }

    ParticleEffect(Part[] parts)
    {
        Parts = parts;
        IsBurst = parts.All(part => part.Layer is { Held: false, PerSecond: 0, PerMetre: 0 });
    }

    /// <summary>Whether all its particles come at its start.</summary>
    public bool IsBurst { get; }

    internal Part[] Parts { get; }

    /// <summary>Both at once.</summary>
    public static ParticleEffect operator +(ParticleEffect first, ParticleEffect second) => new([.. first.Parts, .. second.Parts]);
}
