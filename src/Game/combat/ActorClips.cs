namespace Zelko;

/// <summary>The usual ways in which casts and trees change an actor's clip. Each gives the play time, 0 for a missing clip.</summary>
public static class ActorClips
{
    public const float FadeTime = 0.3f;

    /// <summary>A blow that fells a monster must be seen at once.</summary>
    const float FallFadeTime = 0.1f;

    /// <summary>How far short of its landing a fall's clip waits for the ground. The longest frame must not carry it past.</summary>
    const float WaitBeforeLanding = 0.1f;

    /// <summary>Fades into a clip that stays on its last frame.</summary>
    public static float FadeTo(this CCharBase actor, kAnimEnum clip, float speed = 1) =>
        actor.CrossAnim(clip, WrapMode.HoldLast, FadeTime, speed, 0);

    /// <summary>Fades into a fall, which goes on from where it is: who lies there stunned must not stand up to fall dead.</summary>
    public static float FadeToFall(this CCharBase actor, kAnimEnum clip)
    {
        if (actor.m_AnimManager.Find(clip) is not { } fall)
            return 0;

        // A body that a clip has carried up in a leap needs its time to come down, and one that is just getting up sinks back slowly.
        float timeToGround = Fall.TimeFrom(actor.Node.Get<MobBody>()?.HeightOfLeap ?? 0);
        float fadeTime = fall.Enabled ? FadeTime : Math.Max(FallFadeTime, timeToGround);
        float length = actor.CrossAnim(clip, WrapMode.HoldLast, fadeTime, 1, CAnimPlay.KeepTime);
        Jolt(actor.m_ModelEntity, fall);
        return length;
    }

    // Who lies there already cries out and lands once more, or nothing would tell of the blow. Who is just getting up only cries out.
    static void Jolt(SceneNode body, ClipState fall)
    {
        if (LandingOf(fall) is not { } landing || fall.Time <= landing)
            return;

        if (fall.Weight >= 1)
            fall.Time = landing;
        foreach (var call in fall.Clip!.Events)
            if (call.Time < landing)
                body.Send(call.Method, call.Argument);
    }

    /// <summary>Who was shot high up is still in the air when the clip would have it hit the ground, so the clip waits.</summary>
    public static void AwaitGround(this CCharMob mob, bool isFalling)
    {
        if (mob.m_AnimManager.Find(mob.FallClip) is { } fall && LandingOf(fall) is { } landing && fall.Time < landing)
            fall.Speed = isFalling && fall.Time > landing - WaitBeforeLanding ? 0 : 1;
    }

    /// <summary>When a fall's clip has the body hit the ground; null for any other clip.</summary>
    static float? LandingOf(ClipState fall)
    {
        foreach (var call in fall.Clip?.Events ?? [])
            if (call.Method == nameof(iDeath.iDeath_PlayEffect))
                return call.Time;
        return null;
    }

    /// <summary>Fades into a looping clip, which goes on from where it is when it is still seen.</summary>
    public static float FadeToLoop(this CCharBase actor, kAnimEnum clip, float speed = 1) =>
        actor.CrossAnim(clip, WrapMode.Loop, FadeTime, speed, CAnimPlay.KeepTime);

    /// <summary>Fades into a looping clip unless it is already playing.</summary>
    public static void KeepLooping(this CCharBase actor, kAnimEnum clip, float speed = 1)
    {
        if (!actor.IsActionPlaying(clip))
            actor.FadeToLoop(clip, speed);
    }
}
