namespace Zelko.Content;

/// <summary>
/// The figures of an item in three rows of wells: a weapon's in pairs, or a defence across the top and a description below it.
/// </summary>
static class FigurePanel
{
    public static readonly Vector2 Size = new(262, 82);

    const float RowPitch = 23;
    const float Inset = 10;

    /// <summary>Before a caption and after a figure.</summary>
    const float Padding = 8;

    /// <summary>The room of the longest caption that has the best value after it.</summary>
    const float CaptionWidth = 34;

    const float FigureWidth = 30;

    /// <summary>A shop's panel, with the best value that the item can reach and the text of a locked one.</summary>
    public static LabelInfo_Weapon Build(VUIControl parent, float x, float y)
    {
        var panel = parent.Group("Figures", x, y);
        panel.Slab("panel", 0, 0, Size.X, Size.Y);
        var figures = Fill(panel, new LabelInfo_Weapon(), Size.X - 2 * Inset);
        var front = panel.Group("Front", z: -1);
        figures.label_max_value =
            front.Label("", Inset - Size.X / 2 + Padding + CaptionWidth, RowPitch, 7, Tones.Mute, Pivot.Left).Fitted(36);
        figures.label_unlock_text = front.Label("", 18, 0, 12, Tones.Gold).Wrapped(190, 60);
        figures.label_unlock_text.Node.Icon("lock", -116, 0, 30);
        return figures;
    }

    /// <summary>Lays the rows out about a control's origin.</summary>
    public static T Fill<T>(VUIControl panel, T figures, float width) where T : ItemFigures
    {
        float half = (width - 6) / 2;
        float column = (half + 6) / 2;
        var rows = panel.Group("Rows", z: -1);
        (figures.label_damage, figures.label_damage_value) = Row(rows, "DAMAGE", -column, RowPitch, half);
        (figures.label_dps, figures.label_dps_value) = Row(rows, "PER SECOND", column, RowPitch, half);
        (figures.label_fire_rate, figures.label_fire_rate_value) = Row(rows, "ATTACK DELAY", -column, 0, half);
        (figures.label_ammo, figures.label_ammo_value) = Row(rows, "AMMO", column, 0, half);
        (figures.label_knockback, figures.label_knockback_value) = Row(rows, "KNOCK-BACK", -column, -RowPitch, half);
        (figures.label_blast_radius, figures.label_blast_radius_value) = Row(rows, "BLAST", column, -RowPitch, half);
        (figures.label_def, figures.label_def_value) = Row(rows, "DEFENCE", 0, RowPitch, width);
        figures.label_introduce = rows.Label("", 0, -RowPitch / 4, 10).Wrapped(width - 12, 40);
        return panel.Add(figures);
    }

    /// <summary>The well hangs on the caption, so that it comes and goes with it.</summary>
    static (VUILabel Caption, VUILabel Value) Row(VUIControl rows, string name, float x, float y, float width)
    {
        float left = x - width / 2;
        var caption = rows.Label(name, left + Padding, y, 7.8f, Tones.Mute, Pivot.Left);
        caption.Node.Group("Well", z: 0.5f).Slab("well", width / 2 - Padding, 0, width, 19);
        var value = rows.Label("", left + width - Padding, y, 11.5f, pivot: Pivot.Right).Fitted(FigureWidth);
        return (caption, value.Animated(Motions.Swell));
    }
}
