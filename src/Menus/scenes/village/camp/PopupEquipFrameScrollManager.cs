namespace Zelko;

/// <summary>A popup's lists, one for each kind of slot that it serves, of which one is shown.</summary>
public class PopupEquipFrameScrollManager : Component
{
    public Dictionary<PopupType, VUIScrollList> m_dictScrollList = [];

    public void Show(PopupType kind)
    {
        foreach (var (each, list) in m_dictScrollList)
            list.Node.Active = each == kind;
        Get(kind)?.ScrollListTo(0);
    }

    public VUIScrollList? Get(PopupType kind) => m_dictScrollList.GetValueOrDefault(kind);

    /// <summary>In the order in which they stand.</summary>
    public List<BtnSelect_Item> Cells(PopupType kind) => Get(kind)?.GetChildList().ConvertAll(row => row.Node.Get<BtnSelect_Item>()!) ?? [];

    public List<VUIPopupInfo> GetData(PopupType kind) => Cells(kind).ConvertAll(cell => cell.GetInfo());

    /// <summary>Fills a list anew with cells that call the camp when they are selected.</summary>
    public void CreateList(PopupType kind, List<VUIPopupInfo> entries, BtnSelect_Item template, VUIRect? window, SceneNode receiver)
    {
        if (Get(kind) is not { } list)
        {
            Log.Error($"scroll {kind} does not exist!");
            return;
        }

        list.Clear(deleteObj: true);
        foreach (var (index, entry) in entries.Index())
        {
            var cell = template.Copy(parent: list.Node);
            cell.DoCreate(entry, window, index);
            cell.Button.Bind(receiver, nameof(Scene_Equip), HandlerOf(entry));
            list.Add(cell.Button);
        }
    }

    static string HandlerOf(VUIPopupInfo entry) =>
        entry.IsRole() ? nameof(Scene_Equip.VUIEvent_PopupRoleSelect)
        : entry.IsSkill() ? nameof(Scene_Equip.VUIEvent_PopupSkillSelect)
        : nameof(Scene_Equip.VUIEvent_PopupWeaponSelect);
}
