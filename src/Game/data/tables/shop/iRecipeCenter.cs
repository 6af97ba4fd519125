/*
 * Reads weapon recipes from an XML table into a dictionary keyed by the weapon that each row
 * starts from, which Get then searches.
 */
namespace Zelko;

/// <summary>What it takes to turn a weapon into another.</summary>
public class CRecipeInfo
{
    public int nWeaponID;
    public int nWeaponIDNext;
    public int nNeedGold;
    public List<CMaterialInfo> ltMaterial = [];
}

/// <summary>The table of weapon recipes, which is plain XML; the game ships none.</summary>
public class iRecipeCenter
{
    readonly Dictionary<int, CRecipeInfo> m_dictRecipeInfo = [];

    public CRecipeInfo? Get(int nID) => m_dictRecipeInfo.GetValueOrDefault(nID);

    public bool Load()
    {
        // Without a table the dictionary stays as it was, and only the false result tells the
        // caller.
        if (StoredTable.ReadPlain("recipe.xml", PrefabPath.configRecipe) is not { } table)
            return false;

        foreach (var (weapon, row) in table.Keyed("recipe", "weaponid"))
        {
            var recipe = new CRecipeInfo { nWeaponID = weapon };
            row.Read("weaponidnext", ref recipe.nWeaponIDNext);
            row.Read("needgold", ref recipe.nNeedGold);
            // The list must be filled before Spread runs, because the counts are written into
            // these very objects.
            recipe.ltMaterial = [.. row.Ints("materials").Select(item => new CMaterialInfo(item, 1))];
            row.Spread("materialscount", recipe.ltMaterial, (material, count) => material.nItemCount = count);
            m_dictRecipeInfo.AddOnce(weapon, recipe);
        }
        return true;
    }
}
