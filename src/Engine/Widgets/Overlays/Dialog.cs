namespace Zelko.Engine;

/// <summary>
/// The message box that works in every scene. Its buttons stand from right to left; Enter answers with the first, Escape with the last.
/// </summary>
public sealed class Dialog : Overlay
{
    public const string TemplatePath = "Interface/Dialog";

    /// <summary>A key that comes as the box opens was meant for what stood there before.</summary>
    const float ReadingTime = 0.4f;

    /// <summary>A question that waits for its turn, and who hears the number of the button pressed.</summary>
    sealed record Message(string Title, string Text, string[] Captions, Action<int>? OnAnswer);

    sealed class State
    {
        public readonly Queue<Message> Waiting = [];
        public Dialog? Shown;
    }

    public Label? Title;
    public Label? Text;

    /// <summary>Takes the place of both when a message has no title.</summary>
    public Label? LoneText;

    public DialogButton[] Buttons = [];
    public float ButtonPitch;

    /// <summary>What lies behind the text and grows with it, the largest first.</summary>
    public Widget[] Frames = [];

    /// <summary>The height that a text may have before the box grows.</summary>
    public float TextRoom = float.PositiveInfinity;

    Message? message;
    float openTime;

    public static bool IsOpen => Own.Shown is { Alive: true };

    static State Own => Single<State>.Instance;

    /// <summary>Shows a message, after those before it are answered; the answer is the index of the pressed button.</summary>
    public static void Show(string title, string text, IReadOnlyList<string> captions, Action<int>? onAnswer = null)
    {
        Own.Waiting.Enqueue(new(title, text, captions.Count > 0 ? [.. captions] : ["OK"], onAnswer));
        ShowNext();
    }

    protected override void OnFrame()
    {
        openTime += Clock.RealDelta;
        if (openTime < ReadingTime)
            return;

        if (Input.Feed.WentDown(Key.Enter))
            Answer(0);
        else if (Input.Feed.WentDown(Key.Escape))
            Answer(ButtonCount - 1);
    }

    /// <summary>A box that has grown higher than the screen is made smaller as a whole.</summary>
    protected override void OnLate()
    {
        base.OnLate();
        if (Body != null && Frames is [var largest, ..])
            Body.LocalScale *= new Vector3(MathF.Min(1, Screen.Height / (largest.Node.LocalScale.Y * Body.LocalScale.Y)));
    }

    int ButtonCount => Math.Min(Buttons.Length, message?.Captions.Length ?? 0);

    internal void Answer(int button)
    {
        Node.Destroy();
        message?.OnAnswer?.Invoke(button);
        ShowNext();
    }

    static void ShowNext()
    {
        if (IsOpen || !Own.Waiting.TryDequeue(out var next))
            return;

        Own.Shown = Open<Dialog>(TemplatePath);
        Own.Shown?.Fill(next);
    }

    void Fill(Message shown)
    {
        message = shown;
        Title?.Text = shown.Title;
        if (shown.Title == "")
            Text = LoneText ?? Text;
        Text?.Text = shown.Text;
        foreach (var (index, button) in Buttons.Index())
        {
            button.Node.Active = index < ButtonCount;
            button.Node.LocalPosition = button.Node.LocalPosition with { X = ((ButtonCount - 1) / 2f - index) * ButtonPitch };
            button.Caption?.Text = shown.Captions.ElementAtOrDefault(index) ?? "";
        }
        MakeRoom();
    }

    void MakeRoom()
    {
        if (Text is not { Font: not null } text)
            return;

        // No line can be broken within a word, such as the name of a file.
        float size = MathF.Min(1, text.MaxWidth / text.PrintedWidth);
        text.Node.LocalScale *= size;
        text.MaxWidth /= size;
        float missing = MathF.Max(0, text.PrintedHeight * text.Node.LocalScale.Y - TextRoom);

        foreach (var frame in Frames)
            frame.Node.LocalScale += missing * Vector3.UnitY;
        Title?.Node.LocalPosition += missing / 2 * Vector3.UnitY;
        foreach (var button in Buttons)
            button.Node.LocalPosition -= missing / 2 * Vector3.UnitY;
    }
}

/// <summary>A button of the <see cref="Dialog"/> above it.</summary>
public sealed class DialogButton : Component
{
    public Label? Caption;

    public void OnClick()
    {
        var dialog = Node.GetAbove<Dialog>();
        dialog?.Answer(Array.IndexOf(dialog.Buttons, this));
    }
}
