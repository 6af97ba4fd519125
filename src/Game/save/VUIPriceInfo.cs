namespace Zelko;

public enum UnitType { Gold, Crystal }

/// <summary>An amount of gold or of crystals.</summary>
public sealed record VUIPriceInfo(int price = 0, UnitType unit_type = UnitType.Gold)
{
    public VUIPriceInfo(int price, bool inCrystals) : this(price, inCrystals ? UnitType.Crystal : UnitType.Gold) { }

    /// <summary>What is charged when only a share of the price is to be paid; a fraction is rounded up.</summary>
    public VUIPriceInfo Discounted(float discount) => this with { price = MyUtils.Discounted(price, discount) };

    /// <summary>The price of several pieces, which stops at the largest number.</summary>
    public VUIPriceInfo Times(int count) => this with { price = int.CreateSaturating((long)price * count) };

    public string InWords() => unit_type == UnitType.Gold ? $"{price} gold" : price == 1 ? "1 crystal" : $"{price} crystals";
}
