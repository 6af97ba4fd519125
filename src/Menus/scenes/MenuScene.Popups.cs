namespace Zelko;

// Opening and closing popups, so that the back key always closes the one on top.
public abstract partial class MenuScene
{
    /// <summary>Closes a popup, for its cross and for the back key alike.</summary>
    public delegate void CloseHandler(VUIControl? control, int eventType);

    private protected readonly UnlockNotices m_Notices = new();

    /// <summary>The back key knows a handler by its identity, so each is wrapped only once.</summary>
    readonly Dictionary<CloseHandler, AndroidReturnPlugin.OnVUIEvent> m_dictCloseHandlers = [];

    /// <summary>Lets the back key close a popup that has just opened, before all that were open already.</summary>
    protected void PushClose(CloseHandler handler) =>
        BackKey.SetCurFunc(m_dictCloseHandlers.GetOrAdd(handler, close => (control, eventType, _, _, _) => close(control, eventType)));

    protected void DropClose(CloseHandler handler)
    {
        if (m_dictCloseHandlers.TryGetValue(handler, out var call))
            BackKey.ClearFunc(call);
    }

    protected void Open(MenuPopup popup, CloseHandler handler)
    {
        popup.Show();
        PushClose(handler);
    }

    /// <summary>Opens a message with its OK button; an empty text keeps the wording that it has.</summary>
    protected void Open(PopupMessage popup, string text, CloseHandler handler)
    {
        popup.ShowPopupYes(text);
        PushClose(handler);
    }

    protected void Close(MenuPopup popup, CloseHandler handler)
    {
        popup.Hide();
        DropClose(handler);
    }

    protected void OpenOnClick(int eventType, MenuPopup popup, CloseHandler handler)
    {
        if (Clicked(eventType))
            Open(popup, handler);
    }

    /// <summary>Answers whether it has closed the popup.</summary>
    protected bool CloseOnClick(int eventType, MenuPopup popup, CloseHandler handler, string sound = CancelSound)
    {
        if (!Clicked(eventType, sound))
            return false;

        Close(popup, handler);
        return true;
    }

    /// <summary>Follows the opening of the scene's <see cref="UnlockBlink"/>.</summary>
    protected void OnAnnounced()
    {
        PlaySound("UI_Unlocked_weapon");
        PushClose(VUIEvent_HideUnlockBlink);
    }

    public void VUIEvent_HideUnlockBlink(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType, CancelSound))
            return;

        DropClose(VUIEvent_HideUnlockBlink);
        CloseAnnouncement();
    }

    /// <summary>Shows the notices of a menu that tells what was unlocked meanwhile.</summary>
    protected virtual UnlockBlink? NoticeBoard => null;

    /// <summary>Closes the scene's <see cref="UnlockBlink"/>, and goes on with what has waited for that.</summary>
    protected virtual void CloseAnnouncement()
    {
        NoticeBoard?.CloseBlink();
        ChangeUnlockItem();
    }

    /// <summary>Announces the next of what was unlocked meanwhile, if there is any left.</summary>
    protected void ChangeUnlockItem()
    {
        if (NoticeBoard is { } board && m_Notices.ShowNext(board))
            OnAnnounced();
    }
}
