using static Zelko.kAnimEnum;

namespace Zelko;

// How a hunter looks while it moves: walking with twisted legs, or flying with the jetpack.
public partial class CCharPlayer
{
    const float MoveFade = 0.5f;
    const float JetpackFade = 0.8f;
    const float LegTwistSpeed = 5;

    /// <summary>How much of a way must lead against the aim to be one back: whoever runs to the side aims a little past that.</summary>
    const float LeastRetreat = 0.25f;

    const string JetpackNozzlePath = "Dummy01/Dummy03/Dummy04";
    const string JetpackSound = "Mat_Jetpack";

    /// <summary>Walking sideways is walking forward or backward with the legs turned along the way, or the feet would slide.</summary>
    static readonly Dictionary<kCharMoveDir, (kAnimEnum Body, float LegYaw)> GroundMoves = new()
    {
        [kCharMoveDir.Forward] = (MoveForward, 0),
        [kCharMoveDir.ForwardLeft] = (MoveForward, -45),
        [kCharMoveDir.ForwardRight] = (MoveForward, 45),
        [kCharMoveDir.Back] = (MoveBack, 0),
        [kCharMoveDir.BackLeft] = (MoveBack, 45),
        [kCharMoveDir.BackRight] = (MoveBack, -45),
        [kCharMoveDir.Left] = (MoveBack, 90),
        [kCharMoveDir.Right] = (MoveForward, 90),
    };

    static readonly Dictionary<kCharMoveDir, (kAnimEnum Body, kAnimEnum Jetpack)> FlightMoves = new()
    {
        [kCharMoveDir.Forward] = (MoveForward, BackPack_Forward),
        [kCharMoveDir.ForwardLeft] = (MoveLeft, BackPack_Left),
        [kCharMoveDir.ForwardRight] = (MoveRight, BackPack_Right),
        [kCharMoveDir.Back] = (MoveBack, BackPack_Idle),
        [kCharMoveDir.BackLeft] = (MoveBack, BackPack_Left),
        [kCharMoveDir.BackRight] = (MoveBack, BackPack_Right),
        [kCharMoveDir.Left] = (MoveLeft, BackPack_Left),
        [kCharMoveDir.Right] = (MoveRight, BackPack_Right),
    };

    public kCharMoveMode m_CharMoveMode = kCharMoveMode.Fly;

    /// <summary>The direction whose clip plays; none while standing.</summary>
    public kCharMoveDir m_curMoveDir;

    public SceneNode? m_BackPack;
    public SceneNode? m_BackPackTrailNode;
    public SceneNode? m_BackPackTrailGas;
    readonly CAnimPlay m_BackPackAnimManager = new();
    readonly CAnimData m_BackPackAnimData = new();

    public void SetMoveMode(kCharMoveMode mode)
    {
        m_CharMoveMode = mode;
        SetBackPack(mode);
        InitAnimData();
        LoopAction(Idle);
        if (mode == kCharMoveMode.Fly)
            PlayAudio(JetpackSound);
    }

    /// <summary>Straps on the jetpack, in place of an earlier one; nothing unless the mode is flight.</summary>
    public void SetBackPack(kCharMoveMode mode)
    {
        if (mode != kCharMoveMode.Fly)
            return;

        ShowPendant(false);
        m_BackPack?.Destroy();
        m_BackPack = Attachments.HangCopy(PrefabManager.Get(PrefabPath.back_jetpack), m_BoneBack, GearRotation);
        if (m_BackPack == null)
            return;

        m_BackPackTrailNode = m_BackPack.Find(JetpackNozzlePath);
        m_BackPackTrailGas = Attachments.HangCopy(PrefabManager.Get(PrefabPath.trail_gas), m_BackPackTrailNode);
        m_BackPackAnimData.AddRange(HunterClips.Jetpack);
        m_BackPackAnimManager.Initialize(m_BackPack, m_BackPackAnimData);
        CollectRenderers();
        IdleJetpack();
    }

    void IdleJetpack() => m_BackPackAnimManager.CrossFade(BackPack_Idle, WrapMode.Loop, CAnimPlay.UsualFade, 1, 0);

    /// <summary>Chooses a replica's move clip from where it goes and where it aims.</summary>
    public void UpdateMoveAnim(Vector3 v3MoveDir, Vector3 v3ShootDir)
    {
        var move = Maths.Normal(Maths.Flat(v3MoveDir));
        var aim = Maths.Normal(Maths.Flat(v3ShootDir));
        SetMoveAnim(Vector3.Dot(move, aim) switch
        {
            > 0.5f => kCharMoveDir.Forward,
            < -LeastRetreat => kCharMoveDir.Back,
            _ => Vector3.Cross(move, aim).Y > 0 ? kCharMoveDir.Left : kCharMoveDir.Right,
        });
    }

    public void SetMoveAnim(kCharMoveDir dir)
    {
        if (dir == kCharMoveDir.None || dir == m_curMoveDir)
            return;

        m_curMoveDir = dir;
        if (m_CharMoveMode == kCharMoveMode.Fly)
            SetMoveAnimFly(dir);
        else
            SetMoveAnimGround(dir);
    }

    void SetMoveAnimGround(kCharMoveDir dir)
    {
        var (body, legYaw) = GroundMoves[dir];
        SetDownBodyYaw(legYaw, LegTwistSpeed);
        CrossAnim(body, WrapMode.Loop, MoveFade, 1, CAnimPlay.KeepTime);
    }

    /// <summary>Plays the run as fast as the hunter goes, so that a planted foot stays in its place under a heavy weapon too.</summary>
    protected void PaceLegs(float speed)
    {
        if (m_CharMoveMode == kCharMoveMode.Ground && m_curAnim is MoveForward or MoveBack)
            SetActionSpeed(m_curAnim, speed / HunterClips.RunSpeed);
    }

    void SetMoveAnimFly(kCharMoveDir dir)
    {
        var (body, jetpack) = FlightMoves[dir];
        m_BackPackAnimManager.CrossFade(jetpack, WrapMode.Loop, JetpackFade, 1, CAnimPlay.KeepTime);
        CrossAnim(body, WrapMode.Loop, MoveFade, 1, CAnimPlay.KeepTime);
    }

    public void StopMoveAnim()
    {
        if (IsRunning)
        {
            // A hurt hunter's upper body flinches by itself, but its legs must still stop running.
            if (IsCanAttack() || m_bHurting)
                LoopAction(Idle);
            IdleJetpack();
        }

        EndRun();
    }

    bool IsRunning => m_curAnim is MoveForward or MoveBack or MoveLeft or MoveRight;

    /// <summary>Straightens the legs. Whatever ends a run does so: a team mate falls or reels before the news of a halt arrives.</summary>
    void EndRun()
    {
        if (m_curMoveDir == kCharMoveDir.None)
            return;

        SetDownBodyYaw(0, LegTwistSpeed);
        m_curMoveDir = kCharMoveDir.None;
    }
}
