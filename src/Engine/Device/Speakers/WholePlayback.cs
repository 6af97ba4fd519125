using Raylib_cs;

namespace Zelko.Engine;

/// <summary>A short clip, played once from its start out of the device's own memory.</summary>
sealed class WholePlayback(LoadedClip clip, Sound sound, StreamFeeder feeder) : Playback(clip, sound.Stream, feeder)
{
    public override bool HasRunOut => IsSounding && !Raylib.IsSoundPlaying(sound);

    public override void Close()
    {
        // The library stops only what is not paused.
        Raylib.ResumeSound(sound);
        Raylib.StopSound(sound);
        Clip.GiveBack(this);
    }

    public void Unload() => Raylib.UnloadSoundAlias(sound);

    protected override void Begin() => Raylib.PlaySound(sound);

    protected override void Stop()
    {
        if (HasRunOut)
        {
            Close();
            return;
        }

        FadeOut();
        Feeder.Add(this);
    }
}
