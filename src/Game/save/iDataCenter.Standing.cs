namespace Zelko;

// How far a player has come, for holding two saves against each other.
public partial class iDataCenter
{
    /// <summary>What counts most stands first.</summary>
    public (int LevelsPassed, long CharacterLevels, long CharacterExp, int HunterExp) Standing => (
        m_ltLevelSaveInfo.Count,
        m_dictCharSaveInfo.Values.Sum(hunter => Math.Max(hunter.nLevel, 0L)),
        m_dictCharSaveInfo.Values.Sum(hunter => (long)hunter.nExp),
        HunterExpTotal);

    /// <summary>A new player who has won, bought and been called nothing yet.</summary>
    public bool IsUntouched =>
        Standing is (0, <= 1, 0, 0) && Gold == 0 && Crystal == FirstCrystals && NickName == "" && m_dictMaterials.Count == 0;
}
