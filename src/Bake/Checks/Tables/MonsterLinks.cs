namespace Zelko.Bake;

/// <summary>Follows the links from a monster's row to its minds and skills, passing over those that lead nowhere.</summary>
static class MonsterLinks
{
    public static CAIInfo? FirstAI(this iGameData data, CMobInfoLevel monster) =>
        data.GetAIManagerInfo(monster.nAIManagerID) is { } manager ? data.GetAIInfo(manager.nAI) : null;

    /// <summary>Every AI that a monster can come to have, by its manager's triggers or by its skills.</summary>
    public static List<CAIInfo> AllAIs(this iGameData data, CMobInfoLevel monster)
    {
        List<CAIInfo> found = [];
        var manager = data.GetAIManagerInfo(monster.nAIManagerID);
        var waiting = new Queue<int>(manager?.ltAITrigger.Select(trigger => trigger.nAI).Prepend(manager.nAI) ?? []);
        while (waiting.TryDequeue(out int id))
        {
            if (data.GetAIInfo(id) is not { } ai || found.Contains(ai))
                continue;
            found.Add(ai);
            foreach (int next in data.Skills(data.Combos(monster, ai)).SelectMany(AIsChangedTo))
                waiting.Enqueue(next);
        }
        return found;
    }

    static IEnumerable<int> AIsChangedTo(CSkillInfoLevel skill) =>
        skill.arrValueX.Where((_, slot) => skill.arrFunc[slot] == kSkillFunc.ChangeAI);

    /// <summary>The monster's own combos and those that an AI adds.</summary>
    public static IEnumerable<CSkillComboInfo> Combos(this iGameData data, CMobInfoLevel monster, CAIInfo ai) =>
        monster.ltSkill.Concat(ai.ltSkill).Select(choice => data.GetSkillComboInfo(choice.m_nID)).OfType<CSkillComboInfo>();

    public static IEnumerable<CSkillInfoLevel> Skills(this iGameData data, IEnumerable<CSkillComboInfo> combos) =>
        combos.SelectMany(combo => combo.ltSkill).Distinct().Select(id => data.GetSkillInfo(id, 1)).OfType<CSkillInfoLevel>();
}
