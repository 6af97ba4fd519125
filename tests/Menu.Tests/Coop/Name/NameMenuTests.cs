using static Zelko.Tests.MenuHand;

namespace Zelko.Tests;

/// <summary>The first visit to co-op, by clicks and against a real server.</summary>
public class NameMenuTests : OnlineTest
{
    [Fact]
    public void ANewcomerNeedsAFittingNameWhichIsKept()
    {
        const string Field = nameof(Scene_CoopInputName.VUIEvent_OpenInputName);
        const string Continue = nameof(Scene_CoopInputName.VUIEvent_ClickBtnContinue);
        LogIn();
        Open<Scene_CoopInputName>();

        foreach (string unfit in new[] { "", "A", "{color:0}", "a|b" })
        {
            Click(Field);
            Type(unfit);
            Assert.False(CanClick(Continue), unfit);
        }

        Click(Field);
        Type("Annabella_of_the_hills");
        Click(Continue);
        Assert.Equal("Annabella_of", Arrive<Scene_CoopMainMenu>().popup_player_info.label_name.Text);

        Restart(seed: 1);
        Assert.Equal("Annabella_of", Save.NickName);
    }
}
