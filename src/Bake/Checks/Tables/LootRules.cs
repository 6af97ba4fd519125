namespace Zelko.Bake;

/// <summary>Loot leads to crafts, and all that can be crafted is to be had by play.</summary>
sealed class LootRules : TableRules
{
    /// <summary>Materials from this id on are only there to be sold.</summary>
    const int FirstVoucher = 700001;

    ILookup<int, GameLevelInfo> sources = null!;

    protected override void Check()
    {
        // The map's search for a material sees the levels' rewards, and not what monsters drop.
        sources = Data.m_GameLevelCenter.GetData().Values
            .Where(level => Data.m_GameLevelCenter.GetGroupID(level.nID) > 0)
            .SelectMany(level => level.ltRewardMaterial, (level, reward) => (level, reward.nID))
            .ToLookup(source => source.nID, source => source.level);

        List<CheckedRow> recipes = [.. Tables.Rows("weapon"), .. Tables.Rows("avatar").Where(row => row.Has("purchaseprice"))];
        recipes.ForEach(CheckRecipe);

        var used = recipes.SelectMany(row => row.Ints("materials")).ToHashSet();
        foreach (var row in Tables.Rows("item").Where(row => row.Int("type") == kItemType.Material && row.Id < FirstVoucher))
            row.Require(used.Contains(row.Id), "no recipe takes this material");

        var shelves = Tables.Rows("shopdisplay").Where(row => row.Name != "shop_character")
            .SelectMany(row => row.Ints("display")).ToHashSet();
        var stall = Data.m_BlackMarketCenter.m_ltBlackMarket.SelectMany(day => day.m_ltItem).Select(goods => goods.m_nItemID).ToHashSet();
        foreach (var row in recipes.Where(row => row.Level == 1))
            row.Require((Data.m_ShopDisplayCenter.IsInSellInBlack(row.Id) ? stall : shelves).Contains(row.Id), "no shop sells it");
    }

    void CheckRecipe(CheckedRow row)
    {
        row.Must("rank", Domain.Positive);
        row.Require(row.Text("iscrystalpurchase") != "true", "crystals must never be needed to go on");
        int room = PopupWeaponUpdate.MaterialSlots;
        row.Require(row.Ints("materials").Length <= room, $"the forge shows {room} materials at most");
        row.Require(row.Ints("materials").Distinct().Count() == row.Ints("materials").Length, "a material stands twice");

        bool IsInTime(GameLevelInfo level) =>
            row.Level == 1 && row.Has("unlockstage") ? level.nID <= row.Int("unlockstage") : level.nRank <= row.Int("rank");

        foreach (int late in row.Ints("materials").Where(material => !sources[material].Any(IsInTime)))
            row.Fault($"no level rewards {late} by the time that level {row.Level} opens");
    }
}
