using static Zelko.CBlackItemInfo;
using static Zelko.VUIEvent;

namespace Zelko.Tests;

/// <summary>What the stash, the skill shop, the tavern and the black market do besides a plain purchase.</summary>
public class ShopRequestTests : DataServerTest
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

    [Theory]
    [InlineData(0)]
    [InlineData(-500)]
    [InlineData(int.MaxValue)]
    public void AnExchangeThatWouldGiveNothingTakesNothing(int gold)
    {
        SetPurse(600, int.MaxValue);

        Assert.False(Ask(SceneTavernEventType.VUIEvent_GoldToCrystal, gold).Single().control_success);
        Assert.Equal((600, int.MaxValue), (Save.Gold, Save.Crystal));
    }

    [Fact]
    public void TheSkillShopTellsLockedUnlockedAndBoughtApart()
    {
        var ids = Data.GetCharacterInfo(3)!.ltCharacterPassiveSkill;
        Save.UnlockPassiveSkill(ids[0]);
        Save.SetSkillSign(ids[0], kSignState.NeverLookWhenUnlock);
        Save.SetPassiveSkill(ids[1], 3);
        SetPurse(int.MaxValue, int.MaxValue);
        Ask(SceneMainMenuEventType.VUIEvent_EnterSale, (int)OnSaleType.Skill, ids[1]);

        var shop = Ask(SceneSkillEventType.VUIEvent_SkillInfo).Single().info!.all_skill_info!;

        Assert.Equal([1, 4, 3, 2, 5, 6], shop.all_role_skill_list.Select(list => list.id));
        Assert.Equal((true, 3, ids[1]), (shop.open_link, shop.role_link_id, shop.role_skill_link_id));
        var list = shop.all_role_skill_list[2];
        Assert.Equal(
            [(true, false, 1, NewMarkType.None), (false, true, 0, NewMarkType.New), (false, true, 3, NewMarkType.Mark),
                (false, false, 0, 0)],
            list.skill_list_info.Take(4).Select(skill => (skill.active_skill, skill.unlock, skill.level, list.new_mark_list![skill.id])));

        var marks = Ask(SceneSkillEventType.VUIEvent_SkillChoose, 3, ids[0])[0].info!.all_skill_info!.all_role_skill_list.Single();
        Assert.Equal(NewMarkType.Mark, marks.new_mark_list![ids[0]]);
        Assert.Equal(kSignState.LookedWhenUnlock, SaveOnDisk().GetSkillSignData()[ids[0]]);
    }

    [Fact]
    public void NoSkillIsSoldThatNoHunterCanUse()
    {
        var sold = Ask(SceneSkillEventType.VUIEvent_SkillInfo).Single().info!.all_skill_info!.all_role_skill_list
            .SelectMany(list => list.skill_list_info).Select(skill => skill.id);
        SetPurse(1_000_000, 1_000_000);
        string before = Save.Pack();

        foreach (int id in Data.m_SkillCenter.GetDataSkillInfo().Keys.Except(sold))
        {
            Ask(SceneSkillEventType.VUIEvent_SkillUnlcok, 0, id);
            Ask(SceneSkillEventType.VUIEvent_SkillUpdate, 0, id);
        }

        Assert.Equal(before, Save.Pack());
    }

    [Fact]
    public void AHunterIsUnlockedThenBoughtThenPlayed()
    {
        int id = Data.m_ShopDisplayCenter.m_ltCharacter[1];
        SetPurse(1_000_000, 1_000_000);
        (bool, bool) Standing() =>
            Ask(SceneTavernEventType.VUIEvent_AllRoleInfo).Single().info!.all_role_info!.role_list[1] is { } seat
                ? (seat.unlock, seat.do_buy) : default;

        Assert.False(Ask(SceneTavernEventType.VUIEvent_RoleBuy, id).Single().control_success);
        Assert.Equal(NewMarkType.Mark, Ask(SceneTavernEventType.VUIEvent_RoleUnlock, id)[0].info!.all_role_info!.new_mark_list![id]);
        Assert.Equal((true, false), Standing());
        Assert.False(Ask(SceneTavernEventType.VUIEvent_RoleChange, id).Single().control_success);

        Ask(SceneTavernEventType.VUIEvent_RoleBuy, id);
        Assert.Equal((true, true), Standing());
        Assert.Equal(id, Ask(SceneTavernEventType.VUIEvent_RoleChange, id).Single().info!.player_info!.role_id);

        var news = Ask(SceneMainMenuEventType.VUIEvent_EnterInfo)[0].info!.villiage_enter_info!;
        Assert.Contains(new VUIUnlockInfo(UnlockType.Skill, Data.GetCharacterInfo(id)!.ltCharacterPassiveSkill[0]), news.unlock_list!);
    }

    [Fact]
    public void APromotedHunterIsNotGivenWithoutTheApplication()
    {
        int id = Data.m_ShopDisplayCenter.m_ltCharacter[1];
        Config.m_ltServerPopularize.Add(new CPopularizeInfo(kDiscountType.Character, id, "org.example.other"));
        Save.UnlockCharacter(id);

        var seat = Ask(SceneTavernEventType.VUIEvent_AllRoleInfo).Single().info!.all_role_info!.role_list[1]!;

        Assert.Equal((true, false, false), (seat.is_active_buy, seat.can_active_buy, seat.do_buy));
        Assert.False(Ask(SceneTavernEventType.VUIEvent_GetActiveRole, id).Single().control_success);
    }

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
