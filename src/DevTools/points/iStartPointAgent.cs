namespace Zelko;

/// <summary>Stands for one point in the editor: its node's place and scale are the point's, and the point goes with it.</summary>
public sealed class iStartPointAgent : Component
{
    public int nID;
    public iStartPointEditor? m_StartPointManager;

    public void Initialize(iStartPointEditor manager, int nID, Vector3 v3Pos, Vector3 v3Size)
    {
        (m_StartPointManager, this.nID) = (manager, nID);
        (Node.Position, Node.LocalScale) = (v3Pos, v3Size);
    }

    public void WritePoint() => m_StartPointManager?.SetPoint(nID, new CStartPoint { v3Pos = Node.Position, v3Size = Node.LocalScale });

    protected override void OnFrame() => WritePoint();

    protected override void OnDestroy() => m_StartPointManager?.DelPoint(nID);
}
