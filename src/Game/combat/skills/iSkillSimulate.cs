using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A developer's bench for monster combos: F1 sets up two monsters high above a battle, F2 has one cast on the other.</summary>
public sealed class iSkillSimulate : Component
{
    const int ActorUID = 9527;
    const int TargetUID = 9528;

    public static readonly Vector3 s_ActorPlace = new(0, 20000, 0);
    static readonly Vector3 s_TargetPlace = new(0, 20000, 20);

    public int nMobID = 1;
    public int nMobLevel = 1;

    /// <summary>The id of the combo to cast.</summary>
    public int nSkillID = -1;
    public float timecontrl = 1;

    iGameData m_GameData = null!;
    CCharMob? m_Actor;
    CCharMob? m_Target;

    protected override void OnStart() => Initialize();

    protected override void OnFrame()
    {
        Clock.Scale = timecontrl;
        if (Input.Down(Key.F1))
            SetUpMonsters();
        if (Input.Down(Key.F2))
            UseSkill(nSkillID, m_Target);
    }

    public void Initialize() => m_GameData = iGameApp.GetInstance().m_GameData;

    public CCharMob? AddMob(int id, int level, int uid, Vector3 position, Vector3 facing)
    {
        Log.Info($"AddMob {id}");
        if (m_GameData.GetMobInfo(id, level) is not { } row || PrefabManager.Get(row.nModel)?.Get<CCharMob>() is not { } template)
            return null;

        var mob = template.Copy();
        mob.UID = uid;
        mob.Node.Name = $"mob_{uid}";
        mob.InitMob(id, level);
        mob.MobType = row.nType;
        mob.MobBehavior = iBehaviorCenter.Ground;
        mob.Pos = position;
        mob.Dir2D = facing;
        return mob;
    }

    public void UseSkill(int comboID, CCharBase? target)
    {
        if (m_Actor is not { Alive: true })
            return;

        m_Actor.m_Target = target;
        m_Actor.m_pSkillComboInfo = m_GameData.GetSkillComboInfo(comboID);
    }

    void SetUpMonsters()
    {
        if (m_Actor is { Alive: true })
            m_Actor.Destroy();
        if (m_Target is { Alive: true })
            m_Target.Destroy();

        m_Actor = AddMob(nMobID, nMobLevel, ActorUID, s_ActorPlace, Vector3.UnitZ);
        m_Target = AddMob(nMobID, nMobLevel, TargetUID, s_TargetPlace, -Vector3.UnitZ);
        if (m_Actor == null)
            return;

        var root = new CompositeNode_Selector();
        root.AddChild(iBehaviorCenter.ChosenSkill());
        m_Actor.m_Behavior = new Behavior(root);
    }
}
