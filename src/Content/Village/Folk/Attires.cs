using static Zelko.Content.VillageParts.Paints;

namespace Zelko.Content.VillageParts;

/// <summary>A villager's plain clothes: waistcoat, shirt and trousers, and what sets him apart.</summary>
sealed class Attire(Features face, Paint waistcoat, Paint shirt, Paint trousers, Physique? build = null) : Outfit
{
    static readonly Paint Leather = 0x4a3020;

    /// <summary>How far the beard hangs below the chin; null for none.</summary>
    public float? Beard { get; init; }

    /// <summary>Where along the arms the sleeves end: 1 at the elbow, 2 at the wrist.</summary>
    public float Sleeves { get; init; } = 1.9f;

    public Action<Tailor>? Headgear { get; init; }
    public Action<Tailor>? Overall { get; init; }

    public override Physique Physique => build ?? Physique.Average;

    public override void Head(Tailor tailor)
    {
        tailor.Face(face);
        tailor.Hair(face.Hair);
        if (Beard is { } length)
            tailor.Beard(face.Hair, length);
        Headgear?.Invoke(tailor);
    }

    public override void Upper(Tailor tailor)
    {
        tailor.Trunk(waistcoat);
        tailor.Arms(shirt, Sleeves, face.Skin);
        tailor.OnBoth(HunterRig.Hand, model => model.Ball(HunterRig.Fist, 0.062f, face.Skin, 5));
    }

    public override void Lower(Tailor tailor)
    {
        tailor.Trousers(trousers);
        tailor.Boots(Leather, Leather * 0.6f);
        tailor.Belt(Leather, Brass);
        Overall?.Invoke(tailor);
    }
}

/// <summary>Who wears what.</summary>
static class Attires
{
    static readonly Paint Eyes = 0x3a2a20;

    public static readonly Attire Smith = new(new(0xd0905f, 0xc8582a, Eyes, Jaw: 1.15f), 0x6a4430, 0xd8c8b0, 0x4a4654, Physique.Burly)
    {
        Beard = 0.08f,
        Sleeves = 0.3f,
        Overall = tailor => tailor.Skirt(0, 70, 0.5f, 0x6a4430, 0x5a3826),
    };

    public static readonly Attire Drinker = new(new(0xe8b48a, 0x8a4a20, Eyes, Smile: 1), 0x9a3a34, 0xe0cfa0, 0x4a4a5a, Physique.Stout)
    {
        Beard = 0.04f,
    };

    public static readonly Attire Joker = new(new(0x8a5638, 0x1c1410, Eyes, Smile: 1), 0x3f7b80, 0xe6e0cc, 0x6b5a42)
    {
        Headgear = tailor => BrimmedHat(tailor, 0xe0d2a8, Scarlet),
    };

    public static readonly Attire Keeper = new(new(0xe0a87a, 0xd8d0c8, Eyes, Nose: 1.4f), 0x4f8f4a, 0xf0e0bc, 0x7a5a3a, Physique.Stout)
    {
        Beard = 0.06f,
        Headgear = tailor => BrimmedHat(tailor, 0x5f8a4a, Brass),
    };

    public static readonly Attire Master = new(new(0xb07850, 0xe8e4dc, Eyes, Brows: 1.8f), 0x24506a, 0x2f7f90, 0x24405a)
    {
        Beard = 0.16f,
        Headgear = FeatherCrown,
        Overall = tailor => Robe(tailor, 0xb8602e, Brass),
    };

    public static readonly Attire Merchant = new(new(0x3a2a3a, 0x1c1410, Eyes), 0x3a2a5a, 0x6a4c98, 0x2a2240)
    {
        Headgear = Hood,
        Overall = tailor => Robe(tailor, 0x3a7a78, Brass),
    };

    public static readonly Attire Wanderer = new(new(0xd99a6c, 0x3a2418, Eyes), 0xb85a36, 0xd8c49a, 0x54503c)
    {
        Headgear = tailor => BrimmedHat(tailor, 0x8a6238, 0x3f8a8a),
        Overall = tailor =>
        {
            Cape(tailor, 0xb85a36, Ivory);
            tailor.Carry(pack => pack.Bale(new(0, 1.28f, -0.14f), new(0.16f, 0.2f, 0.11f), 0x3f8a8a));
        },
    };

    static void BrimmedHat(Tailor tailor, Paint felt, Paint band) => tailor.Hat(
        [(0.09f, 0), (0.19f, 0.004f), (0.112f, 0.016f), (0.106f, 0.045f), (0.085f, 0.11f), (0, 0.12f)],
        [felt * 0.7f, felt, band, felt],
        curl: 1);

    static void FeatherCrown(Tailor tailor)
    {
        tailor.Hat([(0.112f, 0), (0.116f, 0.05f)], [Brass]);
        for (int feather = -2; feather <= 2; feather++)
        {
            var root = new Vector3(feather * 0.04f, 1.78f, 0.05f);
            var tip = root + new Vector3(feather * 0.09f, 0.38f - 0.05f * Math.Abs(feather), -0.06f);
            tailor.Model.Quill(root, tip, Vector3.UnitX, feather % 2 == 0 ? 0xff8a3a : 0x58d0e8, Ivory);
        }
    }

    static void Hood(Tailor tailor)
    {
        (float, float)[] profile = [(0.13f, -0.2f), (0.145f, -0.06f), (0.125f, 0.07f), (0.05f, 0.18f), (0, 0.24f)];
        tailor.Model.Lathe(new(0, 1.755f, -0.02f), profile, 9, [0x2f6664, 0x3a7a78]);
        tailor.Model.Bale(new(0, 1.68f, 0.1f), new(0.08f, 0.1f, 0.04f), 0x1a1226);
        tailor.Model.BothSides(
            () => tailor.Model.Box(new(0.04f, Tailor.EyeHeight, 0.14f), new(0.024f, 0.013f, 0.01f), Paint.Glow(0xffd040)));
    }

    static void Robe(Tailor tailor, Paint cloth, Paint hem)
    {
        (float, float)[] skirt = [(0.36f, 0.04f), (0.35f, 0.13f), (0.28f, 0.55f), (0.18f, 1.06f)];
        tailor.On(HunterRig.Pelvis, model => model.Lathe(default, skirt, 10, [hem, cloth * 0.88f, cloth]));
        Cape(tailor, cloth, hem);
    }

    static void Cape(Tailor tailor, Paint cloth, Paint hem) => tailor.On(HunterRig.Chest, model => model.Lathe(
        Vector3.UnitY * 1.2f,
        [(0.31f, 0), (0.31f, 0.05f), (0.27f, 0.24f), (0.08f, 0.36f)],
        10,
        [hem, cloth, cloth * 1.1f],
        point => point with { Z = point.Z * 0.72f }));
}
