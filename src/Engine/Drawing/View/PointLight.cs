namespace Zelko.Engine;

/// <summary>A light that falls on actors and lies as a pool on the ground. Only the few strongest near the camera count.</summary>
public sealed class PointLight : Component
{
    public Vector4 Color = Colors.White;
    public float Range = 5;
    public float Intensity = 1;

    /// <summary>Unset where the ground has this light in its colours already.</summary>
    public bool HasPool = true;

    protected override void OnEnable() => Single<Scenery>.Instance.Lights.Add(this);

    protected override void OnDisable() => Single<Scenery>.Instance.Lights.Remove(this);
}
