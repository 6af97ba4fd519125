namespace Zelko;

// The black phase: the boss wears an armour with a life of its own, which only melee weapons wear down quickly.
public partial class CCharBoss
{
    const float BlackBeginEffectTime = 3, BlackEndEffectTime = 2;

    /// <summary>The armour's renderer, which flashes while the phase begins.</summary>
    public Renderer? m_BlackGearRenderer;

    bool m_bInBlack;
    float m_fCurBlackLife;
    float m_fMaxBlackLife;

    /// <summary>Whether armour takes the hits. A copy still wears a broken one until the room master's word, but it takes none.</summary>
    public bool isInBlack => m_fCurBlackLife > 0;

    public float CurBlackLife => m_fCurBlackLife;
    public float MaxBlackLife => m_fMaxBlackLife;

    /// <summary>Arms the phase; the behaviour tree then shows its beginning and calls <see cref="SetBlack"/>.</summary>
    public void SetReadyToBlack(bool bReady, float fLife)
    {
        // A copy may hear of the master's armour a moment before its own cast has come so far.
        if (m_bInBlack && !IsRoomMaster)
            return;

        m_bReadyToBlack = bReady;
        m_fReadyToBlackLife = fLife;
        if (bReady)
            ResetAI();
    }

    /// <summary>Begins or ends the phase, but not on a copy: that waits for the room master's word.</summary>
    public void SetBlack(bool bBlack, float fLife)
    {
        if (IsRoomMaster)
            ChangeBlack(bBlack, fLife);
    }

    /// <summary>The armour comes into being; it takes hits once the phase begins.</summary>
    public void ShowBlackGear()
    {
        m_BlackGear?.Active = true;
        var body = GetBone(kBonePart.Body);
        m_GameScene?.AddEffect(body.Position, Dir2D, BlackBeginEffectTime, PrefabPath.black_begin)?.SetParent(body);
    }

    /// <summary>Begins or ends the phase on any peer.</summary>
    public void ChangeBlack(bool bBlack, float fLife)
    {
        if (bBlack == m_bInBlack)
            return;

        m_bInBlack = bBlack;

        // Where a boss has no roar, the master's word comes before the copy's tree has shown the beginning.
        if (bBlack && m_BlackGear is { Active: false })
            ShowBlackGear();

        // A copy that has not yet shown the beginning would show it later, and wear the armour on when that has long been broken.
        (m_bReadyToBlack, m_fReadyToBlackLife) = (false, 0);
        m_fMaxBlackLife = fLife;
        SetBlackLife(fLife);
        SetLifeBarStyle(bBlack ? kHUDLifeStyleEnum.Black : kHUDLifeStyleEnum.Normal, bBlack ? 1 : LifeFraction);
        if (bBlack)
            m_BlackGear?.SetActiveWithChildren(true);
        else
            ShedBlackGear();
    }

    void ShedBlackGear()
    {
        m_BlackGear?.SetActiveWithChildren(false);
        m_GameScene?.AddEffect(GetBone(kBonePart.Body).Position, Dir2D, BlackEndEffectTime, PrefabPath.black_end);
    }

    // All armours that take hits share one warning: it comes with the first and goes with the last.
    void SetBlackLife(float life)
    {
        bool tookHits = isInBlack;
        m_fCurBlackLife = life;
        if (isInBlack == tookHits || m_GameScene is not { } scene)
            return;

        scene.m_nBlackMonsterCount = Math.Max(0, scene.m_nBlackMonsterCount + (isInBlack ? 1 : -1));
        if (scene.m_nBlackMonsterCount == (isInBlack ? 1 : 0))
            Hud?.ShowBlackWarning(isInBlack);
    }

    /// <summary>Changes the armour's life, negative for damage; the phase ends when it is gone.</summary>
    public void AddBlackDmg(float fDmg)
    {
        if (!m_bInBlack)
            return;

        LastHurtAt = Clock.Time;
        SetBlackLife(Math.Min(m_fCurBlackLife + fDmg, m_fMaxBlackLife));
        m_LifeBar?.SetLife(m_fCurBlackLife > 0 ? m_fCurBlackLife / m_fMaxBlackLife : 0);
        if (m_fCurBlackLife <= 0)
            SetBlack(false, 0);
    }
}
