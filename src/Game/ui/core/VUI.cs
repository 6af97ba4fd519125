namespace Zelko;

/// <summary>The root of a menu: it holds the camera, the controls and the atlases, and turns pixels into the menu's units.</summary>
public class VUI : VUIInputHandleModel
{
    /// <summary>The layer of what a list or a page cuts to its window.</summary>
    public const int ClippedLayer = 9;

    /// <summary>The part of a menu, in its units, that is seen on a screen of any shape.</summary>
    public static readonly Vector2 ReferenceSize = new(480, 320);

    public bool drawGizmos = true;
    public int layer = 8;
    public int depth;

    /// <summary>The resource path of the atlas description.</summary>
    public string? textureXml;

    VUICamera? vuiCamera;
    VUIControlManager? vuiControlMgr;
    List<VUITextureManager>? vuiTextureMgrs;

    public VUICamera Camera => vuiCamera = vuiCamera is { Alive: true } ? vuiCamera : GetModule<VUICamera>("VUICamera");

    public VUIControlManager ControlManager =>
        vuiControlMgr = vuiControlMgr is { Alive: true } ? vuiControlMgr : GetModule<VUIControlManager>("VUIControls");

    public List<VUITextureManager> TextureManagers => vuiTextureMgrs ??= Node.GetAllBelow<VUITextureManager>();

    protected override void OnWake()
    {
        VUITool.ResetPose(Node);
        Camera.Initialize(layer, depth);
        ControlManager.Initialize(layer);
        GetModule<VUITextureManager>("VUITexture").Load(textureXml);
    }

    protected override void OnGizmos()
    {
        if (drawGizmos)
            VUITool.Outline(Node, ReferenceSize);
    }

    public static bool IsRetina() => Math.Min(Screen.Width, Screen.Height) > 639;

    public static bool IsDoubleHD() => Math.Max(Screen.Width, Screen.Height) >= 1920 && Math.Min(Screen.Width, Screen.Height) >= 1280;

    public T GetModule<T>(string name) where T : Component, new() => VUITool.FindOrAdd<T>(Node, name);

    public VUITextureInfo? GetTextureInfo(string name) => GetTextureInfo(name, IsRetina());

    public VUITextureInfo? GetTextureInfo(string name, bool isRetina)
    {
        foreach (var manager in TextureManagers)
            if (manager.GetTextureInfo(name, isRetina) is { } info)
                return info;
        return null;
    }

    public void SetHandler(VUIHandler handler) => ControlManager.SetHandler(handler);

    public override bool HandleInput(VUIInput input) => ControlManager.HandleInput(input with { position = ToWorld(input.position) });

    public override bool HandleWheel(Vector2 pixel, float notches) => ControlManager.HandleWheel(ToWorld(pixel), notches);

    public override void Release(int finger) => ControlManager.ReleaseAll(finger);

    /// <summary>Whether a click can arrive at a button now: its middle is on the screen with nothing before it.</summary>
    public bool Reaches(VUIButton button)
    {
        var middle = button.Node.Position.AsVector2();
        var (half, place) = (VUICamera.VisibleSize / 2, Vector2.Abs(middle));
        return place.X <= half.X && place.Y <= half.Y && Catcher(ControlManager, middle) == button;
    }

    /// <summary>The control that would keep a touch at a point from all behind it.</summary>
    static VUIControl? Catcher(VUIControl control, Vector2 point)
    {
        bool inside = control is VUIControlImpl area && area.PtInControl(point);
        switch (control)
        {
            case VUIButton button:
                return inside && !button.m_bDisable ? button : null;
            case VUIFade fade:
                return inside && fade.IsFading ? fade : null;
            case VUIScrollList or VUIPageFrameEx when !inside:
                return null;
        }

        var child = control.GetChildren(includeInactive: false).Select(each => Catcher(each, point)).FirstOrDefault(hit => hit != null);
        return child ?? (inside && control is VUIBlock { m_bEnable: true } ? control : null);
    }

    public Vector2 ToPixel(Vector2 point) => Camera.Lens.ToScreen(new(point, 0)).AsVector2();

    Vector2 ToWorld(Vector2 pixel) => Camera.Lens.ToWorld(new(pixel, Camera.Lens.Near)).AsVector2();
}
