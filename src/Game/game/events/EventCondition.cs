namespace Zelko.kwEvent;

/// <summary>The trigger types of a wave row.</summary>
public static class kwEventType
{
    public const int Time = 0;
    public const int MobByWave = 1;
    public const int MobByID = 2;
    public const int StealEgg_Home = 3;
    public const int WaveNumberLeft = 4;
    public const int StealEgg_Take = 5;
}

/// <summary>What happened to the monster that a condition names.</summary>
public static class EventConditionBehaviorType
{
    public const int Appear = 0;
    public const int Dead = 1;
    public const int State = 2;
}

/// <summary>What a level event waits for; the battle raises objects of the same classes to tell what has happened.</summary>
public class EventCondition
{
    /// <summary>Tells whether the condition has come true by time alone.</summary>
    public virtual bool Update(float deltaTime) => false;

    /// <summary>Tells whether a raised condition satisfies this one.</summary>
    public virtual bool IsMatch(EventCondition? raised) => false;
}

/// <summary>Comes true every so many seconds.</summary>
public class EventCondition_Time(float fTime) : EventCondition
{
    public float m_fTime = fTime;
    public float m_fTimeCount;

    public override bool Update(float deltaTime) => Metronome.Tick(ref m_fTimeCount, m_fTime, deltaTime);
}

/// <summary>One monster of a wave, named by its place in the spawn order, appears, dies or changes its AI.</summary>
public class EventCondition_MobByWave(int nWaveID, int nSequence, int nBehavior, int nAIState) : EventCondition
{
    public int m_nWaveID = nWaveID;
    public int m_nSequence = nSequence;
    public int m_nBehavior = nBehavior;
    public int m_nAIState = nAIState;

    public override bool IsMatch(EventCondition? raised) =>
        raised is EventCondition_MobByWave other
        && other.m_nWaveID == m_nWaveID
        && other.m_nSequence == m_nSequence
        && other.m_nBehavior == m_nBehavior
        && (m_nBehavior != EventConditionBehaviorType.State || other.m_nAIState == m_nAIState);
}

/// <summary>Any monster of one id appears, dies or changes its AI.</summary>
public class EventCondition_MobByID(int nMobID, int nBehavior, int nAIState) : EventCondition
{
    public int m_nMobID = nMobID;
    public int m_nBehavior = nBehavior;
    public int m_nAIState = nAIState;

    public override bool IsMatch(EventCondition? raised) =>
        raised is EventCondition_MobByID other
        && other.m_nMobID == m_nMobID
        && other.m_nBehavior == m_nBehavior
        && (m_nBehavior != EventConditionBehaviorType.State || other.m_nAIState == m_nAIState);
}

/// <summary>An egg is carried home; the number counts that delivery too.</summary>
public class EventCondition_StealEgg_Home(int nStealItemID, int nStealItemNumber) : EventCondition
{
    public int m_nStealItemID = nStealItemID;
    public int m_nStealItemNumber = nStealItemNumber;

    public override bool IsMatch(EventCondition? raised) =>
        raised is EventCondition_StealEgg_Home other
        && other.m_nStealItemID == m_nStealItemID
        && other.m_nStealItemNumber == m_nStealItemNumber;
}

/// <summary>An egg is picked up; the number counts those already home.</summary>
public class EventCondition_StealEgg_Take(int nStealItemID, int nStealItemNumber) : EventCondition
{
    public int m_nStealItemID = nStealItemID;
    public int m_nStealItemNumber = nStealItemNumber;

    public override bool IsMatch(EventCondition? raised) =>
        raised is EventCondition_StealEgg_Take other
        && other.m_nStealItemID == m_nStealItemID
        && other.m_nStealItemNumber == m_nStealItemNumber;
}

/// <summary>A wave that has stopped spawning is down to fewer than so many monsters.</summary>
public class EventCondition_WaveNumberLeft(int nWaveID, int nWaveNumber) : EventCondition
{
    public int m_nWaveID = nWaveID;
    public int m_nWaveNumber = nWaveNumber;

    public override bool IsMatch(EventCondition? raised) =>
        raised is EventCondition_WaveNumberLeft other && other.m_nWaveID == m_nWaveID && other.m_nWaveNumber < m_nWaveNumber;
}
