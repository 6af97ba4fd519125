namespace Zelko;

/// <summary>A slot of the loadout, with the picture of what is in it and the badge of what could be.</summary>
public class BtnItem_Item : Component
{
    /// <summary>Within its group; for weapons and passive skills the slot's number in the save.</summary>
    public int index;

    public PopupType popup_type;

    /// <summary>Its name, where one list fills several slots.</summary>
    public string? place;

    public VUIMeshSprite img_normal;
    public VUIMeshSprite img_pressed;
    public VUIButtonClick btn_control;
    public VUIMeshSprite? img_new;

    /// <summary>The name of what is in the slot.</summary>
    public VUILabel? label_value;

    /// <summary>Its main figures.</summary>
    public VUILabel? label_detail;

    /// <summary>The ground of an active skill, which tells whether it has its co-op form.</summary>
    public VUIMeshSprite? img_bg_normal;

    public VUIMeshSprite? img_duoren_sign_normal;

    /// <summary>What an empty slot shows.</summary>
    public SceneNode? img_weapon_bg;

    VUIPopupInfo? m_PopupInfo;
    NewMarkType m_NewMark;

    public PopupType nPopupType => popup_type;

    /// <param name="custom">Whether a skill's picture is found by its path; gear's always is, and a hunter's never.</param>
    public void SetInfo(VUIPopupInfo? info, bool animate, bool custom)
    {
        m_PopupInfo = info;
        img_normal.ShowEntry(info, custom);
        img_pressed.ShowEntry(info, custom);
        img_weapon_bg?.Active = info == null;
        label_value?.Text = info?.name ?? "";
        label_detail?.Text = info == null ? "" : Detail(info);
        if (info?.m_PopupType == PopupType.Skills01)
        {
            img_duoren_sign_normal?.texture = info.duoren_skill ? "icon_bg_info" : "";
            img_bg_normal?.texture = info.duoren_skill ? "icon_bg" : "zhuangbeidaojudikuang";
        }
        if (animate)
            PlayAnimation();
    }

    static string Detail(VUIPopupInfo info) => info switch
    {
        { weapon_attribute: { } weapon } =>
            $"DAMAGE {ItemFigures.Figure(weapon.damage)}    PER SECOND {ItemFigures.Figure(MathF.Round(weapon.dps))}",
        { armor_accessory_attribute.def: > 0 and var defence } => $"DEFENCE {ItemFigures.Figure(defence)}",
        _ => "",
    };

    public void SetMark(NewMarkType mark)
    {
        m_NewMark = mark;
        img_new?.ShowMark(mark);
    }

    public VUIPopupInfo? GetInfo() => m_PopupInfo;

    public int GetIndex() => index;

    public int GetNowEquipID() => m_PopupInfo?.texture_id ?? -1;

    public NewMarkType GetMark() => m_NewMark;

    public void PlayAnimation() => btn_control.Node.Replay();
}
