using Zelko.Content;
using static Zelko.Bake.CellFrames;

namespace Zelko.Bake;

/// <summary>A skill's icon: the tile tells what it serves, the sign how, and a small mark the kind of gain.</summary>
/// <param name="Tile">A key of <see cref="TileColors"/>.</param>
sealed record SkillPicture(string Tile, Signs.Maker Sign, Paint Main, Paint? Second = null, SkillMark? Mark = null)
{
    const float SignSide = 33;
    const float MarkSide = 17;
    const int Rays = 10;

    static readonly ModelView View = new(Yaw: -14, Pitch: 8) { Contour = 0.45f };

    /// <summary>Rays behind the sign set a hunter's own skill apart from the passive ones.</summary>
    public bool Radiant { get; init; }

    public PaintedFrame Paint(string name, Vector2[] outline) => PaintedFrame.Paint(name, Side, Side, brush =>
    {
        PaintTile(brush, Tile, outline);
        if (Radiant)
            brush.Within(outline.Inset(2), () => PaintRays(brush));
        PaintSign(brush, Signs.Make(Sign, Main, Second), (Side - SignSide) / 2 - (Mark == null ? 0 : 1.2f), SignSide);
        if (Mark != null)
            PaintSign(brush, Signs.Make(Mark.Sign, Mark.Paint), Side - MarkSide + 1, MarkSide);
    });

    static void PaintRays(Brush brush)
    {
        var ray = Polygon.Of(0, 0, -5, -Side, 5, -Side);
        for (int turn = 0; turn < Rays; turn++)
            brush.Fill(ray.Turned(360f * turn / Rays, Vector2.Zero).Moved(Side / 2, Side / 2), Tones.Ivory.Faded(0.2f));
    }

    static void PaintSign(Brush brush, List<Face> faces, float corner, float side)
    {
        using var picture = ModelPicture.Frame("", side, side, faces, View).Image;
        brush.Picture(picture, new Rect(corner, corner, side, side));
    }
}

/// <summary>The small sign in a skill's lower right corner.</summary>
sealed record SkillMark(Signs.Maker Sign, Paint Paint)
{
    public static readonly SkillMark Stronger = new(Signs.All["up"], 0xa6ea3a);
    public static readonly SkillMark More = new(Signs.All["plus"], 0xa6ea3a);
    public static readonly SkillMark Critical = new(Signs.All["star"], 0xffc22e);
    public static readonly SkillMark Faster = new(SkillSigns.Bolt, 0x8fe8ff);
    public static readonly SkillMark OverTime = new(Signs.All["clock"], 0x9fd8f0);
    public static readonly SkillMark Guarding = new(Signs.All["shield"], 0xbfe4ff);
}
