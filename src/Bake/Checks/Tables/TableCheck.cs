using System.Xml.Linq;

namespace Zelko.Bake;

/// <summary>Proves that the game reads all of every table, and that each id and name in them leads somewhere.</summary>
sealed class TableCheck : ContentCheck
{
    public override IEnumerable<string> FindFaults(string repository)
    {
        string folder = Path.Combine(repository, TableStep.Folder);
        return FindFaults(TableSource.Names(folder).AsParallel().AsOrdered().Select(name => TableSource.Expand(folder, name)).ToList());
    }

    /// <summary>The faults of expanded tables; one that all the levels of a written row share is named once.</summary>
    public static IEnumerable<string> FindFaults(IEnumerable<XElement> expanded)
    {
        var tables = new Definitions(expanded);
        // A row that could not be read is missing, and every row that names it would be blamed as well.
        if (tables.Faults.Count == 0)
        {
            var known = new Domains(tables.Data);
            TableRules[] rules =
            [
                new GearRules(), new SkillRules(), new MonsterRules(), new LevelRules(), new WaveRules(),
                new VillageRules(), new LootRules(), new VarietyRules(),
            ];
            foreach (var rule in rules)
                rule.Apply(tables, known);
        }
        return tables.Faults.Distinct();
    }
}
