namespace Zelko;

/// <summary>The materials that the chosen level may drop, centred in the room of three.</summary>
public class PopupLevel_Frame03 : Component
{
    public const int MostGoods = 3;

    public GoodsNeedItemImg goods01, goods02, goods03;
    public PopupLevel_Recommend? recommend;

    Vector3 goods01_position, goods02_position;

    protected override void OnWake() => (goods01_position, goods02_position) = (goods01.Node.LocalPosition, goods02.Node.LocalPosition);

    /// <summary>Of more than there is room for, the first are shown.</summary>
    public void SetGoodsInfo(List<VUIGoodsInfo>? list)
    {
        GoodsNeedItemImg[] pictures = [goods01, goods02, goods03];
        int count = Math.Min(list?.Count ?? 0, pictures.Length);
        foreach (var (index, picture) in pictures.Index())
        {
            picture.Node.Active = index < count;
            if (list?.ElementAtOrDefault(index) is not { } goods)
                continue;

            picture.SetInfo(goods.id, goods.quality, goods.name);
            picture.Node.LocalPosition = Vector3.Lerp(goods01_position, goods02_position, index + (pictures.Length - count) / 2f);
        }
    }
}
