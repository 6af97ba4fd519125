namespace Zelko;

// What stands on the screen while the hunt runs: the controls, the crosshair, the masks and the armour warning.
public partial class iGameUIBase
{
    const float BloodZ = -10;
    const int BloodDepth = 10;

    static readonly Dictionary<int, string> s_dictAimCross = new()
    {
        [kWeaponType.Crossbow] = "TolvAimPoint_HandGun",
        [kWeaponType.Melee] = "TolvAimPoint_Melee",
        [kWeaponType.AutoRifle] = "TolvAimPoint_AutoRifle",
        [kWeaponType.ShotGun] = "TolvAimPoint_ShootGun",
        [kWeaponType.HoldGun] = "TolvAimPoint_HoldGun",
        [kWeaponType.Rocket] = "TolvAimPoint_Rocket",
    };

    public void ShowGameUI()
    {
        if (m_UIManager == null)
            return;

        ShowHuntWidgets(m_UIManager, true);
        if (MyUtils.isPad && m_GameScene is not { CurGameLevelInfo.m_bLimitMelee: true })
            m_UIManager.mFastWeapon?.SetActiveWithChildren(true);
        // A shared hunt knows no pause, but without a back key there is no other way out of it.
        if (!IsTutorialStage && (Input.TouchControl || m_GameScene is not { m_bMutiplyGame: true }))
            m_UIManager.mPause?.SetActiveWithChildren(true);
        if (m_GameScene is { m_nBlackMonsterCount: > 0 })
            ShowBlackWarning(true);
    }

    public void HideGameUI()
    {
        if (m_UIManager == null)
            return;

        ShowHuntWidgets(m_UIManager, false);
        m_UIManager.mFastWeapon?.SetActiveWithChildren(false);
        m_UIManager.mPause?.SetActiveWithChildren(false);
        ShowPauseUI(false);
        ShowBlackWarning(false);
    }

    void ShowHuntWidgets(kwUIManager hud, bool show)
    {
        hud.mHeadPortrait?.Show(show);
        hud.mWeapon?.Show(show);
        hud.mSkill?.Node.SetActiveWithChildren(show);
        hud.mWheelMove?.Node.SetActiveWithChildren(show);
        hud.mTaskPlane?.Show(show);
        ShowAimCross(show);
        ShowShootUI(show);
        foreach (var portrait in m_dictTeamMate.Values)
            portrait.Show(show);
    }

    public void ShowShootUI(bool show) => m_UIManager?.mWheelShoot?.Node.SetActiveWithChildren(show);

    public void ShowSkipUI(bool show)
    {
        m_UIManager?.mSkip?.SetActiveWithChildren(show);
        // What is set down in a film holds nothing, and is free for the wheel that comes back under it.
        m_UIManager?.mScreenTouch?.Active = !show;
    }

    public void ShowTutorials(bool show) => m_UIManager?.mTutorialsPanel?.Show(show);

    /// <summary>Slides the cinema bars in; they keep their own time.</summary>
    public void MovieUIIn(float seconds) => m_UIManager?.mMovieMask?.MoveIn(hideAtEnd: false);

    public void MovieUIOut(float seconds) => m_UIManager?.mMovieMask?.MoveOut(hideAtEnd: true);

    public void FadeIn(float seconds) => m_UIManager?.mScreenMask?.FadeIn(seconds);

    public void FadeOut(float seconds) => m_UIManager?.mScreenMask?.FadeOut(seconds);

    public void ShowScreenBlood(bool show, float alpha, float seconds)
    {
        if (m_UIManager?.mScreenBloodMask is not { } blood)
            return;

        blood.ShowMask(show, BloodZ, BloodDepth, alpha);
        if (show)
            blood.FadeIn(seconds);
    }

    /// <summary>Tells a hunter who holds a ranged weapon that only the blade hurts an armoured monster.</summary>
    public void ShowBlackWarning(bool show)
    {
        if (m_UIManager?.mBlackWarning is not { } warning)
            return;
        if (show && User?.GetCurWeaponLvlInfo() is { nType: kWeaponType.Melee })
            return;

        // Whoever lies down watches a friend fight, and the warning would lie over them.
        if (show && m_GameScene is { m_bWaitingRevive: true })
            return;

        if (show && FindCarriedMelee() is { } melee)
        {
            warning.SetIcon(melee.sIcon);
            Log.Info("ShowBlackWarning " + melee.sIcon);
        }
        warning.Show(show);
    }

    CWeaponInfoLevel? FindCarriedMelee()
    {
        for (int slot = 0; slot < WeaponSlots.Count; slot++)
            if (m_GameState?.GetWeapon(slot)?.CurWeaponLvlInfo is { nType: kWeaponType.Melee } melee)
                return melee;
        return null;
    }

    /// <summary>Puts up the crosshair of a weapon type; the object is kept while the type stays the same.</summary>
    public void InitAimCross(int weaponType, float precision)
    {
        if (weaponType != m_nCurWeaponType)
        {
            m_UIAimCross?.Node.Destroy();
            m_UIAimCross = null;
        }

        m_nCurWeaponType = weaponType;
        if (m_UIAimCross == null && s_dictAimCross.TryGetValue(weaponType, out string? template))
            m_UIAimCross =
                HudRoot.Instantiate(PrefabManager.Get(TemplateFolder + template), m_UIManager?.mAchorCenter)?.Get<kwUIAimCross>();
        m_UIAimCross?.Initialize(precision);
    }

    public void ExpandAimCross() => m_UIAimCross?.Expand();

    public void ShowAimCross(bool show) => m_UIAimCross?.Node.SetActiveWithChildren(show);

    public void SetWeaponIcon(string icon) => m_UIManager?.mWeapon?.SetIcon(icon);

    public void SetBulletNum(int loaded, int maximum, bool animate = false)
    {
        m_UIManager?.mWeapon?.SetBullet(loaded, maximum);
        if (animate)
            m_UIManager?.mWeapon?.PlayFullBulletAnim();
    }

    public void SetSkillIcon(string frame) => GetSkillCDButton()?.SetIcon(frame);

    public void SetSkillMutiplyFlag(bool show) => GetSkillCDButton()?.SetMutiplyFlag(show);

    public void SetSkillCD(float seconds) => GetSkillCDButton()?.SetCD(seconds);

    public void FinishSkillCD() => GetSkillCDButton()?.FinishCD();

    public kwUISkillButton? GetSkillCDButton() => m_UIManager?.mSkill;
}
