namespace Zelko;

public enum LevelPointState { Passed, Open, Disable, Hide }

/// <summary>A main level on the map: its button, its count of levels won, and the dots of the way to the next.</summary>
public class LevelPoint : Component
{
    const float PassEffectDelay = 1, PassEffectTime = 0.3f, PassSignDelay = 0.25f;

    public int level_id;
    public List<SceneNode> way_points_list = [];

    /// <summary>Its node carries the clip of the point that is to be played next.</summary>
    public VUIButtonClick btn_level;

    public bool open_aniamtion;
    public LevelPointBottom img_bottom;
    public VUIMeshSprite img_btn_normal;
    public VUIMeshSprite img_btn_press;
    public SceneNode finished_sign;
    public SceneNode drop_sign;

    /// <summary>It stands on the plate that is its parent.</summary>
    public VUILabel label_text;

    /// <summary>The seconds between two dots of a way that draws itself.</summary>
    public float time_gap = 0.14f;

    public string texture_btn_normal = "zhurenwu_1";
    public string texture_btn_hui = "zhurenwu_1hui";

    VUIMainLevelInfo? main_level_info;

    /// <summary>Whether the way to the next point is just being drawn.</summary>
    public bool IsDrawingWay { get; private set; }

    public LevelPointState level_point_state { get; private set; } = LevelPointState.Hide;

    protected override void OnWake()
    {
        if (open_aniamtion)
            btn_level.Node.PlayLoop();
        open_aniamtion = false;
        SetLevelHide();
        ShowWayPoint(false);
        ShowDropSign(false);
        ShowPassLevelText(false);
    }

    public int GetLevelID() => level_id;

    public VUIMainLevelInfo? GetLevelInfo() => main_level_info;

    public void SetMainLevelInfo(VUIMainLevelInfo? info) => main_level_info = info;

    public void SetLevelPass() => SetLevelPointState(LevelPointState.Passed);

    public void SetLevelOpen() => SetLevelPointState(LevelPointState.Open);

    public void SetLevelDisable() => SetLevelPointState(LevelPointState.Disable);

    public void SetLevelHide() => SetLevelPointState(LevelPointState.Hide);

    public void SetLevelPointState(LevelPointState state)
    {
        bool isReached = state is LevelPointState.Passed or LevelPointState.Open;
        level_point_state = state;
        btn_level.SetShown(state != LevelPointState.Hide);
        btn_level.Disable(!isReached);
        img_btn_normal.texture = img_btn_press.texture = isReached ? texture_btn_normal : texture_btn_hui;
        ShowPassSign(state == LevelPointState.Passed);
        if (state == LevelPointState.Hide)
            img_bottom.Hide();
        else
            img_bottom.OpenChoose(false);
    }

    public void ShowPassSign(bool show) => finished_sign.Active = show;

    public void ShowDropSign(bool show) => drop_sign.Active = show;

    public void SetPassLevelText(int count) => label_text.Text = $"{count}/{LevelMap.LevelsPerMainLevel}";

    public void ShowPassLevelText(bool show) => label_text.Node.Parent?.Active = show;

    public void ShowWayPoint(bool show) => way_points_list.ForEach(dot => dot.Active = show);

    /// <summary>Draws the way dot by dot, and then lets the next point call for the player in place of this one.</summary>
    public void ShowWayPoint(LevelPoint next) => Run(DrawWay(next));

    IEnumerable<Wait> DrawWay(LevelPoint next_level)
    {
        IsDrawingWay = true;
        ShowWayPoint(false);
        OpenLevelAnimation(true);
        foreach (var dot in way_points_list)
        {
            yield return Wait.Seconds(time_gap);
            dot.Active = true;
        }

        OpenLevelAnimation(false);
        next_level.OpenLevelAnimation(true);
        IsDrawingWay = false;
    }

    public void OpenLevelAnimation(bool open)
    {
        img_bottom.OpenChoose(open);
        if (open)
            btn_level.Node.PlayLoop();
        else
            btn_level.Node.Rest();
    }

    public void PlayPassSignAnimation(SceneNode template) => Run(StampPassSign(template));

    IEnumerable<Wait> StampPassSign(SceneNode template)
    {
        yield return Wait.Seconds(PassEffectDelay);
        btn_level.Node.Flash(template, new(0, 0, -0.2f), PassEffectTime);

        yield return Wait.Seconds(PassSignDelay);
        ShowPassSign(true);
    }
}
