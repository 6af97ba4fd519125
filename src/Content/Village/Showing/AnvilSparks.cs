using Zelko.Content.VillageParts;

namespace Zelko.Content.EffectLayers;

using static LayerWords;
using static Shade;

/// <summary>The sparks that fly from the smith's anvil.</summary>
static class AnvilSparks
{
    static readonly ParticleEffect Effect = new(
        [
            One(Star(5)).Life(0.1).Size(0.1, 0.3, 0.08).In(Core, Light, Main),
            Burst(22, Streak).Life(0.3, 0.55).Size(0.045).Stretch(4).In(Core, Light, Main).Upward(2.2, 4, cone: 1).Gravity(9),
        ],
        EffectPalettes.Fire);

    /// <summary>The villager sets a copy at a place and a turn of his own, from which its child leads back to the anvil.</summary>
    public static SceneNode Build(SceneNode smith)
    {
        var sparks = new SceneNode("Sparks") { Position = smith.ToWorld(NPC_Village.SparkPlace), EulerAngles = NPC_Village.SparkAngles };
        new SceneNode("Particles", sparks) { Position = smith.ToWorld(Smithy.Workpiece) }.Add(new Particles { Effect = Effect });
        return sparks;
    }
}
