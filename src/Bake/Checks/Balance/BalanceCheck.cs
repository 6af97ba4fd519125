namespace Zelko.Bake;

/// <summary>Proves that a player can pay their way through the campaign, and shows the balance sheet whenever it has changed.</summary>
sealed class BalanceCheck : ContentCheck
{
    const string SheetFile = "artifacts/balance.txt";

    public override IEnumerable<string> FindFaults(string repository)
    {
        var data = new iGameData();
        data.LoadTables();
        var sheet = new BalanceSheet(data);
        string file = Path.Combine(repository, SheetFile), text = sheet.ToString();
        if (!File.Exists(file) || File.ReadAllText(file) != text)
        {
            File.WriteAllText(file, text);
            Console.Write(text);
        }
        return [.. sheet.Faults, .. new TutorialPurse(data).FindFaults()];
    }
}
