using Raylib_cs;

namespace Zelko.Engine;

/// <summary>A short clip, played once from its start out of the device's own memory.</summary>
sealed class WholePlayback(Voice voice, LoadedClip clip, Sound sound) : Playback(voice, clip, sound.Stream)
{
    public override bool HasRunOut => IsSounding && !Raylib.IsSoundPlaying(sound);

    public override void Release()
    {
        // The library stops only what is not paused.
        Raylib.ResumeSound(sound);
        Raylib.StopSound(sound);
        Clip.GiveBack(sound);
    }

    protected override void Begin() => Raylib.PlaySound(sound);
}
