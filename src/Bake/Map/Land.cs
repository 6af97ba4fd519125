using Zelko.Content;

namespace Zelko.Bake;

/// <summary>A kind of country on the map. Lengths are the map's units; the places' own props stand on it as miniatures.</summary>
/// <param name="Ground">From the hollows to the hilltops.</param>
/// <param name="Pools">What fills the hollows.</param>
sealed record Land(Shades Ground, Paint Pools, params Sculpture[] Props)
{
    public static readonly Paint Water = 0x45aac8;
    public static readonly Shades Glacial = new(Paint.Glow(0x4aa4e8), Paint.Glow(0xd8f6ff));

    static readonly Paint Melt = Paint.Glow(0xff7a1f);
    static readonly Shades Needles = new(0x1f5238, 0x4f9450), Charred = new(0x231c20, 0x4e3f3e), Marble = new(0x9a927e, 0xf0e6cc);
    static readonly Sculpture Oak = Trees.Oak(60), Lime = Trees.Lime(60), Pine = Trees.Pine(3, 5, Needles);
    static readonly Sculpture Palm = Trees.Palm(new(1.3f, 4.9f, 0.2f)), WhitePine = Trees.Pine(3, 5, Needles, snow: 0.55f);

    /// <summary>The height of its hills.</summary>
    public float Hills { get; init; } = 44;

    /// <summary>How deep it lies, and so how much of it is under its pools.</summary>
    public float Sink { get; init; } = 9;

    /// <summary>The share of its spots on which a prop stands, where they crowd most.</summary>
    public float Cover { get; init; } = 0.5f;

    /// <summary>The sky over its landscape, from the top to the horizon.</summary>
    public (uint Top, uint Horizon) Sky { get; init; } = (0x58a8e0, 0xd4ecf0);

    public static readonly Land Meadow = new(new(0x6fa23c, 0xa9cc56), Water, Oak, Lime, Lime, Pine) { Hills = 36 };

    public static readonly Land Forest = new(new(0x2f7a44, 0x66ae50), Water, Oak, Pine, Pine, Palm, Lime) { Cover = 0.9f, Hills = 52 };

    public static readonly Land Swamp = new(new(0x4c6a3a, 0x7f9448), 0x3f8a7c, Palm, Trees.Dead(3, 6, Charred), Oak)
    {
        Hills = 20,
        Sink = 13,
        Cover = 0.8f,
        Sky = (0x5f9488, 0xd6e2b0),
    };

    public static readonly Land Ruin = new(new(0x8fa25a, 0xd8cf92), Water, Pillar(5), Pillar(2.5f), Pillar(4), Palm)
    {
        Hills = 26,
        Sink = 4,
        Sky = (0x6a9ad0, 0xffe2b0),
    };

    public static readonly Land Snow = new(new(0xb4d2e6, 0xf6fbff), 0x84cce6, WhitePine) { Hills = 62, Sky = (0x7ab0e0, 0xe8f4fc) };

    public static readonly Land Ice = new(new(0x8cc4e4, 0xd8f2fc), 0x5ab4e0, Rocks.Crystals(2, 4, 3, Glacial))
    {
        Hills = 30,
        Sink = 15,
        Cover = 0.35f,
    };

    public static readonly Land Canyon = new(new(0xe2b070, 0xc0663a), Water, Rocks.Columns(1, 1, 0.9f, 4, new(0x9c4a2c, 0xe09858)), Palm)
    {
        Hills = 66,
        Sink = 3,
        Cover = 0.16f,
        Sky = (0x5a9cd8, 0xffdca8),
    };

    public static readonly Land Lava = new(new(0x3e3238, 0x7a5a54), Melt, Trees.Dead(1, 5, Charred), Rocks.Columns(4, 1, 0.8f, 3, Charred))
    {
        Sink = 15,
        Cover = 0.3f,
        Sky = (0x4a2a40, 0xf08a48),
    };

    public static Sculpture Volcano()
    {
        var model = new Sculpture();
        Vector3 Ragged(Vector3 point) => point * (1 + 0.16f * (Shaping.Hash(Vector3.Round(point * 4)) - 0.5f));
        model.Lathe(Vector3.Zero, [(11, -2), (7, 2), (4, 7), (2.8f, 10), (2.1f, 9.4f), (0, 9)], 9,
            [0x4a3a3e, 0x5c4646, 0x6e5048, Melt, Paint.Glow(0xffc23a)], Ragged);
        model.Tube([new(0.4f, 10, 2.6f), new(1, 7, 4.1f), new(0.2f, 2.2f, 7.1f), new(1.4f, -1, 10.4f)], [0.7f, 0.6f, 0.8f, 0.5f], 4,
            [Melt, Melt, Melt, Melt]);
        return model;
    }

    static Sculpture Pillar(float height)
    {
        var model = new Sculpture();
        model.Box(new(0, 0.2f, 0), new(1.1f, 0.5f, 1.1f), Marble.Dark);
        model.Rod(Vector3.Zero, Vector3.UnitY * height, 0.7f, Marble.Light, sides: 6);
        return model;
    }
}
