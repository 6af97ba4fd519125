namespace Zelko.Content.VillageParts;

/// <summary>Scales its node so that, however far off it is, one unit below it is as large on the screen as a unit of the menus.</summary>
[Order(40)]
sealed class SteadySize : Component
{
    public Camera Camera = null!;

    protected override void OnLate()
    {
        var onScreen = Camera.ToScreen(Node.Position);
        var unitAbove = Camera.ToWorld(onScreen + Vector3.UnitY * Anchor.ScreenScale);
        Node.LocalScale = new(Vector3.Distance(Node.Position, unitAbove));
    }
}
