namespace Zelko.Bake;

/// <summary>Proves that a player can pay their way through the campaign, and keeps the balance sheet in a file.</summary>
sealed class BalanceCheck : ContentCheck
{
    public const string SheetFile = "artifacts/balance.txt";

    public override IEnumerable<string> FindFaults(string repository)
    {
        var data = new iGameData();
        data.LoadTables();
        var sheet = new BalanceSheet(data);
        File.WriteAllText(Path.Combine(repository, SheetFile), sheet.ToString());
        return [.. sheet.Faults, .. new TutorialPurse(data).FindFaults()];
    }
}
