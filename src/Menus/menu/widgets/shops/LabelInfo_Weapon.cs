namespace Zelko;

/// <summary>A shop's panel for an item: its figures beside the best it can reach, or what it takes to unlock it.</summary>
public class LabelInfo_Weapon : ItemFigures
{
    public VUILabel label_max_value;
    public VUILabel label_unlock_text;

    public void SetNull()
    {
        HideFigures();
        Show(false, label_max_value, label_unlock_text);
    }

    public void SetWeaponInfo(
        int damage, float fireRate, int blastRadius, int knockback, int ammo, int topDamage, bool unlocked, string unlockText,
        float dps = 0)
    {
        if (Begin(topDamage, unlocked, unlockText))
            ShowWeapon(new(damage, fireRate, blastRadius, knockback, ammo, dps));
    }

    public void SetArmorAccessoryInfo(string description, int defence, int topDefence, bool unlocked, string unlockText)
    {
        if (!Begin(topDefence, unlocked, unlockText))
            return;

        // One dash says that a trinket has no defence.
        Show(topDefence != 0, label_max_value);
        ShowDefence(defence);
        ShowText(description);
    }

    /// <summary>Clears the panel, and answers whether the item's figures may be shown.</summary>
    bool Begin(int top, bool unlocked, string unlockText)
    {
        SetNull();
        Show(true, unlocked ? label_max_value : label_unlock_text);
        label_max_value.Text = top != 0 ? $"(Max {top})" : "--";
        label_unlock_text.Text = unlockText;
        return unlocked;
    }

    public void SetDamage(int damage)
    {
        Show(true, label_damage, label_damage_value);
        label_damage_value.Text = $"{damage}";
    }

    public void SetDef(int defence) => ShowDefence(defence);

    public void OpenDamageAnimation() => label_damage_value.Node.Replay();

    public void OpenDefAnimation() => label_def_value.Node.Replay();
}
