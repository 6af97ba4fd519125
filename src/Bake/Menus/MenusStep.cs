using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Paints the frames that only the menus use.</summary>
sealed class MenusStep : BakeStep
{
    public override string Name => "menus";

    public override string[] Sources => ["src/Bake/Menus", .. new InterfaceStep().Sources];

    public override void Run(BakeOutput output)
    {
        PaintedFrame[] frames =
        [
            TitleFrames.Logo(),
            .. OverlayFrames.All(),
            .. CoopFrames.All(),
            .. GoldFrames.All(),
        ];
        AtlasWriter.Write(output, InterfaceArt.MenuFramesPath, frames);
    }
}
