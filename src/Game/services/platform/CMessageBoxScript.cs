namespace Zelko;

/// <summary>Tells the player of a failure outside the game's own screens. There is one box: a new message replaces the last.</summary>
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
        m_MessageBox ??= new MessageBox(sTitle, sMessage, HandleMessageBoxBtnClick);
        m_MessageBox.Title = sTitle;
        m_MessageBox.Message = sMessage;
        m_MessageBox.SetButtons(captions);
        m_OnOK = onOK;
        m_OnCancel = onCancel;
        m_MessageBox.Show();
    }

    public void HandleMessageBoxBtnClick(MessageBox box, int nButton)
    {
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
