/*
 * Builds the two dialogs of the stash, and StashScene keeps what they return. Both follow one
 * path: open a popup on the screen, wire its cross and buttons to Scene_Stash, then turn the popup
 * into its component with Becomes, which receives the labels that change. Amounts and prices are
 * left blank here.
 */
namespace Zelko.Content;

/// <summary>The stash's two questions: how many to sell, and whether to buy more room.</summary>
static class StashPopups
{
    public static Sell_Stash Sale(VUIControl screen, Scene_Stash scene)
    {
        // Keys, well and ALL share this line and stand side by side: minus from -97 to -71, the
        // well from -66 to 10, plus from 15 to 41, ALL from 48 to 98. Widening one means moving
        // the others.
        const float CountLine = 26;
        var popup = screen.Popup("Sale", 240, 140);
        var body = popup.Body;
        popup.Cross().Calls(scene, nameof(scene.VUIEvent_CloseSell));
        body.Key(Purpose.Plain, "sign.minus", 26, -84, CountLine).Calls(scene, nameof(scene.VUIEvent_SellSubstract));
        body.Slab("well", -28, CountLine, 76, 26);
        body.Key(Purpose.Plain, "sign.plus", 26, 28, CountLine).Calls(scene, nameof(scene.VUIEvent_SellPlus));
        body.Button(Purpose.Plain, "ALL", new(50, 25), 73, CountLine).Calls(scene, nameof(scene.VUIEvent_SellAll));
        body.Button(Purpose.Gain, "SELL", ButtonSize.Large, 0, -45).SaysYes().Calls(scene, nameof(scene.VUIEvent_Sell));

        // The sum and its unit icon both start at the middle of this group, so neither is yet in
        // its place beside the other.
        var takings = body.Group("Takings", 0, -9);
        return popup.Becomes(new Sell_Stash
        {
            label_title = popup.Title(164),
            label_count = body.Label("", -28, CountLine, 16).Fitted(68),
            label_price = takings.Label("", 0, 0, 15, Tones.Gold).Fitted(170),
            img_price = takings.UnitIcon(0, 0, 22),
        });
    }

    public static Popup_Capacity_Stash Capacity(VUIControl screen, Scene_Stash scene)
    {
        var popup = screen.Popup("Capacity", 260, 112).Titled("MORE ROOM");
        popup.Cross().Calls(scene, nameof(scene.VUIEvent_CloseCapacityAdd));
        popup.Body.Slab("well", 0, 12, 230, 40);
        // PriceFace comes last in the chain because its result, not the button, is what btn_buy
        // receives; the click has to be wired before it.
        return popup.Becomes(new Popup_Capacity_Stash
        {
            label_introduce = popup.Body.Label("", 0, 12, 13).Fitted(214),
            btn_buy = popup.Body.Blank(Purpose.Main, ButtonSize.Large, 0, -31).SaysYes().Calls(scene, nameof(scene.VUIEvent_CapacityAdd))
                .PriceFace<PopupAddBtnBuy>(),
        });
    }
}
