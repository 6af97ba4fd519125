namespace Zelko.Tests;

/// <summary>The skills that work on friends, too: each hunter's own together with each that a friend may have.</summary>
public sealed class SharedSkillTests : CoopTest
{
    const int Hidden = 0;
    const float Lag = 0.4f;

    iGameData Data => Master.App.m_GameData;

    [Theory]
    [InlineData(false, 1)]
    [InlineData(false, 4.5f)]
    [InlineData(true, 1)]
    public void NoSkillTakesAwayWhatAnotherGives(bool friendIsFirst, float wait)
    {
        Stand(players: 3);
        var skills = Data.m_CharacterCenter.GetData().Values.Select(hunter => hunter.Get(1)!.nSkill)
            .Where(skill => Data.GetSkillInfo(skill, 2)!.m_bMutiply).ToList();
        Assert.True(skills.Count > 1);

        foreach (int own in skills)
            foreach (int friends in skills)
            {
                Peers.ForEach(SoberUp);
                Cast(friendIsFirst ? Master : Second, friendIsFirst ? friends : own);
                Play(wait);
                var before = Peers.ConvertAll(Given);
                Cast(friendIsFirst ? Second : Master, friendIsFirst ? own : friends);
                Play(1);

                foreach (var (earlier, now) in before.Zip(Peers.Select(Given)))
                {
                    Assert.Contains(BuffOf(own), now);
                    Assert.Contains(BuffOf(friends), now);
                    Assert.All(earlier, given => Assert.InRange(now[given.Key], given.Value - 1 - Lag, float.MaxValue));
                }
            }
    }

    static void SoberUp(Peer peer) => peer.Do(() =>
    {
        foreach (var hunter in peer.Battle.GetPlayerEnumerator())
        {
            hunter.RemoveAllBuff();
            hunter.SetStealth(false);
        }
    });

    /// <summary>Lets a player be the hunter who has that skill.</summary>
    void Cast(Peer caster, int skill)
    {
        Peers.ForEach(peer => peer.Battle.GetPlayer(caster.User.UID)!.SkillID = skill);
        caster.Do(() => caster.User.UseSkill(skill, 2));
    }

    int BuffOf(int skill)
    {
        var row = Data.GetSkillInfo(skill, 1)!;
        return row.arrValueX[Array.IndexOf(row.arrFunc, kSkillFunc.AddBuff)];
    }

    /// <summary>For how long the second player keeps each buff and stays hidden, as a peer sees it.</summary>
    Dictionary<int, float> Given(Peer peer)
    {
        var hunter = peer.Battle.GetPlayer(Second.User.UID)!;
        var given = hunter.m_Buff.Where(buff => !buff.IsEmpty).ToDictionary(buff => buff.m_nID, buff => buff.m_fTime);
        if (hunter.isStealth)
            given[Hidden] = hunter.m_fStealthTime;
        return given;
    }
}
