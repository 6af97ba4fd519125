using Zelko.Mirex.Plugin;

namespace Zelko;

/// <summary>The adverts' message with one button, in English or Chinese.</summary>
public sealed class MirexDialog : Overlay
{
    public const string TemplatePath = "MirexDialog";

    /// <summary>How long the menu stays locked, so that the click that closes the dialog does not reach it as well.</summary>
    const int LockedFramesAfterClosing = 30;

    public enum MsgName { ButtonText, GotoDownloadApp }

    /// <summary>The texts of one language; {0} stands for the argument.</summary>
    [Authored]
    public sealed class MsgConfig
    {
        public string GotoDownloadApp = "", ButtonText = "";
    }

    public MsgConfig? MsgConfigEn;
    public MsgConfig? MsgConfigCn;

    // The template brings these along.
    public Label uiText = null!;
    public kwUIEventRegister uiButton = null!;
    public Label uiButtonText = null!;

    /// <summary>Null when its template is missing.</summary>
    public static MirexDialog? Instance => Single<MirexDialog>.Current ??= Open<MirexDialog>(TemplatePath);

    protected override void OnWake() => Node.Active = false;

    public void Show(MsgName name, Action? onConfirm, string argument)
    {
        uiText.Text = TextOf(name).Replace("{0}", argument);
        uiButtonText.Text = TextOf(MsgName.ButtonText);
        Node.Active = true;
        uiButton.Clear();
        uiButton.RegisterOnClick(() =>
        {
            onConfirm?.Invoke();
            Hide();
        });
        MirexGlobalUI.Instance.SetLimit(true);
    }

    public void Hide()
    {
        Node.Active = false;
        MirexGlobalUI.Instance.SetLimitDelayFrame(false, LockedFramesAfterClosing);
    }

    string TextOf(MsgName name) => (AdvertPlatform.Current.IsChinese ? MsgConfigCn : MsgConfigEn, name) switch
    {
        ({ } texts, MsgName.ButtonText) => texts.ButtonText,
        ({ } texts, MsgName.GotoDownloadApp) => texts.GotoDownloadApp,
        _ => "",
    };
}
