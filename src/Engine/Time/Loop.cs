namespace Zelko.Engine;

/// <summary>The frame: the one place that tells in which order the engine does its work.</summary>
public static class Loop
{
    sealed class State
    {
        public float PhysicsDebt;
        public bool Paused;
        public bool QuitAsked;
    }

    static State Own => Single<State>.Instance;

    /// <summary>Whether the game has asked the program to end.</summary>
    public static bool QuitAsked => Own.QuitAsked;

    /// <summary>Runs one frame that stands for so many real seconds; without a drawing function nothing is drawn.</summary>
    public static void Step(float seconds, Action? draw = null)
    {
        var world = World.Current;
        Clock.Advance(seconds);
        Single<SoundStage>.Instance.Advance();
        Input.BeginFrame();
        Picker.Step();
        StepPhysics(world);
        world.Step(Hook.Frame);
        world.Schedule.Step();
        Single<Animator>.Instance.Step(Clock.Delta);
        world.Step(Hook.Late);
        Physics.TakePoses();
        world.Bury();
        Single<SoundStage>.Instance.Listen();
        draw?.Invoke();
        Scenes.LoadPending();
    }

    /// <summary>Whether the window is minimised.</summary>
    internal static bool IsPaused => Own.Paused;

    /// <summary>Tells every component that the window was minimised or brought back.</summary>
    public static void SetPaused(bool paused)
    {
        if (Own.Paused == paused)
            return;
        Own.Paused = paused;
        World.Current.Broadcast(paused ? Hook.Pause : Hook.Resume);
    }

    /// <summary>Asks the program to end after this frame.</summary>
    public static void Quit() => Own.QuitAsked = true;

    /// <summary>Tells every component that the program ends.</summary>
    public static void Close() => World.Current.Broadcast(Hook.Quit);

    /// <summary>Forgets the world and every process-wide object without running a hook, as if the process had been killed.</summary>
    /// <remarks>Those that are disposable are disposed.</remarks>
    public static void Reset() => Singles.ForgetAll();

    static void StepPhysics(World world)
    {
        PhysicsWorld.Current.PoseNewcomers();
        float frameDelta = Clock.Delta;
        Clock.Delta = Clock.PhysicsStep;
        for (Own.PhysicsDebt += frameDelta; Own.PhysicsDebt >= Clock.PhysicsStep; Own.PhysicsDebt -= Clock.PhysicsStep)
        {
            world.Step(Hook.Physics);
            PhysicsWorld.Current.Step();
        }
        Clock.Delta = frameDelta;
    }
}
