namespace Zelko;

// Pooled widgets that float over the world. Positions are pixels from the screen's centre, y up.
public partial class iGameUIBase
{
    const float OtherBarsFadeTime = 0.5f;

    const float OwnWoundSize = 1.7f;
    const float ExpSize = 0.6f;

    static readonly Vector4 ExpColor = new(0, 0.15f, 0.9f, 1);

    readonly Queue<string> m_TipsToCome = [];
    kwUILabelDmg? m_Headline;
    readonly NumberLanes m_NumberLanes = new();
    readonly GatheredGain m_GoldGain = new(), m_CrystalGain = new(), m_ExpGain = new("EXP:");

    public void AddDmgUI(float value, Vector2 position, Vector4 color, kwUILabelDmg.kMode mode)
    {
        m_NumberLanes.MakeRoom();
        if (Take<kwUILabelDmg>(m_TolvDamage) is not { } number)
            return;

        number.SetLabel($"{(int)value}");
        number.SetColor(color);
        number.SetSize(color == Colors.Red ? OwnWoundSize : 1);
        number.ShowBullets(color == Colors.Blue);
        position = m_NumberLanes.PlaceHit(number, position);
        number.Go(position.X, position.Y, mode);
    }

    public void AddExpText(Vector2 position, int amount)
    {
        if (m_ExpGain.TakesIn(amount))
            return;

        m_NumberLanes.MakeRoom();
        if (Take<kwUILabelDmg>(m_TolvDamage) is not { } number)
            return;

        m_ExpGain.Begin(number, amount);
        number.SetColor(ExpColor);
        number.SetSize(ExpSize);
        number.ShowBullets(false);
        position = m_NumberLanes.PlaceGain(number, position);
        number.Go(position.X, position.Y, kwUILabelDmg.kMode.Mode5);
    }

    public void AddGoldUI(float value, Vector3 position) => AddGain(m_GoldGain, m_TolvGoldTip, value, position);

    public void AddCrystalUI(float value, Vector3 position) => AddGain(m_CrystalGain, m_TolvCrystalTip, value, position);

    static void AddGain(GatheredGain gain, CPoolManage? pool, float value, Vector3 position)
    {
        if (gain.TakesIn(value) || Take<kwUILabelDmg>(pool) is not { } number)
            return;

        gain.Begin(number, value);
        number.Go(position.X, position.Y, kwUILabelDmg.kMode.None);
    }

    void EndNumbers()
    {
        foreach (var number in Scenes.All<kwUILabelDmg>())
            if (number != m_Headline)
                number.Finish();
    }

    public void AddMaterialUI(Vector3 position, string icon, int count)
    {
        if (Take<kwUIMaterials>(m_TolvMaterialTip) is not { } material)
            return;

        material.SetIcon(icon);
        material.SetValue(count);
        material.Go(position.AsVector2(), m_UIManager?.mHeadPortrait?.Node.LocalPosition.AsVector2() ?? Vector2.Zero);
    }

    /// <summary>Sweeps a headline across the screen, once the one before has left it.</summary>
    public void ShowTip(string text)
    {
        m_TipsToCome.Enqueue(text);
        ShowNextTip();
    }

    void ShowNextTip()
    {
        if (m_Headline is { Alive: true, InProcess: true } || !m_TipsToCome.TryDequeue(out string? text))
            return;

        m_Headline = Take<kwUILabelDmg>(m_TolvTextTip);
        m_Headline?.SetLabel(text);
        m_Headline?.Go(HudScreen.TopLeft.X, 0, kwUILabelDmg.kMode.None);
    }

    public void ShowAchievementTip(string text, int stars) => m_UIManager?.mAchievementTip?.ShowTip(text, stars);

    public kwLifeBarHUD? CreateLifeBar(CCharBase? monster)
    {
        if (monster == null)
            return null;

        RemoveLifeBar(monster.UID);
        if (Take<kwLifeBarHUD>(m_TolvLifeBar) is not { } bar)
            return null;

        bar.Initialize(monster);
        return m_dictLifeBar[monster.UID] = bar;
    }

    public void RemoveLifeBar(int uid)
    {
        if (m_dictLifeBar.Remove(uid, out var bar))
            GiveBack(bar);
    }

    /// <summary>Lets every bar fade but that of the monster being shot.</summary>
    public void ShootLifeBar(int uid)
    {
        foreach (var (owner, bar) in m_dictLifeBar)
            if (owner != uid)
                bar.SetTime(0, OtherBarsFadeTime);
    }

    public kwUIPlayerHUD? CreatePlayerHUD(CCharBase player)
    {
        var tag = Take<kwUIPlayerHUD>(m_TolvPlayerHUD);
        tag?.Initialize(player);
        tag?.SetActive(true);
        return tag;
    }

    /// <summary>A pointer that shows the actor the way to the target.</summary>
    public kwUIScreenTip? CreateScreenTip(SceneNode? actor, SceneNode? target)
    {
        if (actor is not { Alive: true } || target is not { Alive: true })
            return null;

        var tip = Take<kwUIScreenTip>(m_TolvScreenTip);
        tip?.Initialize(actor, target);
        return tip;
    }

    public void RemoveScreenTip(kwUIScreenTip? tip)
    {
        if (tip is not { Alive: true })
            return;

        tip.Clear();
        GiveBack(tip);
    }

    internal static T? Take<T>(CPoolManage? pool) where T : Component => pool?.Get(0)?.Get<T>();

    static void GiveBack(Component widget)
    {
        if (widget.Node.Get<kwUIPoolObject>() is { } pooled)
            pooled.TakeBack(0);
        else
            widget.Node.Destroy();
    }
}
