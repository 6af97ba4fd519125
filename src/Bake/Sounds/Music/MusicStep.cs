namespace Zelko.Bake;

/// <summary>Plays and records the music.</summary>
sealed class MusicStep : SoundStep
{
    const double Lufs = -24;

    public override string Name => "music";

    public override string[] Sources => [.. base.Sources, Folder + "Music"];

    public override IEnumerable<SoundRecipe> Recipes =>
        Songbook.All.Select(piece => new SoundRecipe(piece.Key, Lufs, dice => new Orchestra(piece.Value(), dice).Play(), Loops: true));
}
