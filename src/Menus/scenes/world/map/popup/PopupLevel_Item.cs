/*
 * Shows one level as a row of the popup and holds its info and state for PopupLevel to read back.
 * SetInfo picks the sign and then calls SetState for the background, the alpha and the passed
 * sign.
 */
namespace Zelko;

/// <summary>One level in the popup: the sign of its mission, or a lock.</summary>
public class PopupLevel_Item : Component
{
    public VUIButtonSelect btn_select;
    public SceneNode drop_sign;
    public SceneNode passed_sign;
    public VUIFrameSprite img_bg;
    public VUIMeshSprite img_sign;
    public string texture_liang = "renwuxuankuang";
    public string texture_hui = "renwuxuankuanghui";
    public string texture_killing = "furenwu_5";
    public string texture_defended = "furenwu_3";
    public string texture_steal = "furenwu_4";
    public string texture_survival = "furenwu_2";
    public string texture_boss = "furenwu_1";

    /// <summary>The lock of a level that is still to be unlocked.</summary>
    public string texture_unlock = "furenwu_6";

    VUISecondaryLevelInfo? secondary_level_info;
    LevelPassState item_state;

    public void SetInfo(VUISecondaryLevelInfo level, LevelPassState state)
    {
        secondary_level_info = level;
        // The Disable arm must stay first so that the lock wins over the mission: a disabled
        // Defended level gets texture_unlock, not texture_defended. Types without an arm of their
        // own get texture_killing.
        img_sign.texture = level.level_type switch
        {
            _ when state == LevelPassState.Disable => texture_unlock,
            SecondaryLevelType.Defended => texture_defended,
            SecondaryLevelType.Steal => texture_steal,
            SecondaryLevelType.Survival => texture_survival,
            SecondaryLevelType.BOSS => texture_boss,
            _ => texture_killing,
        };
        SetState(state);
    }

    /// <summary>
    /// The texture of the sign is not touched here, so a change into or out of Disable needs
    /// SetInfo to swap lock and mission.
    /// </summary>
    public void SetState(LevelPassState state)
    {
        const float LockAlpha = 0.45f;
        item_state = state;
        img_bg.texture = state == LevelPassState.Pass ? texture_liang : texture_hui;
        img_sign.alpha = state == LevelPassState.Disable ? LockAlpha : 1;
        passed_sign.Active = state == LevelPassState.Pass;
    }

    public void ShowDropSign(bool show) => drop_sign.Active = show;

    /// <summary>
    /// Gives 0 until SetInfo has run; EnterChosenLevel sends this number.
    /// </summary>
    public int GetID() => secondary_level_info?.id ?? 0;

    public VUIButtonSelect GetBtnSelect() => btn_select;

    public VUISecondaryLevelInfo? GetInfo() => secondary_level_info;

    public LevelPassState GetState() => item_state;
}
