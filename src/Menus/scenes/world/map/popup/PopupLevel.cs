/*
 * Fills a fixed set of rows with the levels of one main level and keeps level_item_now as the
 * single choice. SetInfo writes the title and the rows and ends in SetChoose, which the scene also
 * calls when a row is selected. SetChoose brings the row buttons, both frames and the start button
 * into line with the choice, which the scene reads through GetChoose.
 */
namespace Zelko;

/// <summary>The levels of one main level, what the chosen one is about and may drop, and the button that starts it.</summary>
public class PopupLevel : MenuPopup
{
    public PopupLevel_Frame01 popuplevel_frame01;
    public PopupLevel_Frame03 popuplevel_frame03;
    public VUILabel label_title;
    public VUIMeshSprite img_title_bg;
    public VUIButtonClick btn_start;
    public PopupTips popup_tips;
    public List<PopupLevel_Item> popup_level_item_list = [];

    PopupLevel_Item? level_item_now;

    public void SetInfo(VUIMainLevelInfo level_info)
    {
        var levels = level_info.secondary_level_info;
        label_title.Text = $"STAGE {level_info.id}: {level_info.title.ToUpperInvariant()}";
        img_title_bg.texture = VUIMappingInfo.Instance().GetMapTexture((int)level_info.level_type);
        // Levels beyond the rows are logged and not shown: 7 levels on 5 rows leave the last 2
        // out.
        if (levels.Count > popup_level_item_list.Count)
            Log.Warning($"level count no match! main level {level_info.id} has {levels.Count}");

        foreach (var (index, row) in popup_level_item_list.Index())
        {
            row.Node.Active = index < levels.Count;
            if (index >= levels.Count)
                continue;

            row.SetInfo(levels[index], levels[index].pass_state);
            row.ShowDropSign(level_info.level_goods_drop_list.Contains(levels[index].id));
        }
        // If no level has the current id, the index is -1, ElementAtOrDefault gives null, and the
        // popup has no choice and a disabled start button.
        SetChoose(levels.FindLastIndex(level => level.id == level_info.secondary_level_id));
    }

    public void SetChoose(int index) => SetChoose(popup_level_item_list.ElementAtOrDefault(index));

    /// <summary>A level that is not reached yet can be chosen, but tells nothing and cannot be started.</summary>
    public void SetChoose(PopupLevel_Item? row)
    {
        level_item_now = row;
        popup_level_item_list.ForEach(other => other.GetBtnSelect().SetSelected(other == row));

        // Both a missing row and a locked one give null here; the empty texts that follow make
        // popuplevel_frame01 show its locked sign.
        var level = row?.GetState() == LevelPassState.Disable ? null : row?.GetInfo();
        popuplevel_frame01.SetInfo(level?.introduce01 ?? "", level?.name ?? "");
        popuplevel_frame03.SetGoodsInfo(level?.goods_drop_list);
        SetBtnStartEnable(level != null);
    }

    public PopupLevel_Item? GetChoose() => level_item_now;

    public void SetBtnStartEnable(bool enable) => btn_start.Disable(!enable);

    public override void Hide()
    {
        base.Hide();
        HideTips();
    }

    public void ShowTips(VUIControl control) => popup_tips.ShowFor(control);

    public void HideTips() => popup_tips.Hide();
}
