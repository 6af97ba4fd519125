using static Zelko.Content.VillageParts.Paints;

namespace Zelko.Content.VillageParts;

/// <summary>What stands and lies about in a village. Each is given by the point on which it stands.</summary>
static class Wares
{
    static readonly (float Radius, float Height)[] BarrelProfile =
        [(0.86f, 0), (0.97f, 0.2f), (0.99f, 0.28f), (1.04f, 0.5f), (0.99f, 0.72f), (0.97f, 0.8f), (0.86f, 1), (0, 0.97f)];

    static readonly (float Radius, float Height)[] SackProfile =
        [(0.8f, 0), (1.08f, 0.45f), (0.95f, 1.1f), (0.42f, 1.62f), (0.34f, 1.72f), (0.55f, 2), (0, 1.9f)];

    static readonly (float Radius, float Height)[] BowlProfile = [(0, 0), (0.3f, 0), (0.82f, 0.25f), (1, 0.6f), (0.85f, 0.56f), (0, 0.4f)];

    public static void Barrel(this Sculpture model, Vector3 foot, float radius = 0.36f, Paint? staves = null)
    {
        Paint wood = staves ?? 0x9a6236, hoop = 0x4a4c54;
        model.Lathe(
            foot, Scaled(BarrelProfile, radius, radius * 2.4f), 10, [wood * 0.9f, hoop, wood, wood * 1.06f, hoop, wood, wood * 1.15f]);
    }

    public static void Crate(this Sculpture model, Vector3 foot, float half, float yaw, Paint? boards = null)
    {
        const float Batten = 0.12f;

        var wood = boards ?? 0xb07a42;
        model.Placed(Plan.Placement(foot + Vector3.UnitY * half, half, yaw), () =>
        {
            model.Box(default, new(0.92f), wood);
            model.Beam(new(-0.9f, -0.9f, 0.95f), new(0.9f, 0.9f, 0.95f), Batten / 2, wood * 0.8f, Batten);
            foreach (var corner in Outlines.Round(Vector3.Zero, 1.25f, 4, MathF.PI / 4))
                model.Box(corner, new(Batten, 0.99f, Batten), wood * 0.72f);
            foreach (float level in new[] { -0.88f, 0.88f })
                model.Box(Vector3.UnitY * level, new(0.98f, Batten, 0.98f), wood * 0.78f);
            model.Box(Vector3.UnitY, new(0.76f, 0.02f, 0.76f), wood);
        });
    }

    public static void Sack(this Sculpture model, Vector3 foot, float radius)
    {
        var cloth = Paint.Matte(0xc8a878).Speckled(foot, 0.2f);
        model.Lathe(
            foot, Scaled(SackProfile, radius, radius), 7, [cloth * 0.85f, cloth, cloth * 1.05f, cloth * 0.9f, 0x8a4a28, cloth * 1.1f]);
    }

    public static void Bowl(this Sculpture model, Vector3 foot, float radius, Paint paint, Paint inside) =>
        model.Lathe(foot, Scaled(BowlProfile, radius, radius), 9, [paint, paint, paint * 1.3f, paint * 1.6f, inside]);

    public static void Mug(this Sculpture model, Vector3 foot)
    {
        model.Lathe(foot, [(0, 0), (0.062f, 0), (0.068f, 0.12f), (0.055f, 0.16f), (0, 0.155f)], 6, [PaleWood, PaleWood, 0xfff0d0]);
        model.Box(foot + new Vector3(0.085f, 0.06f, 0), new(0.02f, 0.04f, 0.012f), Wood);
    }

    public static void Bottle(this Sculpture model, Vector3 foot, float radius, Paint glass) => model.Lathe(
        foot, [(radius * 0.75f, 0), (radius, 0.13f), (0.024f, 0.21f), (0.028f, 0.28f), (0, 0.28f)], 6, [glass * 0.85f, glass, PaleWood]);

    /// <summary>A board on four legs, long along x.</summary>
    public static void Table(this Sculpture model, Vector3 foot, Vector3 halfSize)
    {
        model.Box(foot + Vector3.UnitY * halfSize.Y * 2, halfSize with { Y = 0.045f }, PaleWood);
        foreach (var outward in Outlines.Round(Vector3.Zero, 1, 4, MathF.PI / 4))
            model.Beam(foot + outward * halfSize * 1.2f, foot + (outward with { Y = 2 }) * halfSize, 0.05f, Wood);
    }

    /// <summary>Rough stones round a fire.</summary>
    public static void StoneRing(this Sculpture model, Vector3 center, float radius)
    {
        foreach (var stone in Outlines.Round(center + Vector3.UnitY * 0.06f, radius, 9))
            model.Box(stone, new(0.16f, 0.12f, 0.13f), Granite.Speckled(stone, 0.24f), Shaping.Turn(0.15f, stone.X * 9), top: 0.7f);
    }

    /// <summary>One of the hunters' weapons, by its number.</summary>
    public static void Weapon(this Sculpture model, int number, Vector3 grip, Quaternion turn) => model.Add(
        Armoury.Sculpt($"weapon_{number:d3}"),
        Matrix4x4.CreateScale(1.15f) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(grip));

    /// <summary>Sets a prop of the wilds, darkened or lightened by a factor.</summary>
    public static void Plant(this Sculpture model, Sculpture prop, Vector3 foot, float scale, float yaw, float tint = 1) =>
        model.Repainted(face => face.Paint * tint, () => model.Add(prop, Plan.Placement(foot - Vector3.UnitY * 0.08f, scale, yaw)));

    static (float, float)[] Scaled((float Radius, float Height)[] profile, float radius, float height) =>
        [.. profile.Select(step => (step.Radius * radius, step.Height * height))];
}
