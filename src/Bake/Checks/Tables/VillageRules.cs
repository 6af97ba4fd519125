/*
 * Checks the tables behind the menus, both alone and against the data that the game loads from
 * them. Check runs the parts in turn, and none leaves anything behind for the next. A row's own
 * columns are tested with Must, May and Require against a Domain, which is a set of allowed
 * values, often built here from a query on Data. CheckFixedIds then takes the ids that the program
 * itself counts on, such as weekdays, ranks or the tutorial's weapons. Faults are gathered on the
 * row or table concerned, so one bad entry does not hide the others.
 */
using static Zelko.Bake.Domain;
using static Zelko.CBlackItemInfo;

namespace Zelko.Bake;

/// <summary>What the menus show and sell: shops, achievements, daily goals, titles, ranks and tips.</summary>
sealed class VillageRules : TableRules
{
    /// <summary>
    /// Weekdays count from 0, so both the W part of a date and the ids of dailytask run from 0 to
    /// 6.
    /// </summary>
    const int DaysInWeek = 7;
    const int MostDailyGoldFactor = 4;
    /// <summary>
    /// A stall price must be exactly this multiple of the forge's price at level 1: 500 gold there
    /// means 2000 here.
    /// </summary>
    const int BlackMarkup = 4;

    /// <summary>
    /// The weapon type that each shelf may hold, by the name of its row. A shelf that is missing
    /// here is checked as one of avatar parts, so a new weapon shelf needs an entry.
    /// </summary>
    static readonly Dictionary<string, int> WeaponShelves = new()
    {
        ["shop_weapon_melee"] = kWeaponType.Melee,
        ["shop_weapon_autorifle"] = kWeaponType.AutoRifle,
        ["shop_weapon_bow"] = kWeaponType.Crossbow,
        ["shop_weapon_shotgun"] = kWeaponType.ShotGun,
        ["shop_weapon_rocket"] = kWeaponType.Rocket,
        ["shop_weapon_holdgun"] = kWeaponType.HoldGun,
    };

    protected override void Check()
    {
        CheckShops();
        CheckDailyGoals();
        CheckRanks();
        Tables.Rows("blackmarket").ForEach(CheckBlackMarket);
        Tables.Rows("achievement").ForEach(CheckAchievement);
        Tables.Rows("title").ForEach(CheckTitle);
        Tables.Rows("loadtip").ForEach(CheckTip);
        CheckFixedIds("title", Rows("title", Data.m_TitleCenter.Get), iDataCenter.FirstTitle);
        CheckFixedIds("stashcapacity", Rows("stash level", Data.GetStashCapacity), 1);
        // The tips go by their count, not by their keys: with 10 tips, the numbers 1 to 10 are
        // held to exist.
        CheckFixedIds("loadtip", Ids("tip", number => Data.m_LoadTipCenter.GetData().Count >= number), 1);
        foreach (var (index, row) in Tables.Rows("stashcapacity").Index())
            row.Require(row.Level == index + 1, "the stash levels count by their position");
    }

    void CheckShops()
    {
        // One set serves all shelves, so an id is a repeat even when it stands on two different
        // ones.
        HashSet<int> inForge = [];
        foreach (var row in Tables.Rows("shopdisplay"))
        {
            if (row.Name == "shop_character")
            {
                row.Must("display", Known.Character);
                // The order is free, but each hunter must stand there exactly once: for three
                // seats 3, 1, 2 passes, while 1, 1, 2, 3 fails.
                bool listsAll = row.Ints("display").Order().SequenceEqual(Enumerable.Range(1, VUIDataServer.TavernSeats));
                row.Require(listsAll, $"the tavern expects the hunters 1 to {VUIDataServer.TavernSeats}");
                // Hunter ids stay out of inForge, where they could pass for weapons or parts of
                // the same number.
                continue;
            }
            row.May("itemlist", new("weapon or avatar part", id => Known.Weapon.Has(id) || Known.Avatar.Has(id)));
            row.May("display", WeaponShelves.TryGetValue(row.Name, out int type) ? WeaponsOf(type) : Known.Avatar);
            foreach (int repeated in row.Ints("display").Where(id => !inForge.Add(id)))
                row.Fault($"{repeated} stands in the forge twice");
        }
        // This has to follow the loop, as only then does inForge hold every shelf. What the black
        // market sells does not count as a forge offer.
        var onSale = Ids("forge offer", id => inForge.Contains(id) && !Data.m_ShopDisplayCenter.IsInSellInBlack(id));
        CheckFixedIds("shopdisplay", onSale, Tutorial.Rifle, Tutorial.Crossbow);
    }

    /// <summary>
    /// An id without data for level 1 yields null, which equals no type, and so belongs to no
    /// shelf.
    /// </summary>
    Domain WeaponsOf(int type) => Ids("weapon of this shelf", id => Data.GetWeaponInfo(id, 1)?.nType == type);

    void CheckBlackMarket(CheckedRow row)
    {
        row.May("date", new("date such as D15:H8, W1:H10 or H20", IsDate));
        row.Must("time", Positive);
        foreach (var goods in row.Below("node"))
        {
            goods.Must("itemtype", Ids("kind of goods", type => type is kBlackItemType.Weapon or kBlackItemType.Avatar));
            // Any kind but a weapon is looked up among the avatar parts, even a kind that the line
            // above has just faulted.
            goods.Must("itemid", goods.Int("itemtype") == kBlackItemType.Weapon ? Known.Weapon : Known.Avatar);
            goods.Must("price", Positive);
            CheckBlackPrice(goods);
        }
    }

    /// <summary>The stall knows no unlocks, so its prices alone keep a new player from the last weapons.</summary>
    void CheckBlackPrice(CheckedRow goods)
    {
        int id = goods.Int("itemid");
        bool isWeapon = goods.Int("itemtype") == kBlackItemType.Weapon;
        // Headups and badges may have any positive price, in gold or crystal.
        if (!isWeapon && Data.m_AvatarCenter.Get(id)?.m_nType is kAvatarPart.Headup or kAvatarPart.Badge)
            return;

        UpgradeRow? inForge = isWeapon ? Data.GetWeaponInfo(id, 1) : Data.m_AvatarCenter.Get(id, 1);
        // When the forge does not know the item, the product is null and equals no price, so the
        // goods are faulted instead of passed over.
        bool isDear = goods.Text("iscrystal") != "true" && goods.Int("price") == BlackMarkup * inForge?.nPurchasePrice;
        goods.Require(isDear, $"what helps in a fight must cost {BlackMarkup} times the forge's gold");
    }

    /// <summary>
    /// Each part between colons must pass by itself: D15:H8 needs a day from 1 to 31 and an hour
    /// from 0 to 23. W7 fails, and so does an empty text, which has no letter to match.
    /// </summary>
    static bool IsDate(string date) => date.Split(':').All(part => part switch
    {
        ['D', .. var day] => Between(1, 31).Has(day),
        ['W', .. var weekday] => Between(0, DaysInWeek - 1).Has(weekday),
        ['H', .. var hour] => Between(0, TimeSpan.HoursPerDay - 1).Has(hour),
        _ => false,
    });

    void CheckAchievement(CheckedRow row)
    {
        row.Needs("name", "step1");
        row.Must("type", Of(typeof(kAchievementType)));
        row.Require(row.Text("desc").Contains("{0}"), "desc has no {0} for the goal");
        // A step is a list of three: the goal, the kind of reward and its amount.
        foreach (string step in (string[])["step1", "step2", "step3"])
            row.MayList(step, Positive, Between(kAchievementRewardType.Gold, kAchievementRewardType.Crystal), Positive);
        if (row.Has("daily") && row.Ints("step1") is [_, kAchievementRewardType.Gold, int factor])
            row.Require(factor <= MostDailyGoldFactor, "a daily mission's gold is a factor on a level's gold, not an amount");

        if (row.Int("type") == kAchievementType.StealItem)
            row.Lists("param", Known.Egg);
        // What follows reads param as a rarity and a type, which holds for this type of
        // achievement alone.
        if (row.Int("type") != kAchievementType.Kill_Number_RARE_TYPE)
            return;
        var kinds = Data.m_MobCenter.GetData().Values.Select(monster => monster.Get(1)).OfType<CMobInfoLevel>();
        // The order counts, rarity before type, and one monster must have both at level 1.
        bool isMet = kinds.Any(kind => row.Ints("param").SequenceEqual([kind.nRareType, kind.nType]));
        row.Require(isMet, "no monster has the rarity and type of param");
    }

    void CheckDailyGoals()
    {
        // A type without a single daily achievement would leave the day with nothing to choose
        // from.
        var missionTypes = Ids("type of a daily achievement", type => Data.m_AchievementCenter.GetDailyAchievementList(type).Count > 0);
        Tables.Rows("dailytask").ForEach(row => row.Must("tasktype", missionTypes));
        Tables.Rows("dailyreward").ForEach(row => row.Must("value", Positive));
        CheckFixedIds("dailytask", Rows("weekday", Data.m_DailyTaskCenter.Get), [.. Enumerable.Range(0, DaysInWeek)]);
        CheckFixedIds("dailyreward", Rows("day", Data.m_DailyRewardCenter.Get), [.. Enumerable.Range(1, iDataCenter.StreakDays)]);
    }

    void CheckRanks()
    {
        // The pattern also fails when there is no entry 0, so a missing first rank is reported
        // here too.
        if (Data.m_HunterCenter.Get(0) is not { m_nExp: 0 })
            Tables.Fault("hunter", "the first rank must take no experience");
        // Ranks count from 1, though the hunter table is read from 0: 20 entries there ask for
        // hunterlevel ids 1 to 20.
        var ranks = Enumerable.Range(1, Data.m_HunterCenter.GetData().Count);
        CheckFixedIds("hunterlevel", Ids("rank", Data.m_HunterLevelCenter.GetData().ContainsKey), [.. ranks]);
        foreach (var row in Tables.Rows("hunterlevel"))
        {
            row.Must("gamelevellist", Known.Level);
            foreach (int level in row.Ints("gamelevellist").Where(HasUnsharedObjects))
                row.Fault($"level {level} has a fence or eggs, which the players of a room do not share");
            row.Must("monsterlvl_min", Positive);
            row.Require(row.Int("monsterlvl_min") <= row.Int("monsterlvl_max"), "monsterlvl_min exceeds monsterlvl_max");
        }
    }

    /// <summary>
    /// The class of the level's task decides. An unknown level gives false, as the check on
    /// gamelevellist already reports it.
    /// </summary>
    bool HasUnsharedObjects(int levelID) =>
        Data.GetGameLevelInfo(levelID) is { } level && Data.GetTaskInfo(level.nTaskID) is CTaskInfoDefence or CTaskInfoCollect;

    void CheckTitle(CheckedRow row)
    {
        row.Needs("name");
        row.Must("conditiontype", Of(typeof(kTitleConditionType)));
        // Only for this condition is conditionvaluex the id of a monster, so for others it goes
        // unchecked.
        if (row.Int("conditiontype") == kTitleConditionType.KillMonster)
            row.Must("conditionvaluex", Known.Monster);
    }

    static void CheckTip(CheckedRow row)
    {
        row.Needs("desc");
        row.Must("icon", Below("picture", IconAtlas.LoadTip));
    }
}
