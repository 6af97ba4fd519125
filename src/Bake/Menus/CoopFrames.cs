namespace Zelko.Bake;

/// <summary>The medals of the rankings' first three places, and the portrait of a player without a photo.</summary>
static class CoopFrames
{
    const float MedalSize = 24, SignSize = 32;

    static readonly (int Metal, int Field)[] Medals = [(0xf2ae24, 0x9c2f2c), (0xcfd9e0, 0x3f6f9c), (0xc47a3c, 0x4f6f3a)];

    public static IEnumerable<PaintedFrame> All() =>
    [
        .. PopupRankingItem.MedalFrames.Zip(Medals, (name, paint) =>
            ModelPicture.Frame(name, MedalSize, MedalSize, Signs.Make(Trinkets.Medal, paint.Metal, paint.Field), new ModelView())),
        PaintedFrame.Paint(CoopFaces.default_texture, CellFrames.PortraitSide, CellFrames.PortraitSide, PaintNobody),
    ];

    static void PaintNobody(Brush brush)
    {
        const float Margin = (CellFrames.PortraitSide - SignSize) / 2;
        CellFrames.PaintPortraitFrame(brush);
        using var sign = ModelPicture.Frame("", SignSize, SignSize, Signs.Make("team", 0xeedfbc, 0x27404f), new()).Image;
        brush.Picture(sign, new(Margin, Margin, SignSize, SignSize));
    }
}
