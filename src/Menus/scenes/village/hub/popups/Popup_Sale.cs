/*
 * Builds the sale list by copying a group for each pair of offers, filling an item copy for each
 * offer in it, and handing the finished group to the scroll list.
 */
namespace Zelko;

/// <summary>The server's offers, two to a row.</summary>
public class Popup_Sale : MenuPopup
{
    static readonly float[] s_arrColumns = [-86, 89];

    public VUIControl item_group_template;
    public Popup_Sale_Item item_template;
    public VUIScrollList scroll_list;
    public Popup_Sale_Blink sale_blink;

    public override void Show()
    {
        base.Show();
        sale_blink.OpenBlink(false);
    }

    public override void Hide()
    {
        base.Hide();
        sale_blink.OpenBlink(false);
    }

    /// <summary>Appends the offers; their links call the village's controller on this node.</summary>
    public void DoCreate(VUIAllSaleInfo sale, SceneNode invokeObject)
    {
        // A null list gives no rows. Five offers give rows of 2, 2 and 1, because Zip stops at the
        // shorter side and leaves the second column empty.
        foreach (var offers in (sale.all_sale_info ?? []).Chunk(s_arrColumns.Length))
        {
            var group = item_group_template.Copy(parent: scroll_list.Node);
            foreach (var (offer, x) in offers.Zip(s_arrColumns))
            {
                var item = item_template.Copy(parent: group.Node);
                item.Node.LocalPosition = new(x, 0, -1);
                item.DoCreate(offer, invokeObject);
            }

            scroll_list.Add(group);
        }
    }
}
