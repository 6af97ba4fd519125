namespace Zelko.Content.VillageParts;

/// <summary>Tells the materials of a setting how each kind of lamp wavers just now.</summary>
sealed class Flickering : Component
{
    /// <summary>How quickly the flash of a hammer stroke dies, per second.</summary>
    const float FlashDecay = 8;

    /// <summary>For each <see cref="Flicker"/> but the steady one; the last two are between hammer strokes and at one.</summary>
    static readonly (float Pace, float Strength, float Level, float Flash)[] Kinds =
    [
        (2.2f, 0.35f, 0, 0),
        (0.9f, 0.3f, 0, 0),
        (7.1f, 0.3f, 0, 0),
        (5.3f, 0.22f, 0, 0.35f),
        (0, 0, -0.55f, 1.9f),
        (3.4f, 0.5f, 0, 0),
        (1.5f, 0.9f, 0, 0),
        (1.8f, 0.5f, 0, 0),
    ];

    public Material[] Materials = [];

    float flash;

    public void Flash() => flash = 1;

    protected override void OnLate()
    {
        foreach (var material in Materials)
            (material["_Flickers"], material["_MoreFlickers"]) = (FourFrom(0), FourFrom(4));
        flash *= MathF.Exp(-FlashDecay * Clock.Delta);
    }

    Vector4 FourFrom(int first) => new(ValueOf(first), ValueOf(first + 1), ValueOf(first + 2), ValueOf(first + 3));

    float ValueOf(int kind)
    {
        var (pace, strength, level, flashShare) = Kinds[kind];
        float phase = Clock.Time * pace + kind;
        return level + flashShare * flash + strength * (0.6f * MathF.Sin(phase) + 0.4f * MathF.Sin(2.7f * phase));
    }
}
