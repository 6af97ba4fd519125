using Zelko.Bake;

// Makes Resources/ from the sources. With --only NAME it runs one step and what that needs, and no checks.
// With --balance it bakes the tables, checks the balance alone and prints its sheet.

if (Path.GetDirectoryName(Folders.Above("Zelko.slnx")) is not { } repository)
    return Refuse("the bake must stand inside the repository");

var steps = Oven.FindAll<BakeStep>().ToDictionary(step => step.Name);
var oven = new Oven(repository, Path.Combine(repository, "Resources"), Console.Out);
return args switch
{
    [] => oven.Bake(steps.Values) && oven.Check(Oven.FindAll<ContentCheck>()) ? 0 : 1,
    ["--only", var name] when steps.ContainsKey(name) => oven.Bake(WithNeeds(name).Distinct()) ? 0 : 1,
    ["--balance"] => oven.Bake(WithNeeds("tables").Distinct()) && ShowBalance() ? 0 : 1,
    _ => Refuse($"usage: Zelko.Bake [--balance | --only {string.Join('|', steps.Keys)}]"),
};

bool ShowBalance()
{
    bool isSound = oven.CheckNow([new BalanceCheck()]);
    Console.Write(File.ReadAllText(Path.Combine(repository, BalanceCheck.SheetFile)));
    return isSound;
}

IEnumerable<BakeStep> WithNeeds(string name) => steps[name].Needs.SelectMany(WithNeeds).Append(steps[name]);

static int Refuse(string reason)
{
    Console.Error.WriteLine(reason);
    return 2;
}
