namespace Zelko;

/// <summary>Tells the player of a failure outside the game's own screens. Only the latest message's actions are called.</summary>
public sealed class CMessageBoxScript : Component
{
    const int OKButton = 0;
    const int CancelButton = 1;

    Action? m_OnOK;
    Action? m_OnCancel;
    MessageBox? m_MessageBox;

    public static CMessageBoxScript GetInstance() => MessageBoxManager.GetInstance().Node.GetOrAdd<CMessageBoxScript>();

    /// <summary>Shows a message; the first caption is OK and the second is cancel.</summary>
    public void MessageBox(string sTitle, string sMessage, Action? onOK, Action? onCancel, params string[] captions)
    {
        m_MessageBox = new MessageBox(sTitle, sMessage, HandleMessageBoxBtnClick, captions);
        m_OnOK = onOK;
        m_OnCancel = onCancel;
        m_MessageBox.Show();
    }

    public void HandleMessageBoxBtnClick(MessageBox box, int nButton)
    {
        // Messages are shown one after another, and the answer to an earlier one must not act for this one.
        if (box != m_MessageBox)
            return;

        if (nButton == OKButton)
        {
            Log.Info("Clicked OK");
            m_OnOK?.Invoke();
        }
        else if (nButton == CancelButton)
        {
            Log.Info("Clicked Cancel");
            m_OnCancel?.Invoke();
        }
    }
}
