namespace Zelko;

/// <summary>A pooled fountain that breaks an amount of gold or crystals into coins and throws them out one by one.</summary>
public sealed class iGoldEmitter : Component
{
    const float WeakestThrow = 300;
    const float StrongestThrow = 500;

    /// <summary>Late monsters are worth thousands: in plain coins that would rain for minutes, long after the hunt is over.</summary>
    const int MostGreatCoins = 6;

    static readonly int[] m_arrGoldValue = [1, 5, 10, 50];
    static readonly float[] m_arrGoldSize = [0.5f, 1, 2, 3];

    bool m_bCrystal;
    readonly Queue<int> m_ltGoldEmitter = new();
    readonly float m_fInterval = 0.2f;
    float m_fTimeCount;

    public bool IsThrowing => m_ltGoldEmitter.Count > 0;

    protected override void OnFrame()
    {
        if (m_ltGoldEmitter.Count == 0)
            Node.Get<kwUIPoolObject>()?.TakeBack(0);
        else if (Metronome.Tick(ref m_fTimeCount, m_fInterval, Clock.Delta))
            Throw(m_ltGoldEmitter.Dequeue());
    }

    public void Initialize(int amount, bool crystal = false)
    {
        Node.SetActiveWithChildren(true);
        m_bCrystal = crystal;
        m_ltGoldEmitter.Clear();
        if (amount > MostGreatCoins * m_arrGoldValue[^1])
        {
            for (int coin = 0; coin < MostGreatCoins; coin++)
                m_ltGoldEmitter.Enqueue((amount + coin) / MostGreatCoins);
            return;
        }

        for (int index = m_arrGoldValue.Length - 1; index >= 0; index--)
            for (; amount >= m_arrGoldValue[index]; amount -= m_arrGoldValue[index])
                m_ltGoldEmitter.Enqueue(m_arrGoldValue[index]);
    }

    /// <summary>Throws all coins that are still to come.</summary>
    public void Empty()
    {
        while (m_ltGoldEmitter.TryDequeue(out int value))
            Throw(value);
    }

    /// <summary>Forgets the coins that are still to come.</summary>
    public void Stop() => m_ltGoldEmitter.Clear();

    /// <summary>Throws one coin, as big as the smallest kind that is worth as much.</summary>
    public void SpawnGold(int value)
    {
        if (value <= m_arrGoldValue[^1])
            Throw(value);
    }

    void Throw(int value)
    {
        if (iGameApp.GetInstance().m_GameScene is not { } scene)
            return;

        int kind = m_arrGoldValue.AsSpan().IndexOfAnyInRange(Math.Min(value, m_arrGoldValue[^1]), int.MaxValue);
        var push = Chance.OnSphere() with { Y = 1 } * Chance.Float(WeakestThrow, StrongestThrow);
        if (m_bCrystal)
            scene.AddCrystal(value, Node.Position, push, m_arrGoldSize[kind]);
        else
            scene.AddGold(value, Node.Position, push, m_arrGoldSize[kind]);
    }
}
