namespace Zelko.Tests;

public class PurchaseTests : TableTest
{
    const int Item = 5;
    const int Claw = 501;

    /// <summary>What the player has: the item's level (null when locked), gold, and claws.</summary>
    static (iDataCenter Save, LevelUp Forge) Player(bool armour, int? level, int gold, int claws)
    {
        const string Rows = """
            <ROW id="5" LEVEL="1" purchaseprice="99"/>
            <ROW id="5" LEVEL="2" purchaseprice="150" materials="501,502" materialscount="5"/>
            <ROW id="5" LEVEL="3" purchaseprice="20" iscrystalpurchase="true"/>
            """;
        Ship("weapon", Rows.Replace("ROW", "weapon").Replace("LEVEL", "lvl"));
        Ship("avatar", Rows.Replace("ROW", "avatar").Replace("LEVEL", "level"));
        var data = Start();
        var save = data.m_DataCenter;
        save.AddGold(gold);
        if (claws > 0)
            save.SetMaterialNum(Claw, claws);
        if (level is { } owned)
            LevelsOf(save, armour)[Item] = owned;
        return (save, armour ? new CLevelUpAvatar(data) : new CLevelUpWeapon(data));
    }

    static Dictionary<int, int> LevelsOf(iDataCenter save, bool armour) => armour ? save.GetAvatarData() : save.GetWeaponData();

    [Theory]
    [InlineData(false, null, 100, 0, 1f, "level 1, 1 gold, 15 crystals, 0 claws")]
    [InlineData(true, -1, 50, 0, 0.5f, "level 1, 0 gold, 15 crystals, 0 claws")]
    [InlineData(false, 1, 120, 7, 0.8f, "level 2, 0 gold, 15 crystals, 2 claws")]
    [InlineData(true, 2, 999, 0, 0.5f, "level 3, 999 gold, 5 crystals, 0 claws")]
    [InlineData(false, -1, 49, 0, 0.5f, "lacks 1 gold, 0 claws")]
    [InlineData(true, 1, 150, 0, 1f, "lacks 0 gold, 5 claws")]
    [InlineData(false, 1, 100, 3, 1f, "lacks 50 gold, 2 claws")]
    [InlineData(false, 2, 999, 0, 1f, "lacks 5 crystals, 0 claws")]
    [InlineData(true, 3, 999, 9, 1f, "lacks 0 gold, 0 claws")]
    public void TheNextLevelIsBoughtOrItsShortfallTold(bool armour, int? level, int gold, int claws, float discount, string expected)
    {
        var (save, forge) = Player(armour, level, gold, claws);

        bool affordable = forge.CheckCanUpgrade(Item, discount);
        if (affordable)
            forge.Levelup();

        string currency = forge.m_bLackCrystal ? "crystals" : "gold";
        Assert.Equal(expected, affordable
            ? $"level {LevelsOf(save, armour)[Item]}, {save.Gold} gold, {save.Crystal} crystals, {save.StashCount} claws"
            : $"lacks {forge.m_nLackCount} {currency}, {forge.m_ltLackofMaterial.Sum(lack => lack.m_nMaterialCount)} claws");
    }

    [Fact]
    public void BalancesStopAtBothEnds()
    {
        var save = new iDataCenter();

        save.AddGold(int.MaxValue);
        save.AddGold(1000);
        save.AddCrystal(35);
        save.AddCrystal(-80);

        Assert.Equal((int.MaxValue, 0), (save.Gold, save.Crystal));
        Assert.Equal((35, 50), (save.CrystalTotalGain, save.CrystalTotalConsume));
    }

    [Theory]
    [InlineData(1, 95, 3, 3)]
    [InlineData(1, 95, 10, 5)]
    [InlineData(1, 104, 1, -4)]
    [InlineData(2, 104, 10, 10)]
    [InlineData(3, 0, 1, 0)]
    public void TheStashTakesWhatFits(int stashLevel, int held, int wanted, int fits)
    {
        Ship("stashcapacity", "<stash level='1' capacity='100'/><stash level='2' capacity='200'/>");
        var save = Start().m_DataCenter;
        save.StashLevel = stashLevel;
        save.AddMaterialNum(Claw, held);
        save.AddMaterialNum(-1, 50);

        Assert.Equal(fits, save.CheckStashVolume(wanted));
    }
}
