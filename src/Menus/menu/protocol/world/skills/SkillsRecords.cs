namespace Zelko;

/// <summary>The skills of all hunters, and the one to open first.</summary>
public sealed class VUIAllSkillInfo(VUISkillListInfo[] lists)
{
    public VUISkillListInfo[] all_role_skill_list = lists;
    public int role_link_id;
    public int role_skill_link_id;
    public bool open_link;

    public void SetLinkInfo(int roleID, int skillID) => (role_link_id, role_skill_link_id, open_link) = (roleID, skillID, true);
}

/// <summary>The skills of one hunter, the active one first; an answer that only refreshes the marks lists none.</summary>
public sealed class VUISkillListInfo(int id = 0, VUISkillInfo[]? skills = null)
{
    public int id = id;
    public VUISkillInfo[] skill_list_info = skills ?? [];
    public Dictionary<int, NewMarkType>? new_mark_list;

    public void AddNewMark(int skillID, NewMarkType mark) => (new_mark_list ??= [])[skillID] = mark;
}

/// <summary>A skill in the shop; its maps go by level.</summary>
public sealed class VUISkillInfo
{
    public int id;
    public string name = "";

    /// <summary>0 while the skill has not been bought.</summary>
    public int level;
    public bool unlock;
    public bool active_skill;

    /// <summary>What must come before any purchase of the skill; empty when it is for sale.</summary>
    public string obstacle = "";

    /// <summary>An active skill has none.</summary>
    public VUIPriceInfo? unlock_price;
    public string skill_introduce_unlock = "";

    /// <summary>Whether the skill has a co-op form, which it takes at <see cref="duoren_skill_level"/>.</summary>
    public bool duoren_skill;
    public int duoren_skill_level;
    public Dictionary<int, VUIPriceInfo> level_price = [];

    /// <summary>What a level adds.</summary>
    public Dictionary<int, string> level_introduce = [];

    /// <summary>What the skill does at a level.</summary>
    public Dictionary<int, string> level_introduce_ex = [];
    public float discount = 1;
}
