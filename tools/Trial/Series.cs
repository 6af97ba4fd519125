namespace Zelko.Tests;

/// <summary>The ways in which the campaign is played, and the levels on which each tells something.</summary>
static class Series
{
    public const string Skilled = "skilled", Casual = "casual", Slack = "slack", Novice = "novice";
    public const string Stands = "stands", Runs = "runs", Idles = "idles", TwoBehind = "two-behind", Hunters = "hunters";
    public const string CasualJourney = "casual-journey", SlackJourney = "slack-journey";
    public const string CasualPair = "casual-pair", SkilledTrio = "skilled-trio";

    /// <summary>The guns that a hunter takes along alone, and whether they are made for packs or for great beasts.</summary>
    public static readonly (string Name, int Kind, bool IsForPacks)[] Guns =
    [
        ("crossbow", kWeaponType.Crossbow, false), ("rifle", kWeaponType.AutoRifle, false), ("shotgun", kWeaponType.ShotGun, true),
        ("thrower", kWeaponType.HoldGun, true), ("launcher", kWeaponType.Rocket, true),
    ];

    /// <summary>What is judged by the region or as a whole needs fewer seeds than what is judged level by level.</summary>
    const int FewerSeeds = 4;

    /// <summary>The valley wounds a good player hardly more often than it must, and only many hunts show that.</summary>
    const int MoreSeeds = 5;

    /// <summary>A journey has over two hundred battles and loses only some seven, so that a few of them tell little.</summary>
    const int Journeys = 6;

    public static IEnumerable<Bout> Bouts(iGameData data, GameLevelInfo level, int firstSeed, int seeds)
    {
        var bout = new Bout(Skilled, level.nID, 0);
        int few = Math.Max(seeds / FewerSeeds, 1);
        bool hasBoss = new LevelYield(data, level).Monsters.Any(monster => monster.nRareType == kMobRareType.Boss);
        int mission = data.GetTaskInfo(level.nTaskID)!.nType;
        bool needsNoKill = mission is kTaskType.Collect or kTaskType.Survival;
        bool isBossLevel = hasBoss && mission is kTaskType.Hunter or kTaskType.Butcher;
        int journeys = data.GetGameLevelInfo(data.m_GameLevelCenter.GetNextLevel(level.nID)) == null ? Journeys : 0;
        var kit = new ExpectedKit(data, level, bout.Hunter);
        var guns = Guns.Where(gun => gun.IsForPacks != hasBoss && !level.m_bLimitMelee && kit.NewestWeapon(gun.Kind).Any());
        var others = data.m_CharacterCenter.GetData().Values.Where(hunter => hunter.nID != bout.Hunter && hunter.nUnLockLevel < level.nID);

        var shared = data.m_HunterLevelCenter.GetData().Values
            .Where(rung => rung.m_ltGameLevel.Contains(level.nID)).Select(rung => bout with { Rung = rung.m_nID }).ToList();

        (Bout Bout, int Seeds)[] plan =
        [
            (bout, bout.Area <= 2 ? seeds * MoreSeeds : seeds),
            (bout with { Series = Casual, Habit = BotHabit.Casual.Name }, seeds),
            (bout with { Series = Slack, Habit = BotHabit.Slack.Name }, few),
            (bout with { Series = TwoBehind, AreasBehind = 2 }, isBossLevel && bout.Area > 2 ? 2 * few : 0),
            (bout with { Series = Runs, Habit = BotHabit.Runs.Name }, needsNoKill ? seeds : 0),
            (bout with { Series = Idles, Habit = null }, mission == kTaskType.Survival ? few : 0),
            (bout with { Series = Stands, Habit = BotHabit.Stands.Name }, bout.Area > 2 ? few : 0),
            (bout with { Series = Novice, Habit = BotHabit.Novice.Name }, bout.Area == 1 ? seeds : few),
            (bout with { Series = CasualJourney, Habit = BotHabit.Casual.Name, IsJourney = true }, journeys),
            (bout with { Series = SlackJourney, Habit = BotHabit.Slack.Name, IsJourney = true }, journeys),
            .. guns.Select(gun => (bout with { Series = gun.Name, Habit = BotHabit.Casual.Name, Gun = gun.Kind }, few)),
            .. shared.Select(hunt => (hunt with { Series = CasualPair, Habit = BotHabit.Casual.Name, Players = 2 }, few)),
            .. shared.Select(hunt => (hunt with { Series = SkilledTrio, Players = 3 }, few)),
            .. others.Select(hunter => (bout with { Series = Hunters, Hunter = hunter.nID }, few)),
        ];
        return plan.SelectMany(each => Enumerable.Range(firstSeed, each.Seeds).Select(seed => each.Bout with { Seed = seed }));
    }
}
