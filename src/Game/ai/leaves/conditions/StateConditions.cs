using Zelko.BehaviorTree;

namespace Zelko;

// Guards on the flags that hits, skills and messages set, each followed in the trees by the action that clears its flag.

public sealed class lgHasDeadNode() : UnSharedNode(new lgHasDeadTask());
public sealed class lgHasDeadTask() : ConditionTask<CCharBase>(actor => actor.IsDown);

public sealed class lgHasHurtNode() : UnSharedNode(new lgHasHurtTask());
public sealed class lgHasHurtTask() : ConditionTask<CCharBase>(actor => actor.m_bHurting);

public sealed class lgHasBeatBackNode() : UnSharedNode(new lgHasBeatBackTask());
public sealed class lgHasBeatBackTask() : ConditionTask<CCharBase>(actor => actor.m_bBeatBack);

public sealed class lgHasStunNode() : UnSharedNode(new lgHasStunTask());
public sealed class lgHasStunTask() : ConditionTask<CCharBase>(actor => actor.isStun);

public sealed class lgIsMoribundNode() : UnSharedNode(new lgIsMoribundTask());
public sealed class lgIsMoribundTask() : ConditionTask<CCharBase>(actor => actor.m_bMoribund);

public sealed class lgIsBumpingNode() : UnSharedNode(new lgIsBumpingTask());
public sealed class lgIsBumpingTask() : ConditionTask<CCharBase>(actor => actor.m_bBumping);

/// <summary>The monster owes the pause that follows a combo.</summary>
public sealed class lgIsFreezeNode() : UnSharedNode(new lgIsFreezeTask());
public sealed class lgIsFreezeTask() : ConditionTask<CCharMob>(mob => mob.m_bFreeze);

/// <summary>The boss is about to put on its armour.</summary>
public sealed class lgIsBlackNode() : UnSharedNode(new lgIsBlackTask());
public sealed class lgIsBlackTask() : ConditionTask<CCharBoss>(boss => boss.m_bReadyToBlack);

/// <summary>The monster's entrance is still to come; its flag says that it is over.</summary>
public sealed class lgHasShowTimeNode() : UnSharedNode(new lgHasShowTimeTask());
public sealed class lgHasShowTimeTask() : ConditionTask<CCharMob>(mob => !mob.m_bShowTime);

/// <summary>The room master has announced a clip.</summary>
public sealed class lgHasActionNode() : UnSharedNode(new lgHasActionTask());
public sealed class lgHasActionTask() : ConditionTask<CCharMob>(mob => mob.m_NetAnim != kAnimEnum.None);

public sealed class lgShootPlayerNode() : UnSharedNode(new lgShootPlayerTask());
public sealed class lgShootPlayerTask() : ConditionTask<CCharPlayer>(hunter => hunter.IsShooting);

public sealed class lgSkillPlayerNode() : UnSharedNode(new lgSkillPlayerTask());
public sealed class lgSkillPlayerTask() : ConditionTask<CCharPlayer>(hunter => hunter.m_bNetSkill);
