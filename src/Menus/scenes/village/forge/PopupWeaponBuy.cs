/*
 * Keeps the state of the main button, which PopupWeapon sets for each item it shows. The button's
 * visibility follows from IsOffered, and the scene checks the same property before it opens the
 * upgrade dialog.
 */
namespace Zelko;

/// <summary>The forge's main button, which crafts or upgrades, and is gone when the chosen item allows neither.</summary>
public class PopupWeaponBuy : Component
{
    public enum PopupWeaponBuyState { State_None, State_Craft, State_Update, State_Disable }

    public VUILabel label_normal;
    public VUILabel label_press;
    public VUIButtonClick btn_click;

    PopupWeaponBuyState btn_state;

    public bool IsOffered => btn_state is PopupWeaponBuyState.State_Craft or PopupWeaponBuyState.State_Update;

    public PopupWeaponBuyState GetState() => btn_state;

    public void SetStateCraft() => Change(PopupWeaponBuyState.State_Craft, "CRAFT");

    public void SetStateUpdate() => Change(PopupWeaponBuyState.State_Update, "UPGRADE");

    /// <summary>
    /// Hands the present caption back in, so only the state and the visibility change.
    /// </summary>
    public void SetStateDisable() => Change(PopupWeaponBuyState.State_Disable, label_normal.Text);

    void Change(PopupWeaponBuyState state, string caption)
    {
        btn_state = state;
        label_normal.Text = label_press.Text = caption;
        // IsOffered reads the state, which therefore has to be set first.
        btn_click.Node.Active = IsOffered;
    }
}
