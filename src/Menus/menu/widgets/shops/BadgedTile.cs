namespace Zelko;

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
