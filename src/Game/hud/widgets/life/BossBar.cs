namespace Zelko;

/// <summary>The wide life bar of a boss, from its entrance to its death. Of several bosses it shows the one that was hurt last.</summary>
public class BossBar : Component
{
    /// <summary>During the entrance it lies in the lower cinema bar, so many units above the screen's edge, and covers nothing.</summary>
    const float CaptionHeight = 15;

    static readonly Vector4 LifeColor = Colors.Hex(0xee3a24);
    static readonly Vector4 ArmourColor = Colors.Hex(0xaa54fc);

    public SceneNode m_Body;
    public kwUILifeBar m_Life;
    public Sprite m_Face;
    public Label m_Name;

    public CCharBoss? Boss { get; private set; }

    protected override void OnWake() => m_Body.Active = false;

    protected override void OnLate()
    {
        var scene = iGameApp.GetInstance().m_GameScene;
        var boss = Choose(scene);
        m_Body.Active = boss != null;
        if (boss != null && boss != Boss)
            Introduce(boss);
        Boss = boss;
        if (boss == null)
            return;

        float caption = CaptionHeight - Screen.Height / HudScreen.Scale - Node.LocalPosition.Y;
        m_Body.PlaceAt(0, scene!.GameStatus == kGameStatus.CutScene ? caption : 0);
        m_Life.SetColor(boss.isInBlack ? ArmourColor : LifeColor);
        m_Life.SetValue(ShareLeft(boss));
    }

    static CCharBoss? Choose(iGameSceneBase? scene)
    {
        if (scene?.GameStatus is not (kGameStatus.Gameing or kGameStatus.GameBegin or kGameStatus.CutScene))
            return null;
        if (scene is { m_bWaitingRevive: true, m_bMutiplyGame: false })
            return null;

        CCharBoss? chosen = null;
        foreach (var mob in scene.GetMobEnumerator())
            if (mob is CCharBoss { isDead: false } boss && (chosen == null || boss.LastHurtAt > chosen.LastHurtAt))
                chosen = boss;
        return chosen;
    }

    // The bar of a boss that has just come fills up before the player's eyes.
    void Introduce(CCharBoss boss)
    {
        m_Face.ShowIcon(IconAtlas.Monster, boss.GetMobInfo()?.sIcon ?? "");
        m_Name.Text = boss.GetMobInfo()?.sName.ToUpperInvariant() ?? "";
        m_Life.InitValue(boss.CurHP < boss.MaxHP ? ShareLeft(boss) : 0);
    }

    static float ShareLeft(CCharBoss boss) => boss.isInBlack
        ? Maths.Rate(0, boss.MaxBlackLife, boss.CurBlackLife)
        : Maths.Rate(0, boss.MaxHP, boss.CurHP);
}
