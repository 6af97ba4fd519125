using Zelko.Content;
using static Zelko.Bake.Polygon;
using static Zelko.Bake.Solids;

namespace Zelko.Bake;

/// <summary>Models the materials that come from no beast: what the land yields, and vouchers.</summary>
static class Finds
{
    /// <summary>Each crystal's foot, tip and girth; a plain find has only the first three.</summary>
    static readonly (Vector3 Foot, Vector3 Tip, float Girth)[] Crystals =
    [
        (new(0, -0.6f, 0), new(0.06f, 1.05f, 0), 0.36f),
        (new(-0.25f, -0.6f, 0.15f), new(-0.72f, 0.45f, 0.25f), 0.26f),
        (new(0.25f, -0.6f, 0.15f), new(0.75f, 0.3f, 0.3f), 0.25f),
        (new(-0.4f, -0.62f, 0.3f), new(-1.1f, -0.15f, 0.5f), 0.19f),
        (new(0.25f, -0.6f, -0.25f), new(0.72f, 0.85f, -0.4f), 0.26f),
        (new(0, -0.62f, 0.35f), new(0.2f, 0.05f, 0.85f), 0.21f),
    ];

    static readonly (Vector3 Place, float Girth)[] Clods =
    [
        (new(-0.36f, 0.42f, 0.3f), 0.5f), (new(0.52f, 0.36f, 0.2f), 0.42f), (new(0.62f, -0.36f, 0.25f), 0.44f),
        (new(-0.62f, -0.34f, 0.3f), 0.44f), (new(0.14f, -0.3f, 0.62f), 0.32f), (new(0, -0.55f, -0.1f), 0.45f),
    ];

    static readonly Vector2[] Ticket = Signs.Mirrored(1, 0.62f, 1, 0.22f, 0.85f, 0.1f, 0.85f, -0.1f, 1, -0.22f, 1, -0.62f);

    public static void Iron(Sculpture model, bool prime)
    {
        model.Lump(Vector3.Zero, new(0.9f, 0.72f, 0.7f), 0x86705f, roughness: 0.14f);
        (float, float, float)[] nuggets = [(-0.3f, 0.42f, 0.25f), (0.5f, 0.2f, 0.2f), (0.1f, -0.1f, 0.17f), (-0.48f, -0.15f, 0.14f)];
        foreach (var (x, y, size) in nuggets)
            model.Box(new(x, y, 0.68f - 0.5f * (x * x + y * y)), new(size), Steel, Shaping.Turn(0.5f + x, 0.6f + y, 0.4f));
        if (!prime)
            return;

        foreach (var place in (Vector3[])[new(0.45f, -0.6f, 0.75f), new(0.45f, -0.6f, 1.25f), new(0.45f, -0.3f, 1)])
            model.Box(place, new(0.56f, 0.15f, 0.23f), Steel * 0.85f, top: 0.8f);
    }

    public static void RainCrystal(Sculpture model, bool prime) => Cluster(model, prime, 0x5c8a42, 0xb468f4, 0xff7ad0);

    public static void GlacierIce(Sculpture model, bool prime) => Cluster(model, prime, 0xe4f0f6, 0x4cb8f4, 0x8cdcff);

    public static void Lavastone(Sculpture model, bool prime)
    {
        CrackedStone(model, Vector3.Zero, 1);
        if (!prime)
            return;

        CrackedStone(model, new(0.85f, -0.5f, 0.5f), 0.5f);
        CrackedStone(model, new(-0.5f, -0.6f, 0.8f), 0.4f);
    }

    public static void Seal(Sculpture model)
    {
        var ribbon = Of(0.05f, -0.4f, 0.55f, -0.3f, 0.85f, -1.25f, 0.52f, -1.12f, 0.3f, -1.42f);
        model.BothSides(() => model.Slice(ribbon, Cord, -0.2f, 0.05f, 0.03f));
        Trinkets.Medal(model, Gold, 0x9c2f2c);
    }

    public static void Voucher(Sculpture model, Paint color)
    {
        model.Slice(Ticket, 0xf8ecd0, 0, 0.05f, 0.04f);
        model.Slice(Box(-0.72f, 0.46f, 0.72f, -0.46f), color, 0.04f, 0.03f, 0.02f);
        model.Gem(Star(5, 0.4f, 0.19f), 0xfff6e0, new(0, 0, 0.16f), 0.06f);
    }

    static void Cluster(Sculpture model, bool prime, Paint ground, Paint first, Paint second)
    {
        model.Lump(new(0, -0.68f, 0.1f), new(0.82f, 0.28f, 0.6f), ground, roughness: 0.12f);
        foreach (var (index, (foot, tip, girth)) in Crystals.Take(prime ? Crystals.Length : 3).Index())
            model.Shard(foot, tip, girth, index % 3 == 0 ? first : second);
    }

    /// <summary>A glowing core under a crust that has broken into clods.</summary>
    static void CrackedStone(Sculpture model, Vector3 center, float size)
    {
        model.Repainted(
            face => Paint.Matte(0xff5a14).Mix(0xffe04a, MathF.Pow(MathF.Max(0, face.Normal.Z), 3)).Glowing,
            () => model.Lump(center, new(0.8f * size), 0, roughness: 0.08f));
        foreach (var (place, girth) in Clods)
            model.Lump(center + place * size, new Vector3(1, 0.86f, 0.8f) * girth * size, 0x504246, roughness: 0.2f);
    }
}
