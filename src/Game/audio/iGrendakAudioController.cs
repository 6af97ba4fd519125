namespace Zelko;

/// <summary>Lets the events of one animation sound heavier on a boss than on a common monster.</summary>
public sealed class iGrendakAudioController : Component
{
    public const string BossSuffix = "_Boss";

    public bool m_bBoss;

    /// <summary>Called by animation events. The controller is looked for late, as the actor may add it after this has woken.</summary>
    public void PlayAudioByMobType(string sName) => Node.Get<VAudioController>()?.PlayAudio(m_bBoss ? sName + BossSuffix : sName);
}
