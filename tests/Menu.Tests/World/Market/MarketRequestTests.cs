using static Zelko.CBlackItemInfo;
using static Zelko.VUIEvent;

namespace Zelko.Tests;

/// <summary>What the black market does besides a plain purchase.</summary>
public class MarketRequestTests : DataServerTest
{
    [Theory]
    [InlineData(kBlackItemType.Temp, 0)]
    [InlineData(kBlackItemType.Avatar, 0)]
    [InlineData(kBlackItemType.Weapon, 60)]
    public void AnOfferOfNothingOrOneThatRanOutTakesNoMoney(int type, float age)
    {
        int key = Offer(type, Data.m_WeaponCenter.GetData().Keys.Last(), gold: 10);
        Data.m_BlackMarketCenter.Get(key)!.m_fTimeCount = age;
        SetPurse(10, 0);

        Assert.Equal(BackEventFalseType.OperationError, Ask(SceneBlackMarketEventType.VUIEvent_ClickBtnBuy, key).Single().false_type);
        Assert.Empty(Ask(SceneBlackMarketEventType.VUIEvent_ClickBtnBuy, key + 1));
        Assert.Equal(10, Save.Gold);
    }
}
