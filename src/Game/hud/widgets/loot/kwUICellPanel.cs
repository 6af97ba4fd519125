namespace Zelko;

/// <summary>A panel of cells that reports their clicks and presses by index.</summary>
public class kwUICellPanel : Component
{
    protected kwUICell[] m_arrCell = [];
    Action<int>? m_OnClickCellFunc;
    Action<int, bool>? m_OnPressCellFunc;

    protected override void OnWake() => m_arrCell = [.. Node.Children.Select(child => child.Get<kwUICell>()).OfType<kwUICell>()];

    public void RegisterOnClickCell(Action<int> callback) => m_OnClickCellFunc += callback;

    public void UnregisterOnClickCell(Action<int> callback) => m_OnClickCellFunc -= callback;

    public void RegisterOnPressCell(Action<int, bool> callback) => m_OnPressCellFunc += callback;

    public void UnregisterOnPressCell(Action<int, bool> callback) => m_OnPressCellFunc -= callback;

    public void OnClickCell(int index) => m_OnClickCellFunc?.Invoke(index);

    public void OnPressCell(int index, bool pressed) => m_OnPressCellFunc?.Invoke(index, pressed);
}
