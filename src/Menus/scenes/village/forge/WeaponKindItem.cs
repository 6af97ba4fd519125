/*
 * Finds the tab of a category and passes selection and marks on to it. Lookups go through GetIndex
 * and Get: a category without a tab gives -1, which Get turns into null, so that setters do
 * nothing and GetMark returns None.
 */
namespace Zelko;

/// <summary>The forge's tabs, one for each category.</summary>
public class WeaponKindItem : Component
{
    public WeaponKindItemBtn[] m_arrWeaponKind;

    public WeaponKindItemBtn? Get(int index) => m_arrWeaponKind.ElementAtOrDefault(index);

    public int GetIndex(kShopWeaponCategory category) => Array.FindIndex(m_arrWeaponKind, tab => tab.m_nCategory == category);

    public void SetSelectWeaponBtn(kShopWeaponCategory category)
    {
        // Clears every tab first, so that the former one does not stay selected beside the new
        // one.
        ResetSelectBtn();
        Get(GetIndex(category))?.btn_select.SetSelected(true);
    }

    public void ResetSelectBtn() => Array.ForEach(m_arrWeaponKind, tab => tab.btn_select.Reset());

    public void SetMark(kShopWeaponCategory category, NewMarkType mark) => Get(GetIndex(category))?.SetMark(mark);

    public NewMarkType GetMark(kShopWeaponCategory category) => Get(GetIndex(category))?.m_Mark ?? NewMarkType.None;
}

public class WeaponKindItemBtn : Component
{
    public kShopWeaponCategory m_nCategory;
    public VUIMeshSprite img_new_mark_normal;
    public VUIMeshSprite img_new_mark_press;
    public VUIButtonSelect btn_select;

    public NewMarkType m_Mark { get; private set; }

    /// <summary>
    /// Sets the pictures of both button states, so the mark survives a press, and keeps the value
    /// for GetMark.
    /// </summary>
    public void SetMark(NewMarkType mark)
    {
        m_Mark = mark;
        img_new_mark_normal.ShowMark(mark);
        img_new_mark_press.ShowMark(mark);
    }
}
