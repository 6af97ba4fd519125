using static Zelko.Tests.MenuHand;

namespace Zelko.Tests;

sealed class StashSheet : MenuSheet
{
    protected override (string, Action)[] States =>
    [
        ("stash", () => Open<Scene_Stash>()),
        ("chosen", () => Choose()),
        ("sale", () => Choose(nameof(Scene_Stash.VUIEvent_OpenSell), nameof(Scene_Stash.VUIEvent_SellAll))),
        ("room", () => Choose(nameof(Scene_Stash.VUIEvent_OpenCapacityAdd))),
    ];

    static void Choose(params string[] handlers)
    {
        var stash = Open<Scene_Stash>().popup_stash;
        Click(stash.page_frame.Node.GetAllBelow<Btn_Select_Stash>().First(button => button.GetGoodsInfo()!.count > 0));
        ClickAll(handlers);
    }
}
