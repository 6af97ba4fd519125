namespace Zelko;

// What a monster leaves behind: items, gold by chance, and the gold and crystals that rare kinds carry.
public partial class CCharMob
{
    /// <summary>As a carried amount: as much as suits the hunter's level.</summary>
    const int CarryByHunterLevel = 1;

    /// <summary>The share of the carried gold that hits shake loose over the monster's whole life.</summary>
    const float SprayShare = 0.5f;

    const float LeastDropPush = 300;
    const float MostDropPush = 500;

    public readonly CDropGroupInfo m_tmpDropGroupInfo = new();
    public int m_nCarryGoldCur;
    public int m_nCarryGoldMax;
    public int m_nCarryCrystalCur;
    public int m_nCarryCrystalMax;

    SceneNode HeadUp => GetBone(kBonePart.HeadUp);

    void InitLoot(CMobInfoLevel row)
    {
        m_tmpDropGroupInfo.Clear();
        if (m_GameData.GetDropGrouInfo(row.nDropGroup) is { } group)
            foreach (var item in group.ltItem)
                m_tmpDropGroupInfo.Add(item);

        m_nCarryGoldCur = m_nCarryGoldMax = Carried(kProEnum.Mob_Gold_Carry, MyUtils.formula_goldendragon);
        m_nCarryCrystalCur = m_nCarryCrystalMax = Carried(kProEnum.Mob_Crystal_Carry, MyUtils.formula_crystaldragon);
    }

    int Carried(kProEnum kind, Func<int, int> byHunterLevel)
    {
        int amount = (int)m_Property.GetValue(kind);
        return amount == CarryByHunterLevel && m_GameScene?.GetUser() is { } user ? byHunterLevel(user.Level) : amount;
    }

    void SprayCarriedGold(float fDmg)
    {
        if (m_nCarryGoldCur < 1)
            return;

        int coins = Math.Max(1, (int)(SprayShare * m_nCarryGoldMax * Math.Abs(fDmg) / m_fHPMax));
        m_nCarryGoldCur -= coins;
        EmitCoins(coins, crystal: false, follow: true);
    }

    void DropLoot()
    {
        if (m_curMobInfoLevel is not { } row)
            return;

        DropItems(row.GetDropItemCount());
        if (m_nCarryGoldMax < 1 && m_nCarryCrystalMax < 1 && Chance.Int(0, 100) <= row.nGoldRate)
        {
            int gold = m_GameScene is { m_bMutiplyGame: true } ? MyUtils.formula_monstergold(row.nGold, m_nLevel) : row.nGold;
            EmitCoins(gold, crystal: false, follow: false);
        }

        EmitCoins(m_nCarryGoldCur, crystal: false, follow: true);
        EmitCoins(m_nCarryCrystalCur, crystal: true, follow: true);
    }

    void DropItems(int count)
    {
        for (int i = 0; i < count; i++)
        {
            int item = m_tmpDropGroupInfo.GetDropItem();
            if (item < 1)
                continue;

            var push = Chance.OnSphere() with { Y = 1 } * Chance.Float(LeastDropPush, MostDropPush);
            m_GameScene?.AddItem(item, HeadUp.Position, push, -1, -1);
        }
    }

    void EmitCoins(int amount, bool crystal, bool follow)
    {
        if (amount < 1 || PrefabManager.GetPoolObject(PrefabPath.gold_emitter, 0)?.Get<iGoldEmitter>() is not { } emitter)
            return;

        emitter.Initialize(amount, crystal);
        if (follow)
            Attachments.Hang(emitter.Node, HeadUp);
        else
            emitter.Node.Position = HeadUp.Position;
    }

    /// <summary>An emitter belongs to its pool and may still owe coins, so it must not go down with the body.</summary>
    void ReleaseCoinEmitters()
    {
        foreach (var child in HeadUp.Children)
            if (child.Get<iGoldEmitter>() != null)
                child.SetParent(null);
    }
}
