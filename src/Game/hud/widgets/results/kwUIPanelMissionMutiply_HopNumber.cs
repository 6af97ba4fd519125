namespace Zelko;

/// <summary>A number that counts on to each new value.</summary>
public class kwUIPanelMissionMutiply_HopNumber : Component
{
    const float CountTime = 1.5f;

    kwUIHopNumber? m_AnimScript;
    int m_nValue;

    public int Value
    {
        get => m_nValue;
        set
        {
            m_AnimScript?.Go(m_nValue, value, CountTime);
            m_nValue = value;
        }
    }

    protected override void OnWake() => m_AnimScript = Node.Get<kwUIHopNumber>();

    public bool IsAnim() => m_AnimScript is { isHop: true };
}
