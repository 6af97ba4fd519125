namespace Zelko.Engine;

/// <summary>Marks the part of a scene in which paths are found. Its grid is baked from the colliders when the scene starts.</summary>
[Order(StartOrder)]
public sealed class NavigationArea : Component
{
    /// <summary>Before all that may ask for a path when it starts.</summary>
    public const int StartOrder = -100;

    /// <summary>The corners of the area in x and z.</summary>
    public Vector2 Min = new(-50), Max = new(50);

    /// <summary>The layers that are walked on.</summary>
    public int FloorLayers = Physics.AllLayers;

    /// <summary>The layers that are walked round.</summary>
    public int ObstacleLayers;

    /// <summary>The steepest floor that is walked on, in degrees.</summary>
    public float SlopeLimit = 30;

    /// <summary>Whether the floor is seen, too. One that only carries flyers takes no marks, and nothing comes to rest on it.</summary>
    public bool IsSeen = true;

    NavigationGrid? grid;

    internal NavigationGrid Grid => grid ??= new(this);

    protected override void OnEnable() => Single<NavigationArea>.Current = this;

    protected override void OnStart() => grid ??= new(this);

    protected override void OnDisable()
    {
        if (Single<NavigationArea>.Current == this)
            Single<NavigationArea>.Current = null;
    }
}
