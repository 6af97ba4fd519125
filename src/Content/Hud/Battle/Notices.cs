namespace Zelko.Content;

/// <summary>What the HUD tells the player in passing: an armoured monster, an achievement, a boss's life.</summary>
static class Notices
{
    public static kwUIBlackWarning ArmourWarning(SceneNode bottom)
    {
        var warning = bottom.Group("BlackWarning", 0, 78);
        warning.Slab("chip", 0, 0, 170, 30);
        return warning.Add(new kwUIBlackWarning
        {
            m_Icon = warning.Slot(-60, 2, 62, 36),
            m_arrLabel =
            [
                warning.Text("ARMOURED!", -28, 6, 12, Tones.Bad, Pivot.Left),
                warning.Text("Break it with your melee weapon", -28, -7, 8, pivot: Pivot.Left).Fitted(106),
            ],
        });
    }

    /// <summary>In the lower left corner, where nothing of the fight or of its closing shot is; above the wheel, if there is one.</summary>
    /// <remarks>The name lies over the sparks that fly from a star as it is lit.</remarks>
    public static iUIAchievementTip AchievementToast(SceneNode corner)
    {
        const float Width = 112;
        var toast = corner.Group("AchievementTip", Width / 2 + 10, Input.TouchControl ? 135 : 27);
        var card = toast.Slab("panel", 0, 0, Width, 34);
        var stars = toast.Group("Stars", 0, -6);
        return toast.Add(new iUIAchievementTip
        {
            mBackGround = card,
            mLabel = toast.Text("", 0, 7, 9.5f, Tones.Gold).Fitted(Width - 14).With(name => name.Depth = 2),
            mUIAchievementStar = stars.Add(
                new iUIAchievementStar { mStar1 = Star(stars, -1), mStar2 = Star(stars, 0), mStar3 = Star(stars, 1) }),
        });
    }

    /// <summary>Below the hunter's own life, where it hides neither the prey nor the pointers at what is out of view.</summary>
    public static void BossLife(SceneNode topLeft)
    {
        const float Width = 162;
        const float Inside = Width - 14;
        var body = topLeft.Group("BossBar", 8 + Width / 2, -73);
        body.Slab("chip", 0, 0, Width, 23);
        topLeft.Add(new BossBar
        {
            Body = body,
            Life = body.TrailBar(Filling.Tinted, 0, -4.5f, Inside, 8),
            Name = body.Text("", -Inside / 2, 5.5f, 8.5f, pivot: Pivot.Left).Fitted(Inside),
        });
    }

    /// <summary>In the lower cinema bar, while a boss makes its entrance.</summary>
    public static void BossCaption(SceneNode bottom)
    {
        const float Width = 250;
        var body = bottom.Group("BossCaption", 0, 15);
        var life = body.TrailBar(Filling.Tinted, 0, 0, Width, 9);
        body.Icon("frame8", -Width / 2 - 10, 2, 26);
        bottom.Add(new BossBar
        {
            ForEntrance = true,
            Body = body,
            Life = life,
            Face = body.Slot(-Width / 2 - 10, 2, 23.5f, 23.5f),
            Name = body.Text("", -Width / 2 + 6, 10.5f, 10, pivot: Pivot.Left).Fitted(80),
        });
    }

    static kwUISwitch Star(SceneNode stars, int place)
    {
        const float Size = 14;
        var star = stars.Group("Star", place * Size, 0);
        return star.Add(new kwUISwitch
        {
            mIconOff = star.Icon(Emblems.EmptyStar, 0, 0, Size),
            mIconOn = star.Icon(Emblems.Star, 0, 0, Size),
        });
    }
}
