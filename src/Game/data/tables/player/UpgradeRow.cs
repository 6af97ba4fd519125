namespace Zelko;

/// <summary>What the levels of weapons, avatar parts and items have in common: effect functions, texts, materials and a price.</summary>
public abstract class UpgradeRow
{
    public readonly int[] arrFunc = new int[iMacroDefine.FuncMaxNum];
    public readonly int[] arrValueX = new int[iMacroDefine.FuncMaxNum];
    public readonly int[] arrValueY = new int[iMacroDefine.FuncMaxNum];
    public List<int> ltMaterials = [];
    public List<int> ltMaterialsCount = [];
    public bool isCrystalPurchase;
    public int nPurchasePrice;
    public string sDesc = "";
    public string sLevelUpDesc = "";

    /// <summary>The rank of the levels that this is made for; 0 for what is not bought.</summary>
    public int nRank;

    internal void ReadEffectsAndPrice(XmlRow row)
    {
        row.ReadFunctions(arrFunc, arrValueX, arrValueY);
        row.Read("iscrystalpurchase", ref isCrystalPurchase);
        row.Read("purchaseprice", ref nPurchasePrice);
        row.Read("rank", ref nRank);
    }
}
