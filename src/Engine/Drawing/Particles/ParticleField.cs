namespace Zelko.Engine;

/// <summary>All living particles. They outlive the component that made them, but not the scene.</summary>
sealed class ParticleField
{
    const int MostParticles = 6000;

    // A particle smaller than this share of its distance would cover about two pixels.
    const float SmallestSeen = 0.0042f;

    // A flash must be seen even when a frame lasts longer than it does.
    const float FirstStep = 1f / 60;

    const float RepeatTime = 0.06f;
    const float RepeatDistance = 0.6f;

    /// <summary>About as far as a body that was hit comes while a layer rests.</summary>
    const float RestingDistance = 1.5f;

    readonly Particle[] particles = new Particle[MostParticles];
    readonly (object? Played, Vector3 Position, float Time)[] lastBursts = new (object?, Vector3, float)[32];
    int burstCount;
    int count;
    string scene = Scenes.Current;

    /// <summary>Its own chance, so that a game goes the same way with and without pictures.</summary>
    public Random Random { get; } = new(1);

    public Span<Particle> All => particles.AsSpan(0, count);

    /// <summary>The height of the ground that is seen; where the scene tells none, 0.</summary>
    public static float GroundBelow(Vector3 point) =>
        Single<NavigationArea>.Current is { IsSeen: false } ? float.NegativeInfinity : Navigation.HeightAt(point) ?? 0;

    public void Advance(float seconds)
    {
        if (scene != Scenes.Current)
            (scene, count) = (Scenes.Current, 0);

        int old = count;
        foreach (var renderer in Single<Scenery>.Instance.Renderers)
            if (renderer is Particles source)
                source.Emitter.Advance(source, this, seconds);

        // From the end, so that the one that fills a gap has had its step.
        for (int i = count - 1; i >= 0; i--)
        {
            particles[i].Advance(i < old ? seconds : MathF.Min(seconds, FirstStep));
            if (particles[i].Age <= particles[i].Life)
                continue;
            particles[i] = particles[--count];
            particles[count] = default;
        }
    }

    /// <param name="lateness">How long ago within this frame it was born.</param>
    public void Bear(Emitter emitter, ParticleEffect.Part part, Vector3 origin, float turn, float lateness)
    {
        var layer = part.Layer;
        float size = layer.Size.Largest * part.Size * (layer.Stretch > 2 ? 2 : 1);
        if (count == MostParticles || size <= 0 || !layer.Held && size < SmallestSeen * DistanceToEye(emitter))
            return;

        ref var particle = ref particles[count++];
        particle = ParticleBirth.Make(emitter, part, origin, turn, Random);
        particle.Advance(lateness);
    }

    /// <summary>Far away, small pieces come in smaller numbers; big ones keep theirs.</summary>
    public float ShareShown(Emitter emitter, ParticleLayer layer, float size) =>
        Math.Clamp(1.3f - DistanceToEye(emitter) / (13 + 60 * layer.Size.Largest * size), 0.35f, 1);

    /// <summary>Whether the same burst has just played at this place; two of them would look like one.</summary>
    public bool IsRepeat(ParticleEffect effect, Vector3 position, float size) =>
        HasPlayed(effect, position, RepeatDistance * size, RepeatTime);

    public bool Rests(ParticleLayer layer, Vector3 position) =>
        layer.Rest > 0 && HasPlayed(layer, position, RestingDistance, layer.Rest);

    bool HasPlayed(object played, Vector3 position, float distance, float seconds)
    {
        foreach (var (last, place, time) in lastBursts)
            if (last == played && Clock.Time - time < seconds && Vector3.Distance(place, position) < distance)
                return true;

        lastBursts[burstCount++ % lastBursts.Length] = (played, position, Clock.Time);
        return false;
    }

    static float DistanceToEye(Emitter emitter)
    {
        float? least = null;
        foreach (var camera in Single<Scenery>.Instance.Cameras)
            if (!camera.Orthographic && camera.Sees(emitter.SceneLayer))
                least = MathF.Min(least ?? float.MaxValue, Vector3.Distance(camera.Node.Position, emitter.Position));
        return least ?? 0;
    }
}
