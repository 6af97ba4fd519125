namespace Zelko.Tests;

public class WordingTests : MenuTest
{
    /// <summary>Every word of the menus, also in closed popups and in the tutorial.</summary>
    [Theory]
    [InlineData(nameof(Scene_Main))]
    [MemberData(nameof(VillageMenus))]
    [InlineData(nameof(Scene_CoopInputName))]
    [InlineData(nameof(Scene_CoopMainMenu))]
    public void WhoPlaysByTouchIsToldOfNoClickAndNoKey(string menu)
    {
        Input.TouchControl = true;
        Scenes.LoadNow(menu);
        Step();

        var root = Scenes.Any<VUI>()!.Node.Root;
        string[] texts =
        [
            .. root.GetAllBelow<VUILabel>(inactiveToo: true).Select(label => label.Text),
            .. root.GetAllBelow<Label>(inactiveToo: true).Select(label => label.Text),
            .. root.GetAllBelow<PopupNewHelpStateContent>(inactiveToo: true).SelectMany(speech => speech.text_list),
        ];

        Assert.NotEmpty(texts);
        Assert.DoesNotContain(texts, text => text.Contains("click", StringComparison.OrdinalIgnoreCase) || text.Contains("press "));
    }
}
