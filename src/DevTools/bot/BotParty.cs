using Deed = System.Collections.Generic.IEnumerable<Zelko.Engine.Wait>;

namespace Zelko;

/// <summary>The bot's way into co-op: through name entry and lobby to a room, which it starts as master at so many members.</summary>
public sealed class BotParty(int members)
{
    const float Breath = 0.5f;

    /// <summary>The handlers of the buttons that lead on; what lies on top comes first.</summary>
    static readonly string[] Way =
    [
        nameof(Scene_CoopMainMenu.VUIEvent_HideUnlockBlink),
        nameof(Scene_MainMenu.VUIEvent_ClickBtnCoop),
        nameof(Scene_CoopInputName.VUIEvent_ClickBtnContinue),
        nameof(Scene_CoopInputName.VUIEvent_OpenInputName),
        nameof(Scene_CoopMainMenu.VUIEvent_ClickBtnStart),
        nameof(Scene_CoopRoom.VUIEvent_GameStartYes),
        nameof(Scene_CoopRoom.VUIEvent_GameStartBtn),
    ];

    IEnumerator<Wait>? deed;
    Metronome thoughts = new(Breath);

    /// <summary>Gives a save what a player has who comes to co-op for the first time.</summary>
    public static void Equip(iGameData data)
    {
        var save = data.m_DataCenter;
        int hunt = data.m_HunterLevelCenter.Get(save.HunterLvl)!.m_ltGameLevel[0];
        new CampaignForecast(data).PlayUpTo(hunt);
        save.nTutorialVillageState = iDataCenter.VillageTutorialFinished;
    }

    /// <summary>Goes on for a frame; false where the way is that of any player, as on the title or under the village's popups.</summary>
    public bool Step()
    {
        if (deed?.MoveNext() == true)
            return true;

        bool isOnItsWay = MenuPointer.Scene is Scene_CoopInputName or Scene_CoopMainMenu or Scene_CoopRoom
            || MenuPointer.Buttons(nameof(Scene_MainMenu.VUIEvent_ClickBtnCoop)).Count > 0;
        if (!isOnItsWay || Dialog.IsOpen)
            return false;

        if (thoughts.Tick(Clock.RealDelta))
            deed = Decide()?.GetEnumerator();
        return true;
    }

    Deed? Decide()
    {
        if (TextEntry.Current != null)
            return TypeName();
        if (MenuPointer.Scene is Scene_CoopRoom && CGameNetManager.GetInstance().RoomateCount < members)
            return null;
        return MenuPointer.ClickFirst(Way);
    }

    static Deed TypeName()
    {
        Input.Feed.Type($"Bot{Environment.ProcessId}");
        Input.Feed.Tap(Key.Enter);
        yield return Wait.Frame;
    }
}
