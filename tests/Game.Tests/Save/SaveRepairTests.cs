namespace Zelko.Tests;

public class SaveRepairTests : TableTest
{
    const string Hunters = "<node id='1' level='2'/><node id='2' level='-1'/><node id='99' level='1'/>";
    const string TwoWon = "<passedlevel><node id='1001'/><node id='1002'/></passedlevel>";

    public SaveRepairTests()
    {
        Ship("character", "<character id='1' lvl='1'/><character id='1' lvl='2'/><character id='1' lvl='3'/><character id='2' lvl='1'/>");
        Ship("weapon", "<weapon id='1' lvl='1'/><weapon id='1' lvl='2'/><weapon id='2' lvl='1'/><weapon id='3' lvl='1'/>");
        Ship("gamelevel", """
            <gamelevel id='1001'/><gamelevel id='1002'/><gamelevel id='2001'/><gamelevelgroup id='1' levellist='1001,1002,2001'/>
            """);
    }

    /// <summary>The same document as a file and as a cloud save.</summary>
    static iDataCenter[] Read(string attributes, string sections)
    {
        string xml = $"<gamedata {attributes}>{sections}</gamedata>";
        var fromCloud = Start().m_DataCenter;
        Assert.True(fromCloud.UnPack(StoredForm.Zip(xml)));
        Utils.FileSaveString(iDataCenter.FileName, XXTEAUtils.Encrypt(xml, BuildSettings.SaveKey));
        return [Start().m_DataCenter, fromCloud];
    }

    [Theory]
    [InlineData($"<character select='99'>{Hunters}</character>", 2)]
    [InlineData($"<character select='2'>{Hunters}</character>", 2)]
    [InlineData("<character><node id='1' level='-7'/></character>", 1)]
    [InlineData("<character><node id='1' level='2147483647'/></character>", 3)]
    [InlineData("", 1)]
    public void TheChosenHunterIsOneWhoCanHunt(string sections, int level) => Assert.All(Read("", sections), save =>
    {
        Assert.Equal((1, level), (save.CurCharID, save.GetCharacter(1)!.nLevel));
        Assert.False(save.GetCharacter(2)?.nLevel > 0);
    });

    [Theory]
    [InlineData("<node id='1' level='-9'/>", 1, 1)]
    [InlineData("<node id='1' level='77'/><node id='3' level='-1'/>", 2, 1)]
    [InlineData("<node id='3' level='-1'/>", 1, 2)]
    public void WeaponsHaveLevelsThatExistAndNobodyIsUnarmed(string weapons, int level, int owned) => Assert.All(
        Read("", $"<weapon>{weapons}</weapon>"), save => Assert.Equal((level, owned), (save.GetWeaponData()[1], save.GetWeaponCount())));

    [Theory]
    [InlineData("latestlevel='4242'", TwoWon, 2001)]
    [InlineData("latestlevel='4242'", "<passedlevel><node id='2001'/><node id='4241'/></passedlevel>", 2001)]
    [InlineData("latestlevel='-1'", "", 1001)]
    [InlineData("latestlevel='1002'", TwoWon, 1002)]
    [InlineData("latestlevel='15' gameversion='2.0'", TwoWon, 15)]
    public void TheCampaignGoesOnFromALevelThatExists(string attributes, string sections, int latest) =>
        Assert.All(Read(attributes, sections), save => Assert.Equal(latest, save.LatestLevel));

    [Fact]
    public void TablesThatDidNotLoadChangeNoSave()
    {
        Restart();
        Folders.Resources = Path.Combine(SaveFolder, "no resources");

        Assert.All(Read("latestlevel='2001'", $"<character select='99'>{Hunters}</character>"), save =>
            Assert.Equal((2001, 99, 0), (save.LatestLevel, save.CurCharID, save.GetWeaponCount())));
    }
}
