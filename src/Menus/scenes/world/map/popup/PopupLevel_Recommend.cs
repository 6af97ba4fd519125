/*
 * Shows either a hunter or a weapon, or nothing, and works out which step the player still has to
 * take. Each SetRecommend method derives a RecommendBtnState and passes it to Show, which stores
 * it with the info and lays out the box. The kind, the requirement and open_start are computed
 * from those stored values, and the scene's click handler reads them to choose where to go.
 */
namespace Zelko;

public enum RecommendType { None, Role, Weapon }

/// <summary>
/// Its members must keep the same order as those of RecommendType, because Required casts one to
/// the other.
/// </summary>
public enum RequiredType { None, Role, Weapon }

public enum RecommendBtnState { Disable, RoleBuy, RoleEquip, WeaponBuy, WeaponEquip }

/// <summary>A box that recommends or requires a hunter or a weapon for a level, with a button that leads to where it is had.</summary>
public class PopupLevel_Recommend : Component
{
    /// <summary>Without the button, picture and stars move toward the middle of the box.</summary>
    static readonly Vector3 Shift = new(27, 0, 0);

    public VUIMeshSprite img_role;
    public VUIMeshSprite img_weapon;
    public LevelStars level_stars;
    public VUILabel label_title;
    public VUIButtonClick btn_buy;
    public VUILabel label_btn;

    RecommendBtnState btn_state;
    Vector3 role_position, weapon_position, stars_position;

    public RecommendType Recommended =>
        RoleInfo != null ? RecommendType.Role : WeaponInfo != null ? RecommendType.Weapon : RecommendType.None;

    /// <summary>
    /// The ?? operators bind before the ?:, so the flag comes from whichever info is set, and is
    /// false when neither is.
    /// </summary>
    public RequiredType Required => RoleInfo?.required ?? WeaponInfo?.required ?? false ? (RequiredType)Recommended : RequiredType.None;

    public VUIRecommendRoleInfo? RoleInfo { get; private set; }

    public VUIRecommendWeaponInfo? WeaponInfo { get; private set; }

    /// <summary>False while something that is required is missing.</summary>
    public bool open_start => Required == RequiredType.None || btn_state == RecommendBtnState.Disable;

    /// <summary>
    /// Show places the pictures from these positions, so they have to be recorded before the first
    /// recommendation is set.
    /// </summary>
    protected override void OnWake() =>
        (role_position, weapon_position, stars_position) =
        (img_role.Node.LocalPosition, img_weapon.Node.LocalPosition, level_stars.Node.LocalPosition);

    public RecommendBtnState GetRecommendBtnState() => btn_state;

    public void SetRecommendNone() => Show(null, null, RecommendBtnState.Disable, "");

    public void SetRecommendRole(VUIRecommendRoleInfo role)
    {
        // A hunter who is not bought gives RoleBuy whatever have_equip says; one bought and
        // equipped gives Disable, as nothing is left to do.
        var state = !role.have_buy ? RecommendBtnState.RoleBuy : role.have_equip ? RecommendBtnState.Disable : RecommendBtnState.RoleEquip;
        img_role.texture = VUIMappingInfo.Instance().GetRoleTexture(role.id);
        Show(role, null, state, role.have_buy ? "Use" : "Buy");
    }

    public void SetRecommendWeapon(VUIRecommendWeaponInfo weapon)
    {
        // A weapon below the needed level counts as not owned: level 2 with a need of 3 gives
        // WeaponBuy, level 3 gives WeaponEquip or Disable.
        bool isOwned = weapon.level >= weapon.level_need;
        var state = !isOwned ? RecommendBtnState.WeaponBuy : weapon.have_equip ? RecommendBtnState.Disable : RecommendBtnState.WeaponEquip;
        img_weapon.ShowPicture(MenuPictures.RecommendedWeapons + VUIMappingInfo.Instance().GetWeaponTexture(weapon.id));
        Show(null, weapon, state, isOwned ? "Equip" : "Buy");
        // This must follow Show, which switches the stars off. The stars move as far as the
        // picture did, 27 without the button and 0 with it. A required weapon with a need of 0
        // shows no stars, and blink 0 matches no star.
        if (weapon is not { required: true, level_need: 0 })
            level_stars.SetStars(weapon.level_need, stars_position + img_weapon.Node.LocalPosition - weapon_position, blink: 0);
    }

    void Show(VUIRecommendRoleInfo? role, VUIRecommendWeaponInfo? weapon, RecommendBtnState state, string caption)
    {
        (RoleInfo, WeaponInfo, btn_state) = (role, weapon, state);
        // Recommended, Required and open_start read the values assigned just above, so that
        // assignment has to stay first.
        label_title.Text = Recommended == RecommendType.None ? "" : Required == RequiredType.None ? "Recommended" : "Required";
        label_btn.Text = caption;
        btn_buy.SetShown(state != RecommendBtnState.Disable);
        level_stars.SetStarsDisable();
        ShowPicture(img_role.Node, role != null, role_position);
        ShowPicture(img_weapon.Node, weapon != null, weapon_position);
    }

    void ShowPicture(SceneNode picture, bool shown, Vector3 place)
    {
        picture.Active = shown;
        picture.LocalPosition = shown && btn_state == RecommendBtnState.Disable ? place + Shift : place;
        // The picture loops only while a requirement is unmet; a mere recommendation rests even
        // when its button is shown.
        if (shown && !open_start)
            picture.PlayLoop();
        else
            picture.Rest();
    }
}
