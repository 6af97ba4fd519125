/*
 * Shows one item with its picture, frame, lock, sale sign and mark. DoCreate fills the tile and
 * leaves it unselected; OnSelect and OnUnselect then swap the two frames, so that one is on while
 * the other is off.
 */
namespace Zelko;

/// <summary>An item's tile in the forge's carousel.</summary>
public class ScrollList_WeaponItem : Component
{
    /// <summary>The item's picture.</summary>
    public VUIMeshSprite img_bg;

    public VUIMeshSpriteSliced img_frame;
    public VUIMeshSpriteSliced img_frame_choose;
    public VUIMeshSprite img_new;
    public VUIMeshSprite img_lock;
    public VUIMeshSprite img_sale;
    public VUILabel label_sale;

    VUIWeaponAttributeInfo attribute_info;

    public void DoCreate(VUIWeaponAttributeInfo item)
    {
        attribute_info = item;
        img_bg.ShowPicture(item.PicturePath(item.m_nID));
        // One value drives both: a locked item is grey and wears the lock.
        img_bg.GrayStyle = img_lock.Node.Active = !item.m_bUnlock;
        (img_frame.texture, img_frame_choose.texture) =
            item.m_bCrystalWeapon ? ("wuqikuang2_2", "wuqikuang_1") : ("wuqikuang2", "wuqikuang");
        // A factor of 0.8 shows both the sale picture and its label, and a factor of 1 hides both.
        img_sale.Node.Active = label_sale.Node.Active = item.m_fDiscount < 1;
        SetMark(item.m_Mark);
        OnUnselect();
    }

    public void OnSelect() => (img_frame.Node.Active, img_frame_choose.Node.Active) = (false, true);

    public void OnUnselect() => (img_frame.Node.Active, img_frame_choose.Node.Active) = (true, false);

    public void SetMark(NewMarkType mark) => img_new.ShowMark(mark);

    public VUIWeaponAttributeInfo GetWeaponAttributeInfo() => attribute_info;
}
