namespace Zelko;

// Balances, the player's card, switches and tutorials.
public partial class iDataCenter
{
    int m_nGold;
    int m_nCrystal;
    int m_nCrystalTotalGain;
    int m_nCrystalTotalConsume;
    int m_nHunterLvl;
    int m_nHunterExp;
    int m_nHunterExpTotal;
    int m_nCombatPower;
    int m_nRank;
    int m_nLastRank;
    int m_nBeAdmired;
    int m_nTitle;
    int m_MVPCount;
    int m_ReviveInCoopCount;
    int m_DeadInCoopCount;
    string m_sNickName = "";
    string m_sSignature = "";
    bool m_bMusic;
    bool m_bSound;
    bool m_bAutoAim;
    bool m_bTutorial;
    int m_nTutorialVillageState;
    bool m_bEvaluate;
    int m_nEnterAppCount;
    bool m_bFirstTimePlay;

    public int Gold => m_nGold;
    public int Crystal => m_nCrystal;
    public int CrystalTotalGain => m_nCrystalTotalGain;
    public int CrystalTotalConsume => m_nCrystalTotalConsume;
    public ref int HunterExpTotal => ref m_nHunterExpTotal;
    public ref int HunterLvl => ref m_nHunterLvl;

    /// <summary>The experience within the hunter level; whoever changes the total works out both anew.</summary>
    public ref int HunterExp => ref m_nHunterExp;
    public ref int CombatPower => ref m_nCombatPower;
    public ref int Rank => ref m_nRank;
    public ref int LastRank => ref m_nLastRank;
    public ref int BeAdmire => ref m_nBeAdmired;

    /// <summary>The title on show.</summary>
    public ref int Title => ref m_nTitle;
    public ref int MVPCount => ref m_MVPCount;
    public ref int ReviveInCoopCount => ref m_ReviveInCoopCount;
    public ref int DeadInCoopCount => ref m_DeadInCoopCount;
    public ref bool MusicSwitch => ref m_bMusic;
    public ref bool SoundSwitch => ref m_bSound;
    public ref bool AutoAimSwitch => ref m_bAutoAim;

    /// <summary>Whether the battle tutorial is finished.</summary>
    public ref bool isTutorial => ref m_bTutorial;
    public ref int nTutorialVillageState => ref m_nTutorialVillageState;

    /// <summary>Whether the player was asked to rate the game.</summary>
    public ref bool isEvaluate => ref m_bEvaluate;
    public ref int EnterAppCount => ref m_nEnterAppCount;
    public ref string GameVersion => ref m_sGameVersion;

    /// <summary>Whether the player was created in this run.</summary>
    public bool isFirstTimePlay => m_bFirstTimePlay;

    public string NickName
    {
        get => m_sNickName;
        set => m_sNickName = XmlText.Clean(value);
    }

    public string Signature
    {
        get => m_sSignature;
        set => m_sSignature = XmlText.Clean(value);
    }

    /// <summary>Adds or spends gold; a spend is never refused, it stops at 0.</summary>
    public void AddGold(int nGold) => m_nGold = Sum(m_nGold, nGold);

    /// <summary>Adds or spends crystals and keeps the lifetime totals; a spend is never refused, it stops at 0.</summary>
    public void AddCrystal(int nCrystal)
    {
        int before = m_nCrystal;
        m_nCrystal = Sum(before, nCrystal);
        if (nCrystal > 0)
            m_nCrystalTotalGain = Sum(m_nCrystalTotalGain, nCrystal);
        else if (nCrystal < 0)
            m_nCrystalTotalConsume = Sum(m_nCrystalTotalConsume, before - m_nCrystal);
    }

    public void AddHunterExp(int nExp) => m_nHunterExpTotal = Sum(m_nHunterExpTotal, nExp);

    void ClearProfile()
    {
        m_nGold = 0;
        m_nCrystal = FirstCrystals;
        m_nCrystalTotalGain = m_nCrystalTotalConsume = 0;
        m_nHunterLvl = 1;
        m_nHunterExp = m_nHunterExpTotal = 0;
        m_nRank = m_nLastRank = m_nBeAdmired = 0;
        m_MVPCount = m_ReviveInCoopCount = m_DeadInCoopCount = 0;
        m_nTitle = FirstTitle;
        m_sNickName = "";
        m_sSignature = "Let's go hunting!";
    }

    void ClearOptions()
    {
        m_bMusic = m_bSound = m_bAutoAim = true;
        m_bTutorial = m_bEvaluate = m_bFirstTimePlay = false;
        m_nEnterAppCount = 0;

        // Saves from before the village tutorial lack its step, and their players need none.
        m_nTutorialVillageState = VillageTutorialFinished;
    }
}
