namespace Zelko.Engine;

/// <summary>Everything that waits across frames: delayed calls, runs and timed destruction.</summary>
sealed class Schedule
{
    /// <summary>A function of a component that is to be called by its name at a time.</summary>
    sealed class DelayedCall(Component owner, string method, double due)
    {
        public readonly Component Owner = owner;
        public readonly string Method = method;
        public readonly double Due = due;
        public bool Over;
    }

    /// <summary>Steps of a component that wait for one another.</summary>
    sealed class Sequence(Component owner, IEnumerator<Wait> steps)
    {
        public readonly Component Owner = owner;
        public readonly IEnumerator<Wait> Steps = steps;
        public int LastFrame;
        public bool Over;
    }

    readonly List<DelayedCall> calls = [];
    readonly List<Sequence> runs = [];
    readonly PriorityQueue<SceneNode, double> doomed = new();

    public void Call(Component owner, string method, float seconds) => calls.Add(new(owner, method, Clock.ExactTime + seconds));

    public void CancelCalls(Component owner, string method)
    {
        foreach (var call in calls)
            call.Over |= call.Owner == owner && call.Method == method;
    }

    public void Run(Component owner, IEnumerable<Wait> steps)
    {
        var run = new Sequence(owner, steps.GetEnumerator());
        runs.Add(run);
        Advance(run, first: true);
    }

    public void StopRuns(Component owner)
    {
        foreach (var run in runs)
            run.Over |= run.Owner == owner;
    }

    public void Destroy(SceneNode node, float seconds) => doomed.Enqueue(node, Clock.ExactTime + seconds);

    /// <summary>Does what is due. What is asked for meanwhile waits for the next frame at least.</summary>
    public void Step()
    {
        for (int i = 0, count = calls.Count; i < count; i++)
            CallIfDue(calls[i]);
        calls.RemoveAll(call => call.Over || !call.Owner.Alive);

        for (int i = 0; i < runs.Count; i++)
            if (runs[i].LastFrame != Clock.Frame)
                Advance(runs[i], first: false);
        runs.RemoveAll(run => run.Over || !run.Owner.Alive);

        while (doomed.TryPeek(out _, out double due) && due <= Clock.ExactTime)
            doomed.Dequeue().Destroy();
    }

    static void CallIfDue(DelayedCall call)
    {
        if (call.Over || call.Due > Clock.ExactTime || !call.Owner.Alive)
            return;
        call.Over = true;
        if (!call.Owner.Call(call.Method))
            Log.Error($"{call.Owner} has no method {call.Method} for a delayed call");
    }

    static void Advance(Sequence run, bool first)
    {
        if (run.Over || !run.Owner.Alive)
            return;
        run.LastFrame = Clock.Frame;
        try
        {
            if ((first || run.Steps.Current.IsOver) && !run.Steps.MoveNext())
                run.Over = true;
        }
        catch (Exception error)
        {
            run.Over = true;
            Log.Error($"{run.Owner}, run: {error}");
        }
    }
}
