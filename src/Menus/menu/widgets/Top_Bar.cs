namespace Zelko;

/// <summary>The hunter's face, level and experience and the two balances, along the top of a menu.</summary>
public class Top_Bar : Component
{
    /// <summary>How far the experience bar slides from empty to full.</summary>
    public const int ExpTravel = 90;

    public VUILabel label_level;
    public VUILabel label_exp;
    public VUILabel label_gold;
    public VUILabel label_crystal;
    public SceneNode img_exp;
    public VUIMeshSprite img_role;
    public VUIMeshSprite img_gold;
    public VUIMeshSprite img_crystal;
    public VUIButtonClick btn_back;
    public VUIButtonClick btn_gold;
    public VUIButtonClick btn_crystal;
    public SceneNode add_effect_template;

    Vector3 img_exp_normal_position;
    int roleid;
    int level;
    int gold;
    int crystal;

    protected override void OnWake() => img_exp_normal_position = img_exp.LocalPosition;

    public void SetAllValue(VUIPlayerInfo player) =>
        SetAllValue(player.level, player.exp, player.level_exp, player.gold, player.crystal, player.role_id);

    public void SetAllValue(int level, int exp, int level_exp, int gold, int crystal, int role_id)
    {
        SetLevelValue(level);
        ShowExp(exp, level_exp == 0 ? ExpTravel : (long)exp * ExpTravel / level_exp);
        SetGoldValue(gold);
        SetCrystalValue(crystal);
        SetRole(role_id);
    }

    public void SetLevelValue(int value)
    {
        level = value;
        label_level.Text = $"LV. {value}";
    }

    public void SetExpValueBar(int exp, int level_exp) =>
        ShowExp(exp, ExpTravel * (level_exp == 0 ? 1 : Math.Clamp((float)exp / level_exp, 0, 1)));

    // The bar is as long as its window, so a hunter past the last level would slide it out at the other end.
    void ShowExp(int exp, float offset)
    {
        label_exp.Text = $"{exp}";
        img_exp.LocalPosition = img_exp_normal_position + Vector3.UnitX * MathF.Min(offset, ExpTravel);
    }

    public void SetGoldValue(int value)
    {
        gold = value;
        label_gold.Text = $"{value}";
    }

    public void SetCrystalValue(int value)
    {
        crystal = value;
        label_crystal.Text = $"{value}";
    }

    public void SetRole(int role_id)
    {
        roleid = role_id;
        img_role.texture = VUIMappingInfo.Instance().GetRoleTexture(role_id);
    }

    public int GetRoleID() => roleid;

    public int GetLevelValue() => level;

    public int GetGoldValue() => gold;

    public int GetCrystalValue() => crystal;

    public void SetBtnBackShow(bool show) => btn_back.SetShown(show);

    public void SetBtnGoldShow(bool show) => btn_gold.SetShown(show);

    public void SetBtnCrystalShow(bool show) => btn_crystal.SetShown(show);

    /// <summary>Takes a price that has been paid off its balance.</summary>
    public void Pay(VUIPriceInfo price) => Move(price.unit_type, -price.price);

    public void AddGoldOrCrystal(VUIPriceInfo price, bool sfx_open_now) => AddGoldOrCrystal(price.unit_type, price.price, sfx_open_now);

    public void AddGoldOrCrystal(UnitType unit, int count, bool sfx_open_now)
    {
        if (Move(unit, count) is not { } icon)
            return;

        if (sfx_open_now)
            CUISound.GetInstance().Play("UI_Crystal");
        icon.Node.Flash(add_effect_template, Vector3.Zero);
    }

    /// <summary>Changes a balance, which stops at its ends as the save's does, and answers its icon.</summary>
    VUIMeshSprite? Move(UnitType unit, int count)
    {
        int Moved(int balance) => (int)Math.Clamp((long)balance + count, 0, int.MaxValue);

        switch (unit)
        {
            case UnitType.Gold:
                SetGoldValue(Moved(gold));
                return img_gold;
            case UnitType.Crystal:
                SetCrystalValue(Moved(crystal));
                return img_crystal;
            default:
                return null;
        }
    }
}
