namespace Zelko.Content;

/// <summary>A pack is part of the mesh of the clothes, so it is hidden by shrinking its bone into the body while that is inactive.</summary>
sealed class Pendant : Component
{
    const float HiddenSize = 0.01f;

    protected override void OnEnable() => Node.LocalScale = Vector3.One;

    protected override void OnDisable() => Node.LocalScale = new(HiddenSize);
}
