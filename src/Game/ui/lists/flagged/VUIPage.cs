namespace Zelko;

/// <summary>A page of a <see cref="VUIPageFrame"/>. The first four clips of its animation bring it in and dismiss it.</summary>
public class VUIPage : VUIControlImpl
{
    /// <summary>In the order of the clips.</summary>
    public enum AnimationFlag { ForwardBringIn, ForwardDismiss, BackBringIn, BackDismiss }

    Action<VUIPage>? del;
    Action<VUIPage>? rebackDel;

    public Animation anim => Node.GetOrAdd<Animation>();

    protected override void OnStart()
    {
        foreach (var flag in Enum.GetValues<AnimationFlag>())
            if (anim[GetAnimationName(flag)].Clip is { } clip)
            {
                AddEvent(clip, new(clip.Length, nameof(DoWhenAnimationEnd)));
                AddEvent(clip, new(0, nameof(DoWhenRebackAnimationEnd)));
            }
    }

    // Pages share their clips.
    static void AddEvent(Clip clip, ClipEvent call)
    {
        if (!clip.Events.Contains(call))
            clip.Events.Add(call);
    }

    /// <summary>Empty when the page has too few clips.</summary>
    public string GetAnimationName(AnimationFlag flag) => anim.States.ElementAtOrDefault((int)flag)?.Name ?? "";

    public void AddAnimationEnd(Action<VUIPage> callback, bool isReback) => Listeners(isReback) += callback;

    public void RemoveAnimationEnd(Action<VUIPage> callback, bool isReback) => Listeners(isReback) -= callback;

    ref Action<VUIPage>? Listeners(bool isReback) => ref isReback ? ref rebackDel : ref del;

    public void DoWhenAnimationEnd() => del?.Invoke(this);

    public void DoWhenRebackAnimationEnd() => rebackDel?.Invoke(this);
}
