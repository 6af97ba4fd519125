namespace Zelko;

/// <summary>A page of a <see cref="VUIPageFrameEx"/>. Its two clips tell how it moves in one turn, forward and back.</summary>
public class VUIPageEx : VUIControlImpl
{
    public enum PlayingState { IDLE, FORWARD, FORWARD_ROLLBACK, BACKWARD, BACKWARD_ROLLBACK }

    public Clip clipForward;
    public Clip clipBackward;

    PlayingState playingState;

    public VUIPageFrameEx? PageFrame { get; set; }

    public Animation Animation => Node.GetOrAdd<Animation>();

    public bool IsInAnimationPlaying => playingState != PlayingState.IDLE;

    public void Init(VUIPageFrameEx frame) => PageFrame = frame;

    public void PlayForward(float timePercent, bool reback) =>
        Play(clipForward, timePercent, reback, reback ? PlayingState.FORWARD_ROLLBACK : PlayingState.FORWARD);

    public void PlayBackward(float timePercent, bool reback) =>
        Play(clipBackward, timePercent, reback, reback ? PlayingState.BACKWARD_ROLLBACK : PlayingState.BACKWARD);

    public void TrackForward(float timePercent) => Track(clipForward, timePercent);

    public void TrackBackward(float timePercent) => Track(clipBackward, timePercent);

    /// <summary>Called by name when a clip has reached its end.</summary>
    public void OnAnimationEnd()
    {
        if (playingState is PlayingState.FORWARD or PlayingState.BACKWARD)
            Finish();
    }

    /// <summary>Called by name when a clip has run back to its start.</summary>
    public void OnAnimationBegin()
    {
        if (playingState is PlayingState.FORWARD_ROLLBACK or PlayingState.BACKWARD_ROLLBACK)
            Finish();
    }

    void Track(Clip clip, float timePercent)
    {
        if (!Animation.Has(clip.Name))
            Animation.Add(clip);
        Animation.Pose(clip.Name, Maths.Clamp01(timePercent) * clip.Length);
    }

    void Play(Clip clip, float timePercent, bool reback, PlayingState state)
    {
        playingState = state;
        PageFrame?.OnPagePlayBegin(this, state);
        Track(clip, timePercent);
        if (reback ? timePercent <= 0 : timePercent >= 1)
        {
            Finish();
            return;
        }

        Animation[clip.Name].Fraction = Maths.Clamp01(timePercent);
        string finish = reback ? nameof(OnAnimationBegin) : nameof(OnAnimationEnd);
        if (!PageClips.Play(Animation, clip.Name, reback, PageFrame is { IsManualTime: true }, finish))
            Arrive(clip, reback);
    }

    /// <summary>A hidden page cannot play, and must still keep its place among the others.</summary>
    void Arrive(Clip clip, bool reback)
    {
        Track(clip, reback ? 0 : 1);
        Finish();
    }

    void Finish()
    {
        PageFrame?.OnPagePlayEnd(this, playingState);
        playingState = PlayingState.IDLE;
    }
}
