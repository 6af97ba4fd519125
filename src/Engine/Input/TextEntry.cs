using System.Globalization;

namespace Zelko.Engine;

/// <summary>A line that the player types. While it is active it has the keyboard; Enter is done and Escape takes all back.</summary>
public sealed class TextEntry
{
    sealed class State
    {
        public TextEntry? Open;
    }

    readonly string initial;

    TextEntry(string text, string title, bool secret) => (initial, Text, Title, Secret) = (text, text, title, secret);

    /// <summary>The entry that has the keyboard.</summary>
    public static TextEntry? Current => Single<State>.Instance.Open;

    /// <summary>What stands in the line; its owner may write it back to undo a change.</summary>
    public string Text { get; set; }

    public string Title { get; }

    /// <summary>Whether the characters are shown as dots.</summary>
    public bool Secret { get; }

    public bool Active => Current == this;

    /// <summary>Whether the player has confirmed the text.</summary>
    public bool Done { get; private set; }

    public static TextEntry Open(string text = "", string title = "", bool secret = false)
    {
        var entry = Single<State>.Instance.Open = new(text, title, secret);
        TextEntryView.Show(entry);
        return entry;
    }

    public void Close()
    {
        if (Active)
            Single<State>.Instance.Open = null;
    }

    internal void Take(InputFeed feed)
    {
        Text += feed.Typed;
        if (feed.WentDown(Key.Backspace) && Text.Length > 0)
            Text = Text[..StringInfo.ParseCombiningCharacters(Text)[^1]];
        Done = feed.WentDown(Key.Enter);
        bool isCancelled = !Done && feed.WentDown(Key.Escape);
        if (isCancelled)
            Text = initial;
        if (Done || isCancelled)
            Close();
    }
}
