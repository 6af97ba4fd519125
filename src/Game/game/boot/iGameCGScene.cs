namespace Zelko;

/// <summary>The plain boot scene: it only leads to the title.</summary>
public class iGameCGScene : Component
{
    public const string TitleScene = "Scene_Main";

    protected override void OnStart() => Scenes.Load(TitleScene);
}
