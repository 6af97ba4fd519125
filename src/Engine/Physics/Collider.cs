namespace Zelko.Engine;

/// <summary>A shape that rays, triggers and movers meet.</summary>
public abstract class Collider : Component;
