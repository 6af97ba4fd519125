using Zelko.BehaviorTree;
using static Zelko.BehaviorTree.kTreeRunStatus;

namespace Zelko.Tests;

public class BehaviorTreeTests : EngineTest
{
    readonly List<string> trace = [];

    /// <summary>Each child is a script of its answers, tick by tick: Executing, Success or Failure. Ticks are parted by blanks.</summary>
    [Theory]
    [InlineData(typeof(CompositeNode_Selector), "F,F,F", "abc", Failture)]
    [InlineData(typeof(CompositeNode_Selector), "F,EES,S", "ab b b", Success)]
    [InlineData(typeof(CompositeNode_Selector), "EF,S", "a ab", Success)]
    [InlineData(typeof(CompositeNode_Sequence), "S,ES,S", "ab bc", Success)]
    [InlineData(typeof(CompositeNode_Sequence), "S,F,S", "ab", Failture)]
    [InlineData(typeof(CompositeNode_Sequence), "", "", Failture)]
    [InlineData(typeof(CompositeNode_Parallel), "ES,EEF", "ab ab ab ab ab ab", Failture)]
    [InlineData(typeof(CompositeNode_ParallelOR), "EES,F", "ab ab a", Success)]
    [InlineData(typeof(CompositeNode_ParallelOR), "F,EF", "ab ab", Failture)]
    public void CompositesTickTheirChildrenAndStartAfreshAfterwards(Type kind, string scripts, string ticks, kTreeRunStatus outcome)
    {
        var root = (CompositeNode)Activator.CreateInstance(kind)!;
        foreach (var (index, script) in scripts.Split(',', StringSplitOptions.RemoveEmptyEntries).Index())
            root.AddChild(new Scripted((char)('a' + index), script, trace));
        var runner = new Behavior(root);

        Assert.Equal((ticks, outcome), RunToEnd(runner));
        Assert.Equal((ticks, outcome), RunToEnd(runner));
    }

    [Fact]
    public void CharactersThatShareATreeKeepTheirOwnPlaceInIt()
    {
        var root = Sequence(new Scripted('a', "ES", trace), new Scripted('b', "ES", trace));
        var (first, second) = (new Behavior(root), new Behavior(root));
        first.Update(null, 1);
        first.Update(null, 1);
        second.Update(null, 1);
        second.Reset();

        Assert.Equal(("a ab b", Success), RunToEnd(second));
        Assert.Equal(("b", Success), RunToEnd(first));
    }

    [Fact]
    public void ALeafMayResetItsOwnTree()
    {
        var runner = new Behavior();
        int resets = 0;
        void ResetOnce()
        {
            if (resets++ == 0)
                runner.Reset();
        }
        runner.Install(Sequence(new Scripted('a', "S", trace), new Scripted('b', "ES", trace, ResetOnce)));

        Assert.Equal(("ab ab b", Success), RunToEnd(runner));
    }

    [Fact]
    public void ATaskIsExitedWhenItEndsButNotWhenItIsDropped()
    {
        var leaf = new Scripted('a', "ES", trace);
        var runner = new Behavior(Sequence(leaf));
        runner.Update(null, 1);
        runner.Reset();
        Assert.Equal(0, leaf.Exits);

        RunToEnd(runner);
        Assert.Equal(1, leaf.Exits);
    }

    [Theory]
    [InlineData("EEEEEEEEF", "a a a a", Success)]
    [InlineData("EF", "a a", Failture)]
    public void ATimeLimitEndsAChildThatDoesNotEndItself(string script, string ticks, kTreeRunStatus outcome)
    {
        var limit = new ConditionNode_MaintainTimeNode(2);
        limit.AddChild(new Scripted('a', script, trace));

        Assert.Equal((ticks, outcome), RunToEnd(new Behavior(limit)));
    }

    [Fact]
    public void ARootThatFindsNothingToDoMakesNoGarbage()
    {
        var trees = new iBehaviorCenter();
        trees.Load();
        var runner = new Behavior(trees.GetBehavior(iBehaviorCenter.User)!);
        runner.Update(null, FrameTime);

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int tick = 0; tick < 100; tick++)
            runner.Update(null, FrameTime);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    static CompositeNode Sequence(params Node[] children)
    {
        var sequence = new CompositeNode_Sequence();
        foreach (var child in children)
            sequence.AddChild(child);
        return sequence;
    }

    (string Ticks, kTreeRunStatus Outcome) RunToEnd(Behavior runner)
    {
        List<string> ticks = [];
        var status = Executing;
        while (status == Executing && ticks.Count < 20)
        {
            trace.Clear();
            status = runner.Update(null, 0.5f);
            ticks.Add(string.Concat(trace));
        }
        return (string.Join(' ', ticks), status);
    }

    sealed class Scripted(char name, string script, List<string> trace, Action? onTick = null) : Node
    {
        public int Exits { get; private set; }

        public override Task CreateTask() => new Run(this);

        kTreeRunStatus Answer(int tick)
        {
            trace.Add(name.ToString());
            onTick?.Invoke();
            return script[tick] switch { 'E' => Executing, 'S' => Success, _ => Failture };
        }

        sealed class Run(Scripted node) : Task
        {
            int tick;

            public override void OnEnter(object? input) => tick = 0;

            public override kTreeRunStatus OnUpdate(object? input, float deltaTime) => node.Answer(tick++);

            public override void OnExit(object? input) => node.Exits++;
        }
    }
}
