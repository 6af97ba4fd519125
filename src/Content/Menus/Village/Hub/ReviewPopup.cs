namespace Zelko.Content;

/// <summary>Asks once for a rating.</summary>
static class ReviewPopup
{
    public static Popup_Review Build(VUIControl screen, Scene_MainMenu scene)
    {
        var (popup, _) = Messages.Card(screen, "Review", "Do you like Zelko? A rating helps other hunters to find it.", Band.Popup);
        Messages.Answers(popup.Titled("GOOD HUNTING?"), scene,
            ("RATE IT", nameof(scene.VUIEvent_ClickReview)), ("NO, THANKS", nameof(scene.VUIEvent_CloseReview)));
        return popup.Becomes(new Popup_Review());
    }
}
