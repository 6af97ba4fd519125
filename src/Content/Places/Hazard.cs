namespace Zelko.Content;

/// <summary>What it is that hurts.</summary>
public enum HazardKind { Thorns, Lava, Vent, IcyWater, HotSpring, Bog, Spikes, Tar }

/// <summary>A round patch of ground that hurts the hunter and that creatures walk round.</summary>
public sealed record Hazard(HazardKind Kind, float X, float Z, float Radius)
{
    const float BankWidth = 0.9f;

    public Vector3 Center => Plan.Spot(X, Z);

    /// <summary>What it sheds after dark, if it glows.</summary>
    public NightLight? Light => Kind switch
    {
        HazardKind.Lava => new(Center + Vector3.UnitY * 1.2f, Volcanic.Shine, Radius + 8, 4),
        HazardKind.Vent => new(Center + Vector3.UnitY, Volcanic.Shine, Radius + 6, 2.5f),
        HazardKind.HotSpring => new(Center + Vector3.UnitY, 0x38b8c8, Radius + 4.5f),
        HazardKind.Bog => new(Center + Vector3.UnitY, 0xa050c8, Radius + 3.5f),
        _ => null,
    };

    public bool IsPool => Kind is not (HazardKind.Thorns or HazardKind.Vent);

    /// <summary>The distance from the centre to the uneven shore at an angle.</summary>
    public float Shore(float angle) => Radius * (0.86f + 0.28f * Noise.At(Plan.Around(angle, 1.3f) + Center * 0.37f, 1, 30, 30));

    /// <summary>0 outside the shore, 1 well inside it.</summary>
    public float Basin(Vector3 spot) =>
        Maths.SmoothStep(BankWidth, -BankWidth, Plan.Apart(spot, Center) - Shore(Plan.AngleOf(spot - Center)));

    /// <summary>1 at the shore, falling to 0 so far from it.</summary>
    public float Nearness(Vector3 spot, float reach) => Maths.SmoothStep(Radius + reach, Radius + 0.3f, Plan.Apart(spot, Center));
}
