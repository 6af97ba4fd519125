namespace Zelko;

// The forge's view of the materials: filled with its catalogue, and kept up by its popups after each purchase.
public sealed partial class VUIMappingInfo
{
    public sealed record CVUIMaterialInfo(int m_nID, GoodsQualityType m_nQuality, string m_sName, VUIPriceInfo m_PurchasePrice);

    readonly Dictionary<int, CVUIMaterialInfo> m_dictMaterialInfo = [];
    readonly Dictionary<int, int> m_dictMaterialCount = [];

    public void SetMaterial(int nID, GoodsQualityType nQuality, string sName, VUIPriceInfo price) =>
        m_dictMaterialInfo[nID] = new CVUIMaterialInfo(nID, nQuality, sName, price);

    public CVUIMaterialInfo? GetMaterial(int nID) => m_dictMaterialInfo.GetValueOrDefault(nID);

    public void ClearMaterial() => m_dictMaterialInfo.Clear();

    public void SetMaterialCount(int nID, int nCount) => m_dictMaterialCount[nID] = nCount;

    public int GetMaterialCount(int nID) => m_dictMaterialCount.GetValueOrDefault(nID);

    public void ClearMaterialCount() => m_dictMaterialCount.Clear();
}
