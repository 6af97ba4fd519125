namespace Zelko.Content;

/// <summary>Moves an item's model into the basket while the item hangs on a hunter's back. On the ground it stands on its origin.</summary>
sealed class CarriedPlace : Component
{
    public Vector3 Offset;

    protected override void OnLate() => Node.LocalPosition = Node.Parent?.Parent == null ? Vector3.Zero : Offset;
}
