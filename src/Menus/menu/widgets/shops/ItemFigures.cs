using System.Globalization;

namespace Zelko;

/// <summary>The captions and figures of a weapon or of something worn, of which those are shown that the item has.</summary>
public abstract class ItemFigures : Component
{
    public VUILabel label_damage;
    public VUILabel label_damage_value;
    public VUILabel label_dps;
    public VUILabel label_dps_value;
    public VUILabel label_fire_rate;
    public VUILabel label_fire_rate_value;
    public VUILabel label_blast_radius;
    public VUILabel label_blast_radius_value;
    public VUILabel label_knockback;
    public VUILabel label_knockback_value;
    public VUILabel label_ammo;
    public VUILabel label_ammo_value;
    public VUILabel label_def;
    public VUILabel label_def_value;
    public VUILabel label_introduce;

    VUILabel[] WeaponLabels =>
    [
        label_damage, label_damage_value, label_dps, label_dps_value, label_fire_rate, label_fire_rate_value,
        label_blast_radius, label_blast_radius_value, label_knockback, label_knockback_value, label_ammo, label_ammo_value,
    ];

    public static string Figure(float value) => value > 0 ? value.ToString("G7", CultureInfo.InvariantCulture) : "--";

    protected static void Show(bool shown, params VUILabel[] labels) => Array.ForEach(labels, label => label.Node.Active = shown);

    protected void HideFigures() => Show(false, [.. WeaponLabels, label_def, label_def_value, label_introduce]);

    protected void ShowWeapon(VUIWeaponAttribute weapon)
    {
        Show(true, WeaponLabels);
        label_damage_value.Text = Figure(weapon.damage);
        label_dps_value.Text = Figure(MathF.Round(weapon.dps));
        label_fire_rate_value.Text = Figure(weapon.fire_rate);
        label_blast_radius_value.Text = Figure(weapon.blast_radius);
        label_knockback_value.Text = Figure(weapon.knockback);
        label_ammo_value.Text = Figure(weapon.ammo);
    }

    protected void ShowDefence(float defence)
    {
        Show(defence > 0, label_def, label_def_value);
        label_def_value.Text = Figure(defence);
    }

    protected void ShowText(string text)
    {
        Show(true, label_introduce);
        label_introduce.Text = text;
    }
}
