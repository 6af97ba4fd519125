namespace Zelko;

/// <summary>Asks how many pieces of a material are to be sold, and shows what they bring.</summary>
public class Sell_Stash : MenuPopup
{
    public VUILabel label_title;
    public VUILabel label_count;
    public VUILabel label_price;
    public VUIMeshSprite img_price;

    VUIPriceInfo price_info = new();
    int count = 1;
    int count_now = 1;

    /// <summary>Begins at one piece of so many, each at a price.</summary>
    public void SetParam(int held, VUIPriceInfo price)
    {
        (count, price_info, count_now) = (held, price, 1);
        img_price.ShowUnit(price.unit_type);
        Count(0);
    }

    /// <summary>Counts up or down, between one piece and all; false when the count could not move.</summary>
    public bool Count(int step)
    {
        int before = count_now;
        count_now = (int)Math.Clamp((long)count_now + step, 1, count);
        label_count.Text = $"{count_now}";
        label_price.Text = $"{GetTotalPrice().price}";
        MenuParts.CenterPair(label_price, img_price);
        return count_now != before;
    }

    public void SetCountPlus(int n) => Count(n);

    public void SetCountSubstract(int n) => Count(-n);

    public int GetCountNow() => count_now;

    public VUIPriceInfo GetTotalPrice() => price_info.Times(count_now);
}
