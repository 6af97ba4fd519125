namespace Zelko;

// Effects that stay in the air where the bone was. Clips call these methods by name.

/// <summary>The dust of a body's landing, or what is left of one that burst.</summary>
public sealed class iDeath : _iAnimEventBase
{
    public void iDeath_PlayEffect(int id) => PlayEffect(id);
}

/// <summary>A blast that grows with the body.</summary>
public sealed class iDeathBoom : _iAnimEventBase
{
    public void iDeathBoom_PlayEffect(int id) => PlayEffect(id);

    protected override void TransformRefresh(SceneNode effect) => effect.LocalScale = Node.WorldScale;
}

/// <summary>An effect that looks the way the model does.</summary>
public abstract class FacingEffect : _iAnimEventBase
{
    protected override void TransformRefresh(SceneNode effect) => effect.Forward = Node.Forward;
}

public sealed class iRecoverSkill : FacingEffect
{
    public void iRecoverSkill_PlayEffect(int id) => PlayEffect(id);
}

public sealed class iRecoverSkillDeath : FacingEffect
{
    public void iRecoverSkillDeath_PlayEffect(int id) => PlayEffect(id);
}

public sealed class iRecoverSkillRevive : FacingEffect
{
    public void iRecoverSkillRevive_PlayEffect(int id) => PlayEffect(id);
}

/// <summary>An effect that looks the way the whole character does.</summary>
public abstract class RootFacingEffect : _iAnimEventBase
{
    protected override void TransformRefresh(SceneNode effect) => effect.Forward = Node.Root.Forward;
}

public sealed class iPterodactylBossAttack01 : RootFacingEffect
{
    public void iPterodactylBossAttack01_PlayEffect(int id) => PlayEffect(id);
}

public sealed class iPterodactylBossRush01 : RootFacingEffect
{
    public void iPterodactylBossRush01_PlayEffect(int id) => PlayEffect(id);
}

/// <summary>A spurt along the bone's up axis.</summary>
public sealed class iSpurt : _iAnimEventBase
{
    const float Lead = 0.2f;

    public void iSpurt_PlayEffect(int id) => PlayEffect(id);

    protected override void TransformRefresh(SceneNode effect)
    {
        effect.Forward = Spot.Up;
        effect.Position += effect.Forward * Lead;
    }
}

/// <summary>A snort of breath, away from the bone's up and right axes.</summary>
public sealed class iSighEffect : _iAnimEventBase
{
    public const float Lead = 1.5f;

    public void iSighEffect_PlayEffect(int id) => PlayEffect(id);

    protected override void TransformRefresh(SceneNode effect)
    {
        effect.Up = -(Spot.Up + Spot.Right);
        effect.Position += effect.Up * Lead;
    }
}

/// <summary>The dust and the tremor of a heavy footfall.</summary>
public abstract class WalkDust : _iAnimEventBase
{
    protected static void Tremble() => ShakeCamera(time: 0.2f, range: 0.05f);
}

public sealed class iWalkDustLeft : WalkDust
{
    public void iWalkDustLeft_PlayEffect(int id) => PlayEffect(id);

    public void iWalkDustLeft_Shake() => Tremble();
}

public sealed class iWalkDustRight : WalkDust
{
    public void iWalkDustRight_PlayEffect(int id) => PlayEffect(id);

    public void iWalkDustRight_Shake() => Tremble();
}
