namespace Zelko;

/// <summary>Deals the materials out onto pages, and marks the page that is shown among the dots below them.</summary>
public class PageFrame_Stash : Component
{
    public const int GoodsPerPage = 24;
    public const float PagePitch = 430;

    const float PointPitch = 12;

    public VUIPageFrameEx page_frame_ex;
    public Page_Stash page_template;
    public VUIMeshSprite page_point_template;
    public SceneNode page_points_parent;
    public string point_choose_texture;
    public string point_normal_texture;
    public VUIButtonClick btn_previous, btn_next;

    readonly List<VUIMeshSprite> img_points_list = [];
    int current_page_index;

    protected override void OnFrame() => CheckChangePoint();

    public void AddPage(List<VUIGoodsInfo> goods, SceneNode invokeObject)
    {
        int pages = Math.Max((goods.Count + GoodsPerPage - 1) / GoodsPerPage, 1);
        var buttons = Enumerable.Range(0, pages).SelectMany(index => MakePage(index, pages, invokeObject).GetBtnSelectList());
        foreach (var (index, button) in buttons.Index())
        {
            button.SetIndex(index);
            button.Node.Active = index < goods.Count;
            if (index < goods.Count)
                button.SetGoodsInfo(goods[index]);
        }
    }

    Page_Stash MakePage(int index, int pages, SceneNode invokeObject)
    {
        var point = page_point_template.Copy(parent: page_points_parent);
        point.Node.LocalPosition = Vector3.UnitX * (index - (pages - 1) / 2f) * PointPitch;
        img_points_list.Add(point);

        var page = page_template.Copy(parent: page_frame_ex.Node);
        page.Node.LocalPosition = Vector3.UnitX * index * PagePitch;
        page.SetIndex(index + 1);
        page.SetInvoke(invokeObject);
        page_frame_ex.AddPage(page.Node.Get<VUIPageEx>()!);
        return page;
    }

    /// <summary>Turns one page the way of the key that was clicked.</summary>
    public void Turn(VUIControl? key) => page_frame_ex.TurnBy(key == btn_next ? 1 : -1);

    public void CheckChangePoint()
    {
        if (page_frame_ex.CurrentPage?.Node.Get<Page_Stash>()?.GetIndex() is not { } shown || shown == current_page_index)
            return;

        current_page_index = shown;
        for (int i = 0; i < img_points_list.Count; i++)
            img_points_list[i].texture = i + 1 == shown ? point_choose_texture : point_normal_texture;
        btn_previous.Disable(shown == 1);
        btn_next.Disable(shown == img_points_list.Count);
    }
}
