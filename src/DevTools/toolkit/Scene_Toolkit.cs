/*
 * Shows one sheet of controls at a time and lets their events move sample objects. OnStart makes
 * this component the handler of each root in m_delivery.targets, so that events arrive at
 * HandleEvent, which writes them to label_event and passes them on to m_delivery. The VUIEvent_
 * methods hold the answers: switching sheets, opening and closing the popup, and changing the
 * nodes and images set in the fields.
 */
namespace Zelko;

/// <summary>The developers' gallery of the menus' controls. Its foot tells the last event that any of them has raised.</summary>
[Order(StepOrder.MenuControllers)]
public class Scene_Toolkit : Component, VUIHandler
{
    const float SmallestZoom = 0.5f, LargestZoom = 1.5f;

    /// <summary>The scale that one unit of a pinch adds.</summary>
    const float ZoomPerUnit = 0.01f;

    public VUIEventHandler m_delivery;
    public VUIFade m_fade;
    public VUILabel label_event;

    /// <summary>One for each tab, by the tab's index.</summary>
    public VUIControl[] m_arrSheet;

    public MenuPopup popup_block;

    /// <summary>What the drag, rotate and zoom areas move.</summary>
    public SceneNode go_dragged, go_turned, go_zoomed;

    /// <summary>What the slider drives.</summary>
    public VUIMeshSector img_dial;

    public VUIPolygon img_chart;

    protected override void OnStart()
    {
        foreach (var root in m_delivery.targets)
            root.SetHandler(this);
        ShowSheet(0);
    }

    protected override void OnDestroy() => AndroidReturnPlugin.instance.ClearFunc(ClosePopup);

    public void HandleEvent(VUIControl control, int eventType, float wparam, float lparam, object? data)
    {
        label_event.Text = FormattableString.Invariant($"{control.GetType().Name}: event {eventType} ({wparam:0.##}, {lparam:0.##})");
        m_delivery.HandleEvent(control, eventType, wparam, lparam, data);
    }

    public void VUIEvent_Tab(VUIControl control)
    {
        ShowSheet(((VUIButtonSelect)control).index);
        m_fade.FadeIn();
    }

    void ShowSheet(int shown)
    {
        // Goes through all sheets, so that at most one stays active; an index without a sheet
        // hides them all.
        foreach (var (index, sheet) in m_arrSheet.Index())
            sheet.Node.Active = index == shown;
    }

    public void VUIEvent_OpenPopup(VUIControl control, int eventType)
    {
        if (eventType != VUIButtonClick.CommandClick)
            return;

        popup_block.Show();
        // Set while the popup is open; ClosePopup clears it, and so does OnDestroy if the scene
        // goes first.
        AndroidReturnPlugin.instance.SetCurFunc(ClosePopup);
    }

    public void VUIEvent_ClosePopup(VUIControl control, int eventType)
    {
        if (eventType == VUIButtonClick.CommandClick)
            ClosePopup();
    }

    void ClosePopup()
    {
        popup_block.Hide();
        AndroidReturnPlugin.instance.ClearFunc(ClosePopup);
    }

    public void VUIEvent_Drag(VUIControl control, int eventType, float wparam, float lparam)
    {
        // The node's place stays within half the area's size each way: an area of 200 by 100
        // allows ±100 and ±50.
        var reach = ((VUIControlImpl)control).size / 2;
        var place = Vector2.Clamp(go_dragged.LocalPosition.AsVector2() + new Vector2(wparam, lparam), -reach, reach);
        go_dragged.MoveTo(place.X, place.Y);
    }

    public void VUIEvent_Rotate(VUIControl control, int eventType, float wparam) => go_turned.Turn(Vector3.UnitZ, wparam * Maths.ToDegrees);

    /// <summary>
    /// Builds on the present scale, so that pinches add up: 30 units take 1 to 1.3, but 1.4 only to
    /// 1.5.
    /// </summary>
    public void VUIEvent_Zoom(VUIControl control, int eventType, float wparam) =>
        go_zoomed.LocalScale = new(Math.Clamp(go_zoomed.LocalScale.X + wparam * ZoomPerUnit, SmallestZoom, LargestZoom));

    public void VUIEvent_Slide(VUIControl control, int eventType, float wparam)
    {
        // The dial runs against the slider: 0 gives 360 degrees, 0.25 gives 270 and 1 gives 0.
        img_dial.RotateAngle = 360 * (1 - wparam);
        img_chart.SetLength(0, wparam, immediately: true);
    }
}
