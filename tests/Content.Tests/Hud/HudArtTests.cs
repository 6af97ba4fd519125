using Zelko.Content;

namespace Zelko.Tests;

public class HudArtTests : EngineTest
{
    // A sprite shows another frame in place of one that is missing, so only a test can tell.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryFrameThatTheLayoutsNameIsPainted(bool touch)
    {
        Input.TouchControl = touch;
        iGameApp.GetInstance().m_GameData.m_DataCenter.isTutorial = touch;
        Scenes.LoadNow("SceneLoad");
        SceneNode[] layouts =
        [
            SceneNode.Template(BattleHud.Build).Node,
            .. Scenes.Roots,
            .. Catalog.TemplatePaths
                .Where(path => path.StartsWith("Artist/GameUI/") || path.StartsWith("Interface/"))
                .Select(path => Resources.Template(path)!),
        ];
        var frames = InterfaceArt.Frames!;
        var named = layouts.SelectMany(root => root.GetAllBelow<Sprite>(inactiveToo: true))
            .Where(sprite => sprite.Atlas == frames)
            .Select(sprite => sprite.Frame)
            .Concat(layouts.SelectMany(root => root.GetAllBelow<PressLook>(inactiveToo: true)).Select(look => look.PressedFrame))
            .ToList();

        Assert.Contains("panel", named);
        Assert.All(named, name => Assert.NotNull(frames.Find(name)));
    }
}
