using Zelko.Content;

namespace Zelko.Bake;

/// <summary>The gold shop's packs, "gold.1" to "gold.5": ever more stacks of coins, and at last a chest behind them.</summary>
static class GoldFrames
{
    const int Gold = 0xf2ae24;
    const float CoinHeight = 0.17f;

    static readonly ModelView View = new(Yaw: -20, Pitch: 24) { Ink = 1, Contour = 0.35f };

    /// <summary>Where each stack stands, and its coins in the packs from the least to the greatest.</summary>
    static readonly (Vector3 Foot, int[] Coins)[] Stacks =
    [
        (new(0, 0, 0), [3, 6, 9, 12, 4]),
        (new(0.85f, 0, 0.5f), [1, 3, 5, 7, 6]),
        (new(-0.9f, 0, 0.35f), [0, 2, 4, 8, 5]),
        (new(-0.1f, 0, 1), [0, 0, 2, 4, 2]),
        (new(1.1f, 0, -0.5f), [0, 0, 0, 10, 0]),
        (new(1.75f, 0, 0.1f), [0, 0, 0, 3, 9]),
        (new(-1.75f, 0, -0.2f), [0, 0, 0, 4, 8]),
    ];

    static readonly float[] Fills = [0.55f, 0.68f, 0.8f, 0.92f, 0.97f];

    public static IEnumerable<PaintedFrame> All() =>
        Fills.Select((fill, pack) => ModelPicture.Frame($"gold.{pack + 1}", 72, 72, Hoard(pack), View with { Fill = fill }));

    static List<Face> Hoard(int pack)
    {
        var model = new Sculpture();
        Paint gold = Gold;
        foreach (var (foot, coins) in Stacks)
            for (int coin = 0; coin < coins[pack]; coin++)
            {
                var slip = new Vector3(Shaping.Hash(coin, foot.X) - 0.5f, 0, Shaping.Hash(coin, foot.Z, 1) - 0.5f) * 0.14f;
                model.Lathe(
                    foot + slip + Vector3.UnitY * coin * CoinHeight,
                    [(0.42f, 0), (0.47f, 0.05f), (0.47f, 0.12f), (0.42f, CoinHeight), (0.32f, CoinHeight), (0, 0.14f)],
                    10,
                    [gold * 0.6f, gold.Glossy, gold.Glossy, gold.Mix(Vector3.One, 0.25f), gold * 0.88f]);
            }
        return pack == Fills.Length - 1 ? [.. model.Faces, .. Chest()] : model.Faces;
    }

    static IEnumerable<Face> Chest()
    {
        const float Size = 1.9f;
        static Corner Placed(Corner corner) => corner with { Position = corner.Position * Size + new Vector3(0, 0.7f * Size, -1.7f) };

        return Signs.Make(Trinkets.Chest, 0x96592c, Gold)
            .Select(face => face with { A = Placed(face.A), B = Placed(face.B), C = Placed(face.C) });
    }
}
