namespace Zelko.Content;

/// <summary>One model of the game: a body at a size.</summary>
/// <param name="Name">The last part of its template's path.</param>
public sealed record Creature(string Name, Breed Breed, float Scale, Func<Anatomy> Shape)
{
    public const string Folder = "Artist/Model/Character/";

    /// <summary>Bosses take their time, so that a hunter can see what is coming.</summary>
    const float BossSlowness = 1.25f;

    /// <summary>What each step leaves on the ground; a creature with none steps lightly, without sound.</summary>
    public int? StepEffect { get; init; } = Breed.IsBoss ? PrefabPath.walk_dust : null;

    public bool IsBoss => Breed.IsBoss;
    public string TemplatePath => Folder + Name;
    public string NearMeshPath => $"Meshes/Creatures/{Name}";
    public string FarMeshPath => NearMeshPath + "_far";
    public string GearMeshPath => NearMeshPath + "_gear";

    public Poser PoserOf(Anatomy body, Move move) => new(body, move, Scale, IsBoss ? BossSlowness : 1);
}
