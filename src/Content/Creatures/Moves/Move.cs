namespace Zelko.Content;

/// <summary>A motion for any creature of one carriage: curves laid over its standing, stepping or flying.</summary>
public sealed record Move
{
    static readonly Channel[] Lateral =
        [Channel.X, Channel.Yaw, Channel.Roll, Channel.NeckYaw, Channel.HeadYaw, Channel.HeadRoll, Channel.TailYaw, Channel.Spin];

    readonly Curve[] curves;

    /// <param name="curves">The <see cref="Curve"/>s, each on a line of its own.</param>
    public Move(float seconds, string curves = "")
    {
        End = seconds;
        string[] texts = curves.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        this.curves = Array.ConvertAll(texts, text => new Curve(text));
    }

    /// <summary>The part of the curves' time that is played.</summary>
    public float Start { get; private init; }

    public float End { get; private init; }

    /// <summary>When the blow lands or the shot leaves, in the curves' time.</summary>
    public float? Contact { get; init; }

    public bool Loops { get; init; }

    /// <summary>The metres a second that the feet step for, negative backward. The clip then lasts whole strides.</summary>
    public float Speed { get; private init; }

    public int Strides { get; init; } = 1;

    /// <summary>The feet step round on the spot, toward the acting side.</summary>
    public bool StepsRound { get; init; }

    /// <summary>Played on the wing by a creature that can also walk.</summary>
    public bool Aloft { get; init; }

    /// <summary>The side that acts: -1 left, 1 right.</summary>
    public int Side { get; private init; } = -1;

    public Cue[] Cues { get; init; } = [];

    /// <summary>The same move to the other side.</summary>
    public Move Mirrored() => this with { Side = -Side };

    /// <summary>A part of this move, for an attack that the game plays in phases.</summary>
    public Move Between(float start, float end) =>
        this with { Start = start, End = end, Contact = Contact >= start && Contact < end ? Contact : null };

    /// <summary>This move over a gait, repeating.</summary>
    public Move At(float speed) => this with { Speed = speed, Loops = true };

    public Move With(params Cue[] cues) => this with { Cues = [.. Cues, .. cues] };

    /// <summary>This move with an effect at its moment of contact.</summary>
    public Move Showing<T>(int effect) where T : _iAnimEventBase => With(Cue.Effect<T>(Contact!.Value, effect));

    /// <summary>The share of the move that has passed at a time of its curves.</summary>
    public float ProgressAt(float time) => (time - Start) / (End - Start);

    public bool Uses(Channel channel) => Array.Exists(curves, curve => curve.Channel == channel);

    public Channels Read(float progress, float seconds)
    {
        var channels = new Channels(progress, seconds);
        foreach (var curve in curves)
            channels[curve.Channel] += curve.At(float.Lerp(Start, End, progress));
        foreach (var channel in Lateral)
            channels[channel] *= -Side;
        return channels;
    }
}
