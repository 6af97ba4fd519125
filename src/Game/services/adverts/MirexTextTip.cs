using Zelko.Mirex.Plugin;

namespace Zelko;

/// <summary>The adverts' passing message, in English or Chinese. Its clip ends by calling <see cref="Hide"/>.</summary>
public sealed class MirexTextTip : Overlay
{
    public const string TemplatePath = "MirexTextTip";

    public enum MsgName { NotInternet, RewardedAdNotReady }

    /// <summary>The texts of one language.</summary>
    [Authored]
    public sealed class MsgConfig
    {
        public string NotInternet = "", RewardedAdNotReady = "";
    }

    public MsgConfig? MsgConfigEn;
    public MsgConfig? MsgConfigCn;

    // The template brings these along.
    public Label uiText = null!;
    public Animation uiAnim = null!;

    /// <summary>Null when its template is missing.</summary>
    public static MirexTextTip? Instance => Single<MirexTextTip>.Current ??= Open<MirexTextTip>(TemplatePath);

    protected override void OnWake() => Node.Active = false;

    public void Show(MsgName name)
    {
        uiText.Text = (AdvertPlatform.Current.IsChinese ? MsgConfigCn : MsgConfigEn, name) switch
        {
            ({ } texts, MsgName.NotInternet) => texts.NotInternet,
            ({ } texts, MsgName.RewardedAdNotReady) => texts.RewardedAdNotReady,
            _ => "",
        };
        Node.Active = true;
        uiAnim.Stop();
        uiAnim.Play();
    }

    public void Hide() => Node.Active = false;
}
