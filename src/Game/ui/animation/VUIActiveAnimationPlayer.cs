namespace Zelko;

/// <summary>Plays one clip on its node in real time as soon as it starts, once or over and over.</summary>
public class VUIActiveAnimationPlayer : Component
{
    public bool loop;
    public Clip? anim;
    public VUIDirection direction = VUIDirection.Forward;

    VUIActiveAnimation? activeAnimation;
    bool animFinished;

    protected override void OnStart() => Play();

    protected override void OnLate()
    {
        if (!loop || !animFinished)
            return;

        activeAnimation?.Reset();
        Play();
    }

    public void Play()
    {
        if (anim == null)
            return;

        var animation = Node.GetOrAdd<Animation>();
        if (animation[anim.Name].Clip != anim)
            animation.Add(anim);
        animFinished = false;
        activeAnimation = VUIActiveAnimation.Play(animation, anim.Name, direction);
        activeAnimation?.callWhenFinished = nameof(OnActiveAnimationFinished);
    }

    public void OnActiveAnimationFinished() => animFinished = true;
}
