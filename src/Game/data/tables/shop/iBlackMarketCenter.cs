namespace Zelko;

/// <summary>The black market's schedule, and the offers that it puts on sale for a limited time.</summary>
public class iBlackMarketCenter : iBaseCenter
{
    const int LookAheadDays = 7;

    /// <summary>A thousand years: the begin or the end of a much longer offer would be no date.</summary>
    const int LongestOfferHours = 1000 * 365 * TimeSpan.HoursPerDay;

    const float ShortestTestOffer = 10;
    const float LongestTestOffer = 180;

    readonly record struct Schedule(int Day, int Weekday, int Hour);

    public readonly List<CBlackMarketInfo> m_ltBlackMarket = [];

    readonly OrderedDictionary<int, CBlackItem> m_dictBlackItem = [];
    readonly List<int> m_ltDestroyBlackItem = [];
    DateTime m_Today;
    double m_fTotalTime;

    static CDateHelper Calendar => CDateHelper.GetInstance();

    /// <summary>The offers on sale by their keys.</summary>
    public OrderedDictionary<int, CBlackItem> GetData() => m_dictBlackItem;

    public CBlackItem? Get(int nID) => m_dictBlackItem.GetValueOrDefault(nID);

    public override void Read(XmlRow table)
    {
        m_ltBlackMarket.Clear();
        foreach (var row in table.Rows("blackmarket"))
        {
            var entry = new CBlackMarketInfo { m_ltItem = [.. row.Rows("node").Select(ReadGoods)] };
            row.Read("date", ref entry.m_sDate);
            row.Read("time", ref entry.m_nTime);
            m_ltBlackMarket.Add(entry);
        }
    }

    static CBlackItemInfo ReadGoods(XmlRow row) => new()
    {
        m_nItemType = row.Int("itemtype") ?? 0,
        m_nItemID = row.Int("itemid") ?? 0,
        m_bCrystal = row.Bool("iscrystal") ?? false,
        m_nPrice = row.Int("price") ?? 0,
        m_nTime = row.Int("time") ?? 0,
    };

    /// <summary>Advances the market's clock and takes offers that ran out off sale.</summary>
    public void Update(float deltaTime)
    {
        // An offer lasts days, and a float that large no longer grows by a frame: ages are taken from one precise clock.
        m_fTotalTime += deltaTime;
        foreach (var (key, offer) in m_dictBlackItem)
        {
            offer.m_fTimeCount = (float)m_fTotalTime;
            if (offer.m_fTimeCount < offer.m_fTime)
                continue;

            Log.Info($"black market: time is up for item {offer.m_curBlackItemInfo.m_nItemID} {offer.m_fTime}");
            m_ltDestroyBlackItem.Add(key);
        }

        foreach (int key in m_ltDestroyBlackItem)
            m_dictBlackItem.Remove(key);
        m_ltDestroyBlackItem.Clear();
    }

    /// <summary>Puts on sale what the schedule offers at a date and time.</summary>
    public void InitBlackItem(DateTime today)
    {
        Log.Info($"InitBlackItem today is {today}");
        StartOver(today);
        foreach (var (entry, schedule) in Scheduled())
            foreach (var goods in OnSale(entry))
                OfferIfDue(goods, schedule, hours: goods.m_nTime >= 1 ? goods.m_nTime : entry.m_nTime);
    }

    void OfferIfDue(CBlackItemInfo goods, Schedule schedule, int hours)
    {
        if (hours > LongestOfferHours)
        {
            Log.Warning($"black market: item {goods.m_nItemID} is skipped, as {hours} hours lead to no date");
            return;
        }

        if (LastStart(schedule, m_Today, hours) is not { } begin)
            return;

        Log.Info($"find day:{begin.Date} trigger hour:{schedule.Hour} server hour:{m_Today.Hour}");
        Log.Info($"find day:{begin} remain time:{hours}");
        var end = begin.AddHours(hours);
        if (Calendar.IsIndateperiod(m_Today, begin, end))
            Offer(goods, (float)(end - m_Today).TotalSeconds);
    }

    /// <summary>Puts everything on sale for a short while, to try the menu.</summary>
    public void InitBlackItemTest()
    {
        Log.Info("InitBlackItemTest");
        StartOver(m_Today.AddSeconds(m_fTotalTime));
        foreach (var goods in m_ltBlackMarket.SelectMany(OnSale))
            Offer(goods, Chance.Float(ShortestTestOffer, LongestTestOffer));
    }

    public CBlackItem? CreateItem(CBlackItemInfo? info, float fTime) =>
        info == null ? null : new CBlackItem { m_curBlackItemInfo = info, m_fTime = fTime };

    /// <summary>Tells the seconds until new goods arrive; false when none do within a week.</summary>
    public bool CheckBlackMarketRefreshTime(ref float fTime)
    {
        var now = m_Today.AddSeconds(m_fTotalTime);
        if (Scheduled().Min(scheduled => NextStart(scheduled.Schedule, now)) is not { } next)
            return false;

        fTime = (float)(next - now).TotalSeconds;
        Log.Info($"black market: new goods in {fTime} {MyUtils.TimeToString(fTime)}");
        return true;
    }

    void StartOver(DateTime now)
    {
        m_dictBlackItem.Clear();
        m_Today = now;
        m_fTotalTime = 0;
    }

    void Offer(CBlackItemInfo goods, float seconds) => m_dictBlackItem.Add(m_dictBlackItem.Count + 1, CreateItem(goods, seconds)!);

    static IEnumerable<CBlackItemInfo> OnSale(CBlackMarketInfo entry) =>
        entry.m_ltItem.Where(goods => goods.m_nItemType != CBlackItemInfo.kBlackItemType.None);

    /// <summary>The entries that sell something and have a legal date; one without a date starts every midnight.</summary>
    IEnumerable<(CBlackMarketInfo Entry, Schedule Schedule)> Scheduled()
    {
        foreach (var entry in m_ltBlackMarket.Where(entry => OnSale(entry).Any()))
        {
            var (day, weekday, hour) = (CDateHelper.AnyDay, CDateHelper.AnyWeekday, 0);
            if (entry.m_sDate.Length == 0 || Calendar.Parse(entry.m_sDate, ref day, ref weekday, ref hour))
                yield return (entry, new Schedule(day, weekday, hour));
            else
                Log.Warning($"black market: the entry with the date \"{entry.m_sDate}\" is skipped");
        }
    }

    /// <summary>The latest start that is not in the future, among those from which an offer of some hours could reach today.</summary>
    static DateTime? LastStart(Schedule schedule, DateTime now, int hours)
    {
        var start = now.Date.AddHours(schedule.Hour);
        int days = (hours + schedule.Hour) / TimeSpan.HoursPerDay + 1;
        return Calendar.FindDayBefore(start > now ? start.AddDays(-1) : start, schedule.Day, schedule.Weekday, days, ref start)
            ? start
            : null;
    }

    static DateTime? NextStart(Schedule schedule, DateTime now)
    {
        var start = now.Date.AddHours(schedule.Hour);
        return Calendar.FindDayFuture(start > now ? start : start.AddDays(1), schedule.Day, schedule.Weekday, LookAheadDays, ref start)
            ? start
            : null;
    }
}
