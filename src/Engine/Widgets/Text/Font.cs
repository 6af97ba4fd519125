namespace Zelko.Engine;

/// <summary>A character's place on the font's page, its offset from the pen at the top of the line, and how far it moves the pen.</summary>
public readonly record struct Glyph(Rect Points, Vector2 Offset, float Advance);

/// <summary>A bitmap font, described in the AngelCode text format.</summary>
public sealed class Font : IResource
{
    /// <summary>A second description under this ending lists the outlines of the same characters.</summary>
    public const string RimEnding = "_rim";

    const char Substitute = '?';

    static readonly Dictionary<string, int> LeastTokens = new() { ["char"] = 9, ["kerning"] = 4, ["common"] = 6 };

    readonly Dictionary<int, Glyph> glyphs = [];
    readonly Dictionary<(int First, int Second), int> kerning = [];

    /// <summary>Reads a description; a line that is too short is logged and ends the reading.</summary>
    public Font(string path, string description)
    {
        Page = new AtlasPage(path);
        foreach (string line in description.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            string[] tokens = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (tokens.Length < LeastTokens.GetValueOrDefault(tokens[0]))
            {
                Log.Error($"Too few entries in a '{tokens[0]}' line ({path}, {tokens.Length}):\n{line}");
                return;
            }
            if (!ReadLine(tokens, path))
                return;
        }
    }

    public AtlasPage Page { get; private set; }

    /// <summary>In points of the page; a label of size 1 makes it one unit.</summary>
    public int LineHeight { get; private set; } = 1;

    /// <summary>The points from the top of a line to where its letters stand.</summary>
    public int BaseLine { get; private set; }

    /// <summary>In points, as the description tells it.</summary>
    public (int Width, int Height) PageSize { get; private set; }

    public IReadOnlyDictionary<int, Glyph> Glyphs => glyphs;

    public IReadOnlyDictionary<(int First, int Second), int> Kernings => kerning;

    public Font? Rim { get; private set; }

    /// <summary>The font at a resource path, with its outlines when it has them.</summary>
    public static Font? Load(string path) => Resources.Load(path, ".fnt", file => new Font(path, File.ReadAllText(file))
    {
        Rim = Resources.Has(path + RimEnding) ? Load(path + RimEnding) : null,
    });

    /// <summary>A character that the font lacks shows as a question mark.</summary>
    public Glyph this[char character] => glyphs.TryGetValue(character, out var glyph) ? glyph : glyphs.GetValueOrDefault(Substitute);

    /// <summary>The points by which the pen moves before a character that follows another.</summary>
    public int Kerning(char first, char second) => kerning.GetValueOrDefault((first, second));

    /// <summary>The width of the longest line in line heights, not counting colour marks.</summary>
    public float PrintedWidth(ReadOnlySpan<char> text)
    {
        var layout = new TextLayout();
        layout.Arrange(this, text);
        return layout.Width;
    }

    // Values are taken by their position, whatever their keys are. False for a font of several pages, which cannot be used.
    bool ReadLine(string[] tokens, string path)
    {
        string Text(int index) => tokens[index].Split('=', 2) is [_, var value] ? value : "";
        int Number(int index) => int.TryParse(Text(index), out int number) ? number : 0;

        switch (tokens[0])
        {
            case "char":
                glyphs[Number(1)] = new(new Rect(Number(2), Number(3), Number(4), Number(5)), new Vector2(Number(6), Number(7)), Number(8));
                break;
            case "kerning":
                kerning[(Number(1), Number(2))] = Number(3);
                break;
            case "common":
                LineHeight = Math.Max(1, Number(1));
                BaseLine = Number(2);
                PageSize = (Number(3), Number(4));
                return Number(5) == 1;
            case "page" when tokens.Length >= 3:
                Page = AtlasPage.Beside(path, Text(2).Replace("\"", "").Replace(".png", "").Replace(".tga", ""));
                break;
        }
        return true;
    }
}
