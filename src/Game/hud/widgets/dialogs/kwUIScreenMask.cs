namespace Zelko;

/// <summary>One widget over the whole screen: it dims behind dialogs, fades the picture, or flashes blood.</summary>
public class kwUIScreenMask : Component
{
    /// <summary>A layer that dialogs want dimmed, and how many of them want it.</summary>
    sealed class CMaskInfo(float z, int depth)
    {
        public readonly float z = z;
        public readonly int depth = depth;
        public int count = 1;
    }

    /// <summary>How dark it is behind a dialog.</summary>
    public const float DimAlpha = 0.8f;

    const float FadeZ = -100;

    /// <summary>Whether the mask keeps touches from what lies behind it.</summary>
    public bool isCollider = true;

    public HitBox? mCollider;
    public Widget mSprite;
    Anchor? mAnchor;
    bool m_bInProcess;
    bool m_bFinishHide;
    float m_fSrc;
    float m_fDst;
    float m_fSpeed;
    float m_fRate;
    readonly List<CMaskInfo> m_ltMaskInfo = [];

    protected override void OnWake()
    {
        mAnchor = Node.GetAbove<Anchor>();
        mCollider?.Enabled = isCollider;
        mSprite.Pivot = Pivot.Center;
        Node.Active = false;
    }

    protected override void OnFrame()
    {
        if (!m_bInProcess)
            return;

        m_fRate += m_fSpeed * Clock.Delta;
        mSprite.Alpha = Lerp(m_fSrc, m_fDst, m_fRate);
        if (m_fRate < 1)
            return;

        m_bInProcess = false;
        Node.Active = !m_bFinishHide;
    }

    /// <summary>Asks for a dimming layer or gives it up; the nearest layer asked for is the one shown.</summary>
    public void ShowMask(bool show, float z, int depth, float alpha)
    {
        if (show)
            AddRequest(z, depth);
        else
            RemoveRequest(z, depth);

        // A fade that ran on would take the dimming away from under an open dialog.
        m_bInProcess = false;
        if (m_ltMaskInfo is not [var nearest, ..])
        {
            Node.Active = false;
            return;
        }

        mSprite.Depth = nearest.depth;
        Cover(nearest.z, alpha, takesTouches: true);
    }

    /// <summary>Lets the picture come out of the mask.</summary>
    public void FadeIn(float seconds) => Fade(1, 0, seconds);

    /// <summary>Lets the picture vanish under the mask, which stays.</summary>
    public void FadeOut(float seconds) => Fade(0, 1, seconds);

    public static float Lerp(float source, float target, float rate) => MyUtils.Lerp(source, target, rate);

    void AddRequest(float z, int depth)
    {
        if (FindRequest(z, depth) is { } request)
        {
            request.count++;
            return;
        }

        int position = m_ltMaskInfo.Count;
        while (position > 0 && m_ltMaskInfo[position - 1].z > z)
            position--;
        if (position < m_ltMaskInfo.Count)
            Log.Info("inster " + position);
        m_ltMaskInfo.Insert(position, new CMaskInfo(z, depth));
    }

    void RemoveRequest(float z, int depth)
    {
        if (FindRequest(z, depth) is { } request && --request.count == 0)
            m_ltMaskInfo.Remove(request);
    }

    CMaskInfo? FindRequest(float z, int depth)
    {
        foreach (var request in m_ltMaskInfo)
            if (request.z == z && request.depth == depth)
                return request;
        return null;
    }

    void Fade(float from, float to, float seconds)
    {
        m_fSrc = from;
        m_fDst = to;
        m_fSpeed = 1 / seconds;
        m_fRate = 0;
        m_bFinishHide = to == 0;
        m_bInProcess = seconds != 0;
        // A picture that comes out of the mask can be touched: players press the trigger before they see all.
        Cover(FadeZ, m_bInProcess ? from : to, takesTouches: !m_bFinishHide);
        Node.Active = m_bInProcess || !m_bFinishHide;
    }

    void Cover(float z, float alpha, bool takesTouches)
    {
        mCollider?.Enabled = isCollider && takesTouches;
        Node.LocalScale = new Vector3(Screen.Size / HudScreen.ScaleOf(mAnchor), 1);
        Node.LocalPosition = Node.LocalPosition with { Z = z };
        mSprite.Alpha = alpha;
        Node.Active = true;
    }
}
