namespace Zelko.Content;

/// <summary>The seven days of the login bonus, side by side.</summary>
static class LoginBonusPopup
{
    static readonly Vector2 DaySize = new(54, 82);

    public static DailyLoginBonus Build(VUIControl screen, Scene_MainMenu scene)
    {
        var popup = screen.Popup("LoginBonus", 438, 180).Titled("DAILY BONUS");
        var body = popup.Body;
        body.Text("Come back each day: the gifts grow.", 0, 62, 10.2f, Tones.Mute);
        body.Button(Purpose.Main, "COLLECT", ButtonSize.Large, 0, -62).SaysYes()
            .Calls(scene, nameof(scene.VUIEvent_ClickDailyLoginBonus));
        var days = Enumerable.Range(1, iDataCenter.StreakDays).Select(day => Day(body.Group($"Day {day}"), day));
        return popup.Becomes(new DailyLoginBonus { daily_bonus_item_list = [.. Controls.Row(0, 7, DaySize.X + 5, days)] });
    }

    static DailyLoginBonusItem Day(VUIControl cell, int day)
    {
        cell.Slab("cell", 0, 0, DaySize.X, DaySize.Y);
        return cell.Add(new DailyLoginBonusItem
        {
            go_chosen = cell.Slab("chosen", 0, 0, DaySize.X, DaySize.Y).Node,
            label_title = cell.Label($"DAY {day}", 0, 29, 10.2f),
            img_texture = cell.Sprite("jb_2", 0, 3),
            img_price = cell.Price(0, -27, 10),
            go_taken = cell.Sprite("sign.check", 10, -6).Tinted(Tones.Good).Node,
        });
    }
}
