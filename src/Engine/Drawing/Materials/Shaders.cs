namespace Zelko.Engine;

/// <summary>The engine's own shaders. All multiply by "_Color" and by the main texture, where there is one.</summary>
public static class Shaders
{
    /// <summary>The property that tells what share of a body is left where it gives way to the lens.</summary>
    public const string VeilName = "_Veil";

    /// <summary>The property that fades a backdrop toward a colour; its alpha tells how far.</summary>
    public const string HazeName = "_Haze";

    /// <summary>The property that tells how strongly the lamps shine whose light is baked into a mesh; dark by itself.</summary>
    public const string LamplightName = "_Lamplight";

    /// <summary>Enough of a body to know that it is there, and little enough to see through.</summary>
    public static readonly Vector4 ThinVeil = new(0.25f);

    /// <summary>What is left of an actor before the lens: enough to tell who is biting.</summary>
    static readonly Vector4 ActorVeil = new(0.35f);

    /// <summary>The world: flat faces in sun, sky light, shadow and fog, with sway, glow, pulse and gloss from the vertices.</summary>
    public static readonly Shader Lit = Make("Lit", "Lit", Surface.Solid);

    /// <summary>
    /// Creatures, hunters and what they carry: as <see cref="Lit"/>, with an edge light and the point lights. "_Tint" adds light
    /// (a hit; 0.2 at most), and "_FlashColor" covers the body as far as its alpha says. "_OwnLight" is the least edge light that
    /// the body has in any place, and in its alpha the least light from all round.
    /// </summary>
    public static readonly Shader Actor =
        Make("Actor", "Lit", Surface.Solid, "ACTOR").InQueue(Material.FirstAfterSky).With(VeilName, ActorVeil);

    /// <summary>Ice that one can look into: lit, as opaque as the alpha of "_Color".</summary>
    public static readonly Shader Glass = Make("Glass", "Lit", Surface.Glass, "GLASS").With(Material.ColorName, new(1, 1, 1, 0.42f));

    /// <summary>The shimmering outline of a body, in "_AtmoColor".</summary>
    public static readonly Shader Ghost = Make("Ghost", "Ghost", Surface.Glass).With("_AtmoColor", Colors.Hex(0xa868f0));

    /// <summary>Mountains and clouds: vertex colours without light or fog. Glossy faces (moon, stars) ignore "_Color".</summary>
    public static readonly Shader Backdrop = Make("Backdrop", "Backdrop", Surface.Solid).InQueue(100);

    /// <summary>Signs in the world: vertex colour with its alpha, hidden by what stands before it.</summary>
    public static readonly Shader Unlit = Make("Unlit", "Unlit", Surface.Sheet);

    /// <summary>As <see cref="Unlit"/>, but it only brightens the picture.</summary>
    public static readonly Shader Additive = Make("Additive", "Unlit", Surface.Sheet, "ADDITIVE");

    public static readonly Shader Sprite = Make("Sprite", "Unlit", Surface.Flat);
    public static readonly Shader GreySprite = Make("GreySprite", "Unlit", Surface.Flat, "GREY");

    internal static readonly Shader Sky = Make("Sky", "Sky", Surface.Sheet);
    internal static readonly Shader Outline = Make("Outline", "Outline", Surface.Solid);
    internal static readonly Shader Depth = Make("Depth", "Depth", Surface.Solid);
    internal static readonly Shader Motes = Make("Motes", "Motes", Surface.Solid).InQueue(50);
    internal static readonly Shader Plume = Make("Plume", "Plume", Surface.Glass);
    internal static readonly Shader FacetedParticles = Make("FacetedParticles", "Finished", Surface.Solid, "FACETED");
    internal static readonly Shader SoftParticles = Make("SoftParticles", "Finished", Surface.Sheet, "SOFT");
    internal static readonly Shader SmoothParticles = Make("SmoothParticles", "Finished", Surface.Sheet);

    internal static readonly Shader[] All = [Lit, Actor, Glass, Ghost, Backdrop, Unlit, Additive, Sprite, GreySprite];

    static Shader Make(string name, string file, Surface surface, params string[] switches) =>
        new(name, string.Concat(switches.Select(word => $"#define {word}\n")) + ReadSource(file), surface);

    internal static string ReadSource(string file)
    {
        using var reader = new StreamReader(typeof(Shaders).Assembly.GetManifestResourceStream(file + ".glsl")!);
        return reader.ReadToEnd();
    }

    static Shader InQueue(this Shader shader, int queue)
    {
        shader.Queue = queue;
        return shader;
    }

    static Shader With(this Shader shader, string property, Vector4 value)
    {
        shader.Defaults[property] = value;
        return shader;
    }
}
