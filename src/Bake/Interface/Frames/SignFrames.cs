using Zelko.Content;

namespace Zelko.Bake;

/// <summary>The frames that are pictures of small models.</summary>
static class SignFrames
{
    const int SignIvory = 0xeedfbc;
    const int Gold = 0xf2ae24;
    const int Ice = 0x38c4e8;
    const float SignSize = 24;

    static readonly ModelView Front = new();
    static readonly ModelView Turned = new(Yaw: -15, Pitch: 7);

    static readonly (string Name, float Size, Signs.Maker Maker, Paint Main, Paint? Second, ModelView View)[] Colored =
    [
        (Emblems.Coin, 28, Trinkets.Coin, Gold, null, Turned),
        (Emblems.Crystal, 28, Trinkets.Crystal, Ice, null, Turned),
        ("jb_2", 40, Trinkets.Coin, Gold, null, Turned),
        ("sj_2", 40, Trinkets.Crystal, Ice, null, Turned),
        (Emblems.Star, 24, Signs.All["star"], 0xffb52a, null, Front),
        (Emblems.EmptyStar, 24, Signs.All["star"], 0x3a4f5c, null, Front),
        ("lock", 28, Signs.All["lock"], Gold, null, Front),
        (Emblems.Skull, 32, Signs.All["skull"], 0xf2e2bc, null, Turned),
        (Emblems.Heart, 32, Signs.All["heart"], 0xff7a5a, null, Turned),
        (Emblems.Shield, 32, Signs.All["shield"], 0x9fc8e8, null, Turned),
        (Emblems.EggMission, 32, Trinkets.Egg, 0xf2e2bc, 0x5f9a4a, Turned),
        (Emblems.Slash, 32, Signs.All["slash"], 0xfff0d0, null, Turned),
        (Emblems.Lock, 32, Signs.All["lock"], Gold, null, Turned),
        (Emblems.Egg, 24, Trinkets.Egg, 0xf2e2bc, 0x5f9a4a, Turned),
        (Emblems.Chest, 24, Trinkets.Chest, 0x96592c, Gold, new(Yaw: -24, Pitch: 16)),
        ("chest", 60, Trinkets.Chest, 0x96592c, Gold, new(Yaw: -24, Pitch: 16) { Ink = 1.2f }),
        ("crown", 32, Trinkets.Crown, Gold, 0xe2523a, Turned),
        ("medal", 58, Trinkets.Medal, Gold, 0x9c2f2c, Turned with { Ink = 1.3f }),
        ("medal.up", 58, Signs.All["up"], 0x8fd84a, null, Turned with { Ink = 1.3f }),
        ("medal.lost", 58, Signs.All["skull"], 0xe8dcc0, null, Turned with { Ink = 1.3f }),
    ];

    public static IEnumerable<PaintedFrame> All() =>
    [
        .. Signs.All.Keys.Select(name =>
            ModelPicture.Frame("sign." + name, SignSize, SignSize, Signs.Make(name, SignIvory, Tones.Night.AsVector3()), Front)),
        .. Colored.Select(thing =>
            ModelPicture.Frame(thing.Name, thing.Size, thing.Size, Signs.Make(thing.Maker, thing.Main, thing.Second), thing.View)),
    ];
}
