namespace Zelko.BehaviorTree;

/// <summary>What a task answers to a tick.</summary>
public enum kTreeRunStatus
{
    /// <summary>Not entered.</summary>
    Invalid = 0,
    Executing = 1,
    Success = 2,

    /// <summary>Failure; the spelling is the game's own.</summary>
    Failture = 3,
}
