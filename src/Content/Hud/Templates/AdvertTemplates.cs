namespace Zelko.Content;

/// <summary>The look of the adverts' dialog and tip. The baked fonts have no Chinese letters, so both languages get English.</summary>
static class AdvertTemplates
{
    // Before the message box, and so before the HUD, whose touches the dialog must take.
    const float DialogDistance = 0;
    const float TipDistance = -1000;

    const float TipSeconds = 2.5f;
    const float TipPopSeconds = 0.15f;

    [Template(MirexDialog.TemplatePath)]
    static SceneNode AdvertDialog()
    {
        var texts = new MirexDialog.MsgConfig { GotoDownloadApp = "Install {0}, then come back for your reward.", ButtonText = "GET IT" };
        var (root, body) = OverlayTemplates.Sheet(MirexDialog.TemplatePath, DialogDistance, OverlayTemplates.CameraDepth + 2);
        body.Slab("panel", 0, 0, 280, 112);
        body.Slab("card", 0, 18, 256, 52);
        var button = body.Button(Purpose.Main, "", HudButtonSize.Medium, 0, -30);
        return root.Add(new MirexDialog
        {
            Body = body,
            MsgConfigEn = texts,
            MsgConfigCn = texts,
            uiText = body.Note("", 0, 18, 10).Wrapped(236),
            uiButton = button.Add<kwUIEventRegister>(),
            uiButtonText = button.GetBelow<Label>()!.Fitted(116),
        }).Node;
    }

    [Template(MirexTextTip.TemplatePath)]
    static SceneNode Tip()
    {
        var texts = new MirexTextTip.MsgConfig { NotInternet = "No network connection.", RewardedAdNotReady = "No advert is ready yet." };
        var root = Pieces.Root(MirexTextTip.TemplatePath, Overlay.Layer).WithCamera(TipDistance, OverlayTemplates.CameraDepth + 3);
        var body = root.Group("Body");
        var plate = body.Group("Plate", 0, 90);
        plate.Slab("panel", 0, 0, 200, 34);

        var popping = new ClipTrack("Body/Plate", Scales: ClipTrack.Keys(50, share => new Vector3(TipScale(share * TipSeconds))));
        var clip = new Clip("tip", TipSeconds, popping) { Events = [new(TipSeconds, nameof(MirexTextTip.Hide))] };
        return root.Add(new MirexTextTip
        {
            Body = body,
            MsgConfigEn = texts,
            MsgConfigCn = texts,
            uiText = plate.Text("", 0, 0, 11).Fitted(180),
            uiAnim = root.Add(new Animation { DefaultClip = clip.Name }).Add(clip),
        }).Node;
    }

    static float TipScale(float seconds) => Math.Min(Math.Min(seconds, TipSeconds - seconds) / TipPopSeconds, 1);
}
