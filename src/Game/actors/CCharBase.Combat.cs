namespace Zelko;

// Life, and the states that a hit or a skill puts an actor in. The behaviour tree runs each state to its end, except stealth.
public partial class CCharBase
{
    const float StealthAlpha = 0.2f;

    public bool m_bHurting;
    public kAnimEnum m_HurtAnim;

    public bool m_bStun;
    public float m_fStunTime;

    public bool m_bBeatBack;
    public float m_fBeatBackDis;
    public Vector3 m_v3BeatBackDir;
    public Vector3 m_v3BeatBackPoint;

    /// <summary>A charging skill carries the actor.</summary>
    public bool m_bBumping;

    public bool m_bMoribund;
    public float m_fMoribundTime;

    public bool m_bStealth;
    public float m_fStealthTime;
    public float m_fStealthAlphaRate = 1;
    public float m_fStealthAlphaCur = 1;
    public float m_fStealthAlphaSrc;
    public float m_fStealthAlphaDst;

    public bool isStun { get => m_bStun; set => m_bStun = value; }
    public float StunTime { get => m_fStunTime; set => m_fStunTime = value; }
    public bool isStealth => m_bStealth;

    /// <summary>Changes the life by a signed amount.</summary>
    public virtual void AddHP(float fHP) { }

    public virtual void SetHP(float fHP, float fMaxHP) { }

    /// <summary>Takes a hit; <paramref name="fDmg"/> is the change of life, negative for damage. False when it is ignored.</summary>
    public virtual bool OnHit(float fDmg, CWeaponInfoLevel? pWeaponLvlInfo = null, string? sBodyPart = "")
    {
        // In a room only its owner's reports change the life of a remote hunter.
        if (!(IsPlayer() && Net.IsInRoom()))
            AddHP(fDmg);
        return true;
    }

    public virtual void OnDead(kDeadMode nDeathMode) { }

    public virtual void Revive(float fHP)
    {
        m_bDead = false;
        m_bHurting = false;
        m_bBeatBack = false;
        m_bBumping = false;
        AddHP(fHP);
        LoopAction(kAnimEnum.Idle);
        ResetAI();
    }

    /// <summary>Asks the behaviour tree to throw the actor that far along the ground. Bosses stand firm, and the fallen lie.</summary>
    public virtual void BeatBack(Vector3 v3Dir, float fDis)
    {
        if (IsBoss() || IsDown)
            return;

        m_bBeatBack = true;
        m_v3BeatBackDir = Maths.Normal(v3Dir) with { Y = 0 };
        m_fBeatBackDis = fDis;
        m_bHurting = false;
        ResetAI();
    }

    public virtual void BeatBack(Vector3 v3Dst)
    {
        if (m_bDead)
            return;

        m_v3BeatBackPoint = v3Dst;
        var way = v3Dst - Pos;
        BeatBack(way, way.Length());
    }

    public virtual void SetStun(bool bStun, float fTime = 0)
    {
        m_bStun = bStun;
        if (!bStun)
            return;

        Log.Info($"stun {fTime}");
        m_fStunTime = fTime;

        // Leaving the stun action clears the flag, so a stun on top of another only renews the time.
        if (m_curTask is not doStunTask && !IsDown)
            ResetAI();
    }

    /// <summary>Enters or leaves the state near death. The life is set as it is, without a test for death.</summary>
    public virtual void SetMoribund(bool bMoribund, float fHP, float fTime)
    {
        m_bMoribund = bMoribund;
        m_fHP = fHP;
        m_fMoribundTime = fTime;
        ResetAI();
    }

    /// <summary>Starts or ends stealth; the model fades over one second either way.</summary>
    public void SetStealth(bool bStealth, float fTime = 0)
    {
        m_bStealth = bStealth;
        if (bStealth)
            m_fStealthTime = fTime;
        m_fStealthAlphaSrc = m_fStealthAlphaCur;
        m_fStealthAlphaDst = bStealth ? StealthAlpha : 1;
        m_fStealthAlphaRate = 0;
        Log.Info($"SetStealth {m_fStealthAlphaDst} {m_nUID}");
    }

    void StepStealth(float deltaTime)
    {
        if (m_bStealth)
        {
            m_fStealthTime -= deltaTime;
            if (m_fStealthTime <= 0)
                SetStealth(false);
        }

        if (m_fStealthAlphaRate >= 1)
            return;

        m_fStealthAlphaRate += deltaTime;
        m_fStealthAlphaCur = MyUtils.Lerp(m_fStealthAlphaSrc, m_fStealthAlphaDst, m_fStealthAlphaRate);
        SetAlpha(m_fStealthAlphaCur);
    }

    /// <summary>The damage of one hit, before critical and protection.</summary>
    public virtual float CalcWeaponDamage(CWeaponInfoLevel? weaponinfolevel = null) => 0;

    /// <summary>The seconds between two shots.</summary>
    public virtual float CalcWeaponShootSpeed(CWeaponInfoLevel? weaponinfolevel = null) => 0;

    public virtual float CalcWeaponBeatBack(CWeaponInfoLevel? weaponinfolevel = null) => 0;

    /// <summary>The chance of a critical hit, in percent.</summary>
    public virtual float CalcCritical(CWeaponInfoLevel? weaponinfolevel = null) => m_Property.GetValue(kProEnum.Critical);

    /// <summary>The extra damage of a critical hit, in percent.</summary>
    public virtual float CalcCriticalDmg(CWeaponInfoLevel? weaponinfolevel = null) => m_Property.GetValue(kProEnum.CriticalDmg);

    /// <summary>The percentage of incoming damage that the actor is spared.</summary>
    public virtual float CalcProtect(CWeaponInfoLevel? weaponinfolevel = null) =>
        MyUtils.formula_armor2protect(Math.Max(0, m_Property.GetValue(kProEnum.Protect)));
}
