namespace Zelko;

/// <summary>What the menus ask of an atlas.</summary>
public static class Common
{
    /// <summary>Tells a frame's place on its page, in points from the upper left; false when the atlas or the frame is missing.</summary>
    public static bool GetAtlasSpriteSize(string sPath, string sName, ref Rect rect)
    {
        if (!Resources.Has(sPath) || Resources.Template(sPath)?.Get<Atlas>()?.Find(sName) is not { } frame)
            return false;

        rect = frame.Points;
        return true;
    }
}
