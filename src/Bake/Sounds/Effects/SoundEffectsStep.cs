/*
 * Joins the recipes of six groups of sounds, weapons among them, into the list of one step, and
 * adds the effects' own inputs to the base step's sources.
 */
namespace Zelko.Bake;

/// <summary>Makes every sound but the music.</summary>
sealed class SoundEffectsStep : SoundStep
{
    public override string Name => "sounds";

    public override string[] Sources => [.. base.Sources, Folder + "Effects", Folder + "Voices", "src/Content/Sounds/CreatureVoices.cs"];

    public override IEnumerable<SoundRecipe> Recipes =>
    [
        .. PlaceSounds.Recipes,
        .. CreatureSounds.Recipes,
        .. BlowSounds.Recipes,
        .. WeaponSounds.Recipes,
        .. HunterSounds.Recipes,
        .. InterfaceSounds.Recipes,
    ];
}
