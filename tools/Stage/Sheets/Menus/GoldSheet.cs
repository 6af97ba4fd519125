using static Zelko.Tests.MenuHand;

namespace Zelko.Tests;

sealed class GoldSheet : MenuSheet
{
    protected override (string, Action)[] States =>
    [
        ("shop", () => Open<Scene_Gold>()),
        ("rich", Rich),
        ("short", () => Open<Scene_Gold>().ShowPopupCrystalNoEnough(1079)),
        ("refused", () => Open<Scene_Gold>().popup_message.ShowPopupYes("")),
    ];

    static void Rich()
    {
        Save.AddGold(int.MaxValue);
        Save.AddCrystal(int.MaxValue);
        Open<Scene_Gold>();
    }
}
