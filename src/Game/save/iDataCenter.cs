namespace Zelko;

/// <summary>The player's save. Its operations only change memory: after a change that matters, call <see cref="Save"/>.</summary>
public partial class iDataCenter
{
    /// <summary>The level of a thing that is unlocked but not bought.</summary>
    public const int NotBought = -1;

    public const int EmptySlot = -1;
    public const int VillageTutorialNotBegun = -1;
    public const int VillageTutorialFinished = 25;

    public const int FirstLevel = 1001;
    public const int FirstHunter = 1;
    public const int FirstRangedWeapon = 1;
    public const int FirstMeleeWeapon = 2;
    public const int FirstTitle = 1;
    const int FirstCrystals = 15;
    const int ListedLevels = 24;

    public readonly string m_sSaveVersion = "1.0.0";
    public string m_sGameVersion = iMacroDefine.sGameVersion;

    /// <summary>Kept on behalf of the advertising component.</summary>
    public string? adsavedata;

    readonly iGameData? m_GameData;

    static int[] FirstWeaponSlots => [FirstMeleeWeapon, FirstRangedWeapon, EmptySlot];

    /// <param name="gameData">The tables that tell the stash's capacity, the daily missions and what a save may name.</param>
    public iDataCenter(iGameData? gameData = null)
    {
        m_GameData = gameData;
        Clear();
    }

    /// <summary>Resets all but what outlasts a new start: the game version, photo, combat power, last level and advert data.</summary>
    public void Clear()
    {
        ClearProfile();
        ClearOptions();
        ClearGear();
        ClearStash();
        ClearProgress();
        ClearSigns();
        ClearDaily();
        ClearSocial();
        ClearHistory();
        m_ltSubstitute.Clear();
    }

    /// <summary>Starts over with the first hunter and the first weapons.</summary>
    public void CreateNewPlayer()
    {
        Clear();
        m_bFirstTimePlay = true;
        m_nTutorialVillageState = VillageTutorialNotBegun;
        SetCharacter(FirstHunter, 1, 0);
        GiveFirstWeapons();

        // Every save goes on from one that nobody has played.
        SetLatest(m_sRun, 0);
        m_sCounted = Progress;
    }

    void GiveFirstWeapons()
    {
        SetWeaponLevel(FirstRangedWeapon, 1);
        SetWeaponLevel(FirstMeleeWeapon, 1);
        m_arrSelectWeapon = FirstWeaponSlots;
    }

    /// <summary>A sum that stops at 0 and at the largest number instead of running over.</summary>
    internal static int Sum(int balance, int amount) => (int)Math.Clamp((long)balance + amount, 0, int.MaxValue);
}
