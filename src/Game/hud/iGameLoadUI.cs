namespace Zelko;

/// <summary>The loading screen between any two scenes: shows a tip, frees memory and loads the scene that was asked for.</summary>
public class iGameLoadUI : Component
{
    const string FallbackScene = "Scene_Main";

    kwUIManagerLoad? m_UIManager;

    protected override void OnWake()
    {
        m_UIManager = HudRoot.FindHolder<kwUIManagerLoad>("HUD Root LoadUI");
        if (iGameApp.GetInstance().m_GameData.m_LoadTipCenter.GetRandom() is not { } tip)
            return;

        SetIcon(tip.sIcon);
        SetDesc(tip.sDesc);
    }

    protected override void OnStart()
    {
        var app = iGameApp.GetInstance();
        app.ClearMemory();
        if (m_UIManager is not null)
            HudRoot.ScaleAnchors(m_UIManager.mParent);

        string scene = app.m_GameState.m_sLoadScene;
        app.m_GameState.m_sLoadScene = "";
        if (scene.Length == 0)
            Log.Error($"loading screen: no scene was asked for, going to {FallbackScene}");
        LoadScene(scene.Length > 0 ? scene : FallbackScene);
    }

    public void SetIcon(string icon) => m_UIManager?.mIcon?.ShowIcon(IconAtlas.LoadTip, icon);

    public void SetDesc(string text) => m_UIManager?.mDesc?.Text = text;

    /// <summary>The scene takes over after this frame has been drawn, so the tip stays on the screen while it is built.</summary>
    public void LoadScene(string scene) => Scenes.Load(scene);
}
