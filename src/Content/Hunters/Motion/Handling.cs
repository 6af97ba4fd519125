namespace Zelko.Content;

/// <summary>How a family of weapons is held and kicks. Places on a weapon count from the right fist, the barrel along z.</summary>
/// <param name="Prefix">What the names of the family's clips begin with.</param>
/// <param name="Ready">Where the right fist is on a hunter who is ready to attack.</param>
/// <param name="LeftGrip">Where the left fist lies on the weapon.</param>
/// <param name="Bore">How high above the right fist the barrel lies.</param>
/// <param name="Kick">How hard a shot throws the weapon back: 1 for a shotgun.</param>
public sealed record Handling(string Prefix, Vector3 Ready, Vector3 LeftGrip, float Bore, float Kick, float AttackSeconds)
{
    static readonly Vector3 Upright = new Vector3(0, 1, 0.3f).Unit();

    public static readonly Handling Crossbow = new("crossbow", new(0.15f, 1.36f, 0.27f), new(0, 0.03f, 0.23f), 0.09f, 0.45f, 0.4f);
    public static readonly Handling Rifle = new("autorifle", new(0.15f, 1.37f, 0.27f), new(0, 0.03f, 0.26f), 0.09f, 0.22f, 0.16f);
    public static readonly Handling Shotgun = new("shootgun", new(0.17f, 1.3f, 0.25f), new(0, 0.02f, 0.27f), 0.09f, 1, 0.55f);

    public static readonly Handling Thrower = new("holdgun", new(0.2f, 1.14f, 0.15f), new(0, -0.01f, 0.27f), 0.1f, 0.12f, 0.24f)
    {
        LeftHandle = Upright,
    };

    public static readonly Handling Launcher = new("rocket", new(0.2f, 1.33f, 0.2f), new(0, 0, 0.22f), 0.17f, 0.9f, 0.7f)
    {
        LeftHandle = Upright,
    };

    public static readonly Handling Melee = new("melee", new(0.22f, 1.2f, 0.27f), new(0, 0, -0.115f), 0, 0, 0.7f)
    {
        RightHandle = Vector3.UnitZ,
    };

    public static readonly Handling[] All = [Crossbow, Rifle, Shotgun, Thrower, Launcher, Melee];

    /// <summary>The direction of the handle in the right fist, toward the thumb.</summary>
    public Vector3 RightHandle { get; init; } = Upright;

    public Vector3 LeftHandle { get; init; } = Vector3.UnitZ;
}
