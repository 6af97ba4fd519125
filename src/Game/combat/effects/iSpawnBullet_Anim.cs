namespace Zelko;

/// <summary>A projectile that plays a clip while it flies.</summary>
public sealed class iSpawnBullet_Anim : iSpawnBullet
{
    public string sAnimName = "";
    public WrapMode wrapmode = WrapMode.Once;
    public float sAnimSpeed = 1;

    protected override void OnInit()
    {
        if (Node.Get<Animation>() is not { } animation || !animation.Has(sAnimName))
            return;

        animation[sAnimName].Speed = sAnimSpeed;
        animation[sAnimName].Wrap = wrapmode;
        animation.Play(sAnimName);
    }
}
