namespace Zelko;

/// <summary>A menu that announces on arrival, one after the other, the things that have been unlocked meanwhile.</summary>
public abstract class NoticeScene<TKind, TAnswer> : MenuScene<TKind, TAnswer> where TKind : struct, Enum where TAnswer : MenuAnswer<TKind>
{
    public UnlockBlink unlock_blink;

    Queue<VUIUnlockInfo> unlock_list = [];
    OrderedDictionary<int, string> title_list = [];

    protected void TakeNotices(VUIGameInfo info)
    {
        unlock_list = new(info.villiage_enter_info?.unlock_list ?? []);
        title_list = info.coop_title_list_info?.title_list ?? [];
    }

    /// <summary>Shows the next notice, if one is left.</summary>
    protected void ChangeUnlockItem()
    {
        if (!unlock_list.TryDequeue(out var notice))
            return;

        unlock_blink.Announce(notice, title_list);
        if (unlock_blink.IsShown)
            OnAnnounced();
    }

    protected override void CloseAnnouncement()
    {
        unlock_blink.CloseBlink();
        ChangeUnlockItem();
    }
}
