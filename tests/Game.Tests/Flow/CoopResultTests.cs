namespace Zelko.Tests.Flow;

public class CoopResultTests : FlowTest
{
    public CoopResultTests()
    {
        Data.m_HunterLevelCenter.LoadData("""
            <t><node id="5" gold="130" exp="10" hunterexp_win="60" hunterexp_lose="30" monsterlvl_min="1" monsterlvl_max="1"/></t>
            """);
        Data.m_HunterCenter.LoadData("<t><node exp='0' hunterexp_win='40' hunterexp_lose='20'/><node exp='500'/></t>");
        State.m_nCurHunterLevelID = 5;
        FakeRoom.Join(asMaster: true);
        for (int id = 1; id <= 3; id++)
            Net.AddNetUserInfo(id, new() { m_nId = id, m_nUID = 900 + id, m_nCharID = 1, m_nCharLvl = 1, m_v3Pos = Birth });

        Play();
        Net.IsGaming = true;
    }

    static CGameNetManager Net => CGameNetManager.GetInstance();

    /// <summary>A hunter's model that brings a monster along.</summary>
    sealed class Pursued : Component
    {
        protected override void OnWake() => Spawn(Home);
    }

    [Theory]
    [InlineData(true, false, 162, 140)]
    [InlineData(true, true, 0, 100)]
    [InlineData(false, false, 0, 80)]
    public void RewardsComeFromTheDifficultyAndAreCappedByTheHunterLevel(bool won, bool dead, int gold, int hunterExp)
    {
        Save.AddHunterExp(100);
        User.Property.SetValue(kProEnum.Char_IncreaseGold, 25);
        User.isDead = dead;

        Scene.GameOver(won);

        Assert.Equal((gold, hunterExp), (Save.Gold, Save.HunterExpTotal));
    }

    [Fact]
    public void TheOthersAreToldAlsoOfTheGoldThatWasOnItsWayAtTheLoss()
    {
        var beyondTheGround = new Vector3(105, 1, 0);
        Scene.AddGold(49, beyondTheGround, Vector3.UnitY, 1);

        Scene.GameOver(false);

        Assert.Equal((49, 49), (Save.Gold, Net.GetNetUserInfo()!.m_nGainGoldInGame));
    }

    [Theory]
    [InlineData(100, 80)]
    [InlineData(5, 0)]
    public void TheLeavingPenaltyIsTakenOnceAndOnlyWhatItTookComesBack(int before, int punished)
    {
        Save.AddHunterExp(before);

        Scene.LeaveMutiplyPunish();
        Scene.LeaveMutiplyPunish();
        Assert.Equal(punished, Save.HunterExpTotal);

        Scene.GameOver(true);
        Assert.Equal(before + 40, Save.HunterExpTotal);

        Scene.RefundMutiplyPunish();
        Assert.Equal(before + 40, Save.HunterExpTotal);
    }

    [Theory]
    [InlineData(500, 500, 700, new[] { 2, 1, 0 }, 0)]
    [InlineData(500, 700, 500, new[] { 1, 0, 2 }, 0)]
    [InlineData(900, 700, 500, new[] { 0, 1, 2 }, 9)]
    public void MembersAreRankedByRatingAndTheBestGetsABonus(int own, int second, int third, int[] places, int bonus)
    {
        var members = Net.GetNetUserInfoData().Values.ToList();
        foreach (var (member, rating) in members.Zip([own, second, third]))
            (member.m_nCombatRatings, member.m_nGainGoldInGame) = (rating, 49);

        Scene.ShowGameOverUI_Win_Mutiply();

        Assert.Equal(places, members.Select(member => member.m_nResultIndex));
        Assert.Equal(bonus, Save.Gold);
    }

    [Fact]
    public void AMonsterThatIsThereBeforeTheBattleBeginsIsAsStrongAsLaterOnes()
    {
        PrefabManager.Get(PrefabPath.charactor_model_avatar)!.Add<Pursued>();
        App.DestroyScene();
        App.CreateScene();

        Assert.Equal(Enumerable.Repeat(Spawn(Home).MaxHP, 4), Living.Select(mob => mob.MaxHP));
    }

    [Fact]
    public void ADeadUserWatchesATeamMateAndAPendingReviveKeepsTheBattleOpen()
    {
        Kill(User);
        StepSeconds(10);
        Assert.Equal((902, true), (Scene.GetCamera().m_Target!.UID, Scene.isWaitingRevive));

        var me = Net.GetNetUserInfo()!;
        (me.m_bRevive, me.m_fReviveTime) = (true, 2);
        Scene.GetPlayer(902)!.isDead = true;
        Scene.GetPlayer(903)!.isDead = true;
        StepSeconds(1);
        Assert.Equal(kGameStatus.Gameing, Scene.GameStatus);

        AssertReaches(kGameStatus.GameOver_Process, 1.1f);
    }
}
