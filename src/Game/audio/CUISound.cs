namespace Zelko;

/// <summary>Plays the interface's sounds and the menus' music, which go on across changes of scene.</summary>
public sealed class CUISound
{
    VAudioController? m_AudioController;

    public static CUISound GetInstance() => Single<CUISound>.Instance;

    public VAudioController AudioController
    {
        get
        {
            if (m_AudioController is { Alive: true })
                return m_AudioController;

            var node = new SceneNode("UIAudioController");
            node.KeepAcrossScenes();
            return m_AudioController = node.Add<VAudioController>();
        }
    }

    public void Play(string sName) => AudioController.PlayAudio(sName);

    public void Stop(string sName) => AudioController.StopAudio(sName);

    public void Destroy()
    {
        m_AudioController?.Node.Destroy();
        m_AudioController = null;
    }
}
