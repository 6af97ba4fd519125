namespace Zelko.Content;

/// <summary>Draws rings on the water round the feet of all who wade through it.</summary>
sealed class Ripples : Component
{
    const float Interval = 0.3f;

    /// <summary>What is higher above the water than this flies over it.</summary>
    const float WadingHeight = 0.5f;

    readonly List<Particles> rings = [];
    float sinceLast;

    public required Func<Vector3, bool> IsWater { get; init; }

    protected override void OnFrame()
    {
        if (!Metronome.Tick(ref sinceLast, Interval, Clock.Delta) || iGameApp.GetInstance().m_GameScene is not { } scene)
            return;

        int used = 0;
        foreach (var actor in scene.GetUnitList())
            if (!actor.isDead && MathF.Abs(actor.Pos.Y) < WadingHeight && IsWater(actor.Pos))
                Show(used++, actor.Pos);
    }

    void Show(int number, Vector3 spot)
    {
        if (number == rings.Count)
            rings.Add(new SceneNode("Ring", Node).Add(new Particles { Effect = EffectBook.Wading }));
        var ring = rings[number];
        ring.Node.Position = spot;
        (ring.Emitting, ring.Emitting) = (false, true);
    }
}
