namespace Zelko.Tests;

// What may befall a party at any moment.
public sealed partial class PartyWalkTests
{
    const float BeastDistance = 12;

    static readonly float[] Standstills = [0.1f, 0.5f, 1, 2, 5, 12, 24, 33];

    (string Name, Action<Peer> Begin)[] Troubles =>
    [
        .. Standstills.Select(seconds => ($"stands still for {seconds} s", (Action<Peer>)(peer => Hang(peer, seconds)))),
        ("waits for the server, as all do", _ => Last(6, () => Network.IsFrozen = true, () => Network.IsFrozen = false)),
        ("has a slow line, as all have", _ => Last(6, () => Network.Delay = 0.6, () => Network.Delay = 0.1)),
        ("loses its line", peer => Network.Cut(peer.Line!)),
        ("leaves", peer => peer.Do(Hud(peer).CallBack_GoToVillage_MutiplyEscape)),
        ("sees another beast come", _ => Bring()),
    ];

    (string Name, Action<Peer> Do)[] DeedsOfTheLiving =>
    [
        ("falls", peer => peer.Do(() => peer.User.OnHit(-peer.User.MaxHP))),
        ("casts", peer => peer.Do(() => Input.Feed.Tap(CControlWindows.SkillKey))),
        ("takes a weapon in hand", peer => peer.Do(() => peer.User.SwitchWeapon(walk.Dice.Next(iMacroDefine.CarryWeaponMax)))),
        ("reaches a level", peer => peer.Do(() => peer.User.AddExp(peer.User.m_curCharacterInfo!.Get(peer.User.Level)!.nExp))),
        ("wounds a beast", peer => peer.Do(() => Wound(peer, 0.35f))),
        ("brings a beast to its knees", peer => peer.Do(() => Wound(peer, 1))),
    ];

    (string Name, Action<Peer> Do)[] DeedsOfTheFallen =>
    [
        ("asks to be revived", peer => peer.Do(Hud(peer).Event_Revive)),
        ("asks to leave, and means it", AskToLeave),
    ];

    void Befall()
    {
        if (Party.Where(peer => !peer.IsHung).ToList() is not { Count: > 0 } awake)
            return;

        var peer = walk.Pick(awake);
        bool isFighting = peer.Status == kGameStatus.Gameing && peer.Net.IsGaming;
        var choices = !isFighting || walk.Dice.Next(3) == 0 ? Troubles : peer.User.isDead ? DeedsOfTheFallen : DeedsOfTheLiving;
        var (name, begin) = walk.Pick(choices);
        walk.Tell($"{peer.Name}{(peer.IsMaster ? ", the master," : "")} {name}");
        begin(peer);
    }

    void Last(float seconds, Action begin, Action end)
    {
        begin();
        later.Add((now + seconds, end));
    }

    void Hang(Peer peer, float seconds) => Last(seconds, () => peer.IsHung = true, () =>
    {
        peer.IsHung = false;
        peer.Step(seconds);
    });

    /// <summary>Any beast there is, also of those that no party is sent for; but raiders know nothing but fences.</summary>
    void Bring()
    {
        if (Leader is not { Status: kGameStatus.Gameing } leader)
            return;

        var battle = leader.Battle;
        var kind = walk.Pick([.. leader.App.m_GameData.m_MobCenter.GetData().Values.Where(CanCome)]);
        walk.Tell($"it is {kind.Get(1)!.sName}");
        Bring(leader, kind.nID, battle.m_curHunterLevelInfo!.m_nMonsterLvlMax, leader.User, BeastDistance);

        bool CanCome(CMobInfo kind) =>
            battle.GetMobBehavior(kind.Get(1)!) is var behaviour && behaviour != iBehaviorCenter.BuildingAttacker
            && (!battle.IsSkyScene || behaviour == iBehaviorCenter.Flyer);
    }

    /// <summary>Takes a share of the greatest beast's life, or of its armour.</summary>
    static void Wound(Peer peer, float share)
    {
        if (peer.Monsters.Where(mob => mob.CurHP > 0).MaxBy(mob => mob.MaxHP) is not { } mob)
            return;

        if (mob is CCharBoss { isInBlack: true } boss)
        {
            new WeaponDamage(share * boss.MaxBlackLife, Critical: false).DealToArmour(peer.Battle, peer.User, boss, boss.Pos);
            return;
        }

        WeaponDamage.Report(peer.Battle, peer.User, mob, share * mob.MaxHP, toArmour: false);
        mob.OnHit(-share * mob.MaxHP);
    }

    /// <summary>The answer to the question comes a while later, when the hunter may be up again.</summary>
    void AskToLeave(Peer peer)
    {
        int crystals = peer.Save.Crystal;
        Last(4 * walk.Dice.NextSingle(), () => peer.Do(Hud(peer).Event_Mutiply_Leave), () =>
        {
            if (Party.Contains(peer))
                Last(2 * SlowFrame, () => peer.Do(() => Input.Feed.Tap(Key.Enter)), AssertFairPrice);
        });

        void AssertFairPrice() =>
            Assert.True(Party.Contains(peer) || peer.Save.Crystal == crystals, $"{peer.Name} leaves, and has paid for a revival");
    }
}
