namespace Zelko.Content;

/// <summary>Draws rings on the water round the feet of all who wade through it.</summary>
sealed class Ripples : Component
{
    const float Interval = 0.3f;

    /// <summary>What is higher above the water than this flies over it.</summary>
    const float WadingHeight = 0.5f;

    readonly List<CCharBase> actors = [];
    readonly List<Particles> rings = [];
    Metronome steps = new(Interval);

    public required Func<Vector3, bool> IsWater { get; init; }

    protected override void OnFrame()
    {
        if (!steps.Tick(Clock.Delta) || iGameApp.GetInstance().m_GameScene is not { } scene)
            return;

        int used = 0;
        scene.GetUnitList(actors);
        foreach (var actor in actors)
            if (!actor.isDead && MathF.Abs(actor.Pos.Y) < WadingHeight && IsWater(actor.Pos))
                Show(used++, actor.Pos);
    }

    void Show(int number, Vector3 spot)
    {
        if (number == rings.Count)
            rings.Add(new SceneNode("Ring", Node).Add(new Particles { Effect = EffectBook.Wading }));
        var ring = rings[number];
        ring.Node.Position = spot;

        // Only what was switched off starts anew.
        ring.Emitting = false;
        ring.Emitting = true;
    }
}
