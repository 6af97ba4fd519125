/*
 * Keeps the state and look of one map point: SetLevelPointState switches its button, base and
 * lock, and SetDefaultIcon picks the icon from level_point_ex_type. OnFrame drives two timers that
 * other methods only arm: ShowWayAffterTime starts a delay that ends by showing the way and
 * opening the point, and OpenBottomEffect starts the beat of the base. OnWake has to come before
 * that effect, since it records the resting scale to which the base returns.
 */
namespace Zelko;

public enum LevelPointExState { Passed, Open, Disable, Hide }

public enum LevelPointExType { None, Killing, Defended, Steal, Survival }

/// <summary>A point for one single level, with the icon of its mission, a lock, and the picture of the way that leads on from it.</summary>
public class LevelPointEx : Component
{
    public int level_id;
    public VUIMeshSprite img_bottom;
    public VUIMeshSprite img_way;
    public VUIButtonClick btn_level;
    public bool open_btn_animation;
    public LevelPointExType level_point_ex_type;
    public VUIMeshSprite img_icon_normal, img_icon_press, img_icon_disable;
    public VUIMeshSprite? img_lock;
    public string texture_killing01 = "furenwu_1";
    public string texture_survival01 = "furenwu_2";
    public string texture_defended01 = "furenwu_3";
    public string texture_steal01 = "furenwu_4";
    public string texture_unchoose = "furenwudian";
    public string texture_choose = "sucaisousuodian";

    VUISecondaryLevelInfo? level_info;
    bool open_time_gap;
    float time_gap;
    float time_total;
    bool open_bottom_effect;
    float effect_time;
    Vector3 bottom_normal_scale = Vector3.One;

    public LevelPointExState level_point_state { get; private set; } = LevelPointExState.Hide;

    protected override void OnWake()
    {
        bottom_normal_scale = img_bottom.Node.LocalScale;
        if (open_btn_animation)
            btn_level.Node.PlayLoop();
        // The flag is spent once; afterwards OpenLevelAnimation and CloseLevelAniamtion start and
        // stop the loop.
        open_btn_animation = false;
        SetDefaultIcon();
    }

    protected override void OnFrame()
    {
        // The && skips the addition while no delay is armed, so time does not pile up beforehand.
        // With a delay of 0.5 and frames of 0.2 seconds the sum reaches 0.2, 0.4 and 0.6, and the
        // third frame fires.
        if (open_time_gap && (time_total += Clock.Delta) > time_gap)
        {
            (open_time_gap, time_gap, time_total) = (false, 0, 0);
            ShowWay();
            SetLevelPointState(LevelPointExState.Open);
        }
        // The assignment inside the call hands Beat a time that already includes this frame.
        if (open_bottom_effect)
            img_bottom.Node.LocalScale = LevelPointBottom.Beat(bottom_normal_scale, effect_time += Clock.Delta);
    }

    public int GetLevelID() => level_id;

    public VUISecondaryLevelInfo? GetLevelInfo() => level_info;

    public void SetLevelInfo(VUISecondaryLevelInfo? info) => level_info = info;

    public void SetLevelPointState(LevelPointExState state)
    {
        level_point_state = state;
        // A number outside the enum is stored but leaves the look as it was.
        if (!Enum.IsDefined(state))
            return;

        // Passed and Open show an enabled button. Disable hides the button but keeps the base and
        // shows the lock, if there is one; Hide removes all three.
        bool isReached = state is LevelPointExState.Passed or LevelPointExState.Open;
        btn_level.SetShown(isReached);
        btn_level.Disable(!isReached);
        img_bottom.Node.Active = state != LevelPointExState.Hide;
        img_lock?.Node.Active = state == LevelPointExState.Disable;
        if (state == LevelPointExState.Passed)
            SetPassIcon();
    }

    public void SetPassIcon() => SetDefaultIcon();

    public void SetDefaultIcon()
    {
        string? frame = level_point_ex_type switch
        {
            LevelPointExType.Killing => texture_killing01,
            LevelPointExType.Defended => texture_defended01,
            LevelPointExType.Steal => texture_steal01,
            LevelPointExType.Survival => texture_survival01,
            _ => null,
        };
        // None has no texture, so the icons stay as they are and only a warning is logged.
        if (frame == null)
            Log.Warning($"warning! level type no set! {this}");
        else
            img_icon_normal.texture = img_icon_press.texture = img_icon_disable.texture = frame;
    }

    public void ShowWay() => img_way.Node.SetActiveWithChildren(true);

    public void HideWay() => img_way.Node.SetActiveWithChildren(false);

    /// <summary>Shows the way and opens the point after some seconds.</summary>
    public void ShowWayAffterTime(float delay) => (open_time_gap, time_gap) = (true, delay);

    public void OpenLevelAnimation()
    {
        btn_level.Node.PlayLoop();
        OpenBottomEffect(true);
    }

    public void CloseLevelAniamtion()
    {
        btn_level.Node.Rest();
        OpenBottomEffect(false);
    }

    public void OpenBottomEffect(bool open)
    {
        open_bottom_effect = open;
        img_bottom.texture = open ? texture_choose : texture_unchoose;
        // The scale is put back on closing as well as on opening, because a beat stopped midway
        // would leave the base swollen or shrunk.
        img_bottom.Node.LocalScale = bottom_normal_scale;
    }
}
