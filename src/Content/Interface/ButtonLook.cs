namespace Zelko.Content;

/// <summary>What a button is for, which gives it its colour. A screen has one <see cref="Main"/> button.</summary>
enum Purpose { Main, Plain, Gain, Crystal, Warning }

/// <summary>The frames of a button's states, and how far its face sinks while it is pressed.</summary>
sealed record ButtonLook(string Normal, string Pressed, string Disabled, float Travel = 0)
{
    static readonly Dictionary<Purpose, string> Colors = new()
    {
        [Purpose.Main] = "amber",
        [Purpose.Plain] = "night",
        [Purpose.Gain] = "moss",
        [Purpose.Crystal] = "sky",
        [Purpose.Warning] = "ember",
    };

    /// <summary>For what is on or off; it looks pressed while it is off.</summary>
    public static readonly ButtonLook Switch = new(Long(Purpose.Crystal).Normal, Long(Purpose.Plain).Normal, Long(Purpose.Plain).Normal);

    /// <summary>For a caption, and perhaps a sign before it.</summary>
    public static ButtonLook Long(Purpose purpose) => Of("btn." + Colors[purpose]);

    /// <summary>For a sign alone.</summary>
    public static ButtonLook Square(Purpose purpose) => Of("key." + Colors[purpose]);

    /// <summary>The look to which this normal frame belongs.</summary>
    public static ButtonLook Of(string frame) => new(frame, frame + ".p", frame + ".d", Travel: 1.8f);
}
