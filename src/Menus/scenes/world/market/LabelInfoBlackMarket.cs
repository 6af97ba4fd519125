namespace Zelko;

/// <summary>A small block for goods with a single figure: the figure, the best it can reach, and a few words.</summary>
public class LabelInfoBlackMarket : Component
{
    public VUILabel label_title01;
    public VUILabel label_title01_value;
    public VUILabel label_title_max;
    public VUILabel label_introduce;

    /// <summary>Goods whose figure is 0 show the words alone.</summary>
    public void SetInfo(int value, int max, string introduce)
    {
        label_title01.Node.Active = label_title01_value.Node.Active = label_title_max.Node.Active = value != 0;
        label_title01_value.Text = $"{value}";
        label_title_max.Text = $"(Max {max})";
        label_introduce.Text = introduce;
    }
}
