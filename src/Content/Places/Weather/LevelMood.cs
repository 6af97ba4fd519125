namespace Zelko.Content;

/// <summary>Gives the place on its node the mood of the level that is about to be played there.</summary>
sealed class LevelMood : Component
{
    public Climate Climate;

    protected override void OnWake()
    {
        var app = iGameApp.GetInstance();
        if (app.m_GameData.GetGameLevelInfo(app.m_GameState.GameLevel) is { } level && Moods.All.TryGetValue(level.nMood, out var mood))
            mood.LayOver(Node, Climate);
    }
}
