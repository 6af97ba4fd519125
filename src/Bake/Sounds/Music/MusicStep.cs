namespace Zelko.Bake;

/// <summary>Plays and records the music.</summary>
sealed class MusicStep : SoundStep
{
    public override string Name => "music";

    public override string[] Sources => [.. base.Sources, Folder + "Music"];

    public override IEnumerable<SoundRecipe> Recipes => Songbook.All.Select(piece =>
        new SoundRecipe(piece.Key, LufsOf(piece.Key), dice => new Orchestra(piece.Value(), dice).Play(), Loops: true));

    /// <summary>A tune must be followed through the noise of the fight that it belongs to.</summary>
    static double LufsOf(string piece) => piece switch
    {
        "BGM_boss" => -19,
        "BGM_battle1" or "BGM_battle2" or "BGM_battle3" => -20,
        _ => -21,
    };
}
