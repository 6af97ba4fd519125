namespace Zelko.Engine;

/// <summary>How a shader's pixels meet the picture.</summary>
public enum Surface
{
    /// <summary>Covers what is behind it and writes depth; backs are left out. It fades when the alpha of "_Color" falls.</summary>
    Solid,

    /// <summary>Blended over the finished solids, far to near; backs are left out.</summary>
    Glass,

    /// <summary>As glass, but seen from both sides.</summary>
    Sheet,

    /// <summary>A picture of the interface: two-sided, without depth, and merged with its neighbours of the same material.</summary>
    Flat,
}

/// <summary>
/// A named program for the graphics card. Its source is GLSL 3.30 with a part for <c>#ifdef VERTEX</c> and one for
/// <c>#ifdef FRAGMENT</c>; "Common.glsl" tells what stands before it. Each <c>uniform vec4 _Name</c> is fed from the material.
/// </summary>
public sealed class Shader(string name, string source, Surface surface = Surface.Solid) : IResource
{
    public string Name => name;
    public string Source => source;
    public Surface Surface => surface;

    /// <summary>The queue that its materials begin with.</summary>
    public int Queue { get; set; }

    /// <summary>The values of the properties that a material has not set; any other is zero.</summary>
    public Dictionary<string, Vector4> Defaults { get; } = new() { [Material.ColorName] = Vector4.One };

    /// <summary>Shared by all renderers that have no material.</summary>
    internal Material PlainMaterial => field ??= new(this);

    internal bool TakesShadows { get; } = source.Contains("sunAt(");

    internal bool CanDissolve { get; } = source.Contains("DISSOLVING");

    /// <summary>One of the engine's shaders, or null.</summary>
    public static Shader? Find(string name) => Shaders.All.FirstOrDefault(shader => shader.Name == name);
}
