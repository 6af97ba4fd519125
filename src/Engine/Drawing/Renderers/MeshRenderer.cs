namespace Zelko.Engine;

/// <summary>Whether and how a mesh casts a shadow.</summary>
public enum Shadows
{
    None,

    /// <summary>Drawn into the shadow map once and kept there: for what never moves.</summary>
    Still,

    /// <summary>Drawn into the shadow map in every frame.</summary>
    Moving,
}

/// <summary>Shows a mesh at its node.</summary>
public class MeshRenderer : Renderer
{
    public Mesh? Mesh;

    /// <summary>A simpler mesh for the distance, which also casts the shadow.</summary>
    public Mesh? FarMesh;

    /// <summary>From where on the far mesh is shown.</summary>
    public float FarDistance = 16;

    /// <summary>Nearer than this nothing is shown: for small things, which would fill the picture right before the lens.</summary>
    public float MinDistance;

    /// <summary>Beyond this distance nothing is shown: for grass and pebbles.</summary>
    public float MaxDistance = float.PositiveInfinity;

    public Shadows Shadows;

    /// <summary>
    /// Whether it fades before a camera's <see cref="Camera.Subject"/>, by its mesh's <see cref="Mesh.Balls"/>. Only the lit shaders
    /// can do that.
    /// </summary>
    public bool GivesWay;

    /// <summary>The body that wears or carries it: it gives way when that does, or it would hang in the air.</summary>
    public SkinnedRenderer? Bearer;

    /// <summary>The colour of a line round the body while it is opaque. Its mesh needs <see cref="Mesh.PrepareOutline"/>.</summary>
    public Vector3 OutlineColor;

    /// <summary>The line's width for each metre from the lens; 0 for none.</summary>
    public float OutlineWidth;

    /// <summary>A box in the world that holds all that is shown.</summary>
    public virtual Bounds Bounds => (Mesh?.Bounds ?? default).Transformed(Node.WorldMatrix);
}
