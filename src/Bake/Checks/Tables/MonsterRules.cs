using static Zelko.Bake.Domain;

namespace Zelko.Bake;

/// <summary>Monsters, their minds and their loot.</summary>
sealed class MonsterRules : TableRules
{
    static readonly Domain BodyParts = Of(typeof(CCharBoss.kPart));

    protected override void Check()
    {
        var monsters = Tables.Rows("mob");
        CheckLevels(monsters);
        monsters.ForEach(CheckMonster);
        Tables.Rows("ai", "ai").ForEach(CheckAI);
        Tables.Rows("ai", "aimanager").ForEach(CheckManager);
        Tables.Rows("dropgroup").ForEach(CheckDropGroup);
    }

    void CheckMonster(CheckedRow row)
    {
        var monster = Data.m_MobCenter.Get(row.Id)!;
        // Parties and rare visitors meet monsters of any level.
        row.Require(monster.m_dictMobInfoLevel.Count == iMobCenter.MaxLevel, $"a monster needs the levels 1 to {iMobCenter.MaxLevel}");
        row.Needs("name", "desc");
        row.Must("type", Known.Species);
        row.Must("icon", Below("icon", IconAtlas.Monster));
        row.Must("model", Domains.TemplatesWith<CCharMob>("monster model"));
        row.Must("aimanager", Rows("AI manager", Data.GetAIManagerInfo));
        foreach (string number in (string[])["life", "damage", "hardiness", "movespeed"])
            row.Must(number, Positive);
        CheckSkills(row);
        CheckLoot(row);

        var info = monster.Get(row.Level)!;
        CheckReach(row, info);
        if (PrefabManager.Get(info.nModel)?.Get<CCharMob>() is { } model)
            CheckAgainstModel(row, info, model);
    }

    void CheckSkills(CheckedRow row)
    {
        row.May("skill", Known.Combo);
        row.May("skillrate", Positive);
        row.Parallel("skill", "skillrate");
        row.May("skillpassive", Known.PassiveSkill);
    }

    void CheckLoot(CheckedRow row)
    {
        row.May("goldrate", Percentage);
        row.May("dropgroup", Rows("drop group", Data.GetDropGrouInfo).OrNone);
        row.MayList("dropcount", NotNegative, NotNegative, NotNegative);
        row.Parallel("dropcount", "dropcountrate");
    }

    /// <summary>A walker that can begin no combo from where its chase ends would stand and roar for ever.</summary>
    void CheckReach(CheckedRow row, CMobInfoLevel monster)
    {
        if (Data.FirstAI(monster) is not { nBehavior: kBehaviorEnum.Ground } ai)
            return;
        var ranges = Data.Combos(monster, ai).Select(combo => Data.GetSkillInfo(combo.GetSkill(0), 1)?.ltRangeValue);
        float covered = 0, chaseEnd = lgIsTargetCloseTask.MeleeRanges;
        foreach (var range in ranges.OfType<List<float>>().Where(range => range.Count > 1).OrderBy(range => range[0]))
            covered = range[0] <= covered ? Math.Max(covered, range[1]) : covered;
        row.Require(covered >= chaseEnd * monster.fMeleeRange, $"no combo begins between {covered} and {chaseEnd} times meleerange");
    }

    void CheckAgainstModel(CheckedRow row, CMobInfoLevel monster, CCharMob model)
    {
        var playable = Ids("action that the model plays", action => model.ClipTable.Any(clip => (int)clip.m_Type == action));
        var combos = Data.AllAIs(monster).SelectMany(ai => Data.Combos(monster, ai));
        foreach (var skill in Data.Skills(combos))
            row.Within($"skill {skill.nID}", skill.nAnim, playable);

        if (monster.isWaitRot)
            row.Require(playable.Has($"{(int)kAnimEnum.TurnLeft}"), "iswaitrot needs a model that can turn on the spot");
        foreach (string bodyPart in iMobCenter.BodyParts)
            row.MayList(bodyPart, BodyParts, Positive, playable, NotNegative);
        foreach (int part in (model as CCharBoss)?.m_dictPartID.Values.Distinct() ?? [])
            row.Require(monster.ltHardinessInfo.Exists(gauge => gauge.nPartID == part), $"no bodypart gives the hardiness of part {part}");
    }

    void CheckAI(CheckedRow row)
    {
        row.Must("behavior", Between(iBehaviorCenter.Ground, iBehaviorCenter.Runner));
        row.May("effectlist", Ids("effect of rage", id => id is PrefabPath.anger_eye or PrefabPath.anger_body_tyrannosaurus));
        row.May("effectbonelist", Known.Bone);
        CheckSkills(row);
    }

    void CheckManager(CheckedRow row)
    {
        row.Must("ai", Known.AI);
        foreach (var trigger in row.Below("trigger"))
        {
            trigger.Must("type", Of(typeof(kBossAITriggerEnum)));
            trigger.Must("oprate", Of(typeof(kBossAITriggerOperateEnum)));
            trigger.Must("ai", Known.AI);
        }
    }

    void CheckDropGroup(CheckedRow row)
    {
        row.Must("item", Known.Item);
        row.Must("rate", Positive);
        row.Parallel("item", "rate");
    }
}
