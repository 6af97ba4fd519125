namespace Zelko.Tests.Flow;

public class MigrationTests : FlowTest
{
    const string Current = iMacroDefine.sGameVersion;

    public MigrationTests()
    {
        Data.m_GameLevelCenter.LoadData("<t><gamelevelgroup id='1' levellist='11,12,13,14,15'/></t>");
        Save.EnterAppCount = 7;
        Save.SceneProccess = 4;
    }

    static List<CVersionIDChange> ItemChanges => iServerVerify.GetInstance().GetServerConfigInfo().m_ltItemIDChange;

    [Theory]
    [InlineData("1.4", 15, 13, 60)]
    [InlineData("2.0", 999, 13, 60)]
    [InlineData("2.0", 15, 15, 100)]
    [InlineData("3.0", 15, 15, 4)]
    public void OldLevelNumbersAreRebuiltFromTheProgress(string version, int latest, int newLatest, float progress)
    {
        Save.GameVersion = version;
        Save.LatestLevel = latest;

        Assert.True(App.UpgradeVersion(Current));

        // Read without the shipped tables, which do not have these levels.
        var save = new iDataCenter();
        save.Load();
        Assert.Equal((Current, 0, newLatest, progress), (save.GameVersion, save.EnterAppCount, save.LatestLevel, save.SceneProccess));
        Assert.Equal(Enumerable.Range(11, newLatest - 11), save.GetLevelSaveInfoData().Select(level => level.nID));
    }

    [Fact]
    public void ALevelThatIsStillUnknownAfterTheMigrationIsGivenUp()
    {
        Restart();
        Save.GameVersion = "3.0";
        Save.LatestLevel = -1;

        App.UpgradeVersion(Current);

        Assert.Equal(1001, Save.LatestLevel);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnOldSaveIsMigratedOnceWhenItIsLoaded(bool fromCloud)
    {
        const string OldSave = """
            <gamedata version="1.0.0" gameversion="3.0" gold="55" enterappcount="2">
              <character select="1"><node id="1" level="1"/></character>
              <equipstone><node id="10005" level="3"/></equipstone>
            </gamedata>
            """;
        if (fromCloud)
        {
            string pack = "";
            MyUtils.ZipString(OldSave, ref pack);
            Assert.True(App.UnPackSaveData(pack));
        }
        else
        {
            Utils.FileSaveString(iDataCenter.FileName, XXTEAUtils.Encrypt(OldSave, BuildSettings.SaveKey));
            Restart();
        }

        Assert.Equal((Current, 55, 0, 3), (Save.GameVersion, Save.Gold, Save.EnterAppCount, Save.GetAvatarData()[706]));

        Save.EnterAppCount = 1;
        Save.Save();
        Restart();

        Assert.Equal((1, 3), (Save.EnterAppCount, Save.GetAvatarData()[706]));
    }

    [Theory]
    [InlineData(iDataCenter.NotBought, 3)]
    [InlineData(4, 4)]
    public void AStoneBecomesItsAvatarItemButNeverLowersIt(int held, int expected)
    {
        Save.GameVersion = "3.0";
        Save.SetEquipStone(10005, 3);
        Save.SetAvatar(706, held);

        App.UpgradeVersion(Current);

        Assert.Equal(expected, Save.GetAvatarData()[706]);
    }

    [Theory]
    [InlineData("1.4")]
    [InlineData("3.0")]
    public void RenamedMaterialsAreMovedAndAChangeToTheSameIdLosesNothing(string version)
    {
        Save.GameVersion = version;
        Save.SetMaterialNum(Herb, 1);
        Save.SetMaterialNum(5, 2);
        Save.SetMaterialNum(6, 4);
        ItemChanges.AddRange([new(5, Herb), new(6, 6)]);

        App.UpgradeVersion(Current);

        Assert.Equal((3, -1, 4), (Save.GetMaterialNum(Herb), Save.GetMaterialNum(5), Save.GetMaterialNum(6)));
    }

    [Theory]
    [InlineData("3.0", true)]
    [InlineData("", false)]
    public void TheSameVersionAndAMigrationThatFailsLeaveTheSaveAsItWas(string version, bool result)
    {
        Save.GameVersion = "3.0";

        Assert.Equal(result, App.UpgradeVersion(version));
        Assert.Equal(("3.0", 7), (Save.GameVersion, Save.EnterAppCount));
    }
}
