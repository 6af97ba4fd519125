namespace Zelko;

/// <summary>How often a hunter has been admired; it bumps with each new value.</summary>
public class kwUIPanelMissionMutiply_BeadmireCount : Component
{
    kwUIAnimationBump? m_AnimScript;
    Label? m_Label;
    int m_nValue;

    public int Value
    {
        get => m_nValue;
        set
        {
            m_nValue = value;
            m_Label?.Write($"{value}");
            m_AnimScript?.Go();
        }
    }

    protected override void OnWake()
    {
        m_AnimScript = Node.Get<kwUIAnimationBump>();
        m_Label = Node.Get<Label>();
    }
}
