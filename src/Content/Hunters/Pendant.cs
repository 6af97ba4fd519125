namespace Zelko.Content;

/// <summary>Hides a pack, which is part of the mesh of the clothes, by shrinking its bone while that is inactive.</summary>
sealed class Pendant : Component
{
    const float HiddenSize = 0.01f;

    protected override void OnEnable() => Node.LocalScale = Vector3.One;

    protected override void OnDisable() => Node.LocalScale = new(HiddenSize);
}
