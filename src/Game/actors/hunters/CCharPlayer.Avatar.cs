namespace Zelko;

// What a hunter wears and carries.
public partial class CCharPlayer
{
    const int NoItem = -1;

    public Avatar? m_Avatar;
    public iCharacterModel? m_CharacterModelInterface;

    public int m_nCarryItemID = NoItem;
    public SceneNode? m_CarryItemObj;
    public SceneNode? m_CarryBagObj;
    public int m_nCarryItemBuffSlot = NoItem;

    int m_nAvatarHead = NoItem;
    int m_nAvatarUpper = NoItem;
    int m_nAvatarLower = NoItem;
    int m_nAvatarHeadup = NoItem;
    int m_nAvatarNeck = NoItem;
    int m_nAvatarWrist = NoItem;

    // An id below 1 puts on the character's own head and clothes; on the other slots it leaves the part that is worn.
    public int AvatarHead
    {
        get => m_nAvatarHead;
        set => Wear(ref m_nAvatarHead, value > 0 ? value : CurCharInfoLevel?.nAvatarHead, Avatar.HeadSlot);
    }

    public int AvatarUpper
    {
        get => m_nAvatarUpper;
        set => Wear(ref m_nAvatarUpper, value > 0 ? value : CurCharInfoLevel?.nAvatarUpper, Avatar.UpperSlot);
    }

    public int AvatarLower
    {
        get => m_nAvatarLower;
        set => Wear(ref m_nAvatarLower, value > 0 ? value : CurCharInfoLevel?.nAvatarLower, Avatar.LowerSlot);
    }

    public int AvatarHeadup { get => m_nAvatarHeadup; set => Wear(ref m_nAvatarHeadup, value, Avatar.HeadupSlot); }
    public int AvatarNeck { get => m_nAvatarNeck; set => Wear(ref m_nAvatarNeck, value, Avatar.NeckSlot); }
    public int AvatarWrist { get => m_nAvatarWrist; set => Wear(ref m_nAvatarWrist, value, Avatar.WristSlot, Avatar.OtherWristSlot); }
    public int AvatarBadge { get; set; } = NoItem;
    public int AvatarStone { get; set; } = NoItem;

    /// <summary>The ids of all eight items, in the order in which their effects apply.</summary>
    public int[] WornAvatars => [AvatarHead, AvatarUpper, AvatarLower, AvatarHeadup, AvatarNeck, AvatarWrist, AvatarBadge, AvatarStone];

    static int OrNone(int id) => id > 0 ? id : NoItem;

    void Wear(ref int worn, int? id, params ReadOnlySpan<int> slots)
    {
        if (id == null || id == worn)
            return;

        worn = id.Value;
        foreach (int slot in slots)
            SetAvatar(slot, worn);
    }

    /// <summary>Shows an avatar item, with its model and its effect, on one slot of the model.</summary>
    public virtual void SetAvatar(int nIndex, int nAvatarID)
    {
        if (m_Avatar != null && m_GameData.m_AvatarCenter.Get(nAvatarID) is { } item)
            m_Avatar.Wear(nIndex, item, m_nID);
    }

    public bool IsTakenItem() => m_nCarryItemID != NoItem;

    public int GetCarryItem() => m_nCarryItemID;

    /// <summary>Takes a task item on the back, in a bag, together with the buff it gives its carrier.</summary>
    public virtual void TakeItem(int nItemID, SceneNode? ItemObj)
    {
        m_nCarryItemID = nItemID;
        m_CarryItemObj = ItemObj;

        var back = GetBone(kBonePart.Back);
        if (ItemObj != null)
            Attachments.Hang(ItemObj, back);
        m_CarryBagObj = Attachments.HangCopy(PrefabManager.Get(PrefabPath.back_package), back);
        if (m_GameData.GetItemInfo(nItemID, 1) is { } item)
            m_nCarryItemBuffSlot = AddBuff(item.nTakenBuff, 0);

        ShowPendant(false);
        PlayAudio("UI_Egg_get");
    }

    public virtual void DropItem()
    {
        DelBuffBySlot(m_nCarryItemBuffSlot);
        m_nCarryItemBuffSlot = m_nCarryItemID = NoItem;
        m_CarryItemObj?.Destroy();
        m_CarryBagObj?.Destroy();
        m_CarryItemObj = m_CarryBagObj = null;

        ShowPendant(m_BackPack == null);
        PlayAudio("UI_Egg_unpack");
    }

    void ShowPendant(bool show) => m_CharacterModelInterface?.mPendant?.SetActiveWithChildren(show);
}
