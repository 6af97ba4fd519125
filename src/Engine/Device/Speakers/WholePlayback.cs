using Raylib_cs;

namespace Zelko.Engine;

/// <summary>A short clip, played once from its start out of the device's own memory.</summary>
sealed class WholePlayback(LoadedClip clip, Sound sound) : Playback(clip, sound.Stream)
{
    public override bool HasRunOut => IsSounding && !Raylib.IsSoundPlaying(sound);

    public void Close() => Raylib.UnloadSoundAlias(sound);

    protected override void Begin() => Raylib.PlaySound(sound);

    protected override void Stop()
    {
        // The library stops only what is not paused.
        Raylib.ResumeSound(sound);
        Raylib.StopSound(sound);
        Clip.GiveBack(this);
    }
}
