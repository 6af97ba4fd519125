namespace Zelko;

/// <summary>A message with buttons, shown above every scene. Its callback hears the index of the button that was pressed.</summary>
public sealed class MessageBox(string title, string message, Action<MessageBox, int>? callback, params string[]? captions)
{
    string[] buttons = [.. captions ?? []];

    public MessageBox(string title, string message, params string[]? captions) : this(title, message, null, captions)
    {
    }

    public string Guid { get; } = System.Guid.NewGuid().ToString();
    public string Title { get; set; } = title;
    public string Message { get; set; } = message;
    public Action<MessageBox, int>? Callback => callback;
    public int ButtonsCount => buttons.Length;

    public string this[int index] => buttons[index];

    public void SetButtons(params string[]? newCaptions) => buttons = [.. newCaptions ?? []];

    public void Show() => MessageBoxManager.Show(this);
}

/// <summary>Shows message boxes in the game's window and brings each answer back to its box, once.</summary>
public sealed class MessageBoxManager : Component
{
    /// <summary>An answer is the id of the box, this separator and the index of the button.</summary>
    public const string linkStr = "_&_";

    /// <summary>The boxes shown and not yet answered, by id.</summary>
    readonly Dictionary<string, MessageBox> messageBoxes = [];

    public static MessageBoxManager GetInstance() => Singles.OnNode<MessageBoxManager>("_MessageBoxScript");

    public static void Show(MessageBox box)
    {
        var manager = GetInstance();
        manager.messageBoxes[box.Guid] = box;
        string[] captions = [.. Enumerable.Range(0, box.ButtonsCount).Select(index => box[index])];
        Dialog.Show(box.Title, box.Message, captions, button => manager.HandleMessageBoxButtonClick(box.Guid + linkStr + button));
    }

    public void HandleMessageBoxButtonClick(string answer)
    {
        if (answer.Split(linkStr, StringSplitOptions.RemoveEmptyEntries) is [var id, var index, ..]
            && int.TryParse(index, out int button)
            && messageBoxes.Remove(id, out var box))
            box.Callback?.Invoke(box, button);
    }
}
