namespace Zelko;

/// <summary>The top of a menu's controls, where their events leave the tree.</summary>
public class VUIControlManager : VUIControl
{
    readonly List<VUIControl> m_ltAll = [];
    VUIHandler? handler;

    public void Initialize(int layer)
    {
        VUITool.ResetPose(Node);
        SetControlsLayer(Node, layer);
    }

    public static void SetControlsLayer(SceneNode node, int layer)
    {
        foreach (var child in node.Children)
            child.SetLayerWithChildren(layer);
    }

    public void SetHandler(VUIHandler? value) => handler = value;

    public override void HandleEvent(VUIControl control, int eventType, float wparam, float lparam, object? data)
    {
        // A whole hand that comes down clicks once, or it would buy all that it covers.
        if (control is VUIButtonClick && eventType == VUIButtonClick.CommandClick)
            Node.GetAllBelow<VUIButton>(inactiveToo: true).ForEach(button => button.LetGo());
        handler?.HandleEvent(control, eventType, wparam, lparam, data);
    }

    public void ReleaseAll(int finger)
    {
        m_ltAll.Clear();
        Node.GetAllBelow(m_ltAll, inactiveToo: true);
        m_ltAll.ForEach(control => control.Release(finger));
    }
}
