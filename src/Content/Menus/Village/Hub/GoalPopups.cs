namespace Zelko.Content;

/// <summary>The achievements and the daily missions: two lists of goals, each with a reward to claim.</summary>
static class GoalPopups
{
    const float Width = 400, RowWidth = 370, RowHeight = 52, RowGap = 4;

    /// <summary>Where the texts and the bar of a row begin, and how wide they may be.</summary>
    const float TextX = -118, TextWidth = 205;

    const float ButtonX = 138;

    public static Popup_Achievement Achievements(VUIControl screen, Scene_MainMenu scene)
    {
        var (popup, list) = ListPopup(screen, scene, "TROPHIES", rows: 3.7f, nameof(scene.VUIEvent_CloseAchievement));
        var template = Controls.Template("Achievement", NewRow(), row =>
        {
            var item = row.Add(new AchievementItem { effect_stars_template = Figures.Glint(new() { blink_scale = 3, open_blink = true }) });
            LayRow(row, item, scene, nameof(scene.VUIEvent_TakeAchievement));
            item.achievement_stars = Stars(row.Group("Stars", -152, -15));
            row.Icon("medal", -152, 8, 30);
            return item;
        });
        return popup.Becomes(new Popup_Achievement
        {
            chievement_scrolllist = list.Add(new AchievementScrollList { scrollist = list, template_item = template }),
        });
    }

    public static Popup_DailyMissions Missions(VUIControl screen, Scene_MainMenu scene)
    {
        var (popup, list) = ListPopup(screen, scene, "DAILY MISSIONS", rows: 3, nameof(scene.VUIEvent_CloseDailyMissions));
        var template = Controls.Template("Mission", NewRow(), row =>
        {
            var item = row.Add(new DailyMissionsItem());
            LayRow(row, item, scene, nameof(scene.VUIEvent_TakeDailyMissionsAward));
            item.img_texture = row.Sprite(Emblems.Chest, -152, 0, scale: 1.6f);
            item.img_arrow = row.Sprite("sign.check", -140, -10).Tinted(Tones.Good);
            return item;
        });
        return popup.Becomes(new Popup_DailyMissions
        {
            daily_missions_scrolllist = list.Add(new DailyMissionsScrollList { scrollist = list, template_item = template }),
            label_text = popup.Body.Label("No missions today. New ones come at midnight.", 0, 0, 11, Tones.Mute),
        });
    }

    /// <summary>A popup that is filled by a list so many rows high.</summary>
    public static (PopupLayout Popup, VUIScrollList List) ListPopup(
        VUIControl screen, MenuScene scene, string title, float rows, string close)
    {
        float height = rows * (RowHeight + RowGap);
        var popup = screen.Popup(title, Width, height + 38, y: -16).Titled(title);
        popup.Body.Slab("well", 0, -6, RowWidth + 10, height + 6);
        var list = popup.Body.Rows("List", new(RowWidth + 6, height), y: -6);
        popup.Cross().Calls(scene, close);
        return (popup, list);
    }

    static VUIControlImpl NewRow() => new() { size = new(RowWidth, RowHeight + RowGap) };

    static void LayRow<TInfo>(VUIControl row, RewardRow<TInfo> item, Scene_MainMenu scene, string claim)
    {
        row.Slab("card", 0, 0, RowWidth, RowHeight);
        item.label_name = row.Reading("", TextX, 15, 11.5f, pivot: Pivot.Left).Fitted(TextWidth);
        item.label_introduce = row.Reading("", TextX, 1.5f, 9, Tones.BrownMute, Pivot.Left).Fitted(TextWidth);
        item.achievement_bar = Bar(row.Group("Bar", TextX + TextWidth / 2, -14));
        item.achievement_reward_text_right = Reward(row.Group("Reward", ButtonX + 8, 14));
        item.btn_achievement = row.Blank(Purpose.Gain, new(76, 21), ButtonX, -8).Calls(scene, claim);
        item.btn_achievement.Add(new Btn_Achievement { label_text = item.btn_achievement.Caption() });
    }

    static AchievementBar Bar(VUIControl bar)
    {
        const float PaintedFill = 30, Overlength = 1.25f, Height = 10;

        bar.Slab("chip", 0, 0, TextWidth + 5, Height + 3);

        // It only shows, so it takes no touches.
        var slider = bar.Place(new VUISlider { size = new(TextWidth, Height), Enabled = false }, "Slider");
        slider.foreground = slider.Sprite(Filling.Life.Frame(Height)).Node;

        // Stretched, the fill's slanted end is long: it lies beyond the bar's end, where the slider cuts it off.
        slider.foreground.LocalScale = new(TextWidth * Overlength / PaintedFill, 1, 1);
        slider.foreground.MoveTo(TextWidth * (Overlength - 1) / 2, 0);
        return bar.Add(new AchievementBar { slider = slider, label_text = bar.Label("", 0, 0, 8).Fitted(TextWidth - 20) });
    }

    static AchievementRewardText Reward(VUIControl reward)
    {
        VUILabel Amount() => reward.Reading("", 0, 0, 10.2f, pivot: Pivot.Left).Fitted(40);
        VUIMeshSprite Unit()
        {
            var icon = reward.UnitIcon(0, 0, 15);
            icon.pivot = VUILabel.VUIPivot.Right;
            return icon;
        }

        return reward.Add(
            new AchievementRewardText { label_value01 = Amount(), img_unit01 = Unit(), label_value02 = Amount(), img_unit02 = Unit() });
    }

    static AchievementStars Stars(VUIControl stars)
    {
        const float Pitch = 15, Scale = 0.65f;

        VUIMeshSprite Star(int number)
        {
            stars.Sprite(Emblems.EmptyStar, number * Pitch, 0, Scale);
            return stars.Sprite(Emblems.Star, number * Pitch, 0, Scale);
        }

        return stars.Add(new AchievementStars { img_star01 = Star(-1), img_star02 = Star(0), img_star03 = Star(1) });
    }
}
