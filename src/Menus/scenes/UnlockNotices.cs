namespace Zelko;

/// <summary>The things that have been unlocked meanwhile, which a menu announces on arrival: all at once, if they have room.</summary>
sealed class UnlockNotices
{
    Queue<VUIUnlockInfo> unlock_list = [];
    Dictionary<VUIUnlockInfo, string> unlock_names = [];

    public void Take(VUIGameInfo info)
    {
        unlock_list = new(info.villiage_enter_info?.unlock_list?.Where(notice => notice.unlock_type != UnlockType.None) ?? []);
        unlock_names = info.villiage_enter_info?.unlock_names ?? [];
    }

    /// <summary>Answers whether there was one to show.</summary>
    public bool ShowNext(UnlockBlink blink)
    {
        List<(VUIUnlockInfo, string)> news = [];
        while (news.Count < blink.m_arrThing.Length && unlock_list.TryDequeue(out var notice))
            news.Add((notice, unlock_names.GetValueOrDefault(notice, "")));

        if (news.Count == 0)
            return false;

        blink.Announce(news);
        return true;
    }
}
