namespace Zelko;

/// <summary>Where a contribution to an attribute comes from. Each source is rebuilt by itself.</summary>
public enum kProSource { Skill, Buff, Equip }

/// <summary>One attribute: a base value plus what skills, buffs and equipment contribute, and never below 0.</summary>
public sealed class CProValue
{
    public float m_fValue;
    public float m_fValueBase;
    public float m_fValueAffectFromSkill;
    public float m_fValueAffectFromBuff;
    public float m_fValueAffectFromEquip;

    double m_fCutOff;

    public float Value { get => m_fValue; set => m_fValue = value; }
    public float ValueBase { get => m_fValueBase; set => m_fValueBase = value; }

    public ref float Contribution(kProSource source)
    {
        if (source == kProSource.Skill)
            return ref m_fValueAffectFromSkill;
        return ref source == kProSource.Buff ? ref m_fValueAffectFromBuff : ref m_fValueAffectFromEquip;
    }

    public void UpdateValue() =>
        m_fValue = Math.Max(0, m_fValueBase + m_fValueAffectFromSkill + m_fValueAffectFromBuff + m_fValueAffectFromEquip);

    /// <summary>
    /// An amount with this value's percentage on top, cut to its whole part. What is cut off counts with the next amount: a few per cent of
    /// one coin after the other would never make another coin.
    /// </summary>
    public int Raise(int amount)
    {
        double raised = m_fCutOff + amount * (100 + (double)m_fValue) / 100;
        m_fCutOff = raised % 1;
        return (int)raised;
    }
}
