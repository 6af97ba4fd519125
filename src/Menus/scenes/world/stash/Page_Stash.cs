namespace Zelko;

/// <summary>One page of the stash.</summary>
public class Page_Stash : Component
{
    public List<Btn_Select_Stash> btn_select_list = [];

    int index;

    /// <summary>Counted from 1.</summary>
    public int GetIndex() => index;

    public void SetIndex(int value) => index = value;

    public List<Btn_Select_Stash> GetBtnSelectList() => btn_select_list;

    public void SetInvoke(SceneNode invokeObject)
    {
        foreach (var goods in btn_select_list)
            goods.Node.Get<VUIButtonSelect>()?.Bind(invokeObject, nameof(Scene_Stash), nameof(Scene_Stash.VUIEvent_ChooseGoods));
    }
}
