namespace Zelko.Engine;

/// <summary>Reads atlas pages ahead: a tenth of a second each, better spent while the scene loads than at their first sight.</summary>
sealed class PageReader
{
    /// <summary>A scene's pages are held until the next scene has named its own, since menus share most of them.</summary>
    readonly HashSet<Material> held = [];

    string heldFor = "";

    public void Fetch(Gpu gpu)
    {
        var paths = Single<Scenery>.Instance.UnreadPages;
        if (paths.Count == 0)
            return;

        var pages = paths.AsParallel().Select(Resources.Material).OfType<Material>().ToList();
        paths.Clear();
        if (heldFor != Scenes.Current)
            held.Clear();
        heldFor = Scenes.Current;
        held.UnionWith(pages);
        foreach (var page in pages)
            gpu.CopyOf(page.MainTexture!);
    }
}
