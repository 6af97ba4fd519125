namespace Zelko;

/// <summary>
/// The life bar of a boss, during its entrance or in the fight. Of several bosses it shows the one that was hurt last, and during an
/// entrance, for which all others stand still, the one that moves.
/// </summary>
public class BossBar : Component
{
    static readonly Vector4 LifeColor = Colors.Hex(0xee3a24);
    static readonly Vector4 ArmourColor = Colors.Hex(0xaa54fc);

    /// <summary>It belongs to the entrance, not to the fight.</summary>
    public bool ForEntrance;

    public SceneNode Body;
    public kwUILifeBar Life;
    public Sprite? Face;
    public Label Name;

    public CCharBoss? Boss { get; private set; }

    protected override void OnWake() => Body.Active = false;

    protected override void OnLate()
    {
        var scene = iGameApp.GetInstance().m_GameScene;
        var boss = Choose(scene);
        Body.Active = boss != null;
        if (boss != null && boss != Boss)
            Introduce(boss);
        Boss = boss;
        if (boss == null)
            return;

        Life.SetColor(boss.isInBlack ? ArmourColor : LifeColor);
        Life.SetValue(ShareLeft(boss));
    }

    CCharBoss? Choose(iGameSceneBase? scene)
    {
        if (scene == null || !IsItsTime(scene.GameStatus) || scene is { m_bWaitingRevive: true, m_bMutiplyGame: false })
            return null;

        CCharBoss? chosen = null;
        foreach (var mob in scene.GetMobEnumerator())
            if (mob is CCharBoss { isDead: false } boss && (boss.m_bActive || !ForEntrance)
                && (chosen == null || boss.LastHurtAt > chosen.LastHurtAt))
                chosen = boss;
        return chosen;
    }

    bool IsItsTime(kGameStatus status) =>
        ForEntrance ? status == kGameStatus.CutScene : status is kGameStatus.Gameing or kGameStatus.GameBegin;

    // The bar of a boss that has just come fills up before the player's eyes.
    void Introduce(CCharBoss boss)
    {
        Face?.ShowIcon(IconAtlas.Monster, boss.GetMobInfo()?.sIcon ?? "");
        Name.Text = boss.GetMobInfo()?.sName.ToUpperInvariant() ?? "";
        Life.InitValue(boss.CurHP < boss.MaxHP ? ShareLeft(boss) : 0);
    }

    static float ShareLeft(CCharBoss boss) => boss.isInBlack
        ? Maths.Rate(0, boss.MaxBlackLife, boss.CurBlackLife)
        : Maths.Rate(0, boss.MaxHP, boss.CurHP);
}
