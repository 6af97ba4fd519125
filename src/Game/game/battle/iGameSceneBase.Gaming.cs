using Zelko.kwEvent;

namespace Zelko;

// The frame step of the fight itself.
public partial class iGameSceneBase
{
    const float AttentionTime = 2;
    const int WorldMonsterDraws = 100000000;

    /// <summary>A rare visitor that the server offers, and the game time at which it is due; -1 once it has come.</summary>
    public class CWorldMonster
    {
        public int nMobID;
        public float fRefreshTime;
    }

    readonly List<CWorldMonster> m_ltRefreshWorldMonster = [];

    protected virtual void UpdateStatus_Gaming(float deltaTime)
    {
        if (m_bMutiplyGame && !Net.IsGaming)
            return;

        m_GameState.AddGameTime(deltaTime);
        RemoveFinishedMobs();
        MobCrowd.Step(this, deltaTime);
        StepReviveOffer(deltaTime);
        m_MGManager.Update(deltaTime);
        m_EventManager.Update(deltaTime);

        // A wave may have begun its cut-scene, whose end would revive a battle that was decided underneath it.
        if (m_Status != kGameStatus.Gameing || DecideMission(deltaTime))
            return;

        WatchEndZones();
        BringWorldMonster();
        StepDeathCamera(deltaTime);
        if (m_bObserve && m_CameraTrail.m_Target is not CCharPlayer { Alive: true, isDead: false, IsSilent: false })
            ObserveLivingTeamMate();
    }

    /// <summary>Steps the tasks and ends the battle when they are decided; true when it did.</summary>
    bool DecideMission(float deltaTime)
    {
        // The tasks stay open while a lone hunter may still be revived: a last kill made in that time must not be lost.
        // Their clock stands too, or a time limit could run out under the offer and the crystals would buy a hunt already lost.
        if (IsUserFateOpen && !m_bMutiplyGame)
            return false;

        // Before the tasks are counted, or a fallen hunter could still pay for a revival in a hunt that is lost in the next frame.
        if (Net.IsRoomMaster() && IsPlayerAllDead())
            m_TaskManager.OnPlayerDead();

        // While this machine was held up, the others' time ran on.
        m_TaskManager.Update(m_bMutiplyGame ? deltaTime + Clock.Skipped : deltaTime);
        if (!Net.IsRoomMaster())
            return false;

        bool isWon = m_TaskManager.isAllCompleted;
        if (!isWon && !m_TaskManager.isFailed)
            return false;

        Log.Info($"over {isWon} {m_TaskManager.isFailed}");
        FinishRevive(false);
        FinishGame(isWon, -1);
        if (m_bMutiplyGame)
            Sender.SendMsg_GAME_OVER(isWon);

        return true;
    }

    void WatchEndZones()
    {
        if (m_curTriggerManagerEnd is not { } zones)
            return;

        foreach (var task in m_TaskManager.GetTaskList())
        {
            switch (task.GetTaskInfo().nType)
            {
                case kTaskType.Defence: ReportIntruders(); break;
                case kTaskType.Collect: TakeDelivery(zones); break;
            }
        }
    }

    void ReportIntruders()
    {
        foreach (var mob in m_MobMap.Values)
            if (IsInEndZone(mob))
                m_TaskManager.OnMonsterEnter(mob.ID);
    }

    // A dead monster that is flung into the zone has not broken through.
    bool IsInEndZone(CCharMob mob) => !mob.isDead && m_curTriggerManagerEnd?.IsInside2D(mob.Pos) == true;

    void TakeDelivery(CStartPointManager zones)
    {
        if (m_User is not { } user || !user.IsTakenItem() || !zones.IsInside2D(user.Pos))
            return;

        int item = user.m_nCarryItemID;
        m_TaskManager.OnGetItem(item, 1);
        user.DropItem();
        AddStealItem(item, 1);
        Achievements.AddAchievement(kAchievementType.StealItem, item);
        m_MGManager.GetEventManager().Trigger(new EventCondition_StealEgg_Home(item, GetStealItem(item)));
    }

    public bool IsWorldMonster(int nMobID)
    {
        foreach (var monster in m_ltRefreshWorldMonster)
            if (monster.nMobID == nMobID)
                return true;

        return false;
    }

    void ScheduleWorldMonsters(iDataCenter save)
    {
        m_ltRefreshWorldMonster.Clear();
        if (m_bIsSkyScene || m_bTutorialStage)
            return;

        foreach (var offer in iServerVerify.GetInstance().GetServerConfigInfo().m_ltWorldMonsterInfo)
        {
            if (offer.m_ltTaskTypeLimit.Contains(CurTaskType) || save.GetWorldMonsterKill(offer.m_nMobID) >= offer.m_nDailyMax)
                continue;

            if (Chance.Index(WorldMonsterDraws) > offer.m_fRate * (WorldMonsterDraws / 100))
                continue;

            float due = offer.m_arrRefreshTime is [var earliest, var latest, ..] ? Chance.Float(earliest, latest) : 0;
            m_ltRefreshWorldMonster.Add(new() { nMobID = offer.m_nMobID, fRefreshTime = due });
        }
    }

    // One a frame at most.
    void BringWorldMonster()
    {
        foreach (var monster in m_ltRefreshWorldMonster)
        {
            if (monster.fRefreshTime < 0 || monster.fRefreshTime > m_GameState.GetGameTime())
                continue;

            monster.fRefreshTime = -1;

            // In a party another master may have brought it.
            bool hasCome = m_bMutiplyGame && GetMobCome(monster.nMobID) > 0;
            if (m_User != null && !hasCome && Net.IsRoomMaster())
                AddWorldMonster(monster.nMobID, m_User);

            return;
        }
    }

    void AddWorldMonster(int mobID, CCharUser user)
    {
        var point = GetSpawnPointNearUser(m_curSPManagerGround);
        var position = point?.GetRandom() ?? user.Pos;
        var facing = point != null ? Maths.Normal(user.Pos - position) : Vector3.UnitZ;
        if (AddMob(mobID, user.Level, MyUtils.GetUID(), position, facing) is not { } mob)
            return;

        mob.m_bShowTime = false;
        ShowArrival(mob);
        if (m_bMutiplyGame)
            Sender.SendMsg_MGMANAGER_ADDMOB_SPECIAL(mobID, user.Level, mob.UID, position, facing);
    }

    /// <summary>Calls the hunters' attention to a rare visitor.</summary>
    public void ShowArrival(CCharMob mob) =>
        AddEffect(mob.GetBone(kBonePart.HeadUp).Position, Vector3.UnitZ, AttentionTime, PrefabPath.attention);
}
