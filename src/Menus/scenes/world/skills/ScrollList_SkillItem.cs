namespace Zelko;

/// <summary>A skill's tile. It keeps the skill's record and books each purchase in it, so that nothing must be asked again.</summary>
public class ScrollList_SkillItem : BadgedTile
{
    /// <summary>The sign of a skill that the whole party shares.</summary>
    public VUIMeshSprite img_duoren;

    VUISkillInfo skill_info;

    public void DoCreate(VUISkillInfo skill, Dictionary<int, NewMarkType>? marks)
    {
        skill_info = skill;
        img_bg.texture = VUIMappingInfo.Instance().GetSkillTexture(skill.id, square: skill.active_skill);
        ShowStanding();
        DoUnChoose();
        SetNewMark(marks?.GetValueOrDefault(skill.id) ?? NewMarkType.None);
    }

    /// <summary>A skill that the marks do not name keeps its badge.</summary>
    public void UpdateNewMark(Dictionary<int, NewMarkType> marks) => SetNewMark(marks.GetValueOrDefault(skill_info.id, GetNewMark()));

    public void SkillUnlock()
    {
        skill_info.unlock = true;
        ShowStanding();
    }

    public void SkillBuy() => skill_info.level = 1;

    public void SkillUpdate()
    {
        skill_info.level++;
        ShowStanding();
    }

    void ShowStanding()
    {
        ShowLocked(!skill_info.unlock && !skill_info.active_skill);
        img_duoren.Node.Active = skill_info.duoren_skill && skill_info.level >= GetDuoRenLevel();
    }

    public int GetSkillID() => skill_info.id;

    public string GetSkillName() => skill_info.name;

    public int GetSkillLevel() => skill_info.level;

    public int GetSkillLevelMax() => skill_info.level_price.Count;

    public bool ReachLevelMax() => GetSkillLevel() >= GetSkillLevelMax();

    public int GetDuoRenLevel() => skill_info.duoren_skill_level;

    public bool GetSkillActive() => skill_info.active_skill;

    public bool GetSkillUnlock() => skill_info.unlock;

    public string GetObstacle() => skill_info.obstacle;

    public float GetDiscount() => skill_info.discount;

    public VUIPriceInfo? GetSkillUnlockPrice() => skill_info.unlock_price;

    public VUIPriceInfo? GetSkillBuyPrice() => skill_info.level_price.GetValueOrDefault(1);

    public VUIPriceInfo? GetSkillUpdatePrice() => skill_info.level_price.GetValueOrDefault(skill_info.level + 1);

    public string GetUnlockIntroduce() => skill_info.skill_introduce_unlock;

    /// <summary>What the next level adds.</summary>
    public string GetSkillIntroduce() => skill_info.level_introduce.GetValueOrDefault(skill_info.level + 1, "");

    /// <summary>What the skill does now, or would do once bought.</summary>
    public string GetSkillIntroduceEx() => skill_info.level_introduce_ex.GetValueOrDefault(Math.Max(skill_info.level, 1), "");

    public string GetCustomizeTexture() => img_bg.texture;
}
