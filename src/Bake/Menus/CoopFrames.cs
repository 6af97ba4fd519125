namespace Zelko.Bake;

/// <summary>The medals of the rankings' first three places, and the portrait of a player without a photo.</summary>
static class CoopFrames
{
    const float MedalSize = 24, PortraitSize = 32;

    static readonly (int Metal, int Field)[] Medals = [(0xf2ae24, 0x9c2f2c), (0xcfd9e0, 0x3f6f9c), (0xc47a3c, 0x4f6f3a)];

    public static IEnumerable<PaintedFrame> All() =>
    [
        .. PopupRankingItem.MedalFrames.Zip(Medals, (name, paint) =>
            ModelPicture.Frame(name, MedalSize, MedalSize, Signs.Make(Trinkets.Medal, paint.Metal, paint.Field), new ModelView())),
        ModelPicture.Frame(CoopFaces.default_texture, PortraitSize, PortraitSize, Signs.Make("team", 0xeedfbc, 0x27404f), new ModelView()),
    ];
}
