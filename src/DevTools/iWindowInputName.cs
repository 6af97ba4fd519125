/*
 * Draws a centred box with a text field and two buttons, and reports the answer through callbacks.
 * The caller sets m_sInput and calls Show; OnGui keeps the typed text in m_sInput and, at a click,
 * calls the matching callback and closes the box.
 */
namespace Zelko;

/// <summary>A bare box that asks for a nickname.</summary>
public sealed class iWindowInputName : Component
{
    const float Margin = 6;
    const float CaptionWidth = 110;

    public delegate void OnOK(string sInput);

    public delegate void OnCancel();

    public float m_fWidth = 340;
    public float m_fHeight = 124;

    OnOK? m_OnOK;
    OnCancel? m_OnCancel;
    bool m_bActive;

    public string m_sInput { get; set; } = "";

    public void Show(bool bShow, OnOK? onok, OnCancel? oncancel) => (m_bActive, m_OnOK, m_OnCancel) = (bShow, onok, oncancel);

    protected override void OnGui()
    {
        if (!m_bActive)
            return;

        var box = new Rect((Screen.Width - m_fWidth) / 2, (Screen.Height - m_fHeight) / 2, m_fWidth, m_fHeight);
        var lines = GuiCursor.Window(box, "InputBox");
        Gui.Label(lines.Next(), "Please input your nickname");

        var entry = lines.NextRow();
        Gui.Label(entry.Next(CaptionWidth), "NickName:");
        m_sInput = Gui.TextField(entry.Next(), m_sInput);

        var buttons = lines.NextRow();
        // Both buttons are drawn before either answer is acted on, so no callback runs with the
        // box half drawn.
        bool isOK = Gui.Button(buttons.Next(m_fWidth / 2 - Margin), "OK");
        bool isCancelled = Gui.Button(buttons.Next(), "CANCEL");
        if (isOK)
            m_OnOK?.Invoke(m_sInput);
        if (isCancelled)
            m_OnCancel?.Invoke();
        // Closing comes after the callbacks and drops them, so a Show made inside one of them
        // would be undone here.
        if (isOK || isCancelled)
            Show(false, null, null);
    }
}
