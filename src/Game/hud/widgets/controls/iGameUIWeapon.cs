namespace Zelko;

/// <summary>The weapon in hand with its bullets, and the refill that is offered when they run low.</summary>
public class iGameUIWeapon : Component
{
    const float LowShare = 0.2f;
    const float PulseTime = 0.2f;
    const float PulseScale = 1.5f;

    public Sprite mWeaponIcon;
    public Sprite mBulletIcon;
    public Label mBulletLabel;
    public SceneNode mPurchase;

    /// <summary>The names of the keys that change the weapon; a hunt for blades leaves no choice.</summary>
    public SceneNode mChangeKeys;

    bool m_bLow;
    int m_nCurBullet;
    int m_nMaxBullet;
    Vector3 m_v3BulletLabelScale;
    Vector3 m_v3IconPlace;

    protected override void OnWake()
    {
        mPurchase.SetActiveWithChildren(false);
        m_v3BulletLabelScale = mBulletLabel.Node.LocalScale;
        m_v3IconPlace = mWeaponIcon.Node.LocalPosition;
    }

    // The hunter may fall or win with few bullets left, and pay with the last crystals to get up again.
    protected override void OnFrame()
    {
        if ((mPurchase.Active, mPurchase.Get<kwUIButton>()?.Enable) != (OffersRefill, OffersRefill && CanPayForRefill))
            ShowPurchase(OffersRefill);
    }

    bool OffersRefill => m_bLow && iGameApp.GetInstance().m_GameScene is null or { SellsBullets: true };

    static bool CanPayForRefill => iGameApp.GetInstance().m_GameData.m_DataCenter.Crystal >= iGameUIBase.RefillPrice;

    public void Show(bool show)
    {
        bool wasOffered = mPurchase is { Active: true };
        Node.SetActiveWithChildren(show);
        mChangeKeys.SetActiveWithChildren(show && iGameApp.GetInstance().m_GameScene is not { CurGameLevelInfo.m_bLimitMelee: true });
        // The tutorial level freezes the refill button, so showing the panel must not bring it up.
        mPurchase.SetActiveWithChildren(show && wasOffered);
        if (show)
            SetBullet(m_nCurBullet, m_nMaxBullet);
        else
            ShowPurchase(false);
    }

    /// <summary>A maximum of 0 stands for a weapon that needs no bullets.</summary>
    public void SetBullet(int loaded, int maximum)
    {
        m_nCurBullet = loaded;
        m_nMaxBullet = maximum;
        bool hasMagazine = maximum != 0;
        m_bLow = hasMagazine && (float)loaded / maximum <= LowShare;
        mBulletLabel.Node.SetActiveWithChildren(hasMagazine);
        mBulletIcon.Node.SetActiveWithChildren(hasMagazine);
        mWeaponIcon.Node.LocalPosition = hasMagazine ? m_v3IconPlace : m_v3IconPlace with { X = 0 };
        ShowPurchase(OffersRefill);
        if (m_bLow)
            mBulletLabel.Write($"[FF0000]{loaded}[-]/{maximum}");
        else
            mBulletLabel.Write($"{loaded}/{maximum}");
    }

    public void SetIcon(string icon) => mWeaponIcon.ShowIcon(IconAtlas.Weapon, icon);

    public void PlayFullBulletAnim()
    {
        Tween.Scale(mBulletLabel.Node, PulseTime, m_v3BulletLabelScale, m_v3BulletLabelScale * PulseScale, Ease.BounceIn);
    }

    /// <summary>Shows the refill or hides it. It is grey and stands still while the player cannot pay for it.</summary>
    public void ShowPurchase(bool show)
    {
        if (iGameApp.GetInstance().m_GameScene is { m_bTutorialStage: true })
            return;

        bool isForSale = show && CanPayForRefill;
        mPurchase.SetActiveWithChildren(show);
        mPurchase.Get<kwUIButton>()?.Enable = isForSale;
        if (mPurchase.Get<kwUIAnimationHop>() is not { } hop || hop.isActive == isForSale)
            return;

        if (isForSale)
            hop.Go(Vector3.UnitY);
        else
            hop.Stop();
    }
}
