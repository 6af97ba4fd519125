namespace Zelko.Content;

/// <summary>The menus' small motions. Each sets the scale or the place of the node that plays it, so give it one of its own.</summary>
static class Motions
{
    const int Keys = 16;

    /// <summary>Springs up to its size, as a popup does when it opens.</summary>
    public static Clip Pop => Scaling("pop", 0.2f, time => 1 - 0.14f * MathF.Pow(1 - time, 2) * MathF.Cos(time * 5));

    /// <summary>Swells for a moment: a value has changed, or a slot has been filled.</summary>
    public static Clip Swell => Scaling("swell", 0.35f, time => 1 + 0.25f * MathF.Sin(time * MathF.PI));

    /// <summary>Breathes, to draw the eye.</summary>
    public static Clip Pulse => Looped(Scaling("pulse", 1.2f, time => 1.04f + 0.04f * Shaping.Wave(time)));

    /// <summary>Breathes by the same few units on every side, however wide a frame is.</summary>
    public static Clip Breathe(Vector2 size) => Looped(new("breathe", 1.2f, new ClipTrack("", Scales: ClipTrack.Keys(Keys,
        time => new Vector3(Vector2.One + new Vector2(2.5f + 2.5f * Shaping.Wave(time)) / size, 1)))));

    /// <summary>Nods to and fro by a way.</summary>
    public static Clip Nod(float x, float y) =>
        Looped(new("nod", 1, new ClipTrack("", ClipTrack.Keys(Keys, time => new Vector3(x, y, 0) * Shaping.Wave(time)))));

    /// <summary>Gives a part the clip that code plays as its default.</summary>
    public static T Animated<T>(this T part, Clip clip) where T : Component
    {
        part.Node.Add<Animation>().Add(clip);
        return part;
    }

    /// <summary>Lets a part play a clip whenever it is shown.</summary>
    public static T Playing<T>(this T part, Clip clip) where T : Component
    {
        part.Node.Playing(clip);
        return part;
    }

    static Clip Scaling(string name, float length, Func<float, float> size) =>
        new(name, length, new ClipTrack("", Scales: ClipTrack.Keys(Keys, time => new Vector3(size(time), size(time), 1))));

    static Clip Looped(Clip clip)
    {
        clip.Wrap = WrapMode.Loop;
        return clip;
    }
}
