namespace Zelko.Content;

/// <summary>How a kind of sound event plays. How loud it is lies in its files.</summary>
public sealed record SoundManner
{
    const float Near = 7, Far = 14, Everywhere = 40;

    static readonly float[] Reaches = [Near, 10, Far];

    public static readonly SoundManner Music = new() { IsMusic = true, Loops = true, FadeInMilliseconds = 60, FadeOutSeconds = 1 };
    public static readonly SoundManner Ambience = Music with { BeginsAnywhere = true, FadeInMilliseconds = 1200 };
    public static readonly SoundManner Interface = new() { Limit = (1, 0.04f) };
    public static readonly SoundManner InterfaceLoop = new() { Loops = true };

    /// <summary>What happens on the battlefield and has no reason to vary, such as a tuned sound.</summary>
    public static readonly SoundManner Plain = new() { FullDistance = Near, Limit = (2, 0.1f) };

    public static readonly SoundManner Jet = new() { FullDistance = Near, Loops = true, BeginsAnywhere = true, FadeInMilliseconds = 60 };
    public static readonly SoundManner Shot = Plain with { VolumeSpread = 0.08f, Limit = (4, 0.1f), StepsBack = true };
    public static readonly SoundManner Blow = Plain with { VolumeSpread = 0.12f, PitchSpread = 0.05f, Limit = (3, 0.2f), StepsBack = true };

    /// <summary>A hunter must hear that a far shot has hit.</summary>
    public static readonly SoundManner Hit = Blow with { FullDistance = Far };

    public static readonly SoundManner Blast = Hit with { Limit = (3, 0.5f), StepsBack = false };
    public static readonly SoundManner Tread = Blow with { Limit = (3, 0.15f) };
    public static readonly SoundManner Cry = Blow with { PitchSpread = 0.04f, Interrupts = true, Limit = (2, 0.45f), StepsBack = false };

    /// <summary>It tells of a blow or a shot that can still be escaped, so each must be heard, also from afar.</summary>
    public static readonly SoundManner Warning = Cry with { FullDistance = Far, Limit = (4, 0.45f) };

    /// <summary>A hunter in a crowd is hit many times a second, and must not cry at each.</summary>
    public static readonly SoundManner Speech = Plain with { PitchSpread = 0.04f, Interrupts = true, Limit = (1, 1.5f) };

    /// <summary>Obeys the music switch instead of the sound switch.</summary>
    public bool IsMusic { get; init; }

    public bool Loops { get; init; }

    /// <summary>The loop starts at a random place, so that two of them do not sound as one.</summary>
    public bool BeginsAnywhere { get; init; }

    /// <summary>A new play ends the last one of the same creature, which has only one throat.</summary>
    public bool Interrupts { get; init; }

    /// <summary>The metres to which it has its full volume; without them it sounds the same everywhere.</summary>
    public float? FullDistance { get; init; }

    public float VolumeSpread { get; init; }

    public float PitchSpread { get; init; }

    public int FadeInMilliseconds { get; init; }

    /// <summary>How long it dies away when it is stopped, also across a change of scene.</summary>
    public float FadeOutSeconds { get; init; } = 0.08f;

    /// <summary>How often the event may begin within so many seconds, counted over all who play it.</summary>
    public (int Plays, float Seconds)? Limit { get; init; }

    /// <summary>For what is common in a fight: many at once grow quieter, so that cries, warnings and blasts stand out.</summary>
    public bool StepsBack { get; init; }

    /// <summary>The same, carrying as far as a creature of that heft does. Giants step back for nobody.</summary>
    public SoundManner For(Heft heft) => this with { FullDistance = Reaches[(int)heft], StepsBack = StepsBack && heft != Heft.Giant };

    /// <summary>The same for a creature that falls: the end of a giant is the high point of a hunt, however far off.</summary>
    public SoundManner ForTheEndOf(Heft heft) => heft == Heft.Giant ? For(heft) with { FullDistance = Everywhere } : For(heft);
}
