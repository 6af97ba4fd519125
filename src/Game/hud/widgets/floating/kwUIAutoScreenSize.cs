namespace Zelko;

/// <summary>Sizes its node to a share of the screen.</summary>
public class kwUIAutoScreenSize : Component
{
    public bool isAutoScreenWidth;
    public float fAutoWidthRate = 1;
    public bool isAutoScreenHeight;
    public float fAutoHeightRate = 1;

    protected override void OnWake()
    {
        var scale = Node.LocalScale;
        if (isAutoScreenWidth)
            scale.X = Screen.Width * fAutoWidthRate;
        if (isAutoScreenHeight)
            scale.Y = Screen.Height * fAutoHeightRate;
        Node.LocalScale = scale;
    }
}
