namespace Zelko;

/// <summary>Fades out everything on and below its node, and leaves it in place.</summary>
public sealed class iAlphaDisappear : Component
{
    public float fTime = 2;

    List<Renderer>? m_arrRenderer;

    protected override void OnFrame()
    {
        m_arrRenderer ??= Node.GetAllBelow<Renderer>(inactiveToo: true);
        float fade = fTime > 0 ? Clock.Delta / fTime : 1;
        foreach (var renderer in m_arrRenderer)
            if (renderer.SharedMaterial is { Color: var color })
                renderer.Material.Color = color with { W = Math.Max(color.W - fade, 0) };
    }
}
