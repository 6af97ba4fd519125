namespace Zelko;

/// <summary>Lets the events of one animation sound heavier on a boss than on a common monster.</summary>
public sealed class iGrendakAudioController : Component
{
    public const string BossSuffix = "_Boss";

    const string DeathCry = "_Death_";
    const string PainCry = "_Hurt_";

    public bool m_bBoss;

    /// <summary>Called by animation events. The controller is looked for late, as the actor may add it after this has woken.</summary>
    public void PlayAudioByMobType(string sName)
    {
        // A stunned monster falls with its death clip, but the player must hear that it still lives.
        if (Node.Root.Get<CCharBase>() is { isStun: true })
            sName = sName.Replace(DeathCry, PainCry);

        Node.Get<VAudioController>()?.PlayAudio(m_bBoss ? sName + BossSuffix : sName);
    }
}
