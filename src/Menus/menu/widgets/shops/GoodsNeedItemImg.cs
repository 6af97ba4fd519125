namespace Zelko;

/// <summary>A material's picture in the frame of its quality. It keeps the name for the tip that a press on it shows.</summary>
public class GoodsNeedItemImg : Component
{
    public VUIMeshSprite img_goods;
    public VUIMeshSprite img_bg;

    int goods_id;
    string goods_name = "";

    public void SetInfo(int id, GoodsQualityType quality, string name)
    {
        (goods_id, goods_name) = (id, name);
        img_goods.ShowMaterial(id);
        img_bg.ShowQuality(quality);
    }

    public string GetGoodsName() => goods_name;

    public int GetGoodsID() => goods_id;
}
