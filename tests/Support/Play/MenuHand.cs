namespace Zelko.Tests;

/// <summary>Works the real menus with pointer and keys, and lets the frames pass that each deed takes. Tests and sheets share it.</summary>
public static class MenuHand
{
    const float Frame = 1f / 60;
    const float LongestWait = 5;

    /// <summary>Long enough for a popup to spring open, and for the next click to be one of its own.</summary>
    const float Breath = 0.5f;

    /// <summary>Enters a menu by the name of its controller, and waits until it can be used.</summary>
    public static T Open<T>() where T : MenuScene
    {
        Scenes.LoadNow(typeof(T).Name);
        return Arrive<T>();
    }

    /// <summary>Waits until this menu is on the screen and has faded in.</summary>
    public static T Arrive<T>() where T : MenuScene
    {
        Pass(Frame);
        for (float waited = 0; MenuPointer.Scene is not T { IsReady: true }; waited += Frame)
        {
            if (waited > LongestWait)
                throw new InvalidOperationException($"{typeof(T).Name} does not come; there is {MenuPointer.Scene}");
            Pass(Frame);
        }
        return (T)MenuPointer.Scene!;
    }

    /// <summary>Clicks a button that calls this handler, which must be there for a player to click.</summary>
    public static void Click(string handler, int index = 0) => Click(
        MenuPointer.Buttons(handler).ElementAtOrDefault(index)
        ?? throw new InvalidOperationException($"no button {index} for {handler} can be clicked"));

    /// <summary>Clicks the first button of each handler, one after the other.</summary>
    public static void ClickAll(params string[] handlers) => Array.ForEach(handlers, handler => Click(handler));

    /// <summary>Closes the popups with which a menu greets the player.</summary>
    public static void ClickNewsAway()
    {
        while (BotVillage.Interruption() is { } button)
            Click(button);
    }

    /// <summary>Clicks through the tutorial's words and on its targets, until it has led far enough.</summary>
    public static void FollowGuide(Func<bool> until)
    {
        const int MostClicks = 12;
        for (int clicks = 0; !until(); clicks++)
        {
            if (clicks == MostClicks)
                throw new InvalidOperationException($"the guide leads no further than {Sight()}");
            Click(nameof(MenuScene.VUIEvent_ClickNewHelp));
        }
    }

    /// <summary>Clicks where a part stands, whatever lies before it.</summary>
    public static void Click(Component part) => Do(MenuPointer.Click(part));

    /// <summary>Clicks where a part stands now, so many times and as fast as a hand can, which strays from click to click.</summary>
    public static void ClickFast(Component part, int times)
    {
        const float BetweenClicks = 0.12f;
        var place = MenuPointer.PixelOf(part.Node);
        var stray = new Vector2(0.02f * Screen.Height, 0);
        for (int click = 0; click < times; click++)
        {
            foreach (var _ in MenuPointer.Click(click % 2 == 0 ? place - stray : place + stray))
                Pass(Frame);
            Pass(BetweenClicks);
        }
        Pass(Breath);
    }

    public static void DoubleClick(string handler, int index = 0) => ClickFast(MenuPointer.Buttons(handler)[index], times: 2);

    /// <summary>Clicks at a point of the menu.</summary>
    public static void Click(float x, float y) => Do(MenuPointer.Click(MenuPointer.PixelOf(new Vector2(x, y))));

    /// <summary>The scene and what can be clicked in it, for the message of a test that is stuck.</summary>
    public static string Sight() => $"{MenuPointer.Scene?.GetType().Name} with " + string.Join(", ",
        Scenes.Any<VUI>()?.Node.GetAllBelow<VUIButton>().Where(MenuPointer.CanClick).Select(button => button.invokeFunctionName) ?? []);

    public static bool CanClick(string handler) => MenuPointer.Buttons(handler).Count > 0;

    /// <summary>Drags between two points of the menu.</summary>
    public static void Drag(Vector2 from, Vector2 to) =>
        Do(MenuPointer.Drag(MenuPointer.PixelOf(from), MenuPointer.PixelOf(to), frames: 10));

    public static void Wheel(Component part, float notches) => Do(MenuPointer.Wheel(MenuPointer.PixelOf(part.Node), notches));

    public static void Escape()
    {
        Input.Feed.Tap(Key.Escape);
        Pass(Breath);
    }

    /// <summary>Writes into the text field that is open, in place of what it holds.</summary>
    public static void Type(string text)
    {
        TextEntry.Current!.Text = "";
        Input.Feed.Type(text);
        Input.Feed.Tap(Key.Enter);
        Pass(Breath);
    }

    public static void Pass(float seconds)
    {
        for (int frame = 0; frame < MathF.Round(seconds / Frame); frame++)
            Loop.Step(Frame, Visuals.Advance);
    }

    static void Do(IEnumerable<Wait> deed)
    {
        foreach (var _ in deed)
            Pass(Frame);
        Pass(Breath);
    }
}
