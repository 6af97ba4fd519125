namespace Zelko;

/// <summary>On key 1, loops a random clip of its node, once the one before has played to its end.</summary>
public sealed class _AnimController : Component
{
    float m_fAnimTime;
    float m_fAnimTimeCount;

    protected override void OnFrame()
    {
        m_fAnimTimeCount = Math.Min(m_fAnimTimeCount + Clock.Delta, m_fAnimTime);
        if (Developer.Mode && Input.Down(Key.D1))
            PlayRandom();
    }

    public void PlayRandom()
    {
        if (m_fAnimTimeCount < m_fAnimTime || Node.Get<Animation>() is not { } animation || !animation.States.Any())
            return;

        var clip = Chance.Pick(animation.States.ToList());
        animation.Stop();
        (clip.Layer, clip.Time, clip.Wrap) = (0, 0, WrapMode.Loop);
        animation.Play(clip.Name);
        (m_fAnimTime, m_fAnimTimeCount) = (clip.Length, 0);
    }
}
