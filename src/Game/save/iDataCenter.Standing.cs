namespace Zelko;

// How far a player has come, for holding two saves against each other.
public partial class iDataCenter
{
    public const string PriorityField = "priority";

    /// <summary>The priority of a save that was set aside for another: once put back, it wins the next comparison.</summary>
    public const int SetAside = int.MaxValue;

    int m_nPriority;

    /// <summary>Counts the player's own choices between saves, which weigh more than any progress.</summary>
    public ref int Priority => ref m_nPriority;

    /// <summary>What counts most stands first.</summary>
    public (int Priority, int LevelsPassed, long CharacterLevels, long CharacterExp, int HunterExp) Standing => (
        m_nPriority,
        m_ltLevelSaveInfo.Count,
        m_dictCharSaveInfo.Values.Sum(hunter => Math.Max(hunter.nLevel, 0L)),
        m_dictCharSaveInfo.Values.Sum(hunter => (long)hunter.nExp),
        HunterExpTotal);

    /// <summary>A new player who has won, bought and been called nothing yet.</summary>
    public bool IsUntouched =>
        Standing is (_, 0, <= 1, 0, 0) && Gold == 0 && Crystal == FirstCrystals && NickName == "" && m_dictMaterials.Count == 0;
}
