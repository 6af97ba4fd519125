using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A team mate's replica casts the skill that was requested of it.</summary>
public sealed class doSkillPlayerNode : LeafNode<doSkillPlayerTask>;

public sealed class doSkillPlayerTask : CharTask<CCharPlayer>
{
    CUseSkill? m_UseSkill;

    protected override void Enter(CCharPlayer hunter)
    {
        hunter.SetCurTask(this);
        if (m_GameData.GetSkillInfo(hunter.m_nNetSkillID, 1) is not { nSkillMode: <= kSkillCastMode.Spawn } row)
            return;

        var cast = CUseSkill.Create(row.nSkillMode);
        cast?.Initialize(row, hunter.m_pNetSkillTarget);
        if (cast?.OnEnter(hunter) == kUseSkillStatus.Success)
            m_UseSkill = cast;
    }

    protected override kTreeRunStatus Update(CCharPlayer hunter, float deltaTime)
    {
        var status = m_UseSkill?.OnUpdate(hunter, deltaTime);
        if (status == kUseSkillStatus.Executing)
            return kTreeRunStatus.Executing;

        hunter.m_bNetSkill = false;
        return SuccessIf(status == kUseSkillStatus.Success);
    }

    protected override void Exit(CCharPlayer hunter)
    {
        m_UseSkill?.OnExit(hunter);
        m_UseSkill = null;
    }
}
