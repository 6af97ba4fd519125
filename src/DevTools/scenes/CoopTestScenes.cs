namespace Zelko;

/// <summary>Co-op without its menus, for developers: <c>./play --developer --scene TestLobby</c>.</summary>
static class CoopTestScenes
{
    [Scene("TestLobby")]
    static void Lobby() => new SceneNode("Lobby").Add<iLobbyUI>();

    [Scene("TestCoopEntry")]
    static void Entry() => new SceneNode("Entry").Add<iSceneMainMutiply>();
}
