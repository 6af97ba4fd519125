namespace Zelko;

/// <summary>A test entry to co-op: asks for the nickname and goes on to the lobby, or to the village without one.</summary>
public sealed class iSceneMainMutiply : Component
{
    static iGameApp App => iGameApp.GetInstance();
    static iDataCenter m_DataCenter => App.m_GameData.m_DataCenter;

    protected override void OnStart()
    {
        var box = new SceneNode("windowinputname").Add<iWindowInputName>();
        box.m_sInput = m_DataCenter.NickName;
        box.Show(true, OnOK, OnCancel);
    }

    public void OnOK(string sInput)
    {
        m_DataCenter.NickName = sInput;
        App.EnterScene(m_DataCenter.NickName.Length > 0 ? kGameSceneEnum.MutipyHome : kGameSceneEnum.Home);
    }

    public void OnCancel() => App.EnterScene(kGameSceneEnum.Home);
}
