using static Zelko.Content.VillageParts.Paints;

namespace Zelko.Content.VillageParts;

/// <summary>What villagers hold. The fist lies at the origin and the handle runs along z.</summary>
static class Tools
{
    /// <summary>For what stands upright in a fist whose handle points up.</summary>
    static readonly Matrix4x4 AlongHandle = Matrix4x4.CreateRotationX(MathF.PI / 2);

    public static void Hammer(Sculpture model)
    {
        model.Pole(Along(-0.12f), Along(0.3f), 0.02f, Wood);
        model.Box(Along(0.33f), new(0.05f, 0.1f, 0.055f), 0x7a8090);
    }

    public static void Mug(Sculpture model) => model.Placed(AlongHandle, () => model.Mug(new(-0.09f, -0.06f, 0)));

    public static void Book(Sculpture model)
    {
        model.Box(new(-0.12f, 0.06f, 0), new(0.16f, 0.012f, 0.11f), Ivory);
        model.Box(new(-0.12f, 0.044f, 0), new(0.17f, 0.008f, 0.12f), Scarlet * 0.75f);
    }

    public static void Poker(Sculpture model) =>
        model.Tube([Along(-0.2f), Along(0.7f), Along(0.85f)], [0.018f, 0.015f, 0.012f], 4, [Wood, Wood, FireLight.Glowing]);

    public static void Blade(Sculpture model) => model.Weapon(2, default, Quaternion.Identity);

    public static void Rifle(Sculpture model) => model.Weapon(4, default, Quaternion.Identity);

    public static void Spear(Sculpture model)
    {
        model.Pole(Along(-1.18f), Along(1.05f), 0.024f, Wood);
        model.Shard(Along(1), Along(1.42f), 0.06f, Ivory);
        model.Ball(Along(0.98f), 0.05f, Scarlet, 5);
    }

    public static void LanternStaff(Sculpture model) => model.Placed(AlongHandle, () =>
    {
        Vector3[] staff = [new(0, -1.05f, 0), new(0, 0.85f, 0), new(0, 1, -0.14f), new(0, 0.95f, -0.32f)];
        model.Tube(staff, [0.022f, 0.024f, 0.02f, 0.015f], 5, [Wood]);
        model.LanternBody(new(0, 0.68f, -0.32f), WarmLight);
    });

    static Vector3 Along(float way) => Vector3.UnitZ * way;
}
