using System.Text.RegularExpressions;

namespace Zelko.Bake;

/// <summary>Looks up the texts in the game's source that name content, known by their shape or by the call around them.</summary>
sealed class NamesInCode(NamesInUse known)
{
    static readonly string[] Sources = ["src/Game", "src/Menus", "src/DevTools"];

    /// <summary>These hold the names of attributes and the stems of paths, and the resource ids are checked one by one.</summary>
    const string TableReaders = "src/Game/data/";

    /// <summary>An item may have a passing glow of this name; ours glow until they are picked up.</summary>
    const string OptionalNode = "item_03_pfb";

    /// <summary>The menus build the paths of their pictures on these.</summary>
    static readonly string[] PictureRoots = ["Artist/Textrues", "Artist/Atlas"];

    readonly (string Kind, Regex Pattern, Func<string, bool> Exists)[] kinds =
    [
        ("sound event", new("\"((?:UI|Weapon|Fx|BGM|Amb|SVO|Mat|Ani)_\\w+)\""),
            name => Resources.Has(VAudioController.EventFolder + name) || known.HasClip(name)),
        ("template", new("\"(Artist/[^\"{]*[^\"/])\""), path => PictureRoots.Contains(path) || Resources.Has(path)),
        ("HUD template", new("\"(Tolv\\w+)\""), name => Resources.Has("Artist/GameUI/" + name)),
        ("node", new("(?:\\.Find\\(|Path = )(?:\\w+ \\+ )?\"/?(?!Artist/|_Config/)([^\"]+)\""),
            path => path == OptionalNode || known.HasNode(path)),
        ("clip", new("Clip = \"(\\w+)\""), known.HasClip),
        ("atlas frame", new("(?:SetIcon\\(|SetBG\\(|(?:Frame|Icon|\\.texture) = )\"(\\w+)\"[;)]"), known.HasFrame),
    ];

    public IEnumerable<string> FindFaults(string repository) =>
        from source in Sources
        from file in Directory.GetFiles(Path.Combine(repository, source), "*.cs", SearchOption.AllDirectories).Order()
        let name = Path.GetRelativePath(repository, file).Replace('\\', '/')
        where !name.StartsWith(TableReaders)
        from fault in FindFaults(name, File.ReadLines(file))
        select fault;

    public IEnumerable<string> FindFaults(string file, IEnumerable<string> lines) =>
        from line in lines.Index()
        where line.Item.Contains('"')
        from kind in kinds
        from match in kind.Pattern.Matches(line.Item)
        where !kind.Exists(match.Groups[1].Value)
        select $"{file}:{line.Index + 1}: there is no {kind.Kind} {match.Groups[1].Value}";
}
