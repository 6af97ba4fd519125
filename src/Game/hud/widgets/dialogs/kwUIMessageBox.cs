namespace Zelko;

public enum kMessageBoxType
{
    None,
    OK,
    OKCANCEL,
}

/// <summary>A question over the dimmed HUD, with OK, with OK and Cancel, or with no button at all.</summary>
public class kwUIMessageBox : HudPanel
{
    /// <summary>Height of the background of a box that has buttons.</summary>
    public const float FullHeight = 133.35f;

    /// <summary>How far OK stands right of the middle, and Cancel left of it.</summary>
    public const float ButtonOffset = 85;

    const float BareHeight = 100.25f;
    const float BareY = 16;
    const float PopTime = 0.2f;
    const float DimZ = -19;
    const int DimDepth = 0;

    public Label mMessageLabel;
    public kwUILabelButton mOK;
    public kwUILabelButton mCancel;
    public SlicedSprite mBackground;
    kwUIScreenMask? m_ScreenMask;
    kMessageBoxType m_msgboxtype;
    Action? m_OnOK;

    AndroidReturnPlugin.OnEvent? BackKey => m_msgboxtype switch
    {
        kMessageBoxType.OK => EventOK,
        kMessageBoxType.OKCANCEL => Hide,
        _ => null,
    };

    public void SetMask(kwUIScreenMask? mask) => m_ScreenMask = mask;

    public void Message(string text, kMessageBoxType type, Action? onOK)
    {
        if (m_bShow)
            Hide();

        Show(true);
        m_msgboxtype = type;
        m_OnOK = onOK;
        mMessageLabel.Text = text;
        ShowMessageBox(type);
        Wire(mOK, EventOK);
        Wire(mCancel, Hide);
        Tween.Scale(Node, PopTime, to: Vector3.One, from: Vector3.Zero);
        m_ScreenMask?.ShowMask(true, DimZ, DimDepth, kwUIScreenMask.DimAlpha);
        if (BackKey is { } backKey)
            AndroidReturnPlugin.instance.SetCurFunc(backKey);
    }

    /// <summary>Lays out the buttons and the background for a type of box.</summary>
    public void ShowMessageBox(kMessageBoxType type)
    {
        bool hasOK = type != kMessageBoxType.None;
        bool hasCancel = type == kMessageBoxType.OKCANCEL;
        mOK.SetLabel("OK");
        mCancel.SetLabel("Cancel");
        mOK.Node.SetActiveWithChildren(hasOK);
        mCancel.Node.SetActiveWithChildren(hasCancel);
        mOK.Node.PlaceAt(hasCancel ? ButtonOffset : 0, mOK.Node.LocalPosition.Y);
        mBackground.Node.PlaceAt(0, hasOK ? 0 : BareY);
        mBackground.Node.LocalScale = mBackground.Node.LocalScale with { Y = hasOK ? FullHeight : BareHeight };
    }

    public void Hide()
    {
        Show(false);
        m_ScreenMask?.ShowMask(false, DimZ, DimDepth, kwUIScreenMask.DimAlpha);
        if (BackKey is { } backKey)
            AndroidReturnPlugin.instance.ClearFunc(backKey);
    }

    public void EventOK()
    {
        Hide();
        m_OnOK?.Invoke();
    }

    public kwUIEventRegister GetEventResiger(SceneNode button) => button.GetOrAdd<kwUIEventRegister>();

    void Wire(kwUILabelButton button, kwUIEventRegister.OnClickFunc onClick)
    {
        var register = GetEventResiger(button.Node);
        register.Clear();
        register.RegisterOnClick(onClick);
    }
}
