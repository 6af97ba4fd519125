/*
 * Checks which player decides in a room and what is sent to it. FakeRoom.Join seats the local
 * player beside one other. Sent then lists the messages that reached the fake.
 */
namespace Zelko.Tests;

public class RoomTests : EngineTest
{
    static CGameNetManager Net => CGameNetManager.GetInstance();

    [Fact]
    public void APlayerDecidesForItselfUnlessItSharesARoomWithAnotherMaster()
    {
        Assert.True(Net.IsRoomMaster());

        FakeRoom.Join(asMaster: false);
        Assert.False(Net.IsRoomMaster());

        // Without its master the room leaves the decision to the local player.
        Net.GetCurRoom()!.RemoveUser(Net.GetCurRoom()!.RoomMaster!);
        Assert.True(Net.IsRoomMaster());
    }

    [Fact]
    public void NothingIsSentOnceTheConnectionIsClosed()
    {
        var room = FakeRoom.Join(asMaster: false);
        CGameNetSender.GetInstance().SendMsg_GAME_OVER(true);
        VNetManager.GetInstance().DisConnect();
        CGameNetSender.GetInstance().SendMsg_GAME_OVER(false);
        Assert.Equal([new nmsg_game_over(true)], room.Sent);
    }

    [Fact]
    public void TheMasterStartsTheBattleWhenAllWhoStayedHaveLoaded()
    {
        var room = FakeRoom.Join(asMaster: true);
        Net.AddNetUserInfo(1, new() { m_bLoaded = true });
        // A member who has not loaded holds up the start; once marked as left, it no longer
        // counts.
        Net.AddNetUserInfo(2, new());
        Step();
        Assert.Empty(room.Sent);

        Net.GetNetUserInfo(2)!.m_bLeaved = true;
        Step();
        Assert.Equal([new nmsg_game_start()], room.Sent);

        StepSeconds(0.9f);
        Assert.Equal(2, room.Sent.Count);
    }
}
