namespace Zelko.Engine;

/// <summary>Moves what only the eye cares for: trails and particles. A run without pictures never pays for them.</summary>
public static class Visuals
{
    sealed class State
    {
        public int Frame = -1;
    }

    /// <summary>Brings them up to the present frame. Drawing does that itself; call it for frames that are not drawn.</summary>
    public static void Advance()
    {
        var state = Single<State>.Instance;
        if (state.Frame == Clock.Frame)
            return;

        state.Frame = Clock.Frame;
        foreach (var renderer in Single<Scenery>.Instance.Renderers)
            (renderer as Trail)?.Follow();
        Single<ParticleField>.Instance.Advance(Clock.Delta);
    }
}
