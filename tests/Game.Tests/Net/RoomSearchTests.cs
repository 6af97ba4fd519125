/*
 * Checks how the client finds, joins and leaves a room by feeding it server replies and comparing
 * the commands it sends. The constructor connects to a FakeRoom and logs in, after which the
 * client asks for the room list by itself, so each expected list starts with room_drag_list. List
 * and Answer each send one reply and step a frame, so the client has reacted when they return;
 * Enter uses both to complete a join.
 */
using Zelko.VNetSdk;
using RoomInfo = Zelko.VNetSdk.RoomDragListResCmd.RoomInfo;

namespace Zelko.Tests;

/// <summary>The way into a room, against a server that says what the test wants.</summary>
public class RoomSearchTests : EngineTest
{
    readonly FakeRoom server;

    public RoomSearchTests()
    {
        Scenes.Add("SceneLoad", () => { });
        server = FakeRoom.Connect();
        server.Say(PROTOCOLS.sys, CMD.sys_login_res, body => body.PushNumbers(0, FakeRoom.Me, 0));
        Step(2);
    }

    static CGameNetManager Net => CGameNetManager.GetInstance();

    static RoomInfo Room(string comment = "0,False,1", ushort users = 1, ushort locked = 0) =>
        new()
        {
            m_room_id = 4, m_master_id = FakeRoom.Other, m_online_user = users, m_max_user = 3,
            m_passworded = locked, m_comment = comment,
        };

    void List(RoomInfo room) => Say(CMD.room_drag_list_res, room, 1, 1, 2, 1);

    void Answer(RoomJoinResCmd.Result result, RoomInfo room) => Say(CMD.room_join_res, room, (int)result, 0);

    void Enter(RoomInfo room)
    {
        List(room);
        Answer(RoomJoinResCmd.Result.ok, room);
    }

    void Say(CMD cmd, RoomInfo room, params int[] numbers)
    {
        server.Say(PROTOCOLS.room, cmd, body =>
        {
            body.PushNumbers(numbers);
            room.PushTo(body);
        });
        Step();
    }

    /// <summary>
    /// Three of three users is full. The comment needs three fields with a number last, and its
    /// second field is read without regard to case.
    /// </summary>
    [Theory]
    [InlineData("0,False,1", 1, 0, true)]
    [InlineData("1,false,1", 2, 0, true)]
    [InlineData("0,False,1", 3, 0, false)]
    [InlineData("0,False,1", 1, 1, false)]
    [InlineData("0,True,1", 1, 0, false)]
    [InlineData("999,False,1", 1, 0, false)]
    [InlineData("0,False", 1, 0, false)]
    [InlineData("0,False,one", 1, 0, false)]
    public void ARoomThatSuitsIsJoinedAndElseOneIsCreated(string comment, ushort users, ushort locked, bool suits)
    {
        List(Room(comment, users, locked));

        Assert.Equal([CMD.room_drag_list, suits ? CMD.room_join : CMD.room_create], server.RoomCommands);
    }

    [Fact]
    public void ARoomThatHasRefusedIsNotAskedAgain()
    {
        List(Room());
        // The refusal makes the client ask for a new list; the same room is then passed over, so
        // it creates one.
        Answer(RoomJoinResCmd.Result.pwd_error, new RoomInfo());
        List(Room());

        Assert.Equal([CMD.room_drag_list, CMD.room_join, CMD.room_drag_list, CMD.room_create], server.RoomCommands);
    }

    [Fact]
    public void ARoomWhoseGameRunsIsLeftWithoutAChangeOfScene()
    {
        var room = Room();
        // This state makes the client leave right after joining; once the server confirms, it
        // searches again.
        room.m_state = 1;
        Enter(room);
        server.Say(CMD.room_leave_notify, FakeRoom.Me);
        Step();

        Assert.Equal([CMD.room_drag_list, CMD.room_join, CMD.room_leave, CMD.room_drag_list], server.RoomCommands);
        Assert.Equal("", Scenes.Current);
    }

    [Fact]
    public void NobodyStartsABattleOutsideOneAndAKickIsALeaving()
    {
        // Outside a room the player counts as master, so this second checks that it starts
        // nothing; Sent covers the whole time since connecting.
        StepSeconds(1);
        Enter(Room());
        StepSeconds(1);
        Assert.IsType<nmsg_lobby_player_to_other>(Assert.Single(server.Sent));

        server.Say(CMD.room_kick_user_notify, FakeRoom.Me);
        Step();

        Assert.Equal((false, true), (Net.IsInRoom(), Net.IsConnected()));
        Assert.Equal(kGameSceneEnum.MutipyHome, iGameApp.GetInstance().m_GameState.CurScene);
    }

    [Fact]
    public void NoPacketOfTheServerHoweverMangledIsAnError()
    {
        // The fixed seed repeats the same packets on each run.
        var random = new Random(1);
        for (int round = 0; round < 5000; round++)
        {
            // A random packet can put the player out of the room; it goes back in so that later
            // ones still reach a joined client.
            if (!Net.IsInRoom())
            {
                Net.SearchRoom();
                Enter(Room());
            }

            // Mostly small numbers, so that ids, counts and lengths often fit.
            int[] numbers = [.. Enumerable.Range(0, random.Next(70)).Select(_ => random.Next(10) == 0 ? random.Next() : random.Next(3))];
            server.Say((CMD)random.Next(40), numbers);
            FakeRoom.Client.Update();
        }

        Assert.True(Net.IsConnected());
    }
}
