namespace Zelko;

/// <summary>How content glides when no finger holds it, as after the wheel: fast at first, then ever slower, without a jump.</summary>
static class Gliding
{
    /// <summary>Per second.</summary>
    const float Rate = 16;

    /// <summary>The units that are too few to be seen as a way.</summary>
    const float Tolerance = 0.25f;

    /// <summary>The share of the units still to go that this frame goes; 1 when it arrives.</summary>
    public static float Share(float units) => units < Tolerance ? 1 : 1 - MathF.Exp(-Rate * Clock.RealDelta);
}
