namespace Zelko;

/// <summary>The loading screen between any two scenes: shows a tip, frees memory and loads the scene that was asked for.</summary>
public class iGameLoadUI : Component
{
    const string FallbackScene = "Scene_Main";

    /// <summary>There is no screen for a tip.</summary>
    public bool m_bBlank;

    kwUIManagerLoad? m_UIManager;

    protected override void OnWake()
    {
        if (m_bBlank)
            return;

        m_UIManager = HudRoot.FindHolder<kwUIManagerLoad>("HUD Root LoadUI");
        if (FittingTips(iGameApp.GetInstance().m_GameData).DrawAny() is not { } tip)
            return;

        SetIcon(tip.sIcon);
        SetDesc(tip.sDesc);
    }

    protected override void OnStart()
    {
        if (m_UIManager != null)
            HudRoot.ScaleAnchors(m_UIManager.mParent);

        var app = iGameApp.GetInstance();
        app.ClearMemory();
        string scene = app.m_GameState.m_sLoadScene;
        app.m_GameState.m_sLoadScene = "";
        if (scene.Length == 0)
            Log.Error($"loading screen: no scene was asked for, going to {FallbackScene}");
        LoadScene(scene.Length > 0 ? scene : FallbackScene);
    }

    /// <summary>A tip that shows a weapon is only for those who own one of its type.</summary>
    public static List<CLoadTipInfo> FittingTips(iGameData data)
    {
        var weapons = data.m_WeaponCenter.GetData().Keys.Select(id => data.GetWeaponInfo(id, 1)).OfType<CWeaponInfoLevel>().ToList();
        var owned = data.m_DataCenter.GetWeaponData().Select(entry => data.GetWeaponInfo(entry.Key, entry.Value)?.nType).ToHashSet();
        return data.m_LoadTipCenter.GetData()
            .FindAll(tip => weapons.Find(weapon => weapon.sIcon == tip.sIcon) is not { } shown || owned.Contains(shown.nType));
    }

    public void SetIcon(string icon) => m_UIManager?.mIcon?.ShowIcon(IconAtlas.LoadTip, icon);

    public void SetDesc(string text) => m_UIManager?.mDesc.Text = text;

    /// <summary>The scene takes over after this frame has been drawn, so the tip stays on the screen while it is built.</summary>
    public void LoadScene(string scene) => Scenes.Load(scene);
}
