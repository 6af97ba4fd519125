namespace Zelko;

public enum VUIDirection { Reverse = -1, Toggle = 0, Forward = 1 }

public enum VUIEnableCondition { DoNothing, EnableThenPlay }

public enum VUIDisableCondition { DisableAfterReverse = -1, DoNotDisable = 0, DisableAfterForward = 1 }

/// <summary>Plays the clips of an <see cref="Animation"/> by hand, in real time and in either direction.</summary>
public class VUIActiveAnimation : VUIIgnoreTimeScale
{
    /// <summary>The message to this node when a playback ends.</summary>
    public string? callWhenFinished;

    [NotCopied] readonly List<ClipState> mPlaying = [];
    Animation? mAnim;
    VUIDirection mLastDirection;
    VUIDisableCondition mDisableDirection;
    bool mNotify;

    protected override void OnFrame()
    {
        float seconds = UpdateRealTimeDelta();
        bool isPlaying = false;
        foreach (var state in mPlaying)
        {
            state.Time = Math.Clamp(state.Time + state.Speed * seconds, 0, state.Length);
            isPlaying |= !IsAtEnd(state);
        }

        mAnim?.Sample();
        if (!isPlaying)
            Finish();
    }

    static bool IsAtEnd(ClipState state) => state.Speed < 0 ? state.Time <= 0 : state.Time >= state.Length;

    void Finish()
    {
        // First, so that whoever hears of the end may play again.
        Enabled = false;
        if (!mNotify)
            return;

        mNotify = false;
        bool hides = (int)mDisableDirection == (int)mLastDirection;
        if (!string.IsNullOrEmpty(callWhenFinished))
            Node.Send(callWhenFinished);
        if (hides)
            Node.SetActiveWithChildren(false);
    }

    public static VUIActiveAnimation? Play(Animation anim, VUIDirection playDirection) => Play(anim, null, playDirection);

    /// <summary>Null when the node is inactive and is not to be activated.</summary>
    public static VUIActiveAnimation? Play(
        Animation anim,
        string? clipName,
        VUIDirection playDirection,
        VUIEnableCondition enableBeforePlay = VUIEnableCondition.DoNothing,
        VUIDisableCondition disableCondition = VUIDisableCondition.DoNotDisable)
    {
        if (!anim.Node.Active && enableBeforePlay != VUIEnableCondition.EnableThenPlay)
            return null;
        if (!anim.Node.Active)
            anim.Node.SetActiveWithChildren(true);

        var player = anim.Node.GetOrAdd<VUIActiveAnimation>();
        (player.mAnim, player.mDisableDirection) = (anim, disableCondition);
        player.Play(clipName, playDirection);
        return player;
    }

    /// <summary>Goes on from where the clip stands, or from its other end when it has no way left. No name is the default clip.</summary>
    public void Play(string? clipName, VUIDirection playDirection)
    {
        if (mAnim == null)
            return;

        mAnim.Enabled = false;
        if (!string.IsNullOrEmpty(clipName))
            mAnim.Play(clipName);
        else if (!mAnim.IsAnyPlaying)
            mAnim.Play();

        var opposite = mLastDirection == VUIDirection.Forward ? VUIDirection.Reverse : VUIDirection.Forward;
        mLastDirection = playDirection == VUIDirection.Toggle ? opposite : playDirection;
        mPlaying.Clear();
        mPlaying.AddRange(mAnim.States.Where(state => state.Enabled));
        foreach (var state in mPlaying)
        {
            state.Speed = (int)mLastDirection * Math.Abs(state.Speed);
            if (IsAtEnd(state))
                Rewind(state);
        }
        Enabled = mNotify = true;
    }

    /// <summary>Puts the clips back to where their last playback began.</summary>
    public void Reset() => mPlaying.ForEach(Rewind);

    void Rewind(ClipState state) => state.Time = mLastDirection == VUIDirection.Reverse ? state.Length : 0;
}
