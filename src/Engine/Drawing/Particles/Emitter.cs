namespace Zelko.Engine;

/// <summary>The running state of a <see cref="Particles"/> component: when it starts and stops, and how many particles it owes.</summary>
sealed class Emitter
{
    // A jump is not filled with a trail.
    const float LongestStride = 6;

    float[] owed = [];
    float age;
    bool playing;
    Vector3 before;

    public bool StartAsked { get; set; }

    /// <summary>Changes at each stop, by which held particles know that they are let go.</summary>
    public int Run { get; private set; }

    public SceneNode? Node { get; private set; }

    public Vector3 Position { get; private set; }
    public Quaternion Rotation { get; private set; }
    public int SceneLayer { get; private set; }

    public void Stop()
    {
        (playing, StartAsked) = (false, false);
        Run++;
    }

    public void Advance(Particles source, ParticleField field, float seconds)
    {
        bool starts = StartAsked || source.Emitting && !playing;
        if (starts || playing && !source.Emitting)
            Stop();
        if (source.Effect is not { } effect)
            return;
        bool goesOn = playing && !effect.IsBurst;
        if (!starts && !goesOn)
            return;

        var node = Node = source.Node;
        before = starts ? node.Position : Position;
        (Position, Rotation, SceneLayer) = (node.Position, node.Rotation, node.Layer);
        float size = source.Size * MathF.Abs(node.WorldScale.Y);
        if (starts)
            Start(effect, size, field);
        EmitSteadily(effect, size, field, seconds);
        age += seconds;
    }

    void Start(ParticleEffect effect, float size, ParticleField field)
    {
        (playing, age) = (true, 0);
        if (owed.Length != effect.Parts.Length)
            owed = new float[effect.Parts.Length];
        Array.Clear(owed);
        if (effect.IsBurst && field.IsRepeat(effect, Position, size))
            return;

        foreach (var part in effect.Parts)
        {
            var layer = part.Layer;
            if (field.Rests(layer, Position))
                continue;

            float share = layer.Count > 2 && !layer.Held ? field.ShareShown(this, layer, size * part.Size) : 1;
            int count = (int)MathF.Round(layer.Count * share);
            for (int i = 0; i < count; i++)
                field.Bear(this, part with { Size = size * part.Size }, Position, (i + 0.5f) / count, lateness: 0);
        }
    }

    void EmitSteadily(ParticleEffect effect, float size, ParticleField field, float seconds)
    {
        float stride = MathF.Min(Vector3.Distance(before, Position), LongestStride);
        for (int i = 0; i < owed.Length; i++)
        {
            var part = effect.Parts[i] with { Size = size * effect.Parts[i].Size };
            var layer = part.Layer;
            float slowness = MathF.Sqrt(part.Size);
            if (layer.PerSecond + layer.PerMetre == 0 || slowness == 0 || age >= layer.Duration * slowness)
                continue;

            float due = layer.PerSecond * seconds / slowness + layer.PerMetre * stride / part.Size;
            owed[i] += due * field.ShareShown(this, layer, part.Size);
            int count = (int)owed[i];
            owed[i] -= count;
            for (int born = 0; born < count; born++)
            {
                float along = (born + field.Random.NextSingle()) / count;
                field.Bear(this, part, Vector3.Lerp(before, Position, along), along, lateness: (1 - along) * seconds);
            }
        }
    }
}
