namespace Zelko;

/// <summary>Skills that a monster casts one after the other.</summary>
public class CSkillComboInfo
{
    public int nID;
    public bool isIgnoreComboLimit = true;
    public float fCoolDown;
    public List<int> ltSkill = [];

    /// <summary>Seconds that the monster stands still afterwards.</summary>
    public float fFreezeTime;

    /// <summary>How often one monster may use the combo; 0 or less for no limit.</summary>
    public int nUseCount;

    /// <summary>The skill at a position; -1 past the end.</summary>
    public int GetSkill(int nIndex) => nIndex >= 0 && nIndex < ltSkill.Count ? ltSkill[nIndex] : -1;
}

/// <summary>A combo with its weight in a monster's choice.</summary>
public class SkillComboRateInfo(int nID, float fRate)
{
    const float DefaultRate = 100;

    public int m_nID = nID;
    public float m_fRate = fRate;

    internal static void ReadList(XmlRow row, List<SkillComboRateInfo> combos)
    {
        if (row.Ints("skill") is [_, ..] ids)
        {
            combos.Clear();
            combos.AddRange(ids.Select(id => new SkillComboRateInfo(id, DefaultRate)));
        }

        foreach (var (combo, rate) in combos.Zip(row.Floats("skillrate")))
            combo.m_fRate = rate;
    }
}

/// <summary>One monster's cool-down of a combo, which starts full.</summary>
public class SkillComboUserInfo(int nID, float fRate, float fCoolDown) : SkillComboRateInfo(nID, fRate)
{
    public float m_fCurCoolDown = fCoolDown;
    public float m_fMaxCoolDown = fCoolDown;

    public void Update(float deltaTime)
    {
        if (!IsCoolDown())
            m_fCurCoolDown -= deltaTime;
    }

    /// <summary>Whether the combo has cooled down and is ready.</summary>
    public bool IsCoolDown() => m_fCurCoolDown < 0;

    public void ResetCoolDown() => m_fCurCoolDown = m_fMaxCoolDown;
}
