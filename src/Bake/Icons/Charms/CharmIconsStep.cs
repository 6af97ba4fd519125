namespace Zelko.Bake;

/// <summary>Draws the worn things that have no model in the game.</summary>
sealed class CharmIconsStep : IconStep
{
    public override string Name => "charms";

    protected override string[] OwnSources => ["src/Bake/Icons/Charms"];

    public override void Run(BakeOutput output) => WriteThings(output, IconAtlas.Weapon, Charms.All);
}
