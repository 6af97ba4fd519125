namespace Zelko;

/// <summary>Lists what could go into a slot and tells of the entry that is selected. Without a list it only tells of a skill.</summary>
public class Popup_Show : MenuPopup
{
    public VUILabel label_title;
    public VUIMeshSprite img_item;
    public VUILabel? label_introduce;
    public BtnSelect_Item? template_items;
    public PopupEquipFrameScrollManager? select_group;
    public VUIRect? rect_show;
    public PopupEquipFrameIntroduce? equip_introduce;
    public Popup_BtnEquip? btn_equip;
    public LevelStarsEx? level_stars;

    public Scene_Equip? m_SceneEquip { get; private set; }
    public PopupType m_nPopupType { get; private set; }
    public BtnSelect_Item? m_SelectItem { get; private set; }

    /// <summary>The slot for which the popup was opened.</summary>
    public BtnItem_Item? m_ButtonItem { get; private set; }

    /// <summary>The slot that holds the selected entry already, as <see cref="IsExchange"/> has found it.</summary>
    public int m_nExchangeIndex1 { get; private set; } = -1;

    /// <summary>The slot that is to get it.</summary>
    public int m_nExchangeIndex2 { get; private set; } = -1;

    public VUIPopupInfo? Selected => m_SelectItem?.GetInfo();

    /// <summary>The slots that the list fills. Between several of them entries can be swapped.</summary>
    BtnItem_Item[] Siblings => m_nPopupType switch
    {
        PopupType.Weapons02 => m_SceneEquip?.popup_equip_frame.items_weapon.m_arrItem,
        PopupType.Skills => m_SceneEquip?.m_arrButtonSkill,
        _ => m_ButtonItem is { } only ? [only] : null,
    } ?? [];

    public void Init(Scene_Equip camp) => m_SceneEquip = camp;

    public void Show(PopupType kind, BtnItem_Item? slot)
    {
        (m_SelectItem, m_ButtonItem) = (null, slot);
        select_group?.Show(kind);
        ShowDirectly(kind);
        foreach (var cell in Cells(kind))
            cell.SetSlot(Array.Find(Siblings, each => each.GetNowEquipID() == cell.GetInfo().texture_id));
    }

    public void ShowDirectly(PopupType kind)
    {
        m_nPopupType = kind;
        ClearInfo();
        Show();
    }

    public void ClearInfo() => equip_introduce?.HideInfo();

    public void SetRoleInfo(VUIEquipInfo loadout, SceneNode receiver) => CreateList(loadout, PopupType.Roles, receiver);

    public void SetSkillInfo(VUIEquipInfo loadout, SceneNode receiver) => CreateList(loadout, PopupType.Skills, receiver);

    public void SetEquipInfo(VUIEquipInfo loadout, SceneNode receiver)
    {
        for (var kind = PopupType.Weapons01; kind <= PopupType.Accessory_Stoneskin; kind++)
            CreateList(loadout, kind, receiver);
    }

    void CreateList(VUIEquipInfo loadout, PopupType kind, SceneNode receiver) =>
        select_group?.CreateList(kind, loadout.ListOf(kind) ?? [], template_items!, rect_show, receiver);

    List<BtnSelect_Item> Cells(PopupType kind) => select_group?.Cells(kind) ?? [];

    /// <summary>Brings an entry to the top and selects it, or else the first; answers its id, or -1 for an empty list.</summary>
    public int InitScrollList(int id)
    {
        var cells = Cells(m_nPopupType);
        if ((cells.Find(each => each.GetInfo().texture_id == id) ?? cells.FirstOrDefault()) is not { } cell)
            return -1;

        var list = select_group!.Get(m_nPopupType)!;
        list.Remove(cell.Button, deleteObj: false);
        list.Insert(0, cell.Button);
        SetItemSelectInfo(cell);
        return cell.GetInfo().texture_id;
    }

    /// <summary>Selects an entry where it stands, and scrolls to it.</summary>
    public BtnSelect_Item? SetItemSelectInfo(PopupType kind, int id)
    {
        if (Cells(kind).Find(each => each.GetInfo().texture_id == id) is not { } cell)
            return null;

        select_group!.Get(kind)!.ScrollListToItem(cell.Button);
        SetItemSelectInfo(cell);
        return cell;
    }

    public void SetItemSelectInfo(BtnSelect_Item cell)
    {
        m_SelectItem = cell;
        Cells(m_nPopupType).ForEach(each => each.Button.SetSelected(each == cell));
        var entry = cell.GetInfo();
        SetSimpleInfo(entry);
        if (entry.IsWeapon())
            equip_introduce?.SetWeaponInfo(entry);
        else if (entry.IsArmor() || entry.IsAccessory())
            equip_introduce?.SetArmorAccessoryInfo(entry);

        // A hunter and a weapon can only be exchanged, never taken away.
        SetBtnEquip(entry.IsRole() || entry.IsWeapon() || m_ButtonItem?.GetNowEquipID() != entry.texture_id);
        level_stars?.ShowAfter(label_title, entry.level);
    }

    public void SetSimpleInfo(VUIPopupInfo? entry)
    {
        if (entry == null)
            return;

        label_title.Text = entry.name;
        label_introduce?.Text = entry.introduce;
        img_item.ShowEntry(entry);
        equip_introduce?.SetOnlyTextInfo(entry);
    }

    public void SetBtnEquip(bool equip)
    {
        if (equip)
            btn_equip?.SetEquip();
        else
            btn_equip?.SetUnEquip();

        // Who opens a slot and presses Enter means to keep what they wear, so it takes nothing out of this slot or another.
        btn_equip?.HearsEnter = equip && !IsExchange();
    }

    /// <summary>Whether the selected entry sits in another slot of the same group.</summary>
    public bool IsExchange()
    {
        if (Selected is not { } entry || m_ButtonItem is not { } slot)
            return false;

        int other = Array.FindIndex(Siblings, each => each != slot && each.GetNowEquipID() == entry.texture_id);
        if (other >= 0)
            (m_nExchangeIndex1, m_nExchangeIndex2) = (other, slot.GetIndex());
        return other >= 0;
    }

    public void Equip() => m_ButtonItem?.SetInfo(Selected, animate: m_nPopupType != PopupType.Roles, custom: false);

    public void UnEquip() => m_ButtonItem?.SetInfo(null, animate: false, custom: false);

    /// <summary>Swaps the two slots that <see cref="IsExchange"/> has found.</summary>
    public void Exchange()
    {
        Siblings[m_nExchangeIndex1].SetInfo(m_ButtonItem?.GetInfo(), animate: true, custom: false);
        Equip();
    }

    /// <summary>Draws the badges of a list anew, and answers the strongest.</summary>
    public NewMarkType RefreshMark(PopupType kind)
    {
        var cells = Cells(kind);
        cells.ForEach(cell => cell.SetMark(cell.GetMark()));
        return cells.Select(cell => cell.GetMark()).Strongest();
    }

    public bool IsEmpty(PopupType kind) => Cells(kind).Count == 0;

    public List<VUIPopupInfo>? GetData(PopupType kind) => select_group?.GetData(kind);
}
