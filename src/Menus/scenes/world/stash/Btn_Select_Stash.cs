namespace Zelko;

/// <summary>One material on a page of the stash. One that the player lacks is pale.</summary>
public class Btn_Select_Stash : Component
{
    const float PalePicture = 0.3f, PaleFrame = 0.5f, MaskAlpha = 0.1f;

    public VUIMeshSprite img_quality;
    public VUIMeshSprite img_mask;
    public VUIMeshSprite img_texture;
    public VUILabel label_count;

    VUIGoodsInfo? goods_info;
    int index;

    public VUIGoodsInfo? GetGoodsInfo() => goods_info;

    public int GetIndex() => index;

    public void SetIndex(int value) => index = value;

    public void SetGoodsInfo(VUIGoodsInfo goods)
    {
        goods_info = goods;
        img_texture.ShowMaterial(goods.id);
        SetGoodsCount(goods.count);
        SetQualityTexture(goods.quality);
    }

    public void SetGoodsCount(int count)
    {
        bool isHeld = count > 0;
        label_count.Text = isHeld ? $"{count}" : "";
        img_mask.alpha = isHeld ? 0 : MaskAlpha;
        img_texture.alpha = isHeld ? 1 : PalePicture;
        img_quality.alpha = isHeld ? 1 : PaleFrame;
    }

    public void SetQualityTexture(GoodsQualityType quality) => img_quality.ShowQuality(quality);

    /// <summary>Books what is left after a sale.</summary>
    public void SetSellInfo(int left)
    {
        goods_info?.SetCount(left);
        SetGoodsCount(left);
    }
}
