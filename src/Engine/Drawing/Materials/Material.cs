namespace Zelko.Engine;

/// <summary>A shader with the values and the texture it draws with.</summary>
public sealed class Material(Shader shader) : IResource
{
    public const string ColorName = "_Color";

    /// <summary>
    /// Solids from this queue on are drawn after the sky. Actors are: they have many triangles for their pixels, and while the processor
    /// puts these in place, a software renderer still has the pixels of place and sky to paint.
    /// </summary>
    public const int FirstAfterSky = 1000;

    readonly Dictionary<string, Vector4> properties = [];

    public string Name = shader.Name;
    public Shader Shader = shader;
    public Texture? MainTexture;
    public Vector2 TextureOffset;
    public Vector2 TextureScale = Vector2.One;

    /// <summary>Solids of a lower queue are drawn first. What hides much should go before the ground.</summary>
    public int Queue = shader.Queue;

    /// <summary>A copy that can be changed by itself.</summary>
    public Material(Material other) : this(other.Shader)
    {
        properties = new(other.properties);
        Name = other.Name;
        MainTexture = other.MainTexture;
        TextureOffset = other.TextureOffset;
        TextureScale = other.TextureScale;
        Queue = other.Queue;
    }

    /// <summary>The property "_Color", which multiplies all that is drawn.</summary>
    public Vector4 Color
    {
        get => this[ColorName];
        set => this[ColorName] = value;
    }

    /// <summary>A colour or a vector by name. One that was never set reads as the shader's default.</summary>
    public Vector4 this[string property]
    {
        get => properties.TryGetValue(property, out var value) ? value : Shader.Defaults.GetValueOrDefault(property);
        set => properties[property] = value;
    }

    /// <summary>Whether the property was set or has a default.</summary>
    public bool Has(string property) => properties.ContainsKey(property) || Shader.Defaults.ContainsKey(property);
}
