namespace Zelko;

/// <summary>Tells the player of a failure outside the game's own screens. Messages are shown one after another.</summary>
public sealed class CMessageBoxScript : Component
{
    const int OKButton = 0;
    const int CancelButton = 1;

    /// <summary>What each message that waits for its answer does then.</summary>
    readonly Dictionary<MessageBox, (Action? OnOK, Action? OnCancel)> m_dictAction = [];

    public static CMessageBoxScript GetInstance() => MessageBoxManager.GetInstance().Node.GetOrAdd<CMessageBoxScript>();

    /// <summary>Shows a message; the first caption is OK and the second is cancel.</summary>
    public void MessageBox(string sTitle, string sMessage, Action? onOK, Action? onCancel, params string[] captions)
    {
        var box = new MessageBox(sTitle, sMessage, HandleMessageBoxBtnClick, captions);
        m_dictAction[box] = (onOK, onCancel);
        box.Show();
    }

    public void HandleMessageBoxBtnClick(MessageBox box, int nButton)
    {
        if (!m_dictAction.Remove(box, out var action))
            return;

        if (nButton == OKButton)
        {
            Log.Info("Clicked OK");
            action.OnOK?.Invoke();
        }
        else if (nButton == CancelButton)
        {
            Log.Info("Clicked Cancel");
            action.OnCancel?.Invoke();
        }
    }
}
