namespace Zelko.Content;

/// <summary>The door to everything that is authored.</summary>
public static class GameContent
{
    /// <summary>Makes all scenes and templates known to the engine.</summary>
    public static void Register() => Catalog.Register(typeof(GameContent).Assembly);
}
