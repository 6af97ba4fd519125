using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Paints the frames and the two fonts from which the HUD and the menus are put together.</summary>
sealed class InterfaceStep : BakeStep
{
    public override string Name => "interface";

    public override string[] Sources => ["src/Bake/Interface", "src/Content/Interface/Look", .. ModelStep.SculptingSources];

    public override void Run(BakeOutput output)
    {
        PaintedFrame[] frames =
        [
            .. SurfaceFrames.All(),
            .. ButtonFrames.All(),
            .. CellFrames.All(),
            .. MarkFrames.All(),
            .. BarFrames.All(),
            .. AimFrames.All(),
            .. BattleFrames.All(),
            .. SignFrames.All(),
        ];
        AtlasWriter.Write(output, InterfaceArt.FramesPath, frames);
        FontWriter.Write(output, InterfaceArt.SmallFontPath, FontCut.Small);
        FontWriter.Write(output, InterfaceArt.LargeFontPath, FontCut.Large);
    }
}
