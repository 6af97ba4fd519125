namespace Zelko;

/// <summary>One of several choices. It stays chosen until its group or its owner says otherwise.</summary>
public class VUIButtonSelect : VUIButtonTap
{
    public const int CommandSelect = 1;

    public int index;

    public bool IsSelected() => m_bPressed;

    /// <summary>Changes the look without an event.</summary>
    public void SetSelected(bool selected)
    {
        m_iFingerId = NoFinger;
        Press(selected);
    }

    /// <summary>Chooses the button as a finger would.</summary>
    public void Event_CommandSelect()
    {
        SetSelected(true);
        Post(CommandSelect);
    }

    protected override void OnTap()
    {
        if (!m_bPressed)
            Event_CommandSelect();
    }
}

/// <summary>Keeps at most one of the select buttons below it chosen.</summary>
public class VUIButtonSelectGroup : VUIControl
{
    public override void HandleEvent(VUIControl control, int eventType, float wparam, float lparam, object? data)
    {
        if (eventType == VUIButtonSelect.CommandSelect && control is VUIButtonSelect)
            foreach (var other in Node.GetAllBelow<VUIButtonSelect>().Where(button => button != control && button.IsSelected()))
                other.SetSelected(false);
        PostEvent(control, eventType, wparam, lparam, data);
    }
}
