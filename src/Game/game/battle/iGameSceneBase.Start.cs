namespace Zelko;

// The start of a run: the user, the team mates, the mission and what is loaded ahead.
public partial class iGameSceneBase
{
    const float PitchMin = -10;
    const float PitchMax = 60;
    const float GroundSpeed = 6;
    const float SkySpeed = 10;
    const int WeaponPoolSize = 5;
    const int CommonHitPoolSize = 10;

    kCharMoveMode MoveMode => m_bIsSkyScene ? kCharMoveMode.Fly : kCharMoveMode.Ground;

    /// <summary>Starts the run; it is called again after the opening cut-scene and after a restart.</summary>
    public virtual void StartGame()
    {
        m_bMutiplyGame = Net.IsInRoom();
        if (m_curGameLevelInfo is not { } level)
            return;

        // Without a task the mission would count as won in its first frame.
        if (m_TaskManager.GetTask() == null)
        {
            Log.Error($"level {level.nID} cannot be played: its task {level.nTaskID} is missing or of no known type");
            LeaveGame(0, kGameSceneEnum.None);
            return;
        }

        // Before the opening, while the loading screen still covers the wait.
        LoadModels(level);
        var save = m_DataCenter;
        if (!m_bMutiplyGame)
        {
            m_bTutorialStage = App.IsTutorialStage(level.nID);
            save.LastLevel = level.nID;
            if (StartOpeningCG(level, save))
                return;
        }

        if (EnterUser(level, save))
            BeginBattle(level, save);
        else
            Log.Error($"level {level.nID} cannot begin: hunter {save.CurCharID} is not owned, or has no row or no model");
    }

    bool EnterUser(GameLevelInfo level, iDataCenter save)
    {
        if (save.GetCharacter(save.CurCharID) is not { nLevel: >= 0 } character)
            return false;

        if (m_GameData.GetCharacterInfo(character.nID) is not { } info || info.Get(character.nLevel) == null)
            return false;

        m_User ??= CreateUser(character.nID);
        if (m_User is not { } user)
            return false;

        PrepareUser(user, character, save);
        int gunSlot = level.m_bLimitMelee ? -1 : Array.FindIndex(m_GameState.m_arrWeapon, IsGun);
        user.SwitchWeapon(Math.Max(gunSlot, 0));
        user.SetMoveMode(MoveMode);
        ShowUserPortrait(user, info.FillOfExpBar(character.nExp, character.nLevel));

        m_CameraTrail.SetRotateLimit(PitchMin, PitchMax, 0, 0);
        m_CameraTrail.SetYaw(user.GetYaw());
        m_CameraTrail.Initialize(user, bMeleeView: gunSlot < 0);
        m_CameraTrail.Active = true;
        m_GameState.nLastLevel = character.nLevel;
        return true;
    }

    static bool IsGun(CWeaponBase? weapon) => weapon?.CurWeaponLvlInfo is { nType: not kWeaponType.Melee };

    CCharUser? CreateUser(int characterID)
    {
        var member = m_bMutiplyGame ? Net.GetNetUserInfo() : null;
        m_v3BirthPos = member?.m_v3Pos ?? m_v3BirthPos;
        m_v3BirthDir = member?.m_v3Dir ?? -m_v3BirthPos;
        var user = AddUser(characterID, member?.m_nUID ?? 0, m_v3BirthPos, m_v3BirthDir);
        if (user != null)
            PlaceAtBirth(user);

        return user;
    }

    void PlaceAtBirth(CCharUser user)
    {
        (user.Pos, user.Dir2D) = (m_v3BirthPos, m_v3BirthDir);

        // The user's model follows its aim angles, so the facing would otherwise last for one frame only.
        user.SetYaw(Maths.Yaw(user.Dir2D));
    }

    void PrepareUser(CCharUser user, CCharSaveInfo character, iDataCenter save)
    {
        user.isDead = false;
        user.BeginRespite();
        user.SetRotateLimit(PitchMin, PitchMax, 0, 0);
        user.SetBehavior(iBehaviorCenter.User);
        Log.Info($"user level = {character.nLevel}");
        for (int slot = 0; m_GameState.GetCarryPassiveSkill(slot, out int skill, out int skillLevel); slot++)
            user.CarryPassiveSkill(slot, skill, skillLevel);

        user.InitChar(character.nID, character.nLevel, character.nExp, save.AvatarHead, save.AvatarUpper, save.AvatarLower,
            save.AvatarHeadup, save.AvatarNeck, save.AvatarWrist, save.AvatarBadge, save.AvatarStone);
        float speed = m_bIsSkyScene ? SkySpeed : GroundSpeed;
        user.Property.SetValueBase(kProEnum.MoveSpeed, speed);
        user.Property.SetValueBase(kProEnum.MoveSpeedAcc, speed);
    }

    void ShowUserPortrait(CCharUser user, float expRate)
    {
        m_GameUI?.SetProtraitLevel(user.Level.ToString(), user.UID);
        m_GameUI?.SetProtraitExp(0, expRate, user.UID);
    }

    void BeginBattle(GameLevelInfo level, iDataCenter save)
    {
        EnterTeamMates();
        PlayLevelMusic();
        m_Input?.Initialize();
        InitTask(m_nCurTaskID);
        m_TaskManager.Start();
        m_MGManager.Start();
        ScheduleWorldMonsters(save);
        ChangeStatus(kGameStatus.GameBegin, BeginTime);
        if (m_Building is { } fence)
            ShowFence(fence);
        m_bMissionSuccess = false;
        PrefabLoadResource();
        App.Analytics_EnterStage(level.nID);

        m_GameUI?.HideGameUI();
        m_GameUI?.ShowGameUI();
        if (save.isTutorial)
            LetPlayerIn();
        else
            StartTutorial();

        if (m_bMutiplyGame)
            AskForCoopStart();

        TakeBackKey();
    }

    void PlayLevelMusic()
    {
        Sound.PlayBGM(m_curGameLevelInfo?.sBGM ?? "");
        Sound.PlayAmbienceBGM(m_curGameLevelInfo?.sBGMAmbience ?? "");
    }

    void LetPlayerIn()
    {
        m_GameUI?.FadeIn(BeginTime);
        if (m_TaskManager.GetTask() is { } mission)
            m_GameUI?.ShowTip(mission.GetTaskInfo().sName.ToUpperInvariant());

        SetPause(false);
    }

    void TakeBackKey()
    {
        var router = AndroidReturnPlugin.instance;
        router.SetIngame(true);
        router.SetIngameMutiply(m_bMutiplyGame);
        router.SetIngamePause(m_GameUI == null ? null : m_GameUI.Event_Pause);
        router.SetIngameContinue(m_GameUI == null ? null : m_GameUI.Event_Pause_Close);
        router.m_FuncIngameLeave = m_GameUI == null ? null : m_GameUI.Event_Mutiply_Escape;
        router.SetIngamePause(false);
    }

    public void StartTutorial()
    {
        InterruptStatus(kGameStatus.GameTutorial);
        m_GameUI?.FadeIn(0);
        m_GameUI?.ShowTutorials(true);
        SetPause(true);
    }

    public void FinishTutorial()
    {
        if (m_Status != kGameStatus.GameTutorial)
            return;

        ResumeStatus();
        m_GameUI?.ShowTutorials(false);
        LetPlayerIn();
        m_DataCenter.isTutorial = true;
        m_DataCenter.Save();
    }

    void LoadModels(GameLevelInfo level)
    {
        PrefabManager.Get(PrefabPath.charactor_model_avatar);
        m_setMobKind.Clear();
        foreach (var wave in level.ltGameWave.Select(m_GameData.GetWaveInfo).OfType<WaveInfo>())
            foreach (var entry in wave.m_ltWaveMobInfo)
                LoadMonster(entry.nID, wave.LevelOf(entry));
    }

    /// <summary>Loads a monster that the level may bring, and the brood that its death lets out.</summary>
    public void LoadMonster(int mobID, int level)
    {
        if (m_GameData.GetMobInfo(mobID, level) is not { } row || !m_setMobKind.Add(mobID))
            return;

        PrefabManager.Get(row.nModel);
        foreach (var trait in row.ltSkillPassive.Select(id => m_GameData.GetSkillInfo(id, 1)).OfType<CSkillInfoLevel>())
            foreach (var (property, value) in trait.arrValueX.Zip(trait.arrValueY))
                if (property == (int)kProEnum.Skill_DeathSplitID)
                    LoadMonster(value, level);
    }

    /// <summary>Fills the pools that the run will need, so that nothing is loaded in the fight.</summary>
    public void PrefabLoadResource()
    {
        var weapons = m_GameState.m_arrWeapon.Select(weapon => weapon?.CurWeaponLvlInfo).OfType<CWeaponInfoLevel>();
        foreach (int id in weapons.SelectMany(row => new[] { row.nFire, row.nHit, row.nBullet }).Where(id => id != -1))
            PrefabManager.AddPool(id, WeaponPoolSize);

        LoadSkillEffects();
        PrefabManager.AddPool(PrefabPath.hit_blood, CommonHitPoolSize);
    }

    void LoadSkillEffects()
    {
        if (m_User == null || m_GameData.GetSkillInfo(m_User.SkillID, 1) is not { } skill)
            return;

        foreach (var (function, buffID) in skill.arrFunc.Zip(skill.arrValueX))
        {
            if (function != kSkillFunc.AddBuff || m_GameData.GetBuffInfo(buffID) is not { } buff)
                continue;

            PrefabManager.Get(buff.arrEffAdd[0]);
            PrefabManager.Get(buff.arrEffDel[0]);
            PrefabManager.Get(buff.arrEffHold[0]);
        }
    }
}
