namespace Zelko;

/// <summary>An entry of a camp's list, on the node of its select button.</summary>
public class BtnSelect_Item : Component
{
    public VUIMeshSprite img_item;
    public VUIMeshSprite img_new;
    public VUILabel label_name, label_place;

    int index;
    VUIPopupInfo popup_info;

    public VUIButtonSelect Button => Node.Get<VUIButtonSelect>()!;

    public void DoCreate(VUIPopupInfo entry, VUIRect? window, int position)
    {
        (popup_info, index) = (entry, position);
        SetClipRect(window);
        SetMark(entry.m_MarkType);
        img_item.ShowEntry(entry);
        label_name.Text = entry.name;
    }

    public void SetMark(NewMarkType mark)
    {
        popup_info.m_MarkType = mark;
        img_new.ShowMark(mark);
    }

    /// <summary>The list cuts what is drawn; this keeps a cell that has slid out of the window from being clicked.</summary>
    public void SetClipRect(VUIRect? window) => Button.m_showClipObj = window?.Node;

    /// <summary>Tells in which slot the entry is, if it is in one.</summary>
    public void SetSlot(BtnItem_Item? slot) => label_place.Text = slot == null ? "" : slot.place ?? "EQUIPPED";

    public VUIPopupInfo GetInfo() => popup_info;

    public int GetIndex() => index;

    public NewMarkType GetMark() => popup_info.m_MarkType;
}
