namespace Zelko;

/// <summary>Sits on every pooled object: knows its parents while idle and in use, and returns it to its pool after a delay.</summary>
public class kwUIPoolObject : Component
{
    SceneNode? m_NodeFree;
    SceneNode? m_NodePlay;
    bool m_bFree;
    float m_fBackTime;
    float m_fBackTimeCount;

    public bool isFree => m_bFree;

    protected override void OnFrame()
    {
        if (m_fBackTime <= 0)
            return;

        m_fBackTimeCount += Clock.Delta;
        if (m_fBackTimeCount < m_fBackTime)
            return;

        ReturnAfter(0);
        TakeBack(0);
    }

    public void Initialize(SceneNode? nodefree, SceneNode? nodeplay)
    {
        m_NodeFree = nodefree;
        m_NodePlay = nodeplay;
        TakeBack(0);
    }

    /// <summary>Puts the object in use for some seconds (0: until it is taken back), without activating it.</summary>
    public void GiveOut(float fTime)
    {
        m_bFree = false;
        MoveBelow(m_NodePlay);
        ReturnAfter(fTime);
    }

    /// <summary>Returns the object at once, or after a delay unless a return is already pending.</summary>
    public void TakeBack(float fTime)
    {
        if (fTime > 0)
        {
            if (m_fBackTime <= 0)
                ReturnAfter(fTime);
            return;
        }

        m_bFree = true;
        MoveBelow(m_NodeFree);
        Node.LocalPosition = Vector3.Zero;
        Node.LocalRotation = Quaternion.Identity;
        Node.SetActiveWithChildren(false);
    }

    void ReturnAfter(float seconds)
    {
        m_fBackTime = seconds;
        m_fBackTimeCount = 0;
    }

    void MoveBelow(SceneNode? parent)
    {
        var scale = Node.LocalScale;
        Node.SetParent(parent is { Alive: true } ? parent : null);
        Node.LocalScale = scale;
    }
}
