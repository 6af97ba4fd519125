namespace Zelko;

/// <summary>A message with a button, or one to wait by. It is laid out at its place and parks itself above the screen.</summary>
public class PopupMessage : MenuPopup
{
    static readonly Vector3 Away = Vector3.UnitY * MenuParts.Parking;

    public SceneNode popup_yes;
    public SceneNode popup_waitting;
    public VUILabel label_yes_text;
    public VUILabel label_waiting_text;

    Vector3 popup_pos;
    Vector3 popup_yes_pos;
    Vector3 popup_waiting_pos;

    protected override void OnWake()
    {
        popup_pos = Node.LocalPosition;
        popup_yes_pos = popup_yes.LocalPosition;
        popup_waiting_pos = popup_waitting.LocalPosition;
        Hide();
    }

    public override void Hide() => Rest(at: popup_pos + Away);

    /// <summary>An empty text keeps the wording that the part has.</summary>
    public void ShowPopupYes(string text) => Show(popup_yes, label_yes_text, text, other: popup_waitting);

    public void ShowPopupWaiting(string text) => Show(popup_waitting, label_waiting_text, text, other: popup_yes);

    void Show(SceneNode part, VUILabel label, string text, SceneNode other)
    {
        Rest(at: popup_pos);
        other.LocalPosition += Away;
        part.GetBelow<Animation>()?.Node.Replay();
        if (text != "")
            label.Text = text;
    }

    void Rest(Vector3 at)
    {
        Node.LocalPosition = at;
        popup_yes.LocalPosition = popup_yes_pos;
        popup_waitting.LocalPosition = popup_waiting_pos;
    }
}
