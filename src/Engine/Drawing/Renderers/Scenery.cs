namespace Zelko.Engine;

/// <summary>All that takes part in the picture just now.</summary>
sealed class Scenery
{
    public readonly List<Renderer> Renderers = [];
    public readonly List<Camera> Cameras = [];
    public readonly List<PointLight> Lights = [];
    public readonly List<Atmosphere> Atmospheres = [];

    /// <summary>The paths of the atlas pages that have been described since the last picture.</summary>
    public readonly HashSet<string> UnreadPages = [];

    public void Show(Renderer renderer)
    {
        if (renderer.Slot >= 0)
            return;

        renderer.Slot = Renderers.Count;
        Renderers.Add(renderer);
    }

    public void Hide(Renderer renderer)
    {
        int index = renderer.Slot;
        if (index < 0)
            return;

        Renderers[index] = Renderers[^1];
        Renderers[index].Slot = index;
        Renderers.RemoveAt(Renderers.Count - 1);
        renderer.Slot = -1;
    }
}
