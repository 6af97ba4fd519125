namespace Zelko;

/// <summary>What a hunter's passive skills and equipment add to one of its skills.</summary>
public sealed class CSkillPro(int id)
{
    enum Modifier { RemainTime, BuffUp, DamageUp, BeatBack, CDDown, ExtraBuff, HealUp }

    public readonly int nID = id;

    /// <summary>Seconds added to the buffs, stealth and stuns of the skill.</summary>
    public float fRemainTime;

    /// <summary>Added to the attribute entries of the buffs that the skill applies.</summary>
    public float fBuffUp;

    public float fDamageUp;
    public float fBeatBack;

    /// <summary>Seconds taken off the cool-down.</summary>
    public float fCDDown;

    /// <summary>Further buffs that the skill applies.</summary>
    public readonly List<int> ltBuffUpID = [];

    public float fHealUp;

    public void Add(int modifier, int amount)
    {
        switch ((Modifier)modifier)
        {
            case Modifier.RemainTime: fRemainTime += amount; break;
            case Modifier.BuffUp: fBuffUp += amount; break;
            case Modifier.DamageUp: fDamageUp += amount; break;
            case Modifier.BeatBack: fBeatBack += amount; break;
            case Modifier.CDDown: fCDDown += amount; break;
            case Modifier.ExtraBuff: ltBuffUpID.Add(amount); break;
            case Modifier.HealUp: fHealUp += amount; break;
        }
    }

    /// <summary>The values of one of the skill's function entries with this modifier added.</summary>
    public (int X, int Y) Raise(int func, int x, int y) => func switch
    {
        kSkillFunc.AtkDmg or kSkillFunc.DmgByAtk => (x + (int)fDamageUp, y),
        kSkillFunc.AddBuff => (x, y + (int)fRemainTime),
        kSkillFunc.BeatBack => (x, y + (int)fBeatBack),
        kSkillFunc.Heal => (x + (int)fHealUp, y),
        kSkillFunc.Stealth or kSkillFunc.Stun => (x + (int)fRemainTime, y),
        _ => (x, y),
    };
}
