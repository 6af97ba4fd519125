using Zelko.Content.EffectLayers;

namespace Zelko.Content;

/// <summary>The effects that other content may hang on its own nodes. All look along +z.</summary>
public static class EffectBook
{
    /// <summary>The ring under loot that lies on the ground.</summary>
    public static ParticleEffect LootGlow => EffectTable.LootGlow;

    /// <summary>Rings on the water round one who wades.</summary>
    public static ParticleEffect Wading => EffectTable.Wading;

    /// <summary>Round the feet of an armoured boss.</summary>
    public static ParticleEffect DarkFog => EffectTable.DarkFog;

    /// <summary>The steady shine round a lamp, 1 in radius.</summary>
    public static ParticleEffect Halo(Paint paint) => new(GroundLayers.Halo, new(paint.Color));

    /// <summary>The effects by their resource ids.</summary>
    public static IReadOnlyDictionary<int, ParticleEffect> All => EffectTable.All;

    public static ParticleEffect Of(int id) => All[id];
}
