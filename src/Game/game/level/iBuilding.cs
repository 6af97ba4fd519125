namespace Zelko;

/// <summary>The fence of a defence level: it has a life, looks the worse for its loss and offers monsters points to attack from.</summary>
public class iBuilding : Component
{
    /// <summary>The upper bounds of the life stages in percent, falling from 100.</summary>
    public float[] arrLifeRate = [100, 50, 0];

    readonly List<iBuildingUnit> m_ltBudingUnit = [];
    readonly List<SceneNode> m_ltAttackPoint = [];
    int m_nLifeState;
    float m_fLife;
    float m_fLifeMax;
    VAudioController m_AudioController = null!;

    public bool IsBroken => m_nLifeState == arrLifeRate.Length - 1;

    protected override void OnWake()
    {
        m_AudioController = Node.GetOrAdd<VAudioController>();
        foreach (var child in Node.Children)
        {
            if (child.Name == "attackpoint")
                m_ltAttackPoint.Add(child);
            else if (child.Name == "ZhalanUnit" && child.Get<iBuildingUnit>() is { } unit)
                m_ltBudingUnit.Add(unit);
        }
    }

    public void Initialize(float fLifeMax) => m_fLife = m_fLifeMax = fLifeMax;

    public void SetHP(float fLife)
    {
        m_fLife = fLife;
        m_nLifeState = FindStage(fLife / m_fLifeMax * 100);
        SetModel(m_nLifeState);
    }

    int FindStage(float percent)
    {
        for (int stage = 0; stage < arrLifeRate.Length - 1; stage++)
            if (arrLifeRate[stage + 1] < percent && percent <= arrLifeRate[stage])
                return stage;

        return arrLifeRate.Length - 1;
    }

    /// <summary>Changes the life; damage is negative and makes the fence flash.</summary>
    public void AddHP(float fHP)
    {
        SetHP(Math.Max(Math.Min(m_fLife + fHP, m_fLifeMax), 0));
        if (fHP < 0)
            PlayColorAnim(Colors.Red, Colors.White);
    }

    public IEnumerable<Vector3> AttackPoints => m_ltAttackPoint.Select(point => point.Position).DefaultIfEmpty(Node.Position);

    public Vector3 GetRandomPoint() => m_ltAttackPoint.Count > 0 ? Chance.Pick(m_ltAttackPoint).Position : Node.Position;

    /// <summary>The fence is long: a monster at its end strikes the planks before it, not the middle.</summary>
    public Vector3 GetNearestPoint(Vector3 place)
    {
        // Between two of the points, too: else a monster that is shoved along the fence would jerk round at each.
        var (start, end) = (AttackPoints.First(), AttackPoints.Last());
        return Maths.NearestOnLine(start, end - start, place);
    }

    public void SetModel(int nStage)
    {
        foreach (var unit in m_ltBudingUnit)
            unit.SetModel(nStage);
    }

    public void PlayColorAnim(Vector4 from, Vector4 to)
    {
        foreach (var unit in m_ltBudingUnit)
            unit.PlayColorAnim(from, to);
    }

    public void PlayAudio(string sName) => m_AudioController.PlayAudio(sName);

    public void StopAudio(string sName) => m_AudioController.StopAudio(sName);
}
