using static Zelko.VUIEvent;

namespace Zelko.Tests;

/// <summary>What the stash does besides a plain sale.</summary>
public class StashRequestTests : DataServerTest
{
    [Theory]
    [InlineData(3, 3)]
    [InlineData(9, 5)]
    [InlineData(int.MaxValue, 5)]
    [InlineData(0, 0)]
    [InlineData(-4, 0)]
    public void ASalePaysOnlyForWhatIsHeld(int asked, int sold)
    {
        var goods = Ask(SceneStashEventType.VUIEvent_StashInfo).Single().info!.stash_info!.goods_info_list
            .First(material => material.price_info is { unit_type: UnitType.Gold, price: > 0 });
        Save.SetMaterialNum(goods.id, 5);
        SetPurse(100, 0);
        Save.Save();

        var answers = Ask(SceneStashEventType.VUIEvent_SellGoods, goods.id, asked);

        Assert.Equal(sold > 0 ? [true] : [], answers.Select(answer => answer.control_success));
        Assert.Equal((5 - sold, 100 + sold * goods.price_info!.price),
            (Math.Max(0, SaveOnDisk().GetMaterialNum(goods.id)), SaveOnDisk().Gold));
    }

    [Fact]
    public void EachStepOfTheStashNamesThePriceOfTheNext()
    {
        var stash = Ask(SceneStashEventType.VUIEvent_StashInfo).Single().info!.stash_info!;

        var (first, second) = (Data.GetStashCapacity(1)!, Data.GetStashCapacity(2)!);
        Assert.Equal((first.nCapacity, second.nPrice),
            (stash.GetStashLevelInfo()!.max_capacity, stash.GetStashLevelInfo()!.price_info.price));
        Assert.StartsWith($"Add Stash Size to {second.nCapacity}(", stash.GetStashLevelInfo()!.introduce);
        Assert.Equal("MAX", stash.stash_update_info[^1].introduce);
        Assert.False(stash.IsStashLevelMax());
    }
}
