namespace Zelko;

/// <summary>The rewards for seven days in a row, of which today's is lit.</summary>
public class DailyLoginBonus : MenuPopup
{
    /// <summary>From the first day on.</summary>
    public List<DailyLoginBonusItem> daily_bonus_item_list = [];

    VUIPriceInfo? price_info;

    public void SetInfo(VUIDailyLoginBonusInfo info)
    {
        foreach (var (index, (item, price)) in daily_bonus_item_list.Zip(info.daily_bonus_list ?? []).Index())
        {
            bool isToday = info.day == index + 1;
            item.SetInfo(price);
            item.SetGrayStyle(!isToday);
            item.go_taken.Active = index + 1 < info.day;
            if (isToday)
                price_info = price;
        }
    }

    /// <summary>Today's reward.</summary>
    public VUIPriceInfo? GetDailyLoginBonusInfo() => price_info;
}
