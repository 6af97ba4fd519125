namespace Zelko;

/// <summary>Where a level run stands.</summary>
public enum kGameStatus
{
    None = 0,
    CutScene = 1,
    Pause = 2,
    GameBegin = 3,
    Gameing = 4,
    GameLeave = 5,

    /// <summary>The closing shot, in slow motion.</summary>
    GameOver_Process = 7,

    /// <summary>After a won hunt: time to gather what the bosses dropped.</summary>
    GameOver_ShowTime = 8,

    /// <summary>The camera circles the hunter; the rewards are booked.</summary>
    GameOver_Camera = 9,

    /// <summary>A result panel is up.</summary>
    GameOver = 10,

    GameTutorial = 11,
}

/// <summary>Which result panel is up.</summary>
public enum kGameOverUIStatus
{
    None,
    Win,
    Win_Mutiply,
    Fail,
    Fail_Mutiply,
    LvlUp,
    Material,
}

public enum kAssistAimState
{
    None,
    Normal,
    Proccess,
}
