using Zelko.Content;

namespace Zelko.Bake;

/// <summary>Paints the frames that only the menus use, and the program's icon out of the title.</summary>
sealed class MenusStep : BakeStep
{
    static readonly int[] IconSides = [16, 32, 48, 256];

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

        byte[] icon = IconFile.Write([.. IconSides.Select(side => (side, TitleFrames.Icon(side).ToPng()))]);
        output.Write(InterfaceArt.ProgramIconPath + ".ico", icon);
    }
}
