namespace Zelko.Content;

/// <summary>What all models of one kind of monster share.</summary>
/// <param name="Voice">The last part of its sound events' names.</param>
/// <param name="Actor">Makes its component; null for a creature that never fights.</param>
public sealed record Breed(string Voice, Func<Repertoire> Moves, Func<CCharMob>? Actor, bool IsBoss = false)
{
    public static Breed Of<T>(string voice, Func<Repertoire> moves) where T : CCharMob, new() =>
        new(voice, moves, () => new T(), typeof(T).IsAssignableTo(typeof(CCharBoss)));
}
