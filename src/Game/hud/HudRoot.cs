namespace Zelko;

/// <summary>What the battle HUD and the loading screen both do with their tree of widgets.</summary>
static class HudRoot
{
    const float OutOfView = 10000;

    /// <summary>The component that holds the widgets of the root with that name; its absence is logged.</summary>
    public static T? FindHolder<T>(string rootName) where T : Component
    {
        var root = Scenes.Find(rootName);
        var holder = root?.Get<T>();
        if (holder == null)
            Log.Error(root == null ? "cant find HUD Root" : "cant find kwUIManager");
        return holder;
    }

    /// <summary>Grows the anchors from the reference screen to the real one.</summary>
    public static void ScaleAnchors(SceneNode root)
    {
        foreach (var child in root.Children)
            if (child.Name.Contains("Anchor"))
                child.LocalScale *= HudScreen.Scale;
    }

    /// <summary>Copies a template below a parent, with the template's own local position and scale.</summary>
    public static SceneNode? Instantiate(SceneNode? template, SceneNode? parent)
    {
        // Copied outside the HUD, so that it wakes even while its parent is hidden.
        var copy = template?.Copy();
        copy?.SetParent(parent, keepWorld: false);
        return copy;
    }

    /// <summary>Moves a node within its plane; z, which orders drawing and picking, stays.</summary>
    public static void PlaceAt(this SceneNode node, float x, float y) => node.LocalPosition = new Vector3(x, y, node.LocalPosition.Z);

    /// <summary>Puts a panel in the middle of its anchor, or far outside the screen.</summary>
    public static void PlacePanel(this SceneNode panel, bool show) => panel.PlaceAt(show ? 0 : OutOfView, show ? 0 : OutOfView);

    /// <summary>Shows or hides a panel with everything in it.</summary>
    public static void ShowPanel(this SceneNode panel, bool show)
    {
        panel.SetActiveWithChildren(show);
        panel.PlacePanel(show);
    }
}
