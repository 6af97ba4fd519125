using Zelko.Content;

namespace Zelko.Bake;

/// <summary>The colours of a beast's spoils: those of its body, made lighter where they would sink into a dark cell.</summary>
sealed record Quarry(Paint Hide, Paint Stripe, Paint Belly, Paint Accent)
{
    public static readonly Quarry Raptor = new(0x3fa896, 0x1f565e, 0xe8e2b4, 0xff7a2a);
    public static readonly Quarry Spitter = new(0x8a60cc, 0x46327c, 0xeee0b8, 0xffb02e) { Venom = 0x96e030 };
    public static readonly Quarry Threehorn = new(0xb86a42, 0x6a3a2a, 0xf0d8a8, 0x2aa89a);
    public static readonly Quarry Skywing = new(0xbc6276, 0x6a3a5a, 0xf2d9b0, 0xffb63a);

    public static readonly Quarry FrostMutant = new(0x9ccdee, 0x4478bc, 0xf0f8ff, 0x48dcf4) { Horn = 0xb4e8ff };
    public static readonly Quarry LavaMutant = new(0x5c4a4c, 0x32282c, 0xffd23a, 0xff661a) { Venom = 0xffa81e };

    public static readonly Quarry AlphaRaptor = new(0xdcd5c6, 0x444a58, 0xf4ead2, 0xe42c30) { IsBoss = true };
    public static readonly Quarry AlphaSpitter = new(0x2f8a58, 0x1a4a36, 0xf2e62e, 0xf03a2c) { IsBoss = true, Venom = 0xf0306a };
    public static readonly Quarry AlphaThreehorn = new(0x8c7c70, 0x42424c, 0xd8c8a4, 0xe0442a) { IsBoss = true };
    public static readonly Quarry AlphaSkywing = new(0x5c4648, 0x32282c, 0xffd23a, 0xf2481e) { IsBoss = true, Horn = 0xffb060 };

    public static readonly Quarry Tyrant = new(0xa8423e, 0x4c2a34, 0xe0bf92, 0xe8b04a) { IsBoss = true };
    public static readonly Quarry Sailback = new(0x4488bc, 0x24507c, 0xe8d8b0, 0xf0502e) { IsBoss = true, Venom = 0xf0502e };
    public static readonly Quarry Plateback = new(0x9c5058, 0x40282e, 0xdcc09a, 0xff8a1e) { IsBoss = true };
    public static readonly Quarry Stormwing = new(0x5868c0, 0x2c3470, 0xe8e0d0, 0xffc42e) { IsBoss = true, Horn = 0xffd95a };

    /// <summary>Teeth, claws, horns and bones.</summary>
    public Paint Horn { get; init; } = Solids.Ivory;

    public Paint Venom { get; init; }

    /// <summary>What comes from a boss wears gold.</summary>
    public bool IsBoss { get; init; }

    public Paint HornRoot => Horn.Mix(Stripe, 0.22f) * 0.86f;
}
