namespace Zelko.Tests;

/// <summary>Whoever looks into another menu finds the first one as they had turned it.</summary>
public class WayBackTests : MenuTest
{
    const string ToGold = nameof(Scene_Map.VUIEvent_Gold);
    const string ToCamp = nameof(Scene_Map.VUIEvent_EnterEquip);

    /// <param name="turn">Turns the menu away from what it opens on.</param>
    /// <param name="inSight">What a click would buy or open now.</param>
    static void AssertFoundAgain<T>(Action<T> turn, Func<T, int?> inSight, string way = ToGold) where T : MenuScene
    {
        var scene = Open<T>();
        int? first = inSight(scene);
        turn(scene);
        Pass(0.5f);
        int? lookedAt = inSight(scene);
        Assert.NotEqual(first, lookedAt);

        Click(way);
        Pass(1);
        Escape();

        Assert.Equal(lookedAt, inSight(Arrive<T>()));
    }

    [Fact]
    public void TheForgeComesBackOnTheSameItem() => AssertFoundAgain<Scene_Forge>(
        forge => Click(forge.popup_weapon.weapon_kind_item.Get(4)!),
        forge => forge.popup_weapon.m_curWeaponAttributeInfo?.m_nID);

    [Fact]
    public void TheTavernComesBackOnTheSameHunter() => AssertFoundAgain<Scene_Tavern>(
        tavern => Wheel(tavern.popup_role.scroll_list_role, notches: -2),
        tavern => tavern.popup_role.GetRoleChooseID());

    [Fact]
    public void TheMarketComesBackOnTheSameItem()
    {
        Data.m_BlackMarketCenter.InitBlackItemTest();
        AssertFoundAgain<Scene_BlackMarket>(
            market => Wheel(market.popup_blackmarket.scrolllist_blackmarket, notches: -1),
            market => market.popup_blackmarket.GetNowItem()?.m_nItemID);
    }

    [Fact]
    public void TheSkillShopComesBackOnTheSameHunter() => AssertFoundAgain<Scene_Skill>(
        shop => Click(nameof(shop.VUIEvent_BtnRole), index: 3),
        shop => shop.popup_skill.GetSkillID());

    [Theory]
    [InlineData(ToGold)]
    [InlineData(ToCamp)]
    public void TheMapComesBackOnTheSameStage(string way)
    {
        new CampaignForecast(Data).PlayUpTo(15010);
        AssertFoundAgain<Scene_Map>(_ => Drag(new(-200, 0), new(200, 0)), map => map.level_map.LevelInSight, way);
    }

    [Fact]
    public void TheMapOpensOnTheNewestStageAgainWhenThePlayerHasGoneOnToBuySomething()
    {
        new CampaignForecast(Data).PlayUpTo(15010);
        Open<Scene_Map>();
        Drag(new(-200, 0), new(200, 0));
        Click(ToCamp);
        Arrive<Scene_Equip>().Send(VUIEvent.SceneEquipEventType.VUIEvent_EnterGoBuyWeaponInBlack);
        Arrive<Scene_BlackMarket>();

        Assert.Equal(15, Open<Scene_Map>().level_map.LevelInSight);
    }
}
