namespace Zelko.Content;

/// <summary>The things that are picked up, which stand on the origin, and those worn on the back, which hang behind it.</summary>
public static class ItemShapes
{
    public const string Folder = "Artist/Model/Items/Meshes/";
    public const string FarCoinName = "gold_far", FarEggName = "egg_far";

    // The game shows a great coin three times as large.
    const float CoinRadius = 0.08f;

    static readonly Matrix4x4 UprightCoin = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, CoinRadius, 0);

    static readonly Paint Gold = Paint.Gloss(0xffc52e);
    static readonly Paint CoinFace = (Gold.Mix(0xe08a10, 0.5f) * 0.95f).Glowing;
    static readonly Paint CoinSign = Paint.Glow(0xfff0a0);
    static readonly Paint Leather = 0x5a3a22;

    /// <summary>The outline of the tooth on both faces of a coin.</summary>
    static readonly (float X, float Y)[] Tooth =
        [(-0.026f, 0.034f), (-0.017f, -0.011f), (0.017f, -0.046f), (0.014f, -0.006f), (0.026f, 0.034f)];

    static readonly Dictionary<string, Action<Sculpture>> Shapes = new()
    {
        ["egg"] = egg => Egg(egg, 1),
        [FarEggName] = egg => Egg(egg, 0.25f),
        ["gold"] = Coin,
        [FarCoinName] = FarCoin,
        ["material"] = Bundle,
        ["crystal"] = Crystal,
        ["bag"] = Basket,
        ["jetpack"] = Jetpack,
        ["thrusters"] = Thrusters,
    };

    public static IEnumerable<string> Names => Shapes.Keys;

    public static Sculpture Sculpt(string name)
    {
        var model = new Sculpture();
        Shapes[name](model);
        return model;
    }

    static void Egg(Sculpture egg, float share)
    {
        Chain shell = new([Ring.Oval(0, 0.2f, 0, 0.2f, 0.2f), Ring.Oval(0, 0.3f, 0, 0.19f, 0.19f), Ring.Oval(0, 0.43f, 0, 0.135f, 0.135f)]);
        var piece = new Piece(shell)
        {
            Symmetric = false,
            Triangles = 700,
            Cell = 0.016f,
            Painter = facet => facet.Within(0) ? 0x5fa85a : 0xf6ecd0,
        };

        // The spots follow a spiral, so that they keep their distance.
        Vector3[] spots = [.. Enumerable.Range(0, 13).Select(spot => piece.Surfacing(Vector3.UnitY * 0.27f, Spiral(spot)))];
        piece.Borders.Add(point => spots.Index().Max(spot => 0.04f + spot.Index % 3 * 0.014f - Vector3.Distance(point, spot.Item)));
        egg.Add(piece, share);

        static Vector3 Spiral(int spot) =>
            new(MathF.Sin(spot * Shaping.GoldenAngle), spot * 0.17f - 0.7f, MathF.Cos(spot * Shaping.GoldenAngle));
    }

    static void Coin(Sculpture coin)
    {
        (float, float)[] profile =
        [
            (0, -0.007f), (0.06f, -0.007f), (0.064f, -0.015f), (CoinRadius, -0.011f),
            (CoinRadius, 0.011f), (0.064f, 0.015f), (0.06f, 0.007f), (0, 0.007f),
        ];
        coin.Placed(UprightCoin, () => coin.Lathe(default, profile, 12, [CoinFace, Gold, Gold, Gold, Gold, Gold, CoinFace]));
        coin.Plate(Vector3.UnitY * CoinRadius, Vector3.UnitX, Vector3.UnitY, 0.016f, Tooth, CoinSign, Gold, 0.8f);
    }

    /// <summary>A late fight is full of coins, so from afar and for its shadow one has a third of the triangles.</summary>
    static void FarCoin(Sculpture coin)
    {
        (float, float)[] profile = [(0, -0.01f), (0.062f, -0.01f), (CoinRadius, 0), (0.062f, 0.01f), (0, 0.01f)];
        coin.Placed(UprightCoin, () => coin.Lathe(default, profile, 9, [CoinFace, Gold, Gold, CoinFace]));
        Sign(1);
        Sign(-1);

        // Its heart stands out, or it would flicker with the face that it lies on.
        void Sign(float side) => coin.Fan(
            [.. Tooth.Select(point => new Vector3(point.X * side, CoinRadius + point.Y, 0.009f * side))],
            new(0, CoinRadius, 0.02f * side),
            _ => CoinSign);
    }

    /// <summary>A tied sack with a bone and a claw sticking out.</summary>
    static void Bundle(Sculpture sack)
    {
        Paint cloth = 0xc89858;
        (float, float)[] profile = [(0, 0), (0.15f, 0.01f), (0.21f, 0.12f), (0.18f, 0.25f), (0.085f, 0.33f), (0.14f, 0.41f), (0, 0.37f)];
        sack.Lathe(default, profile, 9, [cloth * 0.8f, cloth * 0.9f, cloth, cloth * 1.08f, cloth, cloth * 0.5f]);
        sack.Hoop(new(0, 0.33f, 0), Vector3.UnitY, 0.09f, 0.022f, 0xd8452e);
        sack.Rod(new(0, 0.35f, 0), new(0.1f, 0.55f, 0), 0.026f, Kit.Ivory, 6);
        sack.Ball(new(0.075f, 0.575f, 0), 0.04f, Kit.Ivory);
        sack.Ball(new(0.135f, 0.545f, 0), 0.04f, Kit.Ivory);
        sack.Fang(new(-0.04f, 0.36f, 0.02f), new(-0.16f, 0.55f, 0.03f), new(0.03f, 0.05f, 0), 0.045f);
    }

    static void Crystal(Sculpture crystal)
    {
        var blue = Paint.Glow(0x52c8f4);
        crystal.Repainted(
            face => blue.Mix(0xe0faff, 0.5f * Shaping.Hash(face.Normal)) * (0.9f + 0.12f * face.Normal.Y),
            () => crystal.Lathe(default, [(0, 0), (0.1f, 0.11f), (0.1f, 0.26f), (0, 0.38f)], 6, [blue]));
    }

    /// <summary>The wicker cradle in which an egg is carried.</summary>
    static void Basket(Sculpture basket)
    {
        var foot = ItemTemplates.CarriedEgg - Vector3.UnitY * 0.02f;
        (float, float)[] profile = [(0, 0), (0.13f, 0.01f), (0.19f, 0.08f), (0.22f, 0.15f), (0.23f, 0.22f), (0.19f, 0.22f)];
        basket.Lathe(foot, profile, 10, [Kit.Rope * 0.7f, Kit.Rope * 0.8f, Kit.Rope, Kit.Rope * 0.8f]);
        basket.Hoop(foot + Vector3.UnitY * 0.22f, Vector3.UnitY, 0.225f, 0.024f, Leather);
        basket.Hoop(foot + Vector3.UnitY * 0.38f, new(0, 1, -0.3f), 0.185f, 0.016f, Leather);
        basket.BothSides(() => basket.Rod(new(0.11f, -0.24f, -0.01f), new(0.12f, 0.24f, -0.02f), 0.018f, Leather * 1.4f, 5));
    }

    static void Jetpack(Sculpture pack)
    {
        Paint red = 0xd8452e;
        pack.Bale(new(0, 0, -0.06f), new(0.12f, 0.18f, 0.07f), Kit.Iron);
        pack.Rod(new(0, 0.07f, -0.1f), new(0, 0.07f, -0.16f), 0.055f, Kit.Brass, 10);
        pack.Rod(new(0, 0.07f, -0.1f), new(0, 0.07f, -0.165f), 0.04f, Paint.Glow(0x6ad0ff), 10);
        pack.BothSides(() =>
        {
            (float, float)[] tank =
                [(0, -0.17f), (0.075f, -0.16f), (0.08f, -0.1f), (0.08f, -0.06f), (0.08f, 0.12f), (0.06f, 0.2f), (0, 0.26f)];
            pack.Lathe(new(0.135f, 0, -0.12f), tank, 9, [Kit.Iron, Kit.Steel, Kit.Brass, Kit.Steel, red]);
            (float, float)[] wing = [(0, -0.12f), (0.25f, -0.2f), (0.28f, -0.08f), (0, 0.12f)];
            pack.Plate(new(0.19f, 0, -0.12f), new(1, 0, -0.25f), Vector3.UnitY, 0.014f, wing, Kit.Ivory, red);
        });
    }

    /// <summary>The jetpack's nozzles, which swivel about the origin.</summary>
    static void Thrusters(Sculpture nozzles)
    {
        static void Nozzle(Sculpture model, float x, float size) => model.Lathe(
            Vector3.UnitX * x,
            [(0, -0.09f * size), (0.055f * size, -0.11f * size), (0.068f * size, -0.11f * size),
                (0.04f * size, -0.02f), (0.045f * size, 0.04f)],
            8,
            [Paint.Glow(0xffb02a), Kit.Brass, Kit.Iron]);

        Nozzle(nozzles, 0, 1.15f);
        nozzles.BothSides(() => Nozzle(nozzles, 0.135f, 0.85f));
    }
}
