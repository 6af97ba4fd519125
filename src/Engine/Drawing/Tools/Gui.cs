namespace Zelko.Engine;

/// <summary>Plain controls for developer tools, asked for in <c>OnGui</c> in each frame. Their pixels count from the UPPER left.</summary>
public static class Gui
{
    static readonly Vector4 BoxColor = Colors.Hex(0x141c22, 0.85f);
    static readonly Vector4 ButtonColor = Colors.Hex(0x3a4854);
    static readonly Vector4 PointedColor = Colors.Hex(0x56697a);
    static readonly Vector4 FieldColor = Colors.Hex(0x06090c);

    /// <summary>A filled rectangle with a line of text at its upper left.</summary>
    public readonly record struct Item(Rect Area, Vector4 Fill, string Text, Vector4 TextColor);

    sealed class State
    {
        public readonly List<Item> Items = [];
        public Vector4 Color = Colors.White;
        public Rect EditedField;
        public TextEntry? Entry;
        public bool EntryShown;
    }

    /// <summary>The colour of the texts that follow; white at the beginning of each frame.</summary>
    public static Vector4 Color
    {
        get => Own.Color;
        set => Own.Color = value;
    }

    static State Own => Single<State>.Instance;

    public static void Label(Rect area, string text) => Add(area, Colors.Clear, text);

    /// <summary>Covers an area with a colour.</summary>
    public static void Fill(Rect area, Vector4 color) => Add(area, color, "");

    /// <summary>A dark plate with a title: the back of a small window.</summary>
    public static void Box(Rect area, string title = "") => Add(area, BoxColor, title);

    /// <summary>True in the frame in which it is pressed.</summary>
    public static bool Button(Rect area, string text)
    {
        Add(area, IsPointedAt(area) ? PointedColor : ButtonColor, text);
        return IsPressed(area);
    }

    /// <summary>A line that can be edited after a click into it; gives the text as it now stands.</summary>
    public static string TextField(Rect area, string text)
    {
        var gui = Own;
        if (IsPressed(area))
            (gui.EditedField, gui.Entry) = (area, TextEntry.Open(text));

        bool edited = gui.EditedField == area && gui.Entry != null;
        if (edited)
        {
            text = gui.Entry!.Text;
            gui.EntryShown = gui.Entry.Active;
        }
        Add(area, FieldColor, edited ? text + "_" : text);
        return text;
    }

    /// <summary>Runs <c>OnGui</c> of all components and gives what they asked for, in order.</summary>
    public static List<Item> Collect()
    {
        var gui = Own;
        gui.Items.Clear();
        gui.Color = Colors.White;
        gui.EntryShown = false;
        World.Current.Step(Hook.Gui);

        // A field that is gone must not keep the keyboard.
        if (!gui.EntryShown)
        {
            gui.Entry?.Close();
            gui.Entry = null;
        }
        return gui.Items;
    }

    static bool IsPointedAt(Rect area) => area.Contains(Input.MousePosition with { Y = Screen.Height - Input.MousePosition.Y });

    static bool IsPressed(Rect area) => Input.Down(Key.MouseLeft) && IsPointedAt(area);

    static void Add(Rect area, Vector4 fill, string text) => Own.Items.Add(new(area, fill, text, Color));
}
