using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A leaf's task for one class of character; with any other input it does nothing and fails.</summary>
public abstract class CharTask<T> : Task where T : CCharBase
{
    protected static iGameSceneBase? m_GameScene => iGameApp.GetInstance().m_GameScene;

    protected static iGameData m_GameData => iGameApp.GetInstance().m_GameData;

    /// <summary>This peer decides for the monsters, and there is a room to tell.</summary>
    protected static bool AnnouncesToRoom => CGameNetManager.GetInstance().IsInRoom() && CGameNetManager.GetInstance().IsRoomMaster();

    public sealed override void OnEnter(object? input)
    {
        if (input is T actor)
            Enter(actor);
    }

    public sealed override kTreeRunStatus OnUpdate(object? input, float deltaTime) =>
        input is T actor ? Update(actor, deltaTime) : kTreeRunStatus.Failture;

    public sealed override void OnExit(object? input)
    {
        if (input is T actor)
            Exit(actor);
    }

    protected virtual void Enter(T actor)
    {
    }

    protected abstract kTreeRunStatus Update(T actor, float deltaTime);

    protected virtual void Exit(T actor)
    {
    }

    protected static kTreeRunStatus SuccessIf(bool condition) => condition ? kTreeRunStatus.Success : kTreeRunStatus.Failture;
}

/// <summary>A guard: answers at once whether something holds for the character.</summary>
public abstract class ConditionTask<T>(Func<T, bool> holds) : CharTask<T> where T : CCharBase
{
    protected override kTreeRunStatus Update(T actor, float deltaTime) => SuccessIf(holds(actor));
}

/// <summary>An action that lasts a time which it sets when it is entered, most often the length of its clip.</summary>
public abstract class TimedTask<T> : CharTask<T> where T : CCharBase
{
    protected float m_fTime;
    protected float m_fTimeCount;

    protected void Last(float time) => (m_fTime, m_fTimeCount) = (time, 0);

    protected override kTreeRunStatus Update(T actor, float deltaTime)
    {
        m_fTimeCount += deltaTime;
        if (m_fTimeCount < m_fTime)
            return kTreeRunStatus.Executing;

        Finish(actor);
        return kTreeRunStatus.Success;
    }

    /// <summary>Runs when the time is up, but not when the action is cut short.</summary>
    protected virtual void Finish(T actor)
    {
    }
}
