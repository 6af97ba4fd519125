namespace Zelko;

/// <summary>A hunter. As it stands it is the replica of another player in a room; <see cref="CCharUser"/> is the local one.</summary>
public partial class CCharPlayer : CCharBase
{
    /// <summary>The point that stands for a direction of aim lies so far along it.</summary>
    public const float AimRange = 1000;

    const float LevelUpEffectTime = 5;
    const float ReviveEffectTime = 2;

    /// <summary>Keeps the level-up ring out of the ground.</summary>
    const float LevelUpEffectLift = 0.01f;

    public CCharacterInfo? m_curCharacterInfo;
    public CCharacterInfoLevel? m_curCharacterInfoLevel;

    /// <summary>The experience gathered within the current level.</summary>
    public int m_nExp;

    public int m_nEquipStone;
    public int m_nEquipStoneLevel;

    public int EXP { get => m_nExp; set => m_nExp = value; }
    public CCharacterInfoLevel? CurCharInfoLevel => m_curCharacterInfoLevel;
    public int CurEquipStone { get => m_nEquipStone; set => m_nEquipStone = value; }
    public int CurEquipStoneLevel { get => m_nEquipStoneLevel; set => m_nEquipStoneLevel = value; }

    Vector3 m_v3PosWas;

    /// <summary>How fast the hunter really goes, and where to: a wall may stop them, or a monster.</summary>
    public Vector3 Velocity { get; private set; }

    protected override void OnWake()
    {
        base.OnWake();
        m_nType = kCharType.Player;
        m_nCampType = kCampType.Player;
        m_Property = new CProPlayer();
        m_Avatar = m_ModelEntity.Get<Avatar>();
        m_CharacterModelInterface = Node.GetBelow<iCharacterModel>();
        BindBones();
        UseSnowSteps(PrefabPath.snow_walker_step);
    }

    protected override void OnFrame()
    {
        if (!m_bActive)
            return;

        // The tree plays death and stun, and the legs straighten for them, while all else stands still.
        float deltaTime = ActorDelta;
        m_Behavior?.Update(this, deltaTime);
        StepLegTwist(deltaTime);
        if (m_bDead)
            return;

        // A team mate's tree drives the weapon only while the trigger is held, but it reloads and ends its swing between two taps too.
        if (m_curWeapon is { isNetPlayerShoot: true } weapon && !weapon.IsFire())
            weapon.Update(this, deltaTime);
        if (m_bStun)
            return;

        base.OnFrame();
        m_BackPackAnimManager.Update(deltaTime);
        StepSkill(deltaTime);
        if (m_GameScene is { GameStatus: kGameStatus.Gameing })
            StepRecovery(deltaTime);
        StepRespite(deltaTime);
        StepAnimMix(deltaTime);
    }

    protected override void OnLate()
    {
        if (!m_bActive)
            return;

        base.OnLate();
        TurnBody(ActorDelta);

        // Between the lens and the hunter that it follows, another would hide them, and often looks just like them.
        SetGivesWay(m_GameScene?.GetCamera()?.m_Target != this);
        if (Clock.Delta > 0)
            (Velocity, m_v3PosWas) = (Maths.Flat(Pos - m_v3PosWas) / Clock.Delta, Pos);
    }

    public override void Destroy()
    {
        base.Destroy();
        m_NetPlayerHUD?.Destroy();
        m_NetPlayerHUD = null;
    }

    /// <summary>Becomes a character at a level, at full life. An avatar id below 1 means none, or the default clothes.</summary>
    public virtual void InitChar(int nCharID, int nLevel, int nExp, int nAvatarHead = -1, int nAvatarUpper = -1, int nAvatarLower = -1,
        int nAvatarHeadup = -1, int nAvatarNeck = -1, int nAvatarWrist = -1, int nAvatarBadge = -1, int nAvatarStone = -1)
    {
        m_nID = nCharID;
        m_nLevel = nLevel;
        m_nExp = nExp;
        m_curCharacterInfo = m_GameData.GetCharacterInfo(nCharID);
        m_curCharacterInfoLevel = m_curCharacterInfo?.Get(nLevel);
        if (m_curCharacterInfoLevel is not { } row)
            return;

        InitAnimData();
        InitAudioData();
        SetPassiveSkills(row.ltSkillPassive);
        m_nSkill = row.nSkill;
        m_nSkillLevel = 1;

        (AvatarHead, AvatarUpper, AvatarLower) = (nAvatarHead, nAvatarUpper, nAvatarLower);
        (AvatarHeadup, AvatarNeck, AvatarWrist) = (OrNone(nAvatarHeadup), OrNone(nAvatarNeck), OrNone(nAvatarWrist));
        (AvatarBadge, AvatarStone) = (OrNone(nAvatarBadge), OrNone(nAvatarStone));

        InitAttributes();
        Hud?.SetProtraitIcon(row.sIcon, m_nUID);
        Hud?.SetProtraitLife(LifeFraction, m_nUID);
        Log.Info($"life of hunter {m_nUID} {m_fHP} {m_fHPMax}");
    }

    void InitAttributes()
    {
        m_Property.Initialize(m_nID, m_nLevel);
        m_Property.UpdateSkill(this);
        m_Property.UpdateEquip(this);
        m_fHPMax = (m_Property.GetValue(kProEnum.HPMaxUp) / 100 + 1) * m_Property.GetValue(kProEnum.HPMax);

        // A shot that is still on its way as the hunter falls may bring a level.
        m_fHP = m_bDead ? 0 : m_fHPMax;
    }

    public override void InitAudioData()
    {
        if (m_curCharacterInfoLevel is not { } row)
            return;

        m_AudioData[kAudioEnum.Hurt] = row.isMale ? "SVO_Voice_Male01_Hurt" : "SVO_Voice_Female01_Hurt";
        m_AudioData[kAudioEnum.Dead] = row.isMale ? "SVO_Voice_Male01_Death" : "SVO_Voice_Female01_Death";
    }

    public override void AddHP(float fHP) => SetHP(m_fHP + fHP, m_fHPMax);

    public override void SetHP(float fHP, float fMaxHP)
    {
        m_fHPMax = fMaxHP;
        m_fHP = Math.Max(0, Math.Min(fHP, fMaxHP));
        Hud?.SetProtraitLife(LifeFraction, m_nUID);
    }

    public override bool OnHit(float fDmg, CWeaponInfoLevel? pWeaponLvlInfo = null, string? sBodyPart = "")
    {
        if (m_bDead || !base.OnHit(fDmg, pWeaponLvlInfo, sBodyPart))
            return false;

        GainRespite();
        if (m_fHP > 0)
            Flinch();
        else if (IsUser() || !Net.IsInRoom())
            OnDead(kDeadMode.None); // A replica dies only when its owner says so.
        return true;
    }

    void Flinch()
    {
        // Whoever reels does not begin anew at each hurt: lava would keep down whom it burns, and a pack silence whom it bites.
        // Only out of a stun does a hurt wake them.
        if (m_bBeatBack || m_bHurting && !m_bStun)
            return;

        m_bStun = false;
        m_bHurting = true;
        ResetAI();
        m_curWeapon?.PauseFire(true);
    }

    public override void OnDead(kDeadMode nDeathMode)
    {
        m_bDead = true;
        EndSkill();

        // It loads meanwhile, and a swing half done must not land when the hunter gets up.
        m_curWeapon?.UnEquip(this);
        ResetAI();
        PlayAudio(kAudioEnum.Dead);
        if (m_bStealth)
            SetStealth(false);

        // The fade does not run on a dead hunter, so it is finished at once.
        if (m_fStealthAlphaRate < 1)
            SetAlpha(1);
        m_fStealthAlphaRate = m_fStealthAlphaCur = 1;
    }

    public override void Revive(float fHP)
    {
        base.Revive(fHP);
        m_curWeapon?.Equip(this);
        ShowUpgrade(ReviveEffectTime);
    }

    public virtual bool IsCanAttack() => !(m_bHurting || m_bBeatBack || m_bDead || m_bBumping || m_bStun);

    /// <summary>Clears the state flags, and nothing else.</summary>
    public virtual void ClearAllStatus() => m_bHurting = m_bBumping = m_bBeatBack = m_bStealth = m_bStun = false;

    /// <summary>Ends whatever moves, holds or hides the hunter.</summary>
    public void ComeToRest()
    {
        EndSkill();
        SetStealth(false);
        ClearAllStatus();
        ResetAI();
    }

    /// <summary>Only the local hunter gathers experience.</summary>
    public virtual void AddExp(int nExp) { }

    /// <summary>Follows the owner of a replica to a new level.</summary>
    public void LevelUp(int nLevel)
    {
        Hud?.SetProtraitLevel(nLevel.ToString(), m_nUID);
        EnterLevel(nLevel, 0);
    }

    /// <summary>Rebuilds the character for a level it has just reached, and shows it.</summary>
    protected void EnterLevel(int nLevel, int nExp)
    {
        // The speeds are the battle's (a sky level is faster), not the character's.
        float speed = m_Property.GetValueBase(kProEnum.MoveSpeed);
        float acceleration = m_Property.GetValueBase(kProEnum.MoveSpeedAcc);
        InitChar(m_nID, nLevel, nExp,
            AvatarHead, AvatarUpper, AvatarLower, AvatarHeadup, AvatarNeck, AvatarWrist, AvatarBadge, AvatarStone);
        m_Property.SetValueBase(kProEnum.MoveSpeed, speed);
        m_Property.SetValueBase(kProEnum.MoveSpeedAcc, acceleration);
        m_bUpdateProBuff = m_bUpdateProSkill = true;

        Hud?.PlayProtraitLevelAnim(m_nUID);
        ShowUpgrade(LevelUpEffectTime);
    }

    void ShowUpgrade(float seconds)
    {
        if (m_GameScene?.AddEffect(Pos, Vector3.UnitZ, seconds, PrefabPath.player_levelup) is { } effect)
        {
            Attachments.Hang(effect, GetBone(kBonePart.Bottom));
            effect.LocalPosition = Vector3.UnitY * LevelUpEffectLift;
        }

        PlayAudio(m_curCharacterInfoLevel is { isMale: true } ? "UI_Upgrade_Male" : "UI_Upgrade_Female");
    }
}
