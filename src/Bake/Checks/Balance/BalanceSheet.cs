namespace Zelko.Bake;

/// <summary>The campaign of a player who keeps the expected kit, spends no crystal, and repeats a level only to pay for the kit.</summary>
sealed class BalanceSheet
{
    const int MostRepeatsInARow = 2, MostRepeatsInAnArea = 4;
    const int MostLevelsOffRank = 2;

    /// <summary>
    /// Less, and gold would mean nothing; more, and none would be left for another hunter or a luxury. Players who pick up more coins,
    /// do their daily missions and sell what they do not need have up to a third more than this sheet tells.
    /// </summary>
    const float LeastShareOfGold = 0.7f, MostShareOfGold = 0.95f;

    /// <summary>The ends of the later regions, by which the early years' small sums no longer count.</summary>
    static readonly int[] Audits = [10010, 15010, 20010];

    static readonly string[] Headings =
        ["level", "rank", "hunter", "beasts", "life", "most", "bite", "gold", "exp", "purse", "spent", "stash", "weapons; repeats for"];

    readonly iGameData data;
    readonly CampaignForecast forecast;
    readonly List<string[]> lines = [Headings];

    /// <summary>Plays the campaign on the save of these tables, from a new player on.</summary>
    public BalanceSheet(iGameData data)
    {
        (this.data, forecast) = (data, new(data));
        Save.CreateNewPlayer();
        foreach (var (index, area) in data.m_GameLevelCenter.GetDataGroup().Values.Index())
        {
            int repeats = area.ltLevelList.Select(data.GetGameLevelInfo).OfType<GameLevelInfo>().Sum(Play);
            if (repeats > (index == 0 ? 0 : MostRepeatsInAnArea))
                Faults.Add($"campaign.xml: the kit of area {area.nID} takes {repeats} repeats");
        }
    }

    public List<string> Faults { get; } = [];

    iDataCenter Save => data.m_DataCenter;

    int HunterLevel => Save.GetCharacter(Save.CurCharID)!.nLevel;

    float ShareSpent => (float)forecast.Quartermaster.Spent / Math.Max(forecast.Earned, 1);

    public override string ToString()
    {
        int[] widths = [.. Headings.Select((_, column) => lines.Max(line => line[column].Length))];
        return string.Concat(lines.Select(line =>
            string.Join("  ", line[..^1].Select((cell, column) => cell.PadLeft(widths[column])).Append(line[^1])).TrimEnd() + "\n"));
    }

    /// <summary>Prepares for a level and wins it, and tells how many repeats came before.</summary>
    int Play(GameLevelInfo level)
    {
        var repeats = forecast.Prepare(level.nID).ConvertAll(Describe);
        Require(repeats.Count <= MostRepeatsInARow, $"its kit takes {repeats.Count} repeats or more, for {repeats.LastOrDefault()}");
        Require(Math.Abs(HunterLevel - level.nRank) <= MostLevelsOffRank, $"the hunter has level {HunterLevel} at rank {level.nRank}");

        var yield = new LevelYield(data, level);
        string purse = $"{Save.Gold}", stash = $"{Save.StashCount}", notes = string.Join("; ", repeats.Prepend(Weapons()));
        string[] standing = [$"{level.nID}", $"{level.nRank}", $"{HunterLevel}"];
        lines.Add([.. standing, .. Monsters(yield), $"{yield.Gold}", $"{yield.Experience}", purse, $"{ShareSpent:0%}", stash, notes]);

        forecast.Win(level);
        if (Audits.Contains(level.nID))
            Require(ShareSpent is >= LeastShareOfGold and <= MostShareOfGold, $"the kit has taken {ShareSpent:0%} of all gold");
        return repeats.Count;

        void Require(bool holds, string mistake)
        {
            if (!holds)
                Faults.Add($"campaign.xml: level {level.nID}: {mistake}");
        }
    }

    string Describe(Shortfall shortfall) =>
        $"{(shortfall.MaterialID is { } id ? data.GetItemInfo(id, 1)?.sName : "gold")} for {shortfall.Thing}";

    string Weapons() => string.Join(", ",
        from id in Enumerable.Range(0, iMacroDefine.CarryWeaponMax).Select(Save.GetSelectWeapon)
        let row = data.GetWeaponInfo(id, Save.GetWeaponData().GetValueOrDefault(id))
        where row != null
        select $"{row.sName} {row.nLevel}");

    /// <summary>How many come, their mean and their greatest life, and their mean damage.</summary>
    static string[] Monsters(LevelYield yield)
    {
        var some = yield.Monsters.DefaultIfEmpty(new());
        float[] lives = [.. some.Select(row => row.fLife)];
        float[] numbers = [yield.Monsters.Count, lives.Average(), lives.Max(), some.Average(row => row.fDamage)];
        return Array.ConvertAll(numbers, number => $"{number:0}");
    }
}
