namespace Zelko.Content;

/// <summary>How heavy a creature sounds.</summary>
public enum Heft { Small, Large, Giant }

/// <summary>What a creature's throat does; every voice has its own.</summary>
public enum CryKind { Roar, Growl, Attack, Hurt, Death }

/// <summary>What a creature's body does; all of one heft share these.</summary>
public enum BodyNoise { Step, Slam, Fall, Dig, Swing, Wing, Spit }

/// <summary>The voices that the creatures' clips name.</summary>
public static class CreatureVoices
{
    /// <summary>A boss without a row of its own has the voice of its species.</summary>
    public static readonly IReadOnlyDictionary<string, Heft> All = new Dictionary<string, Heft>
    {
        ["Rex"] = Heft.Giant,
        ["Ridgeback"] = Heft.Giant,
        ["Stego"] = Heft.Giant,
        ["PteroGiant"] = Heft.Giant,
        ["Trike_Boss"] = Heft.Giant,
        ["Trike"] = Heft.Large,
        ["Ankylo"] = Heft.Large,
        ["Dilo_Boss"] = Heft.Large,
        ["Raptor_Boss"] = Heft.Large,
        ["Ptero_Boss"] = Heft.Large,
        ["Dilo"] = Heft.Small,
        ["Raptor"] = Heft.Small,
        ["Ptero"] = Heft.Small,
        ["Worm"] = Heft.Small,
    };

    /// <summary>What no creature's clip asks for, so that it is not made.</summary>
    static readonly string[] Unheard =
    [
        "Attack_Worm", "Death_Worm", "Growl_Worm", "Growl_Dilo", "Growl_Ptero", "Growl_Ptero_Boss", "Roar_Ptero",
        "Dig_Small", "Slam_Small", "Spit_Giant",
    ];

    public static bool IsHeard(string sound) => !Unheard.Contains(sound);

    public static string SoundOf(CryKind cry, string voice) => $"{cry}_{voice}";

    public static string SoundOf(BodyNoise noise, Heft heft) => $"{noise}_{heft}";
}
