using Zelko.kwTaskSystem;

namespace Zelko;

// The pointers that lead to what the player must not lose sight of: the fence, bosses, the beasts that the mission wants,
// and the last ones of a wave.
public partial class iGameSceneBase
{
    const int StragglerCount = 8;

    /// <summary>Common beasts that stand no more degrees apart, as the user sees them, share a pointer.</summary>
    const float SharedAngle = 30;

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
        bool seeksPrey = !SeesPrey();

        // Whoever has a pointer is asked first, and keeps it longer: it would leap to and fro between two beasts.
        foreach (bool hasPointer in (ReadOnlySpan<bool>)[true, false])
        {
            float angle = hasPointer ? SharedAngle / 2 : SharedAngle;
            foreach (var mob in m_MobMap.Values)
            {
                if (mob.isDead || m_dictPointer.ContainsKey(mob.Node) != hasPointer || IsInView(mob))
                    continue;

                if (mob.IsBoss())
                    m_dictPointerWanted[mob.Node] = BossIcon;
                else if ((seeksStragglers || seeksPrey && IsPrey(mob)) && !IsPointedTo(mob, angle))
                    m_dictPointerWanted[mob.Node] = StragglerIcon;
            }
        }

        if (m_Building is { Alive: true } fence && !IsInView(fence.Node))
            m_dictPointerWanted[fence.Node] = FenceIcon;
    }

    bool SeesPrey()
    {
        foreach (var mob in m_MobMap.Values)
            if (IsPrey(mob) && IsInView(mob))
                return true;
        return false;
    }

    bool IsPrey(CCharMob mob) => !mob.isDead && m_TaskManager.GetTask() is CTaskHunter hunt && hunt.Wants(mob.ID);

    bool IsPointedTo(CCharMob mob, float angle)
    {
        var way = Maths.Flat(mob.Pos - m_User!.Pos);
        foreach (var (target, icon) in m_dictPointerWanted)
            if (icon == StragglerIcon && Maths.Angle(way, Maths.Flat(target.Position - m_User.Pos)) < angle)
                return true;
        return false;
    }

    bool IsInView(CCharMob mob) => IsInView(mob.GetBone(kBonePart.Body));

    bool IsInView(SceneNode node) => m_MainCamera.ToView(node.Position) is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: > 0 };
}
