namespace Zelko.Engine;

/// <summary>A piece of the room that a mesh takes up.</summary>
/// <param name="Part">The <see cref="Vertex.Thing"/> that it belongs to; in a skinned mesh the bone that carries it.</param>
public readonly record struct Ball(Vector3 Center, float Radius, int Part);
