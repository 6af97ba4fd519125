namespace Zelko;

/// <summary>Plays a battle's music and ambience, on a node that goes with the scene. An empty name means none.</summary>
public sealed class CSoundScene
{
    VAudioController? m_AudioController;
    string m_sBGM = "";
    string m_sBGMInterlude = "";
    string m_sAmbienceBGM = "";
    string m_sAmbience = "";

    public static CSoundScene GetInstance() => Single<CSoundScene>.Instance;

    public VAudioController AudioController => m_AudioController is { Alive: true }
        ? m_AudioController
        : m_AudioController = new SceneNode("SceneAudioController").Add<VAudioController>();

    public void Initialize() => Clear();

    /// <summary>Forgets the names, without stopping anything.</summary>
    public void Clear() => m_sBGM = m_sBGMInterlude = m_sAmbienceBGM = m_sAmbience = "";

    /// <summary>Changes the music; an empty name plays the current one again.</summary>
    public void PlayBGM(string? sBGM = "")
    {
        Log.Info($"player bgm {sBGM}");
        PlayOrResume(ref m_sBGM, sBGM);
    }

    /// <summary>Stops the music, which stays the current one.</summary>
    public void StopBGM() => AudioController.StopAudio(m_sBGM);

    public void PlayAmbienceBGM(string? sAmbienceBGM = "") => PlayOrResume(ref m_sAmbienceBGM, sAmbienceBGM);

    public void StopAmbienceBGM() => AudioController.StopAudio(m_sAmbienceBGM);

    /// <summary>Plays another music for a while, until <see cref="StopBGMInterlude"/> brings the current one back.</summary>
    public void PlayBGMInterlude(string? sBGMInterlude)
    {
        StopBGM();
        Change(ref m_sBGMInterlude, sBGMInterlude);
    }

    public void StopBGMInterlude()
    {
        Change(ref m_sBGMInterlude, "");
        AudioController.PlayAudio(m_sBGM);
    }

    public void PlayAmbience(string? sAmbiance) => Change(ref m_sAmbience, sAmbiance);

    public void StopAmbience()
    {
        // A flight over a place has the ambience of the hunt there, which must not end with it.
        if (m_sAmbience == m_sAmbienceBGM)
            m_sAmbience = "";
        else
            Change(ref m_sAmbience, "");
    }

    public void Destroy()
    {
        if (m_AudioController is { Alive: true })
        {
            foreach (string name in new[] { m_sBGM, m_sBGMInterlude, m_sAmbienceBGM, m_sAmbience })
                m_AudioController.StopAudio(name);
            m_AudioController.Node.Destroy();
        }

        m_AudioController = null;
        Clear();
    }

    void PlayOrResume(ref string current, string? name)
    {
        if (string.IsNullOrEmpty(name))
            AudioController.PlayAudio(current);
        else
            Change(ref current, name);
    }

    void Change(ref string current, string? name)
    {
        AudioController.StopAudio(current);
        current = name ?? "";
        AudioController.PlayAudio(current);
    }
}
