namespace Zelko.Content;

/// <summary>Lets the dead that lie in a pool of lava glow and sink.</summary>
sealed class LavaGrave : Component
{
    const float SinkingSpeed = 1.4f;

    /// <summary>The depth at which a body glows most; far below it not even a boss shows.</summary>
    const float GlowingDepth = 1;

    const float HiddenDepth = 5;

    static readonly Vector3 Embers = Colors.Rgb(0xff7a20);

    public required Hazard Pool { get; init; }

    protected override void OnFrame()
    {
        if (iGameApp.GetInstance().m_GameScene is not { } scene)
            return;

        foreach (var mob in scene.GetMobEnumerator())
            if (mob.isDead && Pool.Basin(mob.Entity.Position) > 0.5f)
                Sink(mob);
    }

    static void Sink(CCharMob mob)
    {
        float depth = Math.Min(mob.Pos.Y - mob.Entity.Position.Y + SinkingSpeed * Clock.Delta, HiddenDepth);
        mob.Entity.Position = mob.Entity.Position with { Y = mob.Pos.Y - depth };
        foreach (var renderer in mob.m_ModelRenderer)
            if (renderer is SkinnedRenderer { Alive: true } skin)
                skin.Material["_FlashColor"] = new(Embers, 0.8f * Maths.Clamp01(depth / GlowingDepth));
    }
}
