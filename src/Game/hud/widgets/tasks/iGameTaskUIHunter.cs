using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>One kind of monster to hunt, with the kills so far. Its list fills it.</summary>
public class iGameTaskUIHunter : iGameTaskUIBase
{
    Sprite? m_TargetIcon;
    Label? m_CurNum;
    Label? m_MaxNum;
    Label? m_LV;
    Label? m_Name;

    protected override void OnWake()
    {
        m_TargetIcon = Node.Find("icon")?.Get<Sprite>();
        m_CurNum = Node.Find("txtCur")?.Get<Label>();
        m_MaxNum = Node.Find("txtMax")?.Get<Label>();
        m_LV = Node.Find("txtLV")?.Get<Label>();
        m_Name = Node.Find("txtName")?.Get<Label>();
        m_fHeight = HeightFor(m_TargetIcon, m_CurNum, m_MaxNum, m_LV);
        m_LV?.Enabled = false;
    }

    public override void InitTask(CTaskBase? task)
    {
    }

    public void SetIcon(string icon) => m_TargetIcon?.ShowIcon(IconAtlas.Monster, icon);

    public void SetName(string name) => m_Name?.Text = name.ToUpperInvariant();

    public void SetCurNum(int count) => m_CurNum?.Write($"{count}");

    public void SetMaxNum(int count) => m_MaxNum?.Write($"{count}");

    public void SetLV(int level)
    {
        m_LV?.Enabled = true;
        m_LV?.Write($"LV{level}");
    }
}
