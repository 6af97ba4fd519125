namespace Zelko;

/// <summary>A blow that a monster is about to deal, or just has.</summary>
/// <param name="Until">In how many seconds it lands.</param>
public readonly record struct MobBlow(CCharBase Prey, CSkillInfoLevel Row, float Until)
{
    /// <summary>How far it reaches from the monster's root.</summary>
    public float Farthest => Range(1);

    /// <summary>How wide it reaches before the monster, in degrees.</summary>
    public float Sector => Range(2) is > 0 and var sector ? sector : 360;

    public bool IsDive => Row.nSkillMode == kSkillCastMode.Rush;

    public bool IsCharge => Row.nSkillMode is kSkillCastMode.Bump or kSkillCastMode.BumpTrack;

    float Range(int index)
    {
        float value = 0f;
        Row.GetSkillRangeValue(index, ref value);
        return value;
    }
}
