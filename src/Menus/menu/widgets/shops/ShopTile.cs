namespace Zelko;

/// <summary>A tile in a shop's row, with one frame for when it is chosen and one for when it is not.</summary>
public abstract class ShopTile : Component
{
    /// <summary>The picture of the thing.</summary>
    public VUIMeshSprite img_bg;

    public VUIFrameSprite? img_frame;
    public VUIFrameSprite img_frame_choose;

    public virtual void DoChoose() => ShowChosen(true);

    public void DoUnChoose() => ShowChosen(false);

    void ShowChosen(bool chosen)
    {
        img_frame?.Node.Active = !chosen;
        img_frame_choose.Node.Active = chosen;
    }

    /// <summary>Moves the choice from one tile to the tile on a list's current item, and gives that.</summary>
    public static T? Follow<T>(T? chosen, VUISnappingList? list) where T : ShopTile
    {
        if (list?.GetNowItem()?.Get<T>() is not { } current || current == chosen)
            return chosen;

        chosen?.DoUnChoose();
        current.DoChoose();
        return current;
    }
}
