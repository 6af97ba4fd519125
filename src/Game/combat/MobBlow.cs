namespace Zelko;

/// <summary>A blow that a monster is about to deal, or just has.</summary>
/// <param name="Until">In how many seconds it lands.</param>
public readonly record struct MobBlow(CCharBase Prey, CSkillInfoLevel Row, float Until)
{
    /// <summary>How far it reaches from the monster's root.</summary>
    public float Farthest => Row.RangeValue(1);

    /// <summary>How wide it reaches before the monster, in degrees.</summary>
    public float Sector => Row.RangeValue(2) is > 0 and var sector ? sector : 360;

    public bool IsDive => Row.nSkillMode == kSkillCastMode.Rush;

    public bool IsCharge => Row.nSkillMode is kSkillCastMode.Bump or kSkillCastMode.BumpTrack;

    /// <summary>Whether it hits who is that way from the monster's root, or would if it reached so many times as far and as wide.</summary>
    public bool Reaches(CCharMob mob, Vector3 way, float stretch = 1) =>
        way.Length() <= Farthest * stretch && Maths.Angle(mob.Dir2D, way) <= Sector / 2 * stretch;
}
