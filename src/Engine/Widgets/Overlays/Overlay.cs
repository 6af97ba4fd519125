namespace Zelko.Engine;

/// <summary>Widgets above all cameras that outlive the scene and keep all input from it. Content gives them their look.</summary>
public abstract class Overlay : Component
{
    public const int Layer = 20;

    /// <summary>The node that holds the layout, in units.</summary>
    public SceneNode? Body;

    /// <summary>Opens the overlay whose template stands at a path.</summary>
    protected static T? Open<T>(string templatePath) where T : Overlay
    {
        var node = Resources.Template(templatePath)?.Copy();
        node?.KeepAcrossScenes();
        return node?.Get<T>();
    }

    protected override void OnLate() => Body?.LocalScale = new Vector3(Anchor.ScreenScale, Anchor.ScreenScale, 1);
}
