using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>The catalogue of behaviour trees by id. Each root tries its branches in order: reactions, then work, then idling.</summary>
public sealed class iBehaviorCenter
{
    public const int User = 0;
    public const int Ground = kBehaviorEnum.Ground;
    public const int Flyer = kBehaviorEnum.Sky;
    public const int BuildingAttacker = 3;
    public const int Runner = 4;

    /// <summary>Added to an id, gives the tree of a copy that only replays what another peer decides.</summary>
    public const int Replica = 100;

    const float IdleTime = 2;
    const float RoarRate = 5;
    const float HoverTimeBeforeAttack = 5;

    /// <summary>Against a hunter in its way, whom it had not seen, a monster would else run on the spot for good.</summary>
    const float LongestRoam = 6;

    readonly Dictionary<int, Node> m_dictBehavior = [];

    public void Load()
    {
        m_dictBehavior[User] = CreateBehavior0();
        m_dictBehavior[Ground] = CreateBehavior1();
        m_dictBehavior[Flyer] = CreateBehavior2();
        m_dictBehavior[BuildingAttacker] = CreateBehavior3();
        m_dictBehavior[Runner] = CreateBehavior4();
        m_dictBehavior[Replica + User] = CreateBehavior100();
        m_dictBehavior[Replica + Ground] = CreateBehavior101();
        m_dictBehavior[Replica + Flyer] = CreateBehavior102();
        m_dictBehavior[Replica + BuildingAttacker] = CreateBehavior101();
        m_dictBehavior[Replica + Runner] = CreateBehavior101();
    }

    public Node? GetBehavior(int id) => m_dictBehavior.GetValueOrDefault(id);

    static Node CreateBehavior0() => Selector(
        Sequence(new lgHasDeadNode(), new doDeadUserNode()),
        Sequence(new lgHasBeatBackNode(), new doBeatBackUserNode()),
        Stun(),
        Sequence(new lgHasHurtNode(), new doHurtUserNode()));

    static Node CreateBehavior1()
    {
        var target = Target();
        return Selector(
            Dead(), Moribund(), BeatBack(), Hurt(), Stun(), RegainHeight(),
            Sequence(target, new lgHasShowTimeNode(), new doShowTimeNode()),
            Black(), Freeze(),
            Sequence(target, Selector(new lgHasSkillNode(), new doSelectSkillNode()), new doUseSkillNode()),
            Selector(
                Sequence(new lgIsRoarNode(RoarRate), new doRoarNode()),
                Sequence(new lgIsTargetCloseNode(), new doRoarNode()),
                Sequence(
                    new lgHasNoTargetNode(), new doRandomPosNode(),
                    Over(new ConditionNode_MaintainTimeNode(LongestRoam), new doMoveToNode())),
                Sequence(new doTrailTargetPosNode(), Over(new conRandomMainTimeNode(1, 3), new doChaseNode()))),
            Idle());
    }

    static Node CreateBehavior2() => Selector(
        Dead(), BeatBack(), Hurt(), Stun(),
        Sequence(Target(), new lgHasShowTimeNode(), new doShowTimeNode()),
        Black(), Freeze(), ChosenSkill(),
        With(new CompositeNode_ParallelOR(),
            Sequence(new doRandomHoverPosNode(), new doHoverToNode()),
            Sequence(new lgHasHoverTimeNode(HoverTimeBeforeAttack), new doWaitNode(1), new doSelectTargetNode(), new doSelectSkillNode())),
        Idle());

    static Node CreateBehavior3() => Selector(
        Dead(), Moribund(), BeatBack(), Hurt(), Stun(), RegainHeight(), ShowTime(), Black(), Freeze(),
        Sequence(
            Selector(new lgHasTargetBuildingNode(), new doSelectTargetBuildingNode()),
            new doMoveToNode(),
            new doAttackBuildingNode()),
        Sequence(
            Selector(new lgHasPurposePointNode(), new doPurposePointNode()),
            Over(new conRandomMainTimeNode(2, 3), new doMoveToNode())),
        Idle());

    static Node CreateBehavior4() => Selector(
        Dead(), Moribund(), BeatBack(), Hurt(), Stun(), ShowTime(), Black(), Freeze(), Flee(), Idle());

    static Node CreateBehavior100() => Selector(
        Sequence(new lgHasDeadNode(), new doDeadPlayerNode()),
        Sequence(new lgHasBeatBackNode(), new doBeatBackPlayerNode()),
        Stun(),
        With(new CompositeNode_Parallel(),
            With(new CompositeNode_Parallel(), new doMoveToPlayerNode(), new doAimToPlayerNode()),
            Selector(
                Sequence(new lgHasHurtNode(), new doHurtPlayerNode()),
                Sequence(new lgSkillPlayerNode(), new doSkillPlayerNode()),
                Sequence(new lgShootPlayerNode(), new doShootPlayerNode()))));

    static Node CreateBehavior101() => MonsterReplica(Sequence(new lgHasPathNode(), new doMoveToNode()));

    static Node CreateBehavior102() => MonsterReplica(Sequence(new lgHasHoverPathNode(), new doHoverToNode()));

    static Node MonsterReplica(Node movement) => Selector(
        Dead(), Moribund(), BeatBack(), Hurt(), Stun(), ShowTime(), Black(), AnnouncedAction(), AnnouncedSkill(), movement,
        new doIdleNode(IdleTime));

    static Node Dead() => Sequence(new lgHasDeadNode(), new doDeadNode());

    static Node Moribund() => Sequence(new lgIsMoribundNode(), new doMoribundNode());

    static Node BeatBack() => Sequence(new lgHasBeatBackNode(), new doBeatBackNode());

    static Node Hurt() => Sequence(new lgHasHurtNode(), new doHurtNode());

    static Node Stun() => Sequence(new lgHasStunNode(), new doStunNode());

    static Node RegainHeight() => Sequence(new lgCheckHeightNode(), new doRandomFlyHeightNode(), new doFlyHeightNode());

    static Node Target() => Selector(new lgHasTargetNode(), new doSelectTargetNode());

    static Node ShowTime() => Sequence(new lgHasShowTimeNode(), new doShowTimeNode());

    static Node Black() => Sequence(new lgIsBlackNode(), new doBlackNode());

    static Node Freeze() => Sequence(new lgIsFreezeNode(), new doFreezeNode());

    static Node AnnouncedAction() => Sequence(new lgHasActionNode(), new doActionNode());

    // Whom the master's monster charges may just have died or hidden here, but it charges all the same.
    static Node AnnouncedSkill() => Sequence(new lgHasSkillNode(), new doUseSkillNode());

    /// <summary>The branch that casts a combo which was chosen elsewhere.</summary>
    public static Node ChosenSkill() => Sequence(new lgHasTargetNode(), new lgHasSkillNode(), new doUseSkillNode());

    static Node Flee() => Sequence(
        Selector(new lgHasFarestStartPointNode(), new doSelectFarestPointNode()), new doMoveToNode(), new doDisappearNode());

    static Node Idle() => Over(new ConditionNode_MaintainTimeNode(IdleTime), new doIdleNode(IdleTime));

    static Node Selector(params Node[] children) => With(new CompositeNode_Selector(), children);

    static Node Sequence(params Node[] children) => With(new CompositeNode_Sequence(), children);

    static Node With(CompositeNode composite, params Node[] children)
    {
        foreach (var child in children)
            composite.AddChild(child);
        return composite;
    }

    static Node Over(ConditionNode decorator, Node child)
    {
        decorator.AddChild(child);
        return decorator;
    }
}
