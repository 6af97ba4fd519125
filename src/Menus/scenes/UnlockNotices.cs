namespace Zelko;

/// <summary>The things that have been unlocked meanwhile, which a menu announces on arrival, one after the other.</summary>
sealed class UnlockNotices
{
    Queue<VUIUnlockInfo> unlock_list = [];
    OrderedDictionary<int, string> title_list = [];

    public void Take(VUIGameInfo info)
    {
        unlock_list = new(info.villiage_enter_info?.unlock_list ?? []);
        title_list = info.coop_title_list_info?.title_list ?? [];
    }

    /// <summary>Answers whether there was one to show.</summary>
    public bool ShowNext(UnlockBlink blink)
    {
        if (!unlock_list.TryDequeue(out var notice))
            return false;

        blink.Announce(notice, title_list);
        return blink.IsShown;
    }
}
