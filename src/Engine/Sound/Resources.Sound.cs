namespace Zelko.Engine;

public static partial class Resources
{
    public static SoundClip? Sound(string path) => Reported(path, FindSound(path));

    static SoundClip? FindSound(string path) => Find(path, ".wav", SoundClip.Read) ?? Find(path, ".qoa", SoundClip.Read);
}
