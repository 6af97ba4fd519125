namespace Zelko.Tests;

/// <summary>Lets a test define sound events of silent clips and hear what they play.</summary>
public abstract class AudioTest : EngineTest
{
    protected static readonly SoundClip A = new("a", 2), B = new("b", 2), C = new("c", 2);

    protected AudioTest() => Speaker = new SceneNode("speaker").Add<VAudioController>();

    protected VAudioController Speaker { get; }

    protected static VAudioManager Manager => VAudioManager.instance;

    protected static SceneNode Define(string name, params Component[] components)
    {
        var template = SceneNode.Template(() =>
        {
            var node = new SceneNode(name);
            node.Add(new SoundSource { Volume = 0.8f });
            node.Add<Ear>();
            foreach (var component in components)
                node.Add(component);
            return node;
        });
        Resources.Add(VAudioController.EventFolder + name, template);
        return template;
    }

    /// <summary>An event whose one clip can be seen playing on its source.</summary>
    protected static VAudioEffectRandom Once() => new() { audioClips = [A], cutoff = true };

    protected static VAudioEffectRandom Looping(bool isSfx) =>
        new() { audioClips = [A], isSfx = isSfx, loopMode = VAudioEffectRandom.LoopMode.SingleLoop };

    protected static SoundSource SourceOf(string name) => Scenes.All<SoundSource>().Single(source => source.Node.Name == name);

    /// <summary>The names of the clips that the event has played, in their order.</summary>
    protected static string Heard(string name) => SourceOf(name).Node.Get<Ear>()!.Heard;

    protected void Play(string name, int times = 1)
    {
        for (int i = 0; i < times; i++)
            Speaker.PlayAudio(name);
    }

    sealed class Ear : IVAudioLimit
    {
        public string Heard = "";

        public override bool isCanPlay => true;

        public override void OnAudioTrigger(SoundClip? clip) => Heard += clip?.Name;
    }
}
