namespace Zelko;

// What the messages of a room leave on a replica, for its behaviour tree to turn into moving, aiming and firing.
public partial class CCharPlayer
{
    /// <summary>Every peer tells of its hunter at least once a second, so whoever is silent for longer than this hangs.</summary>
    const float LongestSilence = 1.5f;

    /// <summary>The points received and not yet reached, oldest first.</summary>
    public readonly List<Vector3> m_ltNetPath = [];

    /// <summary>The replica stops at the last point of its path.</summary>
    public bool m_bFinalPath;

    public bool m_bNetAimFresh;
    public Vector3 m_v3NetAimPoint;
    public Vector3 m_v3CurNetAimDir;
    public bool m_bNetShoot;

    /// <summary>The owner plays by touch, so the master's monsters leave them the time for it.</summary>
    public bool m_bNetByFinger;

    /// <summary>The seconds since the owner was heard of.</summary>
    public float m_fSilence;

    public bool m_bNetSkill;
    public int m_nNetSkillID;
    public CCharBase? m_pNetSkillTarget;

    /// <summary>The name plate over the hunter.</summary>
    public kwUIPlayerHUD? m_NetPlayerHUD;

    /// <summary>The owner's game or line hangs. Meanwhile the replica neither runs on the spot nor fires.</summary>
    public bool IsSilent => m_fSilence > LongestSilence;

    public bool IsShooting => m_bNetShoot && !IsSilent;

    public void MoveTo(params IEnumerable<Vector3> ltPath)
    {
        m_ltNetPath.AddRange(ltPath);
        m_bFinalPath = false;
    }

    /// <summary>Like <see cref="MoveTo"/>, and stops at the last point.</summary>
    public void MoveStop(IEnumerable<Vector3> ltPath)
    {
        m_ltNetPath.AddRange(ltPath);
        m_bFinalPath = true;
    }

    public void MoveStop(Vector3 v3Dst) => MoveStop([v3Dst]);

    /// <summary>The points that still wait are from before the blow, and would lead back to where it fell.</summary>
    public override void BeatBack(Vector3 v3Dst)
    {
        m_ltNetPath.Clear();
        base.BeatBack(v3Dst);
    }

    public void AimTo(Vector3 v3AimPoint)
    {
        m_v3NetAimPoint = v3AimPoint;
        m_bNetAimFresh = true;
    }

    public void Shoot(bool bShoot) => m_bNetShoot = bShoot;

    /// <summary>Hides the replica for as long as its owner is hidden. While it still fades, it may be ahead of what is reported.</summary>
    public void HideFor(float seconds)
    {
        if (m_fStealthAlphaRate >= 1 && m_bStealth != seconds > 0)
            SetStealth(seconds > 0, seconds);
        else if (seconds > 0)
            m_fStealthTime = seconds;
    }

    /// <summary>Asks the replica's behaviour tree to cast a skill on a hunter.</summary>
    public void UseSkill(int nSkill, int nSkillLevel, int nTargetUID)
    {
        m_bNetSkill = true;
        m_nNetSkillID = nSkill;
        m_pNetSkillTarget = m_GameScene?.GetPlayer(nTargetUID);
    }

    public void SetPlayerHUD(string sName)
    {
        m_NetPlayerHUD ??= Hud?.CreatePlayerHUD(this);
        m_NetPlayerHUD?.SetName(sName);
    }
}
