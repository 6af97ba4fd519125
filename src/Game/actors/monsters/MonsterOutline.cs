namespace Zelko;

/// <summary>Draws a line of ink round a living monster, which flares up while it attacks.</summary>
public sealed class MonsterOutline : Component
{
    const float CalmWidth = 0.0033f;
    const float FlaringWidth = 0.0055f;
    const float FlareTime = 0.1f;

    static readonly Vector3 Ink = Colors.Rgb(0x120d14);
    static readonly Vector3 Flare = Colors.Rgb(0xff3b14);

    public required CCharMob Monster;
    public required MeshRenderer Skin;

    float flare;

    protected override void OnLate()
    {
        flare = Maths.MoveToward(flare, Monster.m_curTask is doUseSkillTask { IsMenacing: true } ? 1 : 0, Clock.Delta / FlareTime);
        Skin.OutlineColor = Vector3.Lerp(Ink, Flare, flare);
        Skin.OutlineWidth = Monster.IsDown ? 0 : Maths.Lerp(CalmWidth, FlaringWidth, flare);
    }
}
