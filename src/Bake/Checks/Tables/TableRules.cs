namespace Zelko.Bake;

/// <summary>What the game expects of some related tables without ever checking it.</summary>
abstract class TableRules
{
    protected Definitions Tables { get; private set; } = null!;

    protected Domains Known { get; private set; } = null!;

    protected iGameData Data => Tables.Data;

    public void Apply(Definitions tables, Domains known)
    {
        (Tables, Known) = (tables, known);
        Check();
    }

    protected abstract void Check();

    /// <summary>The rows of each id count their levels from 1, without a gap or a repeat: level rows inherit nothing.</summary>
    protected static void CheckLevels(IEnumerable<CheckedRow> rows)
    {
        foreach (var levels in rows.GroupBy(row => row.Id))
            if (levels.OrderBy(row => row.Level).Where((row, index) => row.Level != index + 1).FirstOrDefault() is { } stray)
                stray.Fault($"level {stray.Level} stands twice, or follows a gap");
    }

    /// <summary>The game's code names these ids itself.</summary>
    protected void CheckFixedIds(string table, Domain domain, params int[] ids)
    {
        foreach (int id in ids.Where(id => !domain.Has($"{id}")))
            Tables.Fault(table, $"the game needs the {domain.Name} {id}");
    }

    protected void CheckMaterials(CheckedRow row)
    {
        row.May("materials", Known.Material);
        row.May("materialscount", Domain.Positive);
        row.Require(row.Ints("materials").Length == row.Ints("materialscount").Length, "materials and materialscount differ in length");
        row.May("purchaseprice", Domain.NotNegative);
    }

    protected void CheckFunctions(CheckedRow row)
    {
        row.May("func", Known.Function);
        row.Parallel("func", "valuex", "valuey");
        row.Require(row.Ints("func").Length <= iMacroDefine.FuncMaxNum, "func lists more functions than a row holds");
        foreach (var (function, x, y) in row.Ints("func").Zip(row.Ints("valuex"), row.Ints("valuey")))
            CheckFunction(row, function, x, y);
    }

    void CheckFunction(CheckedRow row, int function, int x, int y)
    {
        var (domain, value) = function switch
        {
            kSkillFunc.Property => (Known.Attribute, MyUtils.Low32(x)),
            kSkillFunc.SkillPro => (Known.ActiveSkill, MyUtils.Low32(x)),
            kSkillFunc.AddBuff => (Known.Buff, x),
            kSkillFunc.AddMaterial => (Known.Material, x),
            kSkillFunc.ChangeAI => (Known.AI, x),
            _ => (Domain.Anything, x),
        };
        row.Within("valuex", value, domain);
        if (function == kSkillFunc.Property && value == (int)kProEnum.Skill_DeathSplitID)
            row.Within("valuey", y, Known.Monster);
    }
}
