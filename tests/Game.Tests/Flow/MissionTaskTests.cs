using Zelko.kwTaskSystem;

namespace Zelko.Tests.Flow;

public class MissionTaskTests : FlowTest
{
    const string Collect = "type='1' IDList='7,8' NUMList='2,1' EggLife='50'";
    const string Hunt = "type='2' IDList='7' NUMList='1'";
    const string Defence = "type='3' WaveCount='2' ZhaLanLife='50'";
    const string Limited = " FinishList='2,1' FinishValueList='0,10'";

    readonly CTaskManager tasks;

    public MissionTaskTests() => tasks = new();

    [Theory]
    [InlineData(Collect, "7 7 7", "open")]
    [InlineData(Collect, "7 8 7", "won")]
    [InlineData(Collect, "hit", "open")]
    [InlineData(Collect, "hit hit", "lost")]
    [InlineData(Collect + Limited, "wait", "lost")]
    [InlineData(Hunt, "7 7 7 8", "open")]
    [InlineData(Hunt, "7 7 7 7", "won")]
    [InlineData(Hunt, "7 7 7 dead 7", "lost")]
    [InlineData(Hunt, "7 7 7 dead revive 7", "won")]
    [InlineData(Hunt, "7 7 7 restart 7", "open")]
    [InlineData(Hunt + Limited, "wait", "lost")]
    [InlineData(Defence, "wave clear", "open")]
    [InlineData(Defence, "wave wave wave clear", "won")]
    [InlineData(Defence, "enter", "lost")]
    [InlineData(Defence, "hit hit", "lost")]
    [InlineData(Defence, "hit restart hit", "open")]
    [InlineData(Defence + Limited, "wait", "won")]
    [InlineData("type='4'", "wait clear", "open")]
    [InlineData("type='4'" + Limited, "wait", "won")]
    [InlineData("type='5'", "clear", "won")]
    [InlineData("type='6'", "clear wait", "open")]
    [InlineData("type='6'" + Limited, "wait", "lost")]
    public void EachKindIsDecidedByItsOwnRule(string row, string story, string outcome)
    {
        Data.m_TaskCenter.LoadData($"<t><task id='1' {row}/></t>");
        tasks.AddTask(1);
        tasks.Start();

        foreach (string word in story.Split(' '))
        {
            Happen(word);
            tasks.Update(FrameTime);
        }

        Assert.Equal(outcome, tasks.isAllCompleted ? "won" : tasks.isFailed ? "lost" : "open");
    }

    void Happen(string word)
    {
        switch (word)
        {
            case "wait": tasks.Update(10); break;
            case "wave": tasks.OnWaveBegin(); break;
            case "clear": tasks.OnKillAllMonsters(); break;
            case "enter": tasks.OnMonsterEnter(7); break;
            case "dead": tasks.OnPlayerDead(); break;
            case "revive": tasks.ResetState(); break;
            case "restart": tasks.Reset(); break;
            case "hit":
                (tasks.GetTask() as CTaskCollection)?.AddDamage(7, -25);
                (tasks.GetTask() as CTaskDefence)?.AddDamage(-25);
                break;
            default:
                tasks.OnGetItem(int.Parse(word), 1);
                tasks.OnKillMonster(int.Parse(word), 1);
                break;
        }
    }

    [Theory]
    [InlineData(-499, 0)]
    [InlineData(-500, 1)]
    [InlineData(-2000, 2)]
    [InlineData(300, 0)]
    public void TheFenceShowsTheModelOfItsLifeStage(float change, int stage)
    {
        var root = new SceneNode("fence");
        var part = new SceneNode("ZhalanUnit", root);
        var unit = part.Add(new iBuildingUnit { m_arrModel = [new("whole", part), new("damaged", part), new("broken", part)] });
        var fence = root.Add<iBuilding>();
        fence.Initialize(1000);

        fence.AddHP(change);

        Assert.Same(unit.m_arrModel[stage], Assert.Single(part.Children, model => model.Active));
        Assert.Equal(stage == 2, fence.IsBroken);
    }
}
