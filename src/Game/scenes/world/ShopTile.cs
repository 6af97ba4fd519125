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

/// <summary>The tile of something that may be locked, new or within the player's means.</summary>
public abstract class BadgedTile : ShopTile
{
    public VUIMeshSprite img_lock;
    public VUIMeshSprite img_new;

    NewMarkType new_mark_type;

    /// <summary>What has been looked at is new no more, but it stays affordable.</summary>
    public override void DoChoose()
    {
        base.DoChoose();
        if (new_mark_type != NewMarkType.Mark)
            HideNewMark();
    }

    public NewMarkType GetNewMark() => new_mark_type;

    public void SetNewMark(NewMarkType mark) => img_new.ShowMark(new_mark_type = mark);

    public void HideNewMark() => SetNewMark(NewMarkType.None);

    protected void ShowLocked(bool locked) => img_lock.Node.Active = img_bg.GrayStyle = locked;
}
