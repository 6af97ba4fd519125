namespace Zelko;

/// <summary>An effect on the floor below the bone.</summary>
public abstract class _iAnimEventGroundBase : _iAnimEventBase
{
    const float FloorSearch = 50;

    protected override void TransformRefresh(SceneNode effect)
    {
        if (Physics.Ray(Spot.Position + Vector3.UnitY * FloorSearch, -Vector3.UnitY, 2 * FloorSearch, RayMask.Floor, out var floor))
            effect.Position = floor.Point + Effects.GroundLift;
    }
}

public sealed class iPee : _iAnimEventGroundBase
{
    public void iPee_PlayEffect(int id) => PlayEffect(id);
}

public sealed class iPterodactylBossAttack03 : _iAnimEventGroundBase
{
    public void iPterodactylBossAttack03_PlayEffect(int id) => PlayEffect(id);
}

public sealed class iHeadHitGround : _iAnimEventGroundBase
{
    public void iHeadHitGround_PlayEffect(int id) => PlayEffect(id);
}

/// <summary>An effect on the floor that looks the way the model does.</summary>
public abstract class FacingGroundEffect : _iAnimEventGroundBase
{
    protected override void TransformRefresh(SceneNode effect)
    {
        base.TransformRefresh(effect);
        effect.Forward = Node.Forward;
    }

    protected void PlayWithQuake(int id)
    {
        PlayEffect(id);
        ShakeCamera(time: 0.5f, range: 0.2f);
    }
}

public sealed class iDigSkill : FacingGroundEffect
{
    public void iDigSkill_PlayEffect(int id) => PlayEffect(id);
}

public sealed class iPterodactylBossAttack02 : FacingGroundEffect
{
    public void iPterodactylBossAttack02_PlayEffect(int id) => PlayEffect(id);
}

public sealed class iStegosaurusSkill : FacingGroundEffect
{
    public void iStegosaurusSkill_PlayEffect(int id) => PlayEffect(id);
}

public sealed class iThrowStone : FacingGroundEffect
{
    public void iThrowStone_PlayEffect(int id) => PlayWithQuake(id);
}

/// <summary>The puff in which a raptor vanishes, together with the effect that its clip names.</summary>
public sealed class iBlink : FacingGroundEffect
{
    public void iBlink_PlayEffect(int id)
    {
        CreateEffect(PrefabPath.velociraptor_blink_disappear);
        PlayEffect(id);
    }
}

/// <summary>The sweep of a tail, which circles the whole model rather than a bone.</summary>
public sealed class iSlashTail : FacingGroundEffect
{
    public void iSlashTail_PlayEffect(int id) => PlayWithQuake(id);

    protected override void TransformRefresh(SceneNode effect)
    {
        effect.Position = Node.Position;
        effect.Forward = Node.Forward;
    }
}

/// <summary>A footprint, turned against the way the model walks.</summary>
public abstract class StepEffect : _iAnimEventGroundBase
{
    public int nPrefabID = -1;

    protected override void TransformRefresh(SceneNode effect)
    {
        base.TransformRefresh(effect);
        effect.Forward = -Node.Forward;
    }
}

public sealed class iStepEffectLeft : StepEffect
{
    public void iStepEffectLeft_PlayEffect() => PlayEffect(nPrefabID);
}

public sealed class iStepEffectRight : StepEffect
{
    public void iStepEffectRight_PlayEffect() => PlayEffect(nPrefabID);
}
