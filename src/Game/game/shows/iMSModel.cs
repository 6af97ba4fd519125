namespace Zelko;

/// <summary>The actor of a model show: it walks, plays clips and makes sounds when it is told to.</summary>
public class iMSModel : Component
{
    const int ShortestClipName = 2;

    public string m_sAnimMove = "walk";
    public float m_fAnimMoveRate = 1;

    VAudioController? m_AudioController;
    Animation? m_Animation;
    Vector3 m_v3Src;
    Vector3 m_v3Dst;
    float m_fMoveTime;
    float m_fMoveTimeCount;

    protected override void OnWake()
    {
        m_AudioController = Node.Get<VAudioController>();
        m_Animation = Node.GetBelow<Animation>();
    }

    protected override void OnFrame()
    {
        if (m_fMoveTime <= 0)
            return;

        m_fMoveTimeCount += Clock.Delta;
        Node.Position = Maths.Lerp(m_v3Src, m_v3Dst, m_fMoveTimeCount / m_fMoveTime);
        Node.Forward = m_v3Dst - m_v3Src;
        if (m_fMoveTimeCount < m_fMoveTime)
            return;

        m_fMoveTime = 0;
        StopAnim(m_sAnimMove);
    }

    /// <summary>Walks to a point in so many seconds, with the clip matched to the pace; without time it stays put.</summary>
    public void Move(Vector3 v3Dst, string sAnim, float fAnimRate, float fTime)
    {
        m_v3Src = Node.Position;
        m_v3Dst = v3Dst;
        m_sAnimMove = sAnim;
        m_fAnimMoveRate = fAnimRate;
        m_fMoveTime = fTime;
        m_fMoveTimeCount = 0;
        if (fTime > 0 && sAnim.Length >= ShortestClipName)
            CrossAnim(sAnim, WrapMode.Loop, Vector3.Distance(m_v3Src, m_v3Dst) / fTime * fAnimRate, 0);
    }

    public void CrossAnim(string sAnim, WrapMode mode, float fSpeed, float fTime) => Prepare(sAnim, mode, fSpeed, fTime)?.CrossFade(sAnim);

    public void PlayAnim(string sAnim, WrapMode mode, float fSpeed, float fTime) => Prepare(sAnim, mode, fSpeed, fTime)?.Play(sAnim);

    Animation? Prepare(string clip, WrapMode mode, float speed, float time)
    {
        if (m_Animation?.Has(clip) != true)
            return null;

        var state = m_Animation[clip];
        state.Wrap = mode;
        state.Time = time;
        state.Speed = speed;
        return m_Animation;
    }

    /// <summary>Freezes a clip where it is.</summary>
    public void StopAnim(string sAnim)
    {
        if (m_Animation?.Has(sAnim) == true)
            m_Animation[sAnim].Speed = 0;
    }

    public void PlayAudio(string sName) => m_AudioController?.PlayAudio(sName);
}
