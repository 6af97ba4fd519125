namespace Zelko.Tests;

public class BlackMarketTests : TableTest
{
    const float Hour = 3600;

    static readonly DateTime Monday = new(2024, 1, 1);

    static iBlackMarketCenter MarketAt(int hoursAfterMonday, string date, int hoursOnSale)
    {
        const string Goods = "<node itemtype='1'/><node itemtype='0'/>";
        var market = Table<iBlackMarketCenter>($"<blackmarket date='{date}' time='{hoursOnSale}'>{Goods}</blackmarket>");
        market.InitBlackItem(Monday.AddHours(hoursAfterMonday));
        return market;
    }

    [Theory]
    [InlineData("W1:H10", 48, 9, null, 1)]
    [InlineData("W1:H10", 48, 12, 46, 166)]
    [InlineData("W1:H10", 48, 24 + 9, 25, 145)]
    [InlineData("W1:H10", 48, 48 + 11, null, 119)]
    [InlineData("h20", 12, 2, 6, 18)]
    [InlineData("H20", 12, 21, 11, 23)]
    [InlineData("D31:H22", 5, 1, 2, null)]
    public void OffersFollowTheScheduleAlsoPastMidnight(string date, int hoursOnSale, int now, int? hoursLeft, int? hoursToNext)
    {
        var market = MarketAt(now, date, hoursOnSale);
        float seconds = 0;

        Assert.Equal(hoursLeft * Hour, market.GetData().Values.SingleOrDefault()?.m_fTime);
        Assert.Equal(hoursToNext * Hour, market.CheckBlackMarketRefreshTime(ref seconds) ? seconds : null);
    }

    [Theory]
    [InlineData("X3")]
    [InlineData("H24")]
    [InlineData("W1:H")]
    [InlineData("W1:")]
    public void AnEntryWithABadDateIsSkipped(string date)
    {
        ExpectError("is not legal string");
        float seconds = 0;

        var market = MarketAt(1, date, 48);

        Assert.Empty(market.GetData());
        Assert.False(market.CheckBlackMarketRefreshTime(ref seconds));
    }

    [Theory]
    [InlineData("W", 48)]
    [InlineData("H0", 99999999)]
    [InlineData("D32", 50000000)]
    public void WhatLeadsToNoDateIsSkippedWithAWord(string date, int hoursOnSale)
    {
        Assert.Empty(MarketAt(1, date, hoursOnSale).GetData());
        Assert.Contains("is skipped", Assert.Single(Warnings));
    }

    [Fact]
    public void AWeekLongOfferStillRunsOutFrameByFrame()
    {
        var market = MarketAt(0, "W1:H0", 7 * 24);
        market.Update(7 * 24 * Hour - 1);
        Assert.NotNull(market.Get(1));

        for (int frame = 0; frame < 70; frame++)
            market.Update(FrameTime);

        Assert.Null(market.Get(1));
    }
}
