using Zelko.kwTaskSystem;

namespace Zelko.Tests;

/// <summary>One thing that every machine of a party must show alike.</summary>
public sealed class SharedView(string name, IReadOnlyList<Peer> party, Func<iGameSceneBase, object> look)
{
    /// <summary>In shares of a life, and in metres.</summary>
    const float Roughly = 0.15f, Hereabouts = 1;

    static readonly Dictionary<string, Func<iGameSceneBase, object>> OfTheHunt = new()
    {
        ["the party"] = battle => List(battle.GetPlayerEnumerator().Select(hunter => hunter.UID)),
        ["the beasts"] = battle => List(battle.GetMobEnumerator().Where(mob => !mob.isDead).Select(mob => mob.UID)),
        ["the quarry"] = battle =>
            List((battle.m_TaskManager.GetTask() as CTaskHunter)?.m_ltHunter.Select(quarry => quarry.nCurCount) ?? []),
    };

    static readonly Dictionary<string, Func<CCharPlayer, object>> OfAHunter = new()
    {
        ["lies dead"] = hunter => hunter.isDead,
        ["is hidden"] = hunter => hunter.isStealth,
        ["has this level"] = hunter => hunter.Level,
        ["has this weapon"] = hunter => hunter.CurWeaponID,
    };

    static readonly Dictionary<string, Func<CCharMob, object>> OfABeast = new()
    {
        ["wears armour"] = mob => mob is CCharBoss { isInBlack: true },
        ["is curled up"] = mob => mob.m_bMoribund,
        ["is in this mood"] = mob => mob.m_nCurAIID,
    };

    static readonly Dictionary<string, Func<CCharBase, object>> OfBoth = new()
    {
        ["stands here"] = actor => actor.isDead ? Vector3.Zero : actor.Pos,
        ["has so much life"] = actor => actor.CurHP / actor.MaxHP,
        ["cannot be hurt"] = actor => actor.Property.GetValue(kProEnum.Invincible) > 0,
        ["is stunned"] = actor => actor.isStun,
        ["has these buffs"] = actor => List(actor.m_Buff.Where(buff => !buff.IsEmpty).Select(buff => buff.m_nID)),
    };

    public bool IsAlike => Seen.All(each => Same(each.What, Seen.First().What));

    IEnumerable<(Peer By, object What)> Seen => party.Where(peer => peer.App.m_GameScene != null).Select(peer => (peer, look(peer.Battle)));

    public override string ToString() => $"{name}: {string.Join(", ", Seen.Select(each => $"{each.What} for {each.By.Name}"))}";

    /// <summary>All there is to see of the hunt, of each hunter, and of each beast that lives for the first of them.</summary>
    public static List<SharedView> Of(IReadOnlyList<Peer> party) =>
    [
        .. OfTheHunt.Select(row => new SharedView(row.Key, party, row.Value)),
        .. party.SelectMany(owner => OfActor(party, owner.Name, battle => battle.GetPlayer(owner.User.UID), OfAHunter)),
        .. party.Take(1).SelectMany(first => first.Monsters.ToList()).SelectMany(mob =>
            OfActor(party, $"{mob.GetMobInfo()!.sName} {mob.UID}", battle => battle.GetMob(mob.UID), OfABeast)),
    ];

    static IEnumerable<SharedView> OfActor<T>(
        IReadOnlyList<Peer> party, string name, Func<iGameSceneBase, T?> find, Dictionary<string, Func<T, object>> looks)
        where T : CCharBase
    {
        var all = looks.Select(row => (row.Key, row.Value)).Concat(OfBoth.Select(row => (row.Key, Value: (Func<T, object>)row.Value)));
        return all.Select(row =>
            new SharedView($"{name} {row.Key}", party, battle => find(battle) is { } actor ? row.Value(actor) : "gone"));
    }

    static string List(IEnumerable<int> ids) => string.Join(' ', ids.Order());

    static bool Same(object one, object other) => (one, other) switch
    {
        (float share, float another) => Math.Abs(share - another) < Roughly,
        (Vector3 place, Vector3 another) => Vector3.Distance(place, another) < Hereabouts,
        _ => one.Equals(other),
    };
}
