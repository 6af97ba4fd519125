namespace Zelko.Mirex.Plugin;

/// <summary>The bridge to the platform's web view, whose callbacks it turns into events. The back key hides the view.</summary>
public sealed class MirexWebViewWrapper : Component
{
    public event Action? EventFinishLoading;
    public event Action? EventFailLoading;
    public event Action<string>? EventJsCallback;

    public static MirexWebViewWrapper Instance => Singles.OnNode<MirexWebViewWrapper>(nameof(MirexWebViewWrapper));

    protected override void OnFrame()
    {
        if (Input.Up(Key.Escape))
            Hide();
    }

    public void Load(string url)
    {
        Note($"Load:{url}");
        AdvertPlatform.Current.WebViewLoad(url);
    }

    public void Show()
    {
        Note("Show");
        AdvertPlatform.Current.WebViewShow();
    }

    public void Hide()
    {
        Note("Hide");
        AdvertPlatform.Current.WebViewHide();
    }

    public void Close()
    {
        Note("Close");
        AdvertPlatform.Current.WebViewClose();
    }

    public void OnFinishLoading(string url)
    {
        Note($"OnFinishLoading:{url}");
        EventFinishLoading?.Invoke();
    }

    public void OnFailLoading(string url)
    {
        Note($"OnFailLoading:{url}");
        EventFailLoading?.Invoke();
    }

    public void OnJsCallback(string text)
    {
        Note($"OnJsCallback:{text}");
        EventJsCallback?.Invoke(text);
    }

    static void Note(string what) => Log.Info($"MirexWebViewWrapper:{what}");
}
