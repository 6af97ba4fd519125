using static Zelko.Bake.Domain;

namespace Zelko.Bake;

/// <summary>Skills, the combos that chain them and the buffs that they give.</summary>
sealed class SkillRules : TableRules
{
    static readonly Domain SkillTypes = Of(typeof(kSkillType));
    static readonly Domain RangeTypes = Of(typeof(kSkillRangeType));
    static readonly Domain Targets = Of(typeof(kSkillTargetLimit));
    static readonly Domain Actions = Of(typeof(kAnimEnum));

    protected override void Check()
    {
        // Both files share one space of ids.
        List<CheckedRow> skills = [.. Tables.Rows("skillmonster", "skill"), .. Tables.Rows("skillplayer", "skill")];
        CheckLevels(skills);
        skills.ForEach(CheckSkill);
        Tables.Rows("skillplayer", "skill").ForEach(CheckOffer);
        Tables.Rows("buff").ForEach(CheckBuff);
        CheckFixedIds("buff", Known.Buff, iGameSceneBase.ReviveBuff);

        var combos = Tables.Rows("skillmonster", "combo");
        CheckLevels(combos);
        combos.ForEach(CheckCombo);
    }

    void CheckSkill(CheckedRow row)
    {
        row.May("type", SkillTypes);
        CheckFunctions(row);
        if (row.Int("type") == kSkillType.Passive)
            return;

        row.May("rangetype", RangeTypes);
        row.May("targetlimit", Targets);
        row.MayList("rangetypevalue", NotNegative, NotNegative, Between(0, 360));
        if (Data.GetSkillInfo(row.Id, row.Level)?.ltRangeValue is [var least, var greatest, ..])
            row.Require(least <= greatest, "rangetypevalue begins beyond its end");
        row.May("action", Actions);
        row.May("actionspeed", Positive);
        row.May("actionbuff", Known.Buff.OrNone);
        row.May("useaudio", Known.Sound);
        CheckCastMode(row);
    }

    void CheckCastMode(CheckedRow row)
    {
        var trail = Known.Resource.OrNone;
        Domain[]? values = row.Int("skillmode") switch
        {
            kSkillCastMode.Once => [row.Has("func") ? Moment : Between(0, 1)],
            kSkillCastMode.Hold => [Positive, Positive],
            kSkillCastMode.Lock => [Positive, Anything, Between(0, 1)],
            kSkillCastMode.Rush => [Positive, Anything, trail],
            kSkillCastMode.Spawn => [Moment, Known.Projectile, Known.Bone, Positive, Anything, Anything, NotNegative],
            kSkillCastMode.Bump => [Anything, Positive, Positive, trail],
            kSkillCastMode.Boom => [Moment, Positive],
            kSkillCastMode.Drift => [Positive, Anything, Anything, Anything],
            kSkillCastMode.BumpTrack => [Positive, Positive, NotNegative, Positive, trail],
            _ => null,
        };
        if (!row.Require(values != null, "skillmode is no cast mode"))
            return;

        row.Require(CUseSkill.Create(row.Int("skillmode")) != null, $"{nameof(CUseSkill)} has no class for the skillmode");
        row.Lists("skillmodevalue", values!);
    }

    /// <summary>What the skill shop and the HUD need of the skills that hunters bring or buy.</summary>
    void CheckOffer(CheckedRow row)
    {
        var hunters = Data.m_CharacterCenter.GetData().Values;
        bool isOwn = hunters.Any(hunter => hunter.Get(1)?.nSkill == row.Id);
        if (!isOwn && !hunters.Any(hunter => hunter.ltCharacterPassiveSkill.Contains(row.Id)))
            return;

        int levels = isOwn ? VUIDataServer.CoopSkillLevel : VUIDataServer.PassiveSkillLevels;
        row.Require(Data.GetSkillInfo(row.Id)!.m_dictSkillInfoLevel.Count == levels, $"the skill shop sells exactly {levels} levels");
        row.Needs("name", "desc", "purchaseprice");
        row.Must("unlockprice", Positive);
        row.Must("icon", Known.SkillIcon);
        if (isOwn)
            row.Must("skillmode", Ids("mode in which hunters cast", mode => mode is kSkillCastMode.Once or kSkillCastMode.Bump));
    }

    void CheckCombo(CheckedRow row)
    {
        row.Must("skilllist", Known.ActiveSkill);
        row.May("coldown", NotNegative);
        row.May("freezetime", NotNegative);
    }

    void CheckBuff(CheckedRow row)
    {
        row.Must("slot", Between(0, iMacroDefine.BuffNumMax - 1));
        CheckFunctions(row);
        foreach (string effect in (string[])["effadd", "effhold", "effdel"])
        {
            row.MayList(effect, Known.Resource, Known.Bone);
            row.May("audio" + effect, Known.Sound);
        }
    }
}
