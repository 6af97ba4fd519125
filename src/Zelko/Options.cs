using System.Globalization;

namespace Zelko;

/// <summary>What the command line asks for.</summary>
sealed class Options
{
    const int SmallestSide = 200;
    const int LargestSide = 8192;

    /// <summary>One option: how it reads in the help, and how it takes its value; false for a value that does not fit.</summary>
    sealed record Option(string Name, string? Value, string Help, Func<Options, string, bool> Take);

    static readonly Option[] All =
    [
        new("--scene", "NAME", "start in a scene", (o, text) => Set(out o.Scene, text)),
        new("--level", "ID", "start a level, equipped as a player would be by then", (o, text) => Whole(text, out o.Level)),
        new("--template", "PATH", "show a template on a turntable", (o, text) => Set(out o.Template, text)),
        new("--clip", "NAME", "the clip that the template plays", (o, text) => Set(out o.Clip, text)),
        new("--bot", null, "let the bot play", (o, _) => Set(out o.Bot, true)),
        new("--habit", "NAME", $"how the bot fights: {string.Join(", ", BotHabit.All.Select(habit => habit.Name))}",
            (o, text) => (o.Habit = BotHabit.Named(text)) != null),
        new("--coop", "N", "let the bot hunt with others, and start a room of its own at N members",
            (o, text) => Whole(text, out o.Coop) && o.Coop is >= 1 and <= CGameNetManager.RoomSize),
        new("--touch", null, "touch control, with the mouse as the finger", (o, _) => Set(out o.Touch, true)),
        new("--developer", null, "developer keys, on-screen log and gizmos", (o, _) => Set(out o.Developer, true)),
        new("--seconds", "S", "end after S seconds, with exit code 1 if an error was logged", (o, text) => Time(text, out o.Seconds)),
        new("--shot", "FILE.png", "save the last picture", (o, text) => Set(out o.Shot, text)),
        new("--shots", "FOLDER", "save a picture every so often", (o, text) => Set(out o.Shots, text)),
        new("--every", "S", "the seconds between those pictures", (o, text) => Time(text, out o.Every)),
        new("--report", "FILE.json", "write outcome, errors and frame times", (o, text) => Set(out o.Report, text)),
        new("--no-window", null, "run without picture and sound, as fast as possible; with a server in real time",
            (o, _) => Set(out o.NoWindow, true)),
        new("--size", "WxH", "the window's size", (o, text) => Pair(text, 'x', out o.Size) && IsWindowSize(o.Size)),
        new("--position", "X,Y", "the window's place", (o, text) => Pair(text, ',', out o.Position)),
        new("--seed", "N", "the seed of all chance", (o, text) => Whole(text, out o.Seed)),
        new("--save", "FOLDER", "keep the save and the settings there; --scene and --level play with a copy of a save",
            (o, text) => Set(out o.Save, text)),
        new("--account", "NAME", "use another account, with a save of its own", (o, text) => Set(out o.Account, text) && IsName(text)),
        new("--server", "HOST[:PORT]", "play on this server from now on; may begin with https://; \"off\" forgets it",
            (o, text) => (o.Server = AccountServer.Parse(text)) != null),
        new("--help", null, "show this list", (o, _) => Set(out o.Help, true)),
    ];

    public string? Scene, Template, Clip, Shot, Shots, Report, Save, Account, Server;
    public BotHabit? Habit;
    public int? Level, Seed, Coop;
    public float? Seconds, Every;
    public (int X, int Y)? Size, Position;
    public bool Bot, Touch, Developer, NoWindow, Help;

    public static string Usage => string.Join('\n', All.Select(option => $"  {$"{option.Name} {option.Value}",-20} {option.Help}"));

    public bool TakesPictures => Shot != null || Shots != null;

    /// <summary>Nobody watches such a run, so its exit code has to tell whether all went well.</summary>
    public bool EndsByItself => Seconds != null || Shot != null;

    /// <summary>Jumping ahead, or letting the bot play, must not change the player's own progress.</summary>
    public bool IsPractice => JumpsAhead || Bot;

    public bool JumpsAhead => Starts > 0;

    int Starts => new object?[] { Scene, Level, Template }.Count(start => start != null);

    /// <summary>Reads the arguments; the answer is one line on what is wrong with them, or null.</summary>
    public string? Read(IEnumerable<string> arguments)
    {
        for (Queue<string> rest = new(arguments); rest.TryDequeue(out string? name);)
        {
            string? value = "";
            if (Array.Find(All, each => each.Name == name) is not { } option)
                return $"unknown option {name}; --help lists the options";
            if (option.Value != null && (!rest.TryDequeue(out value) || value.Length == 0))
                return $"{name} needs {option.Value}";
            if (!option.Take(this, value))
                return $"{name} needs {option.Value}, and \"{value}\" does not fit";
        }
        return Contradiction();
    }

    string? Contradiction() => this switch
    {
        { Starts: > 1 } => "choose one of --scene, --level and --template",
        { Clip: not null, Template: null } => "--clip needs --template",
        { Bot: true, Template: not null } => "the bot cannot play a template",
        { Bot: true, Touch: true } => "the bot cannot play by touch",
        { Habit: not null, Bot: false } => "--habit needs --bot",
        { Coop: not null, Bot: false } => "--coop needs --bot",
        { Coop: not null, Starts: > 0 } => "--coop begins at the title, where the game logs in",
        { Every: not null, Shots: null } => "--every needs --shots",
        { NoWindow: true, TakesPictures: true } => "pictures need a window",
        { NoWindow: true, Seconds: null } => "--no-window needs --seconds",
        _ => null,
    };

    static bool Set<T>(out T field, T value)
    {
        field = value;
        return true;
    }

    static bool Whole(string text, out int? number) =>
        (number = int.TryParse(text, CultureInfo.InvariantCulture, out int read) ? read : null) != null;

    static bool Time(string text, out float? seconds) =>
        (seconds = float.TryParse(text, CultureInfo.InvariantCulture, out float read) ? read : null) is > 0 and < float.MaxValue;

    static bool Pair(string text, char separator, out (int X, int Y)? pair)
    {
        pair = text.Split(separator) is [var first, var second] && Whole(first, out int? x) && Whole(second, out int? y)
            ? (x!.Value, y!.Value)
            : null;
        return pair != null;
    }

    static bool IsWindowSize((int X, int Y)? size) => size is ( >= SmallestSide and <= LargestSide, >= SmallestSide and <= LargestSide);

    // An account names a folder.
    static bool IsName(string text) => text.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-');
}
