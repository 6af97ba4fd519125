namespace Zelko;

/// <summary>An animation without motion, for a widget that must carry one but should keep still.</summary>
public class kwUILevelAnimation : Component
{
    public bool m_bActive;

    public void Go()
    {
    }

    public void Stop()
    {
    }
}
