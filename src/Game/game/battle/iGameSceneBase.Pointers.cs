namespace Zelko;

// The pointers that lead to what the player must not lose sight of: bosses, the last monsters of a wave, a fence under attack.
public partial class iGameSceneBase
{
    const int StragglerCount = 8;
    const string BossIcon = "furenwu_1";
    const string StragglerIcon = "furenwu_5";
    const string FenceIcon = "furenwu_3";

    readonly Dictionary<SceneNode, kwUIScreenTip> m_dictPointer = [];
    readonly Dictionary<SceneNode, string> m_dictPointerWanted = [];

    void StepPointers()
    {
        m_dictPointerWanted.Clear();
        if (m_Status == kGameStatus.Gameing && m_User is { isDead: false })
            ChoosePointerTargets();

        foreach (var (target, pointer) in m_dictPointer)
            if (!m_dictPointerWanted.ContainsKey(target) && m_dictPointer.Remove(target))
                m_GameUI?.RemoveScreenTip(pointer);

        foreach (var (target, icon) in m_dictPointerWanted)
            if (!m_dictPointer.ContainsKey(target) && m_GameUI?.CreateScreenTip(m_User?.Node, target) is { } pointer)
                (m_dictPointer[target] = pointer).SetIcon(icon);
    }

    void ChoosePointerTargets()
    {
        bool seeksStragglers = CurTaskType is kTaskType.Butcher or kTaskType.Defence && GetMobAliveCount() <= StragglerCount;
        foreach (var mob in m_MobMap.Values)
            if (!mob.isDead && (seeksStragglers || mob.IsBoss()) && !IsInView(mob.GetBone(kBonePart.Body)))
                m_dictPointerWanted[mob.Node] = mob.IsBoss() ? BossIcon : StragglerIcon;

        if (m_Building is { Alive: true, IsUnderAttack: true } fence && !IsInView(fence.Node))
            m_dictPointerWanted[fence.Node] = FenceIcon;
    }

    bool IsInView(SceneNode node) => m_MainCamera.ToView(node.Position) is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: > 0 };
}
