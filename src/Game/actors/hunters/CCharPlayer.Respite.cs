namespace Zelko;

// Common monsters attack a hunter in turn, and after a blow they leave room to get away. They do so for one who is hurt and fights on
// the move: whoever is unhurt, stands still, or only flees, is set upon by all at once. So a pack presses the good and spares the weak.
// Only a hunt's first moments are the same for everyone: there a player still looks round for what to do.
public partial class CCharPlayer
{
    const float TurnTime = 0.6f;

    /// <summary>A hunter with a greater share of life than this needs no respite.</summary>
    const float UnhurtLife = 0.7f;

    /// <summary>A blow wins this respite, and the more on top of it the less life is left.</summary>
    const float RespiteTime = 2;
    const float RespiteOfTheDying = 6;

    /// <summary>Long enough to stop and aim.</summary>
    const float LongestStand = 3;

    /// <summary>The respite that a hunter may use up without a shot: long enough to carry something home.</summary>
    const float LongestFlight = 8;

    /// <summary>How long every hunter has respite at the start of a hunt.</summary>
    const float OpeningTime = 15;

    /// <summary>Thumbs turn to the next monster more slowly than a mouse, so a pack leaves them so many times as long.</summary>
    const float PatienceWithThumbs = 3;

    float m_fOpening = OpeningTime;
    float m_fRespite;
    float m_fStandingTime;
    float m_fFlightTime;

    /// <summary>No common monster begins an attack on this hunter now.</summary>
    public bool HasRespite => m_fRespite > 0
        && (m_fOpening > 0 || LifeFraction < UnhurtLife && m_fStandingTime < LongestStand && m_fFlightTime < LongestFlight);

    // In the opening a pack waits for idle hunters as well, and would stand round them for too long.
    float Patience => m_fOpening <= 0 && (IsUser() ? Input.ByFinger : m_bNetByFinger) ? PatienceWithThumbs : 1;

    /// <summary>Tells the hunter that a monster has begun an attack, so that the others wait their turn.</summary>
    public void OnAttacked() => m_fRespite = Math.Max(m_fRespite, TurnTime);

    /// <summary>Every try at a hunt begins with it, the second like the first.</summary>
    public void BeginRespite() => m_fOpening = OpeningTime;

    void GainRespite() => m_fRespite = RespiteTime + RespiteOfTheDying * (1 - LifeFraction);

    void StepRespite(float deltaTime)
    {
        m_fStandingTime = m_curMoveDir == kCharMoveDir.None ? m_fStandingTime + deltaTime : 0;
        if (m_curWeapon?.IsFire() == true)
            m_fFlightTime = 0;
        else if (m_fRespite > 0)
            m_fFlightTime += deltaTime;
        m_fRespite -= deltaTime / Patience;
        if (m_GameScene is { GameStatus: not kGameStatus.CutScene })
            m_fOpening -= deltaTime;
    }
}
