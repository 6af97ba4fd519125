namespace Zelko.Bake;

/// <summary>The campaign of a player who buys what the map recommends, and repeats a level only to pay for that.</summary>
sealed class BalanceSheet
{
    const int MostRepeats = 3;
    const int OffersShown = 3;

    static readonly string[] Headings =
        ["level", "repeats", "hunter", "life", "weapon", "dmg/s", "beasts", "life", "most", "bite", "gold", "exp", "purse", "could buy"];

    readonly iGameData data;
    readonly CampaignForecast forecast;
    readonly Quartermaster quartermaster;
    readonly List<string[]> lines = [Headings];

    /// <summary>Plays the campaign on the save of these tables, from a new player on.</summary>
    public BalanceSheet(iGameData data)
    {
        (this.data, forecast, quartermaster) = (data, new(data), new(data));
        Save.CreateNewPlayer();
        GameLevelInfo? previous = null;
        foreach (var level in forecast.Levels)
        {
            int repeats = Prepare(level, previous);
            lines.Add([$"{level.nID}", $"{repeats}", .. Hunter(level), .. Monsters(level), .. Earnings(level)]);
            forecast.Win(previous = level);
        }
    }

    public List<string> Faults { get; } = [];

    iDataCenter Save => data.m_DataCenter;

    public override string ToString()
    {
        int[] widths = [.. Headings.Select((_, column) => lines.Max(line => line[column].Length))];
        return string.Concat(lines.Select(line =>
            string.Join("  ", line[..^1].Select((cell, column) => cell.PadLeft(widths[column])).Append(line[^1])).TrimEnd() + "\n"));
    }

    /// <summary>Repeats the level before until the recommended weapon is paid for, and tells how often that was.</summary>
    int Prepare(GameLevelInfo level, GameLevelInfo? previous)
    {
        int repeats = 0;
        for (; !quartermaster.BuyRecommended(level.nID); repeats++)
        {
            if (previous == null || repeats == MostRepeats)
            {
                Faults.Add($"gamelevel.xml: level {level.nID} recommends weapon {level.m_nRecommandID} at level {level.m_nRecommandLevel}, "
                    + $"which {MostRepeats} repeats of the level before do not pay for");
                break;
            }
            forecast.Win(previous);
        }
        return repeats;
    }

    string[] Hunter(GameLevelInfo level)
    {
        var hunter = Save.GetCharacter(Save.CurCharID)!;
        var weapon = data.GetWeaponInfo(level.m_nRecommandID, quartermaster.LevelOf(level.m_nRecommandID));
        float? life = data.GetCharacterInfo(hunter.nID, hunter.nLevel)?.fLifeBase;
        return [$"{hunter.nLevel}", $"{life:0}", $"{weapon?.sName} {weapon?.nLevel}", $"{weapon?.CalcDPS():0}"];
    }

    /// <summary>How many come, their mean and their greatest life, and their mean damage.</summary>
    string[] Monsters(GameLevelInfo level)
    {
        var all = forecast.Monsters(level).ToList();
        var some = all.DefaultIfEmpty(new());
        float[] numbers = [all.Count, some.Average(row => row.fLife), some.Max(row => row.fLife), some.Average(row => row.fDamage)];
        return Array.ConvertAll(numbers, number => $"{number:0}");
    }

    /// <summary>What the level brings, and what is left in the purse before it with the dearest things that this would buy.</summary>
    string[] Earnings(GameLevelInfo level)
    {
        var forge = new CLevelUpWeapon(data);
        var offers = data.m_WeaponCenter.GetData().Values
            .Where(weapon => weapon.m_nUnlockStageID <= 0 || Save.IsLevelPassed(weapon.m_nUnlockStageID))
            .Where(weapon => forge.CheckCanUpgrade(weapon.nID))
            .Select(weapon => weapon.Get(quartermaster.LevelOf(weapon.nID) + 1)!)
            .OrderByDescending(next => next.nPurchasePrice)
            .Take(OffersShown)
            .Select(next => $"{next.sName} {next.nLevel}");
        return [$"{forecast.Gold(level)}", $"{forecast.Experience(level)}", $"{Save.Gold}", string.Join(", ", offers)];
    }
}
