namespace Zelko.Tests;

public class HookTests : EngineTest
{
    static readonly List<string> Heard = [];

    class Witness : Component
    {
        public Action<string>? Also;

        protected override void OnWake() => Note("wake");
        protected override void OnEnable() => Note("enable");
        protected override void OnStart() => Note("start");
        protected override void OnFrame() => Note("frame");
        protected override void OnLate() => Note("late");
        protected override void OnDisable() => Note("disable");
        protected override void OnDestroy() => Note("destroy");
        protected override void OnQuit() => Note("quit");

        void Ping() => Note("ping");
        void Count(int number) => Note($"count {number}");

        void Note(string hook)
        {
            Heard.Add($"{Node.Name}.{hook}");
            Also?.Invoke(hook);
        }
    }

    [Order(-5)]
    class Early : Witness;

    class EarlyToo : Early;

    public HookTests() => Heard.Clear();

    static string Take(params string[] hooks)
    {
        string heard = string.Join(' ', Heard.Where(line => hooks.Length == 0 || hooks.Any(line.EndsWith)));
        Heard.Clear();
        return heard;
    }

    static Witness Watched(string name, SceneNode? parent = null) => new SceneNode(name, parent).Add<Witness>();

    [Fact]
    public void ASceneStandsWholeBeforeItWakesAndStartsByOrder()
    {
        Scenes.Add("s", () =>
        {
            var parent = new SceneNode("a");
            new SceneNode("b", parent).Add<EarlyToo>();
            parent.Add<Witness>();
            Assert.Empty(Heard);
        });
        Scenes.LoadNow("s");
        Assert.Equal("a.wake a.enable b.wake b.enable", Take());
        Step();
        Assert.Equal("b.start a.start b.frame a.frame b.late a.late", Take());
    }

    [Fact]
    public void WhatAFrameStepMakesStartsBeforeTheLatePass()
    {
        Watched("a").Also = hook => _ = hook == "frame" ? Watched("b") : null;
        Step();
        Assert.Equal("a.start a.frame b.start a.late b.late", Take("start", "frame", "late"));
    }

    [Fact]
    public void AnInactiveNodeWakesOnActivationAndStartsOnlyOnce()
    {
        var node = new SceneNode("a") { Active = false };
        Watched("b", node);
        Step();
        Assert.Equal("", Take());

        foreach (bool active in new[] { true, false, true })
        {
            node.Active = active;
            Step();
        }
        Assert.Equal("b.wake b.enable b.start b.frame b.late b.disable b.enable b.frame b.late", Take());
    }

    [Fact]
    public void APanelThatHidesItselfOnWakingStillWakesItsChildren()
    {
        Scenes.Add("s", () =>
        {
            var panel = Watched("panel");
            panel.Also = _ => panel.Node.SetActiveWithChildren(false);
            Watched("button", panel.Node);
        });
        Scenes.LoadNow("s");
        Step();
        Assert.Equal("panel.wake button.wake", Take());
    }

    [Fact]
    public void ADestroyedNodeIsMissingAtOnceAndHearsOnlyItsLastHooks()
    {
        var root = Watched("a");
        var child = Watched("b", root.Node);
        Step();
        Take();
        root.Also = hook =>
        {
            child.Node.Destroy();
            Assert.Null(root.Node.Find("b"));
            Assert.Null(Scenes.Find("b"));
            Assert.False(child.Alive);
        };
        Step();
        Assert.Equal("a.frame a.late b.disable b.destroy", Take());
    }

    [Fact]
    public void LoadingKeepsOnlyKeptNodesAndAnUnknownSceneChangesNothing()
    {
        ExpectError("nowhere");
        Scenes.Add("s", () => { });
        var (kept, plain) = (Watched("kept"), Watched("plain"));
        kept.Node.KeepAcrossScenes();
        Scenes.Load("nowhere");
        Step();
        Scenes.Load("s");
        Assert.True(plain.Alive);
        Step();
        Loop.Close();
        Assert.Equal("plain.destroy kept.quit", Take("destroy", "quit"));
    }

    [Fact]
    public void AHookThatThrowsIsLoggedAndTheFrameGoesOn()
    {
        ExpectError("Witness on a, Frame");
        Watched("a").Also = hook => _ = hook == "frame" ? throw new InvalidOperationException() : hook;
        Watched("b");
        Step();
        Assert.Equal("a.late b.late", Take("late"));
    }

    [Fact]
    public void CallsByNameReachPrivateMethodsOfBaseClassesAndDropSurplusArguments()
    {
        var witness = new SceneNode("a").Add<EarlyToo>();
        Take();
        witness.Node.Send("Ping", 3);
        witness.Node.Send("Count", 3);
        Assert.False(witness.Call("Count", "three"));
        Assert.False(witness.Call("Nothing"));
        Assert.Equal("a.ping a.count 3", Take());
    }

    [Fact]
    public void DelaysCountScaledTimeAndEndWithTheirComponent()
    {
        var (slow, cancelled, gone) = (Watched("slow"), Watched("cancelled"), Watched("gone"));
        foreach (var witness in new[] { slow, cancelled, gone })
            witness.After(1, "Ping");
        cancelled.CancelAfter("Ping");
        gone.Node.Destroy(0.5f);
        slow.Node.Active = false;

        Clock.Scale = 0.5f;
        StepSeconds(1.9f);
        Assert.Equal("", Take("ping"));
        StepSeconds(0.2f);
        Assert.Equal("slow.ping", Take("ping"));
    }

    [Fact]
    public void ARunGoesToItsFirstWaitAtOnceAndWaitsInItsOwnTime()
    {
        int stage = 0;
        IEnumerable<Wait> Steps()
        {
            stage = 1;
            yield return Wait.RealSeconds(0.5f);
            stage = 2;
            yield return Wait.Seconds(0.1f);
            stage = 3;
        }

        Clock.Scale = 0;
        Watched("a").Run(Steps());
        Assert.Equal(1, stage);
        StepSeconds(2);
        Assert.Equal(2, stage);
        Clock.Scale = 1;
        StepSeconds(0.2f);
        Assert.Equal(3, stage);
    }
}
