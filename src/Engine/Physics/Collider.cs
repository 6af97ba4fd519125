namespace Zelko.Engine;

/// <summary>A shape that rays, triggers and movers meet, on its node's layer and at its node's scale.</summary>
public abstract class Collider : Component
{
    /// <summary>A trigger stops nothing; the components of its node hear what enters it and stays in it.</summary>
    public bool IsTrigger;

    public int Layer => Node.Layer;

    internal Solid? Solid { get; private set; }

    protected override void OnEnable() => Solid = PhysicsWorld.Current.Add(this);

    protected override void OnDisable()
    {
        PhysicsWorld.Current.Remove(Solid!);
        Solid = null;
    }

    /// <summary>Gives the solid the collider's shape as it stands now; false when that has not changed.</summary>
    internal abstract bool Shape(Solid solid);
}
