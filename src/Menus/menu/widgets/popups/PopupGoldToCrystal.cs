namespace Zelko;

/// <summary>Offers the missing gold for crystals.</summary>
public class PopupGoldToCrystal : PopupShortfall
{
    int gold_exchange_count;
    int crystal_exchange_count;

    public void SetInfo(string title, string introduce, int gold, int crystal, UnitType unit)
    {
        gold_exchange_count = gold;
        crystal_exchange_count = crystal;
        SetTitle(title);
        SetIntroduce(introduce);
        SetBtn(crystal, unit);
    }

    public int GetGoldExchangeCount() => gold_exchange_count;

    public int GetCrystalExchangeCount() => crystal_exchange_count;
}
