namespace Zelko.Tests;

public class TableRuleTests : TableTest
{
    const int Draws = 20_000;

    [Fact]
    public void RepeatedWeaponRowsMergeAndWeaponsKeepTheirOrder()
    {
        var weapons = Table<iWeaponCenter>("""
            <weapon id="9" lvl="1" name="Torch" icon="flame" damage="12.5" func="2,3" attackmode="5" attackmodevalue="1, 2.9, 0.5"/>
            <weapon id="3" lvl="1" icon="bow" shootaudio="twang" audiofire="thud"/>
            <weapon id="9" lvl="1" func="7" capacity=" "/>
            <weapon id="4"/>
            """);
        var torch = weapons.Get(9, 1)!;
        (int present, int absent) = (0, 42);

        Assert.Equal([9, 3], weapons.GetData().Keys);
        Assert.Equal(("WeaponID 9", "flame", "DMG: 12.5", 25f), (torch.sName, torch.sAudioFire, torch.sLevelUpDesc, torch.CalcDPS()));
        Assert.Equal([7, 3, 0], torch.arrFunc);
        Assert.Equal("twang", weapons.Get(3, 1)!.sAudioFire);
        Assert.Equal((true, false), (torch.GetAtkModeValue(1, ref present), torch.GetAtkModeValue(3, ref absent)));
        Assert.Equal((2, 42), (present, absent));
    }

    [Fact]
    public void PiecesThatDoNotCountAreNotReadAndAListKeepsWhatCameBeforeABadOne()
    {
        var achievements = Table<iAchievementCenter>("<achievement id='1' step1='10,x' step2='50,1,100'/>");
        var items = Table<iItemCenter>("<item id='1' lvl='1' func='1,2,3,x'/>");
        var missions = new iDailyTaskCenter();
        Assert.Throws<FormatException>(() => missions.LoadData("<t><node weekday='1' tasktype='5,'/></t>"));

        Assert.Equal(50, Assert.Single(achievements.Get(1)!.ltStep).nStepPurpose);
        Assert.Equal([1, 2, 3], items.Get(1, 1)!.arrFunc);
        Assert.Equal([5], missions.Get(1)!.ltTask);
    }

    [Fact]
    public void TheTablesThatTheProgramLooksForAreThoseThatAreLoaded()
    {
        List<string> loaded = [];

        new iGameData { AddConfigInfo = (name, _, _) => loaded.Add(name) }.LoadTables();

        Assert.Equal(loaded, iGameData.ShippedTables);
    }

    [Fact]
    public void MonstersPastTheLastLevelReadItButNeverOverwriteIt()
    {
        var monsters = Table<iMobCenter>("""
            <mob id="1" lvl="60" life="600" skill="4,5" skillrate="30" bodypart1="1,2" bodypart2="3,50.5,7,80"/>
            <mob id="1" lvl="61" life="1"/>
            """);
        var monster = monsters.Get(1, 75)!;

        Assert.Equal(600, monster.fLife);
        Assert.Null(monsters.Get(1, 59));
        Assert.Equal([(4, 30f), (5, 100f)], monster.ltSkill.Select(combo => (combo.m_nID, combo.m_fRate)));
        var part = Assert.Single(monster.ltHardinessInfo);
        Assert.Equal((3, 50.5f, 7, 80f), (part.nPartID, part.fHardiness, part.nAnimEnum, part.fDmgRate));
    }

    [Fact]
    public void ALevelGathersItsCapsAndTakesItsLastRewards()
    {
        var level = Table<iGameLevelCenter>("""
            <gamelevel id="7" gamewave="3001, 3002">
              <MonsterNumLimit><limit type="1" maxnumber="5"/></MonsterNumLimit>
              <RewardMaterial material="9"/>
              <MonsterNumLimit><limit type="2" value="11" maxnumber="1"/></MonsterNumLimit>
              <RewardMaterial material="501,502,503" mincount="1" maxcount="2,4"/>
            </gamelevel>
            """).Get(7)!;

        Assert.Equal([3001, 3002], level.ltGameWave);
        Assert.Equal([(1, 0, 5), (2, 11, 1)], level.ltMonsterNumLimit.Select(cap => (cap.nLimitType, cap.nLimitValue, cap.nMax)));
        Assert.Equal(
            [(501, 1, 2), (502, -1, 4), (503, -1, 1)],
            level.ltRewardMaterial.Select(reward => (reward.nID, reward.nMinCount, reward.nMaxCount)));
    }

    [Theory]
    [InlineData(1001, 3, 20, 1002)]
    [InlineData(1003, 3, 60, 2001)]
    [InlineData(2002, 2, 100, -1)]
    [InlineData(9999, -1, -1, -1)]
    public void TheCampaignRunsThroughTheAreasInFileOrder(int level, int area, float percent, int next)
    {
        var levels = Table<iGameLevelCenter>("""
            <gamelevelgroup id="3" levellist="1001,1002,1003"/><gamelevelgroup id="1"/><gamelevelgroup id="2" levellist="2001,2002"/>
            """);

        Assert.Equal((area, percent, next), (levels.GetGroupID(level), levels.GetProccess(level), levels.GetNextLevel(level)));
        Assert.Equal([1001, 1002, 1003], levels.GetLevelListBySeq(4));
        Assert.Equal(2001, levels.GetLevelBySeq(4));
    }

    [Fact]
    public void MissionsAreReadByTheirType()
    {
        var tasks = Table<iTaskCenter>("""
            <task id="1" type="2" IDList="11,12" NUMList="3" FinishList="2,1" FinishValueList="0,300"/>
            <task id="2" type="3" WaveCount="4" ZhaLanLife="900"/>
            <task id="3" type="7"/>
            """);

        var hunt = Assert.IsType<CTaskInfoHunter>(tasks.Get(1));
        Assert.Equal([(11, 3), (12, 1)], hunt.ltHunterInfo.Select(prey => (prey.nMobID, prey.nMaxCount)));
        Assert.Equal((kTaskFail.Time, 300), (hunt.arrFail[1], hunt.arrFailValue[1]));
        Assert.True(tasks.Get(2) is CTaskInfoDefence { nWaveCount: 4, fLife: 900, nType: kTaskType.Defence });
        Assert.Null(tasks.Get(3));
    }

    [Theory]
    [InlineData(99, 1, 99)]
    [InlineData(100, 2, 0)]
    [InlineData(350, 3, 50)]
    [InlineData(10000, 4, 9300)]
    public void ExperienceClimbsTheHunterLadder(int total, int expectedLevel, int expectedRest)
    {
        int level = 1;

        Table<iHunterCenter>("<node exp='0'/><node exp='100'/><node exp='200'/><node exp='400'/>").CalcHunterLvl(ref level, ref total);

        Assert.Equal((expectedLevel, expectedRest), (level, total));
    }

    [Fact]
    public void ExperienceBarsSurviveEmptyTablesAndRows()
    {
        var hunter = Table<iCharacterCenter>("<character id='1' lvl='1' exp='100'/><character id='1' lvl='2'/>").Get(1)!;

        Assert.Equal((0.25f, 1f), (hunter.GetExpRate(25, 1), hunter.GetExpRate(150, 1)));
        Assert.Equal((0f, 1f), (hunter.GetExpRate(0, 2), hunter.GetExpRate(1, 2)));
        Assert.Equal(0, new iHunterCenter().GetExpRate(5, 2));
    }

    [Fact]
    public void AnOrderedWaveWalksItsEntriesFourTimes()
    {
        var wave = Table<iMGCenter>("<gamewave id='1'><mob mob_id='9'/><mob mob_id='11,12' mob_level='5'/></gamewave>").Get(1)!;

        var spawns = Enumerable.Range(0, wave.GetWaveMobCount()).Select(index => wave.GetWaveMobInfo(index)!);

        Assert.Equal([11, 12, 11, 12, 11, 12, 11, 12], spawns.Select(entry => entry.nID));
        Assert.Equal([5, 0], wave.m_ltWaveMobInfo.Select(entry => entry.nLevel));
        Assert.Null(wave.ltEventParam);
    }

    [Fact]
    public void DrawsFollowTheirWeights()
    {
        var drops = Table<iDropGroupCenter>("<group id='1' item='10,11,12,13' rate='2,1,1'/><group id='2' item='20,21'/><group id='3'/>");
        var waves = Table<iMGCenter>("""
            <gamewave id="1"><mob mob_id="1,2,3" random="0,1,3"/></gamewave><gamewave id="2"><mob mob_id="1,2" random="0,0"/></gamewave>
            """);
        var monster = Table<iMobCenter>("<mob id='1' lvl='1' dropcount='1,2' dropcountrate='50,50,100'/>").Get(1, 1)!;

        AssertShares(drops.Get(1)!.GetDropItem, new() { [10] = 0.5, [11] = 0.25, [12] = 0.25 });
        AssertShares(drops.Get(2)!.GetDropItem, new() { [20] = 1 });
        AssertShares(drops.Get(3)!.GetDropItem, new() { [-1] = 1 });
        AssertShares(() => waves.Get(1)!.GetWaveMobInfoRandom()!.nID, new() { [2] = 0.25, [3] = 0.75 });
        Assert.Null(waves.Get(2)!.GetWaveMobInfoRandom());
        AssertShares(monster.GetDropItemCount, new() { [-1] = 0.5, [1] = 0.25, [2] = 0.25 });
        AssertShares(new CRewardMaterial().GetDropCount, new() { [-1] = 0.333, [0] = 0.333, [1] = 0.333 });
    }

    static void AssertShares(Func<int> draw, Dictionary<int, double> expected)
    {
        var counts = Enumerable.Range(0, Draws).CountBy(_ => draw()).ToDictionary();

        Assert.Equal(expected.Keys.Order(), counts.Keys.Order());
        Assert.All(expected, share => Assert.Equal(share.Value, counts[share.Key] / (double)Draws, tolerance: 0.015));
    }
}
