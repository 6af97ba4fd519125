/*
 * Draws a plain co-op room and, on the room master's machine, runs the countdown that starts a
 * game. StartGame sets the state in CGameNetManager to ReadyToPlay; while that state lasts,
 * OnFrame counts down, and at the end CountDown sets Gaming and sends the enter message. OnGui
 * redraws the room from the network manager's data and gives the controls to the master alone.
 */
using System.Globalization;
using Zelko.VNetSdk;

namespace Zelko;

/// <summary>A bare room for trying co-op: it lists the members, and after a countdown the master starts any level of their rank.</summary>
public sealed class iRoomUI : Component
{
    const int FewestPlayers = 2;
    const float Margin = 16;
    const float ControlWidth = 130;

    public int m_nGameLevel = 1004;
    public float m_fReadyTime = 5;

    float m_fReadyTimeCount;
    int m_nLastReadyTime;

    static iGameApp App => iGameApp.GetInstance();
    static CGameNetManager Net => CGameNetManager.GetInstance();

    protected override void OnStart()
    {
        // A level already set for the room replaces the default; zero or less keeps it.
        if (Net.m_nCurRoomGameLevelID > 0)
            m_nGameLevel = Net.m_nCurRoomGameLevelID;
    }

    protected override void OnFrame()
    {
        if (Net.GetCurRoom() is not { } room || !Net.IsRoomMaster() || Net.MutiplyState != kMutiplyState.ReadyToPlay)
            return;

        // Members may leave during the countdown, so their number is checked again each frame and
        // the start is called off below two.
        if (room.UserCount < FewestPlayers)
            Stop();
        else
            CountDown(room);
    }

    protected override void OnGui()
    {
        if (Net.GetCurRoom() is not { } room)
            return;

        var lines = GuiCursor.Column(new Rect(Margin, Margin, Screen.Width / 2, Screen.Height));
        Gui.Label(lines.Next(), $"room: {room.Name} roommaster: {room.RoomMaster?.Name}");
        if (Net.IsRoomMaster())
            DrawControls(lines.NextRow());
        foreach (var (id, member) in Net.GetNetUserInfoData())
            DrawMember(lines, id, member);
    }

    public void StartGame(int nGameLevel)
    {
        if (App.m_GameData.GetGameLevelInfo(nGameLevel) == null || Net.GetCurRoom() is not { UserCount: >= FewestPlayers })
            return;

        Net.MutiplyState = kMutiplyState.ReadyToPlay;
        // Without the reset a second start would go on from the time that the last one had
        // reached.
        m_fReadyTimeCount = 0;
    }

    public void Stop() => Net.MutiplyState = kMutiplyState.None;

    void CountDown(VNetRoom room)
    {
        m_fReadyTimeCount += Clock.Delta;
        // Rounding up makes 0.3 of 5 seconds elapsed read as 5, and 4.2 as 1. The log gets a line
        // when this number changes, not on each frame.
        int left = (int)MathF.Ceiling(m_fReadyTime - m_fReadyTimeCount);
        if (m_nLastReadyTime == 0 || m_nLastReadyTime != left)
            App.ScreenLog($"{m_nLastReadyTime = left}s left...");
        if (m_fReadyTimeCount < m_fReadyTime)
            return;

        // Leaving ReadyToPlay keeps OnFrame from coming here again, so the enter message goes out
        // once per countdown.
        Net.MutiplyState = kMutiplyState.Gaming;
        bool isMaster = room.RoomMaster is { IsItMe: true };
        App.ScreenLog(isMaster ? "play game !!!" : "wait room master !!!");
        if (isMaster)
            CGameNetSender.GetInstance().SendMsg_GAME_ENTER(m_nGameLevel, App.m_GameData.m_DataCenter.HunterLvl, room);
    }

    void DrawControls(GuiCursor row)
    {
        string typed = Gui.TextField(row.Next(ControlWidth), m_nGameLevel.ToString(CultureInfo.InvariantCulture));
        // The field is parsed at each draw; text that is no whole number, such as an empty field,
        // keeps the last level.
        if (int.TryParse(typed, CultureInfo.InvariantCulture, out int level))
            m_nGameLevel = level;
        if (Gui.Button(row.Next(ControlWidth), "StartGame"))
            StartGame(m_nGameLevel);
        if (Gui.Button(row.Next(ControlWidth), "Leave"))
            VNetManager.GetInstance().LeaveRoom();
        if (Net.MutiplyState == kMutiplyState.ReadyToPlay)
            Gui.Label(row.Next(), $"{m_nLastReadyTime}s left...");
    }

    static void DrawMember(GuiCursor lines, int id, CGameNetManager.CNetUserInfo member)
    {
        lines.Next(Margin);
        Gui.Label(lines.Next(), $"===== {member.m_sName} {id} =======");
        Gui.Label(lines.Next(), $"hunterlvl: {member.m_nHunterLvl}");
        Gui.Label(lines.Next(), $"charid: {member.m_nCharID}");
        Gui.Label(lines.Next(), $"charlvl: {member.m_nCharLvl}");
        Gui.Label(lines.Next(), $"weaponid: {member.m_nWeaponID}");
        Gui.Label(lines.Next(), $"weaponlvl: {member.m_nWeaponLvl}");
    }
}
