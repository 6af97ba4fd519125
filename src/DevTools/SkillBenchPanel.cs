namespace Zelko;

/// <summary>Chooses the monster, the combo and the speed for the <see cref="iSkillSimulate"/> on its node.</summary>
public sealed class SkillBenchPanel : Component
{
    const int NoLevel = -1;
    const float ArrowWidth = 30;

    static readonly Rect Area = new(10, 10, 400, 4 * (GuiCursor.LineHeight + 4));
    static readonly float[] Speeds = [1, 0.5f, 0.25f, 0.1f];

    static iGameData Data => iGameApp.GetInstance().m_GameData;

    iSkillSimulate Bench => Node.Get<iSkillSimulate>()!;
    CMobInfoLevel Monster => Data.GetMobInfo(Bench.nMobID, Bench.nMobLevel)!;

    // A battle without a level has no hunter, no waves and no end.
    protected override void OnWake() => iGameApp.GetInstance().m_GameState.GameLevel = NoLevel;

    protected override void OnGui()
    {
        Gui.Box(Area);
        var lines = GuiCursor.Column(Area);
        Bench.nMobID = Choose(lines, $"{Bench.nMobID} {Monster.sName}", [.. Data.m_MobCenter.GetData().Keys], Bench.nMobID);
        Bench.nSkillID = Choose(lines, $"Combo {Bench.nSkillID}", Combos(), Bench.nSkillID);
        Bench.timecontrl = Choose(lines, $"Speed {Bench.timecontrl}", Speeds, Bench.timecontrl);
        Gui.Label(lines.Next(), "F1 sets the monsters up, F2 casts");
    }

    /// <summary>The monster's own combos, and those that it learns in a rage.</summary>
    int[] Combos()
    {
        var triggers = Data.GetAIManagerInfo(Monster.nAIManagerID)?.ltAITrigger ?? [];
        var learned = triggers.SelectMany(trigger => Data.GetAIInfo(trigger.nAI)?.ltSkill ?? []);
        return [.. Monster.ltSkill.Concat(learned).Select(choice => choice.m_nID).Distinct()];
    }

    static T Choose<T>(GuiCursor lines, string text, T[] choices, T chosen)
    {
        var row = lines.NextRow();
        bool back = Gui.Button(row.Next(ArrowWidth), "<"), on = Gui.Button(row.Next(ArrowWidth), ">");
        Gui.Label(row.Next(), text);
        if (choices.Length == 0)
            return chosen;

        int index = Math.Max(Array.IndexOf(choices, chosen), 0) + (on ? 1 : 0) - (back ? 1 : 0);
        return choices[(index + choices.Length) % choices.Length];
    }
}
