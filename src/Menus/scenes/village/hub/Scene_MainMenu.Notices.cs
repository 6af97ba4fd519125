/*
 * Runs the popups for the review and the sale. SetSale fills the sale popup and shows its button
 * and glow when there are offers. The click handlers close their popup through CloseOnClick and
 * send their request when that returns true, so an event that is no click sends nothing.
 */
using Event = Zelko.VUIEvent.SceneMainMenuEventType;

namespace Zelko;

// The request for a review, the sale and the unlocks. Closing one of the first two lets the data server open the next of its queue.
public partial class Scene_MainMenu
{
    public Popup_Review popup_review;
    public Popup_Sale popup_sale;
    public VUIButtonClick btn_sale;
    public SceneNode effect_sale_bg;
    public UnlockBlink unlock_blink;

    protected override UnlockBlink? NoticeBoard => unlock_blink;

    public void VUIEvent_ClickReview(VUIControl? control, int eventType)
    {
        if (CloseOnClick(eventType, popup_review, VUIEvent_CloseReview, ButtonSound))
            Send(Event.VUIEvent_OpenReviewURL);
    }

    public void VUIEvent_CloseReview(VUIControl? control, int eventType)
    {
        if (CloseOnClick(eventType, popup_review, VUIEvent_CloseReview))
            Send(Event.VUIEvent_CloseReviewURL);
    }

    void SetSale(VUIAllSaleInfo sale)
    {
        popup_sale.DoCreate(sale, Node);
        // A missing list and an empty one both count as no offers, and then the button and the
        // glow are hidden together.
        bool hasOffers = sale.all_sale_info is { Count: > 0 };
        OpenSaleBlink(hasOffers);
        btn_sale.SetShown(hasOffers);
    }

    public void OpenSaleBlink(bool open) => effect_sale_bg.Active = open;

    public void VUIEvent_OpenSale(VUIControl? control, int eventType) => OpenOnClick(eventType, popup_sale, VUIEvent_CloseSale);

    public void VUIEvent_CloseSale(VUIControl? control, int eventType)
    {
        if (CloseOnClick(eventType, popup_sale, VUIEvent_CloseSale))
            Send(Event.VUIEvent_CloseSale);
    }

    public void VUIEvent_ClickSaleLink(VUIControl? control, int eventType)
    {
        // The offer belongs to the row that is the clicked control's parent; if any link of this
        // chain is missing, nothing is sent. Its sale type and id travel as the request's two
        // numbers.
        if (Clicked(eventType) && control?.Node.Parent?.Get<Popup_Sale_Item>()?.GetSaleInfo() is { } offer)
            Send(Event.VUIEvent_EnterSale, (int)offer.sale_type, offer.id);
    }
}
