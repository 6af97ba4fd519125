namespace Zelko.Content;

/// <summary>The hunter on his plinth as the shops show him, turned by a drag or the wheel.</summary>
static class Plinth
{
    static readonly Vector2 Size = new(140, 240);

    public static Role_Control Build(VUIControl screen, MenuScene scene, float x, string turn, float y = -14, float zoom = 1)
    {
        screen.DragArea(x, y, Size.X, Size.Y, wheelStep: new(20, 0)).Calls(scene, turn);
        return HunterPreview.Build(screen, new(x, y), Size * zoom, Band.Backdrop);
    }
}
