namespace Zelko;

/// <summary>The hunters of the tavern and the one to open first; an answer that only refreshes the marks lists none.</summary>
public sealed class VUIAllRoleInfo(VUIRoleInfo?[]? roles = null)
{
    public VUIRoleInfo?[] role_list = roles ?? [];
    public Dictionary<int, NewMarkType>? new_mark_list;
    public int role_link_id;
    public bool open_link;

    public void AddNewMark(int id, NewMarkType mark) => (new_mark_list ??= [])[id] = mark;

    public void SetLinkInfo(int id) => (role_link_id, open_link) = (id, true);
}

/// <summary>A hunter in the tavern, who is first unlocked and then bought.</summary>
public sealed class VUIRoleInfo : VUICharacterAttribute
{
    public int id;
    public string name = "";
    public string introduce = "";
    public string introduce_unlock = "";
    public bool unlock;

    /// <summary>A hunter who is given away has no prices.</summary>
    public VUIPriceInfo? unlock_price;

    /// <summary>Whether the hunter has been bought.</summary>
    public bool do_buy;
    public VUIPriceInfo? do_buy_price;
    public List<VUIPopupInfo> active_skill_list = [];
    public float discount = 1;

    /// <summary>The hunter is given to those who have a promoted application.</summary>
    public bool is_active_buy;

    /// <summary>That application is installed.</summary>
    public bool can_active_buy;

    public VUIRoleInfo() => m_nModelID = -1;
}
