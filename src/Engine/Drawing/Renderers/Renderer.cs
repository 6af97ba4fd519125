namespace Zelko.Engine;

/// <summary>A component that shows something while it is enabled and its node is active.</summary>
public abstract class Renderer : Component
{
    Material? material;
    [NotCopied] Material? ownMaterial;

    /// <summary>The place in the scenery's list, so that hiding needs no search.</summary>
    [NotCopied] internal int Slot = -1;

    /// <summary>The material as it was given, which other renderers may use too.</summary>
    public Material? SharedMaterial
    {
        get => material;
        set => material = value;
    }

    /// <summary>A material of this renderer alone: the first reading copies the shared one.</summary>
    public Material Material
    {
        get
        {
            if (material == null || material != ownMaterial)
                material = ownMaterial = material == null ? new Material(DefaultShader) : new Material(material);
            return material;
        }
        set => material = ownMaterial = value;
    }

    /// <summary>What draws a renderer that has no material.</summary>
    protected internal virtual Shader DefaultShader => Shaders.Lit;

    internal Material MaterialInUse => material ?? DefaultShader.PlainMaterial;

    /// <summary>A subclass that overrides this calls it too, or is never drawn.</summary>
    protected override void OnEnable() => Single<Scenery>.Instance.Show(this);

    /// <summary>A subclass that overrides this calls it too.</summary>
    protected override void OnDisable() => Single<Scenery>.Instance.Hide(this);
}
