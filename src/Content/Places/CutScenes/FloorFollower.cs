namespace Zelko.Content;

/// <summary>Keeps the feet of an actor on the bumps of the floor while its script moves it along a straight line.</summary>
sealed class FloorFollower : Component
{
    protected override void OnLate()
    {
        if (Navigation.HeightAt(Node.Position) is { } height)
            Node.Position = Node.Position with { Y = height };
    }
}
