namespace Zelko.Content;

/// <summary>What the HUD tells the player in passing: an armoured monster, an achievement.</summary>
static class Notices
{
    // The toast's code gives its letters 25 by 30 units; this brings them back to their own shape and to a modest size.
    static readonly Vector3 ToastScale = new(0.66f, 0.55f, 1);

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

    public static iUIAchievementTip AchievementToast(SceneNode parent)
    {
        var place = parent.Group("ToastPlace", 0, -36);
        place.LocalScale = ToastScale;
        var toast = place.Group("AchievementTip");
        var banner = toast.Slab("banner", 0, 0, 1, 1);
        var stars = toast.Group("Stars", 0, 34);
        return toast.Add(new iUIAchievementTip
        {
            mBackGround = banner,
            mLabel = toast.Text("", 0, 0, 25, Tones.Gold),
            mUIAchievementStar = stars.Add(
                new iUIAchievementStar { mStar1 = Star(stars, -1), mStar2 = Star(stars, 0), mStar3 = Star(stars, 1) }),
        });
    }

    static kwUISwitch Star(SceneNode stars, int place)
    {
        const float Size = 34;
        var holder = stars.Group("Place", place * 28, 0);
        holder.LocalScale = new(ToastScale.Y / ToastScale.X, 1, 1);
        var star = holder.Group("Star");
        return star.Add(new kwUISwitch
        {
            mIconOff = star.Icon(Emblems.EmptyStar, 0, 0, Size),
            mIconOn = star.Icon(Emblems.Star, 0, 0, Size),
        });
    }
}
